import { Loading } from '#/components/elements/Loading';
import { StartPage } from './StartPage';

export const StartupSpinner = () => (
  <StartPage>
    <Loading />
  </StartPage>
);
