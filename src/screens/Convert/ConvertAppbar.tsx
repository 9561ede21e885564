/*
 * Supplies the header of the convert screen, with a title chosen by the route's `type`. Missing
 * params and types other than 'easy' give the ordinary convert title. `generateConvertHeader` is a
 * plain function, so the hooks live in `ConvertAppbar`.
 */
import type { NativeStackHeaderProps } from '@react-navigation/native-stack';
import { useText } from '#/data/ui/useText';
import { SvAppbar } from '#/layouts';
import { GlobalStyles } from '#/theme/globalStyles';
import type { ConvertType } from './ConvertProvider';

const ConvertAppbar = (props: NativeStackHeaderProps) => {
  const text = useText();
  const params = props.route.params as { type: ConvertType } | undefined;
  return (
    <SvAppbar
      {...props}
      title={text(params?.type === 'easy' ? 'title.easyTrade' : 'title.convert')}
      containerStyle={GlobalStyles.flexRowCenter}
    />
  );
};

export const generateConvertHeader = (props: NativeStackHeaderProps) => (
  <ConvertAppbar {...props} />
);
