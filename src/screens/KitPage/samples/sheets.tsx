/*
 * Shows modals, confirmations, selects, a menu, a tooltip and an info sheet. Sheet and
 * Confirmation pair a trigger button with a modal and keep its open state through useOpenClose, so
 * each instance opens independently. Form puts a Sheet inside another sheet to show stacking.
 * Network and Investment hold the selected value for their pickers.
 */
import { type ComponentProps, useState } from 'react';
import { useOpenClose } from '#/data/ui/useOpenClose';
import {
  SvButton2,
  SvMenu,
  SvModal,
  SvSelect,
  SvText,
  SvTextInput,
  SvTooltip,
  SvView,
} from '#/kit';
import { InfoSheet } from '#/kit/InfoSheet';
import { ConfirmModalLayout } from '#/layouts';
import { GlobalStyles } from '#/theme/globalStyles';
import { Sample } from '../Sample';

/**
 * Leaves open out of the accepted props because Sheet owns it, and adds a required name.
 */
type SheetProps = Omit<ComponentProps<typeof SvModal>, 'open'> & { name: string };

/**
 * The name becomes the button label, the test id and the default title, so "dynamic" gives
 * sheet-dynamic. The title comes before the spread and can be replaced by a caller, while open and
 * onClose come after it and cannot; otherwise a passed onClose would cut the link to the local
 * state.
 */
const Sheet = ({ name, ...props }: SheetProps) => {
  const { open, onOpen, onClose } = useOpenClose();
  return (
    <>
      <SvButton2 testID={`sheet-${name}`} size="sm" variant="outlined" onPress={onOpen}>
        {name}
      </SvButton2>
      <SvModal title={name} {...props} open={open} onClose={onClose} />
    </>
  );
};

/**
 * The position of the spread decides what a sample can change. onCancel comes before it, so the
 * "alone" sample can pass undefined explicitly and remove the cancel handler. onConfirm comes
 * after it, so confirming counts in every sample.
 */
const Confirmation = (props: ComponentProps<typeof ConfirmModalLayout> & { name: string }) => {
  const { open, onOpen, onClose } = useOpenClose();
  // Makes confirmations visible on the trigger button: "plain 0" turns into "plain 1" after one.
  // Confirming does not call onClose here.
  const [count, setCount] = useState(0);
  return (
    <>
      <SvButton2 testID={`confirm-${props.name}`} size="sm" variant="outlined" onPress={onOpen}>
        {`${props.name} ${count}`}
      </SvButton2>
      <SvModal open={open} onClose={onClose} title={props.name} enableDynamicSizing>
        <ConfirmModalLayout
          enableDynamicSizing
          onCancel={onClose}
          {...props}
          onConfirm={() => setCount((known) => known + 1)}
        >
          <SvText>آیا از انجام این کار مطمئن هستید؟ این کار بازگشت‌پذیر نیست.</SvText>
        </ConfirmModalLayout>
      </SvModal>
    </>
  );
};

/**
 * Rendered inside the "dynamic" sheet and opens a second one named "above". Text typed in the
 * lower sheet is shown in the upper, with a fallback sentence while there is none.
 */
const Form = () => {
  const [text, setText] = useState('');
  return (
    <SvView style={[GlobalStyles.px4, GlobalStyles.gp4]}>
      <SvTextInput label="نام" value={text} onChange={setText} />
      <Sheet name="above" enableDynamicSizing withNoticeButton containerStyle={GlobalStyles.px4}>
        <SvText style={GlobalStyles.mb4}>{text || 'Above the other sheet'}</SvText>
      </Sheet>
    </SvView>
  );
};

/**
 * The third option has value 0, which is falsy. A chosen 0 must therefore be told apart from
 * undefined, the state before any choice, and not tested by truthiness. The options also mix
 * description, subtitle and disabled to show row layouts.
 */
