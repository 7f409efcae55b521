import { Loading } from '#/components/elements/status/Loading';
import { StartPage } from './StartPage';

export const StartupSpinner = () => (
  <StartPage>
    <Loading />
  </StartPage>
);
