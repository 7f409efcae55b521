import { Loading } from '#/components/elements/Loading';
import { StartPage } from './StartPage';

/** What stands there while the app starts. */
export const Waiting = () => (
  <StartPage>
    <Loading />
  </StartPage>
);
