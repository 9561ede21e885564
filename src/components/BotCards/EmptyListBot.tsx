/*
 * Placeholder for a bot list without entries: the empty-state picture, followed by a short text
 * from the `bot` translations.
 */
import { IMAGE_SRC } from '#/constants/images';
import { useText } from '#/data/ui/useText';
import { SvImage, SvText, SvView } from '#/kit';

export const EmptyListBot = () => {
  const text = useText({ namespace: 'bot' });
  return (
    <SvView center style={{ height: 300 }}>
      <SvImage source={IMAGE_SRC.BOT.EMPTY} width={150} height={300} />
      <SvText color="textSecondary">{text('history.table.emptyText')}</SvText>
    </SvView>
  );
};
