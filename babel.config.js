module.exports = (api) => {
  api.cache(true);
  // The compiler stays off: models read the store when they are called.
  return { presets: [['babel-preset-expo', { 'react-compiler': false }]] };
};
