import { useRoute } from '@react-navigation/native';
import type { RouteParams } from '#/navigation/routes';

type Opened<Name extends keyof RouteParams> = {
  key: string;
  name: Name;
  params?: RouteParams[Name];
};

/** What the page was opened with. There may be nothing: links open pages too. */
export const useParams = <Name extends keyof RouteParams>() => useRoute<Opened<Name>>().params;
