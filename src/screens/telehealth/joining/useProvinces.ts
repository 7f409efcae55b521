import { useEffect, useState } from 'react';
import { loadChunk } from '#/platform/loadChunk';
import { report } from '#/store/report';

export const NO_PROVINCE = 'NA';

type Table = typeof import('./countryRegions').COUNTRY_REGION_DATA;

const loadTable = () => loadChunk(() => import('./countryRegions'));

/** A country's provinces: undefined while they load, and if no country is given. */
export function useProvinces(countryCode: string | undefined) {
  const [table, setTable] = useState<Table>();
  const [hasFailed, setHasFailed] = useState(false);
  const shouldLoad = countryCode !== undefined && !table && !hasFailed;

  useEffect(() => {
    if (!shouldLoad) return;
    loadTable().then(
      ({ COUNTRY_REGION_DATA }) => setTable(COUNTRY_REGION_DATA),
      (error) => {
        report(error, 'Failed: loading the provinces');
        setHasFailed(true);
      },
    );
  }, [shouldLoad]);

  const provinces =
    table && countryCode
      ? (table.find(({ value }) => value === countryCode)?.regions ?? [
          { label: NO_PROVINCE, value: NO_PROVINCE },
        ])
      : undefined;
  return { provinces, hasFailed, retry: () => setHasFailed(false) };
}
