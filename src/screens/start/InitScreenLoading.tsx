import { useEffect, useState } from 'react';
import { store, useAppDispatch } from '#/store';
import { report } from '#/store/report';
import { startUp } from '#/store/startUp';
import { InstallingUpdate } from './InstallingUpdate';
import { StartupSpinner } from './StartupSpinner';

const TOO_LONG_MS = 15_000;

/** Runs the start-up tasks and is shown until they finish. */
export function InitScreenLoading() {
  const dispatch = useAppDispatch();
  const [isDownloading, setIsDownloading] = useState(false);

  useEffect(() => {
    const left = new AbortController();
    startUp(dispatch, left.signal, () => setIsDownloading(true));
    const watchdog = setTimeout(() => {
      const { isInitAppDone, isInitCodePushDone } = store.getState().ui;
      console.log('isInitAppDone', isInitAppDone, 'isInitCodePushDone', isInitCodePushDone);
      report(new Error('User stayed in loading screen more than 15s'));
    }, TOO_LONG_MS);
    return () => {
      clearTimeout(watchdog);
      left.abort();
    };
  }, [dispatch]);

  return isDownloading ? <InstallingUpdate /> : <StartupSpinner />;
}
