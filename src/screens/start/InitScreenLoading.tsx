import { useEffect, useState } from 'react';
import { startUp } from '#/store/startUp';
import { InstallingUpdate } from './InstallingUpdate';
import { StartupSpinner } from './StartupSpinner';

/** Runs the start-up tasks and is shown until they finish. */
export function InitScreenLoading() {
  const [isDownloading, setIsDownloading] = useState(false);

  useEffect(() => startUp(() => setIsDownloading(true)), []);

  return isDownloading ? <InstallingUpdate /> : <StartupSpinner />;
}
