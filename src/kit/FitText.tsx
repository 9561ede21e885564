import { Text, type TextProps } from 'react-native';

/** A text whose font shrinks until it fits its lines. */
export const FitText = (props: TextProps) => <Text adjustsFontSizeToFit {...props} />;
