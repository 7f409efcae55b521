import countries from 'country-region-data/data.json';

/** The provinces or states of each country. The table is large: load it with `useProvinces`. */
export const COUNTRY_REGION_DATA = countries.map(({ countryShortCode, regions }) => ({
  value: countryShortCode,
  regions: regions.flatMap(({ name, shortCode }) =>
    shortCode ? { label: name, value: shortCode } : [],
  ),
}));
