/*
 * Shows one family of component samples at a time, chosen from a wrapping row of buttons. A single
 * map drives the page: its keys become the buttons, and the chosen key finds the component to
 * draw. The choice lives in local state, so it starts at the texts again whenever the page is
 * mounted.
 */
import { type ComponentType, useState } from 'react';
import { ScrollView } from 'react-native';
import { useAppTheme } from '#/data/ui/useAppTheme';
import { useSafeArea } from '#/data/ui/window';
import { SvButton2, SvView } from '#/kit';
import { GlobalStyles } from '#/theme/globalStyles';
import { Buttons } from './samples/buttons';
import { Cards } from './samples/cards';
import { Charts } from './samples/charts';
import { Choices } from './samples/choices';
import { Codes } from './samples/codes';
import { Controls } from './samples/controls';
import { Display } from './samples/display';
import { Figures } from './samples/figures';
import { Frames } from './samples/frames';
import { Headers } from './samples/headers';
import { Icons } from './samples/icons';
import { Inputs } from './samples/inputs';
import { Lists } from './samples/lists';
import { MoneyInputs } from './samples/money';
import { Pages } from './samples/pages';
import { Pickers } from './samples/pickers';
import { Recorder } from './samples/recorder';
import { Rows } from './samples/rows';
import { Sheets } from './samples/sheets';
import { Shell } from './samples/shell';
import { Tabs } from './samples/tabs';
import { Texts } from './samples/texts';
import { Trading } from './samples/trading';
import { Verification } from './samples/verification';
import { Wallet } from './samples/wallet';

/**
 * A new family needs only an entry here. The key is the button's label and part of its testID, as
 * in kit-texts, so renaming one changes both. The buttons follow the order of the entries.
 */
const FAMILIES: Record<string, ComponentType> = {
  texts: Texts,
  icons: Icons,
  buttons: Buttons,
  cards: Cards,
  display: Display,
  figures: Figures,
  trading: Trading,
  charts: Charts,
  inputs: Inputs,
  money: MoneyInputs,
  choices: Choices,
  codes: Codes,
  controls: Controls,
  headers: Headers,
  frames: Frames,
  pages: Pages,
  recorder: Recorder,
  rows: Rows,
  sheets: Sheets,
  tabs: Tabs,
  pickers: Pickers,
  lists: Lists,
  shell: Shell,
  verification: Verification,
  wallet: Wallet,
};

/** A page for developers with samples of the app's components. */
export const KitPageScreen = () => {
  // The page pads itself by the top inset, which keeps the first row of buttons clear of the
  // status bar.
  const { top } = useSafeArea();
  const { colors } = useAppTheme();
  // Also the key of the ScrollView, so choosing another family mounts a new one. It starts at the
  // top, and whatever was typed or toggled in the old samples is lost.
  const [family, setFamily] = useState('texts');
  // The fallback covers a name that isn't in the map. The initial 'texts' is a plain string, so
  // the compiler wouldn't notice if that key were renamed; the text samples would still show, but
  // with no button marked.
  const Samples = FAMILIES[family] ?? Texts;
  return (
    <SvView flex={1} style={{ paddingTop: top, backgroundColor: colors.background }}>
      <SvView style={[GlobalStyles.flexRow, GlobalStyles.p2, { flexWrap: 'wrap', rowGap: 4 }]}>
        {Object.keys(FAMILIES).map((name) => (
          <SvButton2
            key={name}
            testID={`kit-${name}`}
            size="sm"
            variant="text"
            color={name === family ? 'primary' : 'secondary'}
            onPress={() => setFamily(name)}
          >
            {name}
          </SvButton2>
        ))}
      </SvView>
      <ScrollView key={family} contentContainerStyle={[GlobalStyles.p4, GlobalStyles.gp6]}>
        <Samples />
      </ScrollView>
    </SvView>
  );
};
