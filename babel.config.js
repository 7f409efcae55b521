// A function that the React compiler can't optimise fails the browser's build; phones run it as it is.
const web = { 'react-compiler': { panicThreshold: 'all_errors' } };

module.exports = (api) => {
  api.cache(true);
  return { presets: [['babel-preset-expo', { web }]] };
};
