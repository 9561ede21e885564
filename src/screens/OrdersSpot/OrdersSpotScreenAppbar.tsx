/*
 * Renders the header of the spot orders screen, with a filter action and, on the trades tab, an
 * export action before it. The export icon merely opens a confirmation sheet, and confirming there
 * starts the export.
 */
import type { NativeStackHeaderProps } from '@react-navigation/native-stack';
import { useAppTheme } from '#/data/ui/useAppTheme';
import { useOpenClose } from '#/data/ui/useOpenClose';
import { useText } from '#/data/ui/useText';
import { SvModal, SvText } from '#/kit';
import { ConfirmModalLayout, SvAppbar } from '#/layouts';
import { useExportTradesHistory } from './useExportTradesHistory';

/**
 * These values come in as props because the native stack renders the header outside the screen's
 * own tree, where the context of OrdersSpotProvider can't be read.
 */
type OrdersSpotScreenAppbarProps = NativeStackHeaderProps & {
  tab?: string;
  isFiltered: boolean;
  onNavigateFilter: () => void;
};

export const OrdersSpotScreenAppbar = ({
  tab,
  isFiltered,
  onNavigateFilter,
  ...headerProps
}: OrdersSpotScreenAppbarProps) => {
  const text = useText({ namespace: 'orders' });
  const { open, onOpen, onClose } = useOpenClose();
  const { exportTradesHistory } = useExportTradesHistory();
  const { colors } = useAppTheme();
  // The icon is tinted while filters narrow the lists; otherwise the undefined colour leaves the
  // choice to SvAppbar.
  const filter = {
    icon: 'filter_alt',
    color: isFiltered ? colors.iconMain : undefined,
    onPress: onNavigateFilter,
  } as const;
  return (
    <>
      <SvAppbar
        {...headerProps}
        actions={
          tab === 'tradesHistory' ? [{ icon: 'export_notes', onPress: onOpen }, filter] : [filter]
        }
      />
      <SvModal open={open} onClose={onClose} title={text('exportConfirm.t')} enableDynamicSizing>
        <ConfirmModalLayout
          enableDynamicSizing
          onCancel={onClose}
          onConfirm={() => void exportTradesHistory()}
        >
          <SvText variant="body1-regular">{text('exportConfirm.d')}</SvText>
        </ConfirmModalLayout>
      </SvModal>
    </>
  );
};
