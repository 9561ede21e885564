/** On phones the modal window that it stands in asks to be closed. */
export const useBackPressOf = (_open: boolean, _onClose: () => void) => undefined;
