/*
 * Builds the header of the network log page, with a button that deletes the stored log and leaves
 * the page.
 */
import type { ComponentProps } from 'react';
import { NetworkLogStorage } from '#/data/app/networkLog';
import { useText } from '#/data/ui/useText';
import { SvIconButton } from '#/kit';
import { SvAppbar } from '#/layouts';

type HeaderProps = ComponentProps<typeof SvAppbar>;

const NetworkLogsAppbar = (props: HeaderProps) => {
  const text = useText();
  // The list keeps what it read on mounting, so it would still show the deleted entries if the
  // page stayed open.
  const clear = () => {
    NetworkLogStorage.delete();
    props.navigation.goBack();
  };
  return (
    <SvAppbar
      {...props}
      title={text('title.network_logs')}
      withHelp={false}
      actionsNode={<SvIconButton icon="delete" size={24} onPress={clear} />}
    />
  );
};

export const generateNetworkLogsHeader = (props: HeaderProps) => <NetworkLogsAppbar {...props} />;
