import { useChunk } from '#/hooks/useChunk';

export const NO_PROVINCE = 'NA';

const loadTable = () => import('./countryRegions');

/** A country's provinces: undefined while they load, and if no country is given. */
export function useProvinces(countryCode: string | undefined) {
  const { code, hasFailed, retry } = useChunk(loadTable, countryCode !== undefined);
  const country = code?.COUNTRY_REGION_DATA.find(({ value }) => value === countryCode);
  const provinces = code && (country?.regions ?? [{ label: NO_PROVINCE, value: NO_PROVINCE }]);
  return { provinces, hasFailed, retry };
}
