import countries from 'country-region-data/data.json';

/**
 * All countries and their regions, for pickers. The list is large, so load it with
 * `import('#/constants/countryRegions')`.
 */
type CountryRegionEntry = {
  label: string;
  value: string;
  regions: { label: string; value?: string }[];
};

/** Most users live in these, so they come first. */
const LEADING = ['SG', 'PH', 'US', 'GB'];

const entries: CountryRegionEntry[] = countries.map((country) => ({
  label: country.countryName,
  value: country.countryShortCode,
  regions: country.regions.map(({ name, shortCode }) => ({ label: name, value: shortCode })),
}));

export const COUNTRY_REGION_DATA: CountryRegionEntry[] = [
  ...LEADING.flatMap((code) => entries.filter(({ value }) => value === code)),
  ...entries.filter(({ value }) => !LEADING.includes(value)),
];
