const FIREFOX = 'Mozilla/5.0 (Android 14; Mobile; rv:140.0) Gecko/140.0 Firefox/140.0';

/** Firefox's own button passes over every entry on which nobody has tapped: over all guards. */
const pressBack = () =>
  new Promise((resolve) => {
    window.addEventListener('popstate', resolve, { once: true });
    history.go(-history.state.guard);
  });

const wouldLeave = () => !history.state?.guard;

test('in Firefox a back press counts once, and only ten after a tap or a key keep the app', async () => {
  jest.spyOn(navigator, 'userAgent', 'get').mockReturnValue(FIREFOX);
  const { onBackPress }: typeof import('./backButton') = require('./backButton');
  const goBack = jest.fn(() => true);
  onBackPress(goBack);

  for (const event of ['click', 'keyup']) {
    goBack.mockClear();
    document.body.dispatchEvent(new Event(event));
    for (let presses = 1; presses <= 10; presses += 1) {
      expect(wouldLeave()).toBe(false);
      await pressBack();
      expect(goBack).toHaveBeenCalledTimes(presses);
    }
    expect(wouldLeave()).toBe(true);
  }
});
