import { useRoute } from '@react-navigation/native';
import type { RouteParams } from '#/routing/routes';

type TypedRoute<Name extends keyof RouteParams> = {
  key: string;
  name: Name;
  params?: RouteParams[Name];
};

/** The route's params; may be undefined, since links open screens too. */
export const useParams = <Name extends keyof RouteParams>() => useRoute<TypedRoute<Name>>().params;
