/*
 * Renders a card with a header line, which holds an optional title and an action, above its
 * children. The card is told not to pad its content and the header pads itself, so children have
 * to bring their own horizontal padding, as full list rows do.
 */
import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { GlobalStyles } from '#/theme/globalStyles';
import { SvCard } from './SvCard';
import { SvText } from './SvText';
import { SvView } from './SvView';

type SvListSectionProps = {
  title?: string;
  action?: ReactNode;
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
};

export const SvListSection = ({ title, action, children, style }: SvListSectionProps) => (
  <SvCard disablePadding style={[GlobalStyles.pt4, GlobalStyles.pb2, GlobalStyles.gp2, style]}>
    <SvView style={[GlobalStyles.flexRowBetween, GlobalStyles.px4]}>
      {title ? (
        <SvText role="heading" variant="subtitle1-regular" color="textTitle">
          {title}
        </SvText>
      ) : null}
      {action}
    </SvView>
    {children}
  </SvCard>
);
