type SliderKeys = (moveBy: (steps: number) => void, fromLeft: boolean) => object;

/** Phones move a slider by the screen reader's own gestures. */
export const useSliderKeys: SliderKeys = () => ({});
