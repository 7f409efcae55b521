import { Loading } from '#/components/elements/Loading';
import { StartPage } from './StartPage';

/** What stands there while the app starts. */
export const StartupSpinner = () => (
  <StartPage>
    <Loading />
  </StartPage>
);
