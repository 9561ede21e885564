import { SvActivityIndicator, SvIconButton, SvView } from '#/kit';
import { GlobalStyles } from '#/theme/globalStyles';

type RefreshIconButtonProps = { loading?: boolean; onRefresh: () => unknown };

/** The spinner has the size of the button, so that the content around it doesn't move. */
const BOX = [GlobalStyles.center, { flex: 0, width: 24, height: 24 }];

export const RefreshIconButton = ({ loading = false, onRefresh }: RefreshIconButtonProps) =>
  loading ? (
    <SvView style={BOX}>
      <SvActivityIndicator size={20} />
    </SvView>
  ) : (
    <SvIconButton icon="refresh" size={24} hitSlop={10} onPress={() => onRefresh()} />
  );
