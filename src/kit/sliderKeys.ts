type SliderKeys = (moveBy: (steps: number) => void, fromLeft: boolean) => object;

/** Phones need no keys: their screen readers move a slider by gestures. */
export const useSliderKeys: SliderKeys = () => ({});
