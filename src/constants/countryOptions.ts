import names from './countryNames.json';

/** Every country, for pickers. The four that most users live in come first. */
export const COUNTRY_OPTIONS = Object.entries(names).map(([value, label]) => ({ label, value }));

export const countryName = (code?: string | null) =>
  COUNTRY_OPTIONS.find(({ value }) => value === code)?.label;
