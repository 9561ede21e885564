import { type ReactNode, useState } from 'react';
import { Logo } from '#/components/Logo/Logo';
import { useText } from '#/data/ui/useText';
import { SvButton2, SvText, SvView } from '#/kit';
import { FormLayout } from '#/layouts';
import type { TextKey } from '#/locales';
import { GlobalStyles } from '#/theme/globalStyles';
import { DomainSecurityAlert } from './DomainSecurityAlert';

export type AuthFormContainerProps = {
  title: TextKey<'auth' | 'common'>;
  children?: ReactNode;
  /** Without it, no submit button is shown. */
  onSubmit?: () => void;
  actionText?: string;
  isDisable?: boolean;
  loading?: boolean;
  /** Hides the button below the fields, together with `footerAction`. */
  disableAction?: boolean;
  footerAction?: ReactNode;
  /** Places the button at the bottom of the page. */
  endSubmit?: boolean;
  /** Scrolls to the button when the keyboard opens. */
  useEvent?: boolean;
  enableSecurityAlert?: boolean;
};

/** The layout of all sign-in pages. */
export const AuthFormContainer = ({
  title,
  children,
  onSubmit,
  actionText,
  isDisable = false,
  loading = false,
  disableAction = false,
  footerAction,
  endSubmit = false,
  useEvent = false,
  enableSecurityAlert = false,
}: AuthFormContainerProps) => {
  const t = useText({ namespace: 'auth' }) as (key: string) => string;
  const [fieldsHeight, setFieldsHeight] = useState(0);

  return (
    <FormLayout
      useEvent={useEvent}
      contentHeight={fieldsHeight}
      buttonTitle={actionText}
      buttonProps={{ loading }}
      onSubmit={endSubmit ? onSubmit : undefined}
    >
      <SvView style={{ gap: 56 }}>
        <SvView style={GlobalStyles.alignItemsCenter}>
          <Logo verticalLogo />
        </SvView>
        <SvView style={GlobalStyles.gp8}>
          <SvView style={GlobalStyles.gp1}>
            <SvText role="heading" variant="h2-bold" color="textTitle">
              {t(title)}
            </SvText>
            {enableSecurityAlert ? <DomainSecurityAlert /> : null}
          </SvView>
          <SvView
            style={GlobalStyles.gp4}
            onLayout={({ nativeEvent }) => setFieldsHeight(nativeEvent.layout.height)}
          >
            {children}
          </SvView>
          {onSubmit && !endSubmit && !disableAction ? (
            <SvView style={[GlobalStyles.alignItemsStart, GlobalStyles.gp4]}>
              <SvButton2
                // Remounts the button when its action changes: new buttons ignore the second tap of
                // a double tap.
                key={actionText || title}
                fullWidth
                disabled={isDisable}
                loading={loading}
                onPress={() => onSubmit()}
              >
                {actionText || t(`title.${title}`)}
              </SvButton2>
              {footerAction}
            </SvView>
          ) : null}
        </SvView>
      </SvView>
    </FormLayout>
  );
};