const NETWORKS = [
  { value: 1, label: 'TRC20', description: 'Tron' },
  { value: 2, label: 'ERC20', subtitle: 'ETH' },
  { value: 0, label: 'BEP20' },
  { value: 4, label: 'SOL', disabled: true },
];

/**
 * typeof SvSelect<number> fixes the generic to number before its props are read. Samples may
 * replace the label and placeholder, but items, value and onChange are set after the spread and
 * stay under local control.
 */
const Network = (props: Partial<ComponentProps<typeof SvSelect<number>>>) => {
  const [value, setValue] = useState<number>();
  return (
    <SvSelect
      label="شبکه"
      placeholder="شبکه را انتخاب کنید"
      {...props}
      items={NETWORKS}
      value={value}
      onChange={setValue}
    />
  );
};

/**
 * The item values are booleans, so setBoth can be passed directly as onChange. The anchor text
 * follows the state: false shows USDT, true shows USDT + BTC.
 */
const Investment = () => {
  const [both, setBoth] = useState(false);
  return (
    <SvMenu
      anchor={<SvText>{both ? 'USDT + BTC' : 'USDT'}</SvText>}
      items={[
        { key: 'one', value: false, component: <SvText>USDT</SvText> },
        { key: 'both', value: true, component: <SvText>USDT + BTC</SvText> },
      ]}
      onChange={setBoth}
    />
  );
};

/**
 * Forty unique titles, also used as keys, to give the fullScreen sheet content long enough to
 * scroll.
 */
const ROWS = Array.from({ length: 40 }, (_, index) => `ردیف ${index + 1}`);

/**
 * The sizing props vary from one Sheet to the next, and the first passes none, so it shows the
 * modal's default height. Sheet names must be unique here because the test ids are built from
 * them.
 */
export const Sheets = () => (
  <>
    <Sample name="SvModal" row>
      <Sheet name="quarter">
        <SvText style={GlobalStyles.px4}>25%</SvText>
      </Sheet>
      <Sheet name="dynamic" enableDynamicSizing>
        <Form />
      </Sheet>
      <Sheet name="fullScreen" fullScreen>
        <SvView style={[GlobalStyles.flex1, GlobalStyles.px4, { overflow: 'scroll' }]}>
          {ROWS.map((row) => (
            <SvText key={row} style={GlobalStyles.py2}>
              {row}
            </SvText>
          ))}
        </SvView>
      </Sheet>
      <Sheet name="fullPin" fullPin />
      <Sheet name="points" points={[300]} withNoticeButton containerStyle={GlobalStyles.px4}>
        <SvView style={GlobalStyles.flex1}>
          <SvText>300</SvText>
        </SvView>
      </Sheet>
      <Sheet name="noHeader" noHeader enableDynamicSizing>
        <SvText style={GlobalStyles.p4}>No header</SvText>
      </Sheet>
    </Sample>
    <Sample name="ConfirmModalLayout" row>
      <Confirmation name="plain" />
      <Confirmation name="focus" confirmFocus />
      <Confirmation name="vertical" enableVerticalActions />
      <Confirmation name="alone" onCancel={undefined} />
    </Sample>
    <Sample name="SvSelect">
      <Network />
      <Network label="Scrolling" useFlatList height={320} hint="شبکه‌ی مبدا و مقصد یکی باشد." />
      <Network label="disabled" disabled />
      <Network label="error" fieldError={{ message: 'required' }} />
    </Sample>
    <Sample name="SvMenu, SvTooltip, InfoSheet" row>
      <Investment />
      <SvTooltip title="توضیح کوتاهی درباره‌ی این مقدار که در دو سطر یا بیشتر نوشته می‌شود و زیر متن باز می‌شود.">
        <SvText underlineWidth={1}>SvTooltip</SvText>
      </SvTooltip>
      <InfoSheet title="کارمزد" info="کارمزد از مبلغ سفارش کم می‌شود." />
    </Sample>
  </>
);
