/** On phones the Back button closes the popover through its `Modal`. */
export const useBackPressOf = (_open: boolean, _onClose: () => void) => undefined;
