/*
 * Lists the stored network log in reverse order, one `LogItem` per entry.
 */
import { FlashList } from '@shopify/flash-list';
import { useState } from 'react';
import { NetworkLogStorage } from '#/data/app/networkLog';
import { SvItemSeparator } from '#/kit';
import { ScreenWrapper } from '#/layouts';
import { GlobalStyles } from '#/theme/globalStyles';
import { LogItem } from './LogItem';

const NetworkLogsView = () => {
  // Read once, on mounting: requests logged later do not appear until the page is opened again.
  const [logs] = useState(() => NetworkLogStorage.read().reverse());
  // Two entries may share a millisecond, so the index completes the key, as in 1000-0 and 1000-1.
  // The index is stable because `logs` is not replaced while mounted.
  return (
    <FlashList
      data={logs}
      keyExtractor={({ timestamp }, index) => `${timestamp}-${index}`}
      contentContainerStyle={GlobalStyles.px4}
      ItemSeparatorComponent={SvItemSeparator}
      renderItem={({ item }) => <LogItem log={item} />}
    />
  );
};

export const NetworkLogsScreen = () => (
  <ScreenWrapper fullScreen topSpace bottomSpace>
    <NetworkLogsView />
  </ScreenWrapper>
);
