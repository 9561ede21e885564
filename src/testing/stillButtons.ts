/** Replaces `#/utils/secondTap` in tests: buttons and rows take presses as soon as they appear. */
module.exports = {
  ...jest.requireActual('#/utils/secondTap'),
  useStandsStill: () => true,
  useIsRowStill: () => () => true,
};
