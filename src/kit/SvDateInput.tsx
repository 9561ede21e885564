/*
 * Shows a read-only field that opens a sheet with day, month and year wheels for a Jalali date.
 * `chosen` keeps the settled day, and `shown` is that day clamped to the bounds on each render,
 * from which the wheels get their values and items. `passing` follows the wheels while they move.
 * Closing the sheet stores the clamped `passing` day in `chosen`; confirming also converts it to a
 * `Date` for the caller.
 */
import { useMemo, useRef, useState } from 'react';
import { Keyboard, type TextStyle, type ViewStyle } from 'react-native';
import { useAppTheme } from '#/data/ui/useAppTheme';
import { useOpenClose } from '#/data/ui/useOpenClose';
import { useText } from '#/data/ui/useText';
import { EN_FONT, FA_FONT } from '#/theme/fonts';
import { GlobalStyles } from '#/theme/globalStyles';
import { DateUtils } from '#/utils/dateUtils';
import type { JalaliDay } from '#/utils/jalali';
import { ConfirmModalLayout } from './ConfirmModalLayout';
import {
  clampDay,
  type DateBounds,
  dateBounds,
  dayItems,
  monthItems,
  toDate,
  toJalaliDay,
  yearItems,
} from './dateWheels';
import { SvModal } from './SvModal';
import { SvTextInput, type SvTextInputProps } from './SvTextInput';
import { WheelPicker } from './WheelPicker';

export type SvDateInputProps = Omit<SvTextInputProps, 'value' | 'onChange' | 'defaultValue'> & {
  value?: Date | null;
  /**
   * Called on confirmation only. Closing the sheet in another way keeps the wheel position but
   * reports nothing.
   */
  onChange?: (date: Date) => void;
  /** Initial date of the wheels when there is no value. */
  defaultValue?: Date;
  pickerTitle?: string;
  minDate?: Date;
  maxDate?: Date;
  /** The youngest and oldest age in whole years. `minDate` and `maxDate` take precedence. */
  minAge?: number;
  maxAge?: number;
};

/**
 * Jalali date that the wheels start from when there is neither a value nor a default.
 */
const DEFAULT_DAY = '1375/06/15';

/**
 * Dates are compared by identity, so a `Date` created inline on each render rebuilds the bounds
 * and, through them, all three item lists.
 */
export const useDateInputRanges = (
  minDate?: Date,
  maxDate?: Date,
  minAge?: number,
  maxAge?: number,
): DateBounds =>
  useMemo(() => dateBounds(minDate, maxDate, minAge, maxAge), [minDate, maxDate, minAge, maxAge]);

export const useDateInputYears = (bounds: DateBounds) => useMemo(() => yearItems(bounds), [bounds]);

export const useDateInputMonths = (year: number, bounds: DateBounds) =>
  useMemo(() => monthItems(year, bounds), [year, bounds]);

/**
 * Needs the year too, because the last Jalali month has 29 or 30 days. The month comes first here
 * but the year comes first in `useDateInputMonths`; both are numbers, so a swapped call would
 * still compile.
 */
export const useDateInputDays = (month: number, year: number, bounds: DateBounds) =>
  useMemo(() => dayItems(month, year, bounds), [month, year, bounds]);

export const useDateInputStyles = (): { overlayStyle: ViewStyle; textStyle: TextStyle } => {
  const { colors, appLang } = useAppTheme();
  return {
    overlayStyle: {
      backgroundColor: 'transparent',
      borderTopWidth: 1,
      borderBottomWidth: 1,
      borderColor: colors.border,
      borderRadius: 0,
      opacity: 1,
    },
    textStyle: { fontFamily: appLang === 'EN' ? EN_FONT : FA_FONT, color: colors.textPrimary },
  };
};

export const SvDateInput = ({
  value,
  onChange,
  defaultValue,
  pickerTitle,
  minDate,
  maxDate,
  minAge,
  maxAge,
  disabled = false,
  ...rest
}: SvDateInputProps) => {
  const t = useText();
  const { open, onOpen, onClose } = useOpenClose();
  const bounds = useDateInputRanges(minDate, maxDate, minAge, maxAge);
  const [chosen, setChosen] = useState<JalaliDay>(() =>
    toJalaliDay(value ?? defaultValue ?? DateUtils.getDate(DEFAULT_DAY)),
  );
  const shown = clampDay(chosen, bounds);
  /** What the wheels show at the moment, also while they turn. */
  const passing = useRef(shown);
  const styles = useDateInputStyles();

  // The array order is the order of the wheels. Each `part` serves as the field of `JalaliDay`,
  // the React key and the text key of the label.
  const wheels = [
    { part: 'day', items: useDateInputDays(shown.month, shown.year, bounds) },
    { part: 'month', items: useDateInputMonths(shown.year, bounds) },
    { part: 'year', items: useDateInputYears(bounds) },
  ] as const;

  const turn = (part: keyof JalaliDay, number: number) => {
    // A wheel that still turns when the sheet closes stops later.
    if (!open) return;
    // The inner clamp starts from the day on display. The outer one is needed because the new
    // combination may not exist: month 6 has 31 days, month 7 only 30.
    setChosen((current) => clampDay({ ...clampDay(current, bounds), [part]: number }, bounds));
  };

  const openWheels = () => {
    if (disabled) return;
    Keyboard.dismiss();
    onOpen();
  };
  /** The next opening begins with the day that the wheels show now. */
  const close = () => {
    // Reads the ref and not `shown`, because a wheel that is still turning has not reported its
    // final number through `onChange`.
    const day = clampDay(passing.current, bounds);
    setChosen(day);
    onClose();
    // Returned for `onConfirm`, since the state set above can't be read until the next render.
    return day;
  };

  return (
    <>
      <SvTextInput
        {...rest}
        readOnly
        disabled={disabled}
        value={value ? DateUtils.formatDay(value) : ''}
        onPress={openWheels}
      />
      <SvModal
        open={open}
        title={pickerTitle || t('selectDate')}
        enableDynamicSizing
        enableContentPanningGesture={false}
        enableHandlePanningGesture={false}
        onClose={close}
      >
        <ConfirmModalLayout
          enableDynamicSizing
          closeOnConfirm={false}
          style={{ paddingBottom: 16 }}
          contentStyle={[GlobalStyles.flexRowBetween, { maxHeight: 200 }]}
          onConfirm={() => onChange?.(toDate(close()))}
        >
          {wheels.map(({ part, items }) => (
            <WheelPicker
              key={part}
              label={t(part)}
              items={items}
              value={shown[part]}
              onChange={(number) => turn(part, number)}
              onTurn={(number) => {
                // A ref avoids a render for every number that passes. The check keeps a wheel that
                // runs on after closing from changing the day for the next opening.
                if (open) passing.current = { ...passing.current, [part]: number };
              }}
              {...styles}
            />
          ))}
        </ConfirmModalLayout>
      </SvModal>
    </>
  );
};
