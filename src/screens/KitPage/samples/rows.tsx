/*
 * Shows list items, status labels, text buttons and a touch ripple with static data. Handlers
 * share a single no-op, so pressing gives visual feedback without changing anything. Some items
 * leave the handler out, which lets pressable and plain rows be compared.
 */
import {
  SvListItem,
  SvListSection,
  SvStatus,
  SvSwitch,
  SvText,
  SvTextButton,
  SvTouchRipple,
  SvUnderlineText,
} from '#/kit';
import { Sample } from '../Sample';

const press = () => undefined;
/**
 * Each name serves as variant, message and key at once, so the label on screen tells which variant
 * is drawn. The names must stay distinct.
 */
const STATUSES = ['error', 'info', 'primary', 'success', 'main', 'primaryDark'] as const;

/**
 * The disabled item still receives onPress, so it shows the disabled state of an otherwise
 * pressable row. The switch is given a value but no handler here. Numeric items get their index
 * explicitly, 1 and 2, since nothing here counts them. The long first item in the simple group
 * shows how wrapped lines align, and the last two statuses differ in size.
 */
export const Rows = () => (
  <>
    <SvListSection title="تنظیمات" action={<SvTextButton label="همه" variant="primary" />}>
      <SvListItem title="زبان" rightText="فارسی" onPress={press} />
      <SvListItem title="حالت تیره" right={<SvSwitch value />} />
      <SvListItem title="امنیت" leftIcon="lock" arrowEnd onPress={press} />
      <SvListItem title="TRC20" subtitle="Tron" description="کارمزد ۱ تتر" onPress={press} />
      <SvListItem title="غیرفعال" arrowEnd disabled onPress={press} />
    </SvListSection>
    <Sample name="SvListItem simple, numeric, leftIcon">
      <SvListItem
        variant="simple"
        title="نکته‌ی نخست که در دو سطر نوشته می‌شود تا دیده شود که سطر دوم زیر سطر نخست می‌آید و نه زیر نشانه."
      />
      <SvListItem variant="simple" title="Second" iconColor="error" />
      <SvListItem variant="numeric" index={1} title="وارد شوید" />
      <SvListItem variant="numeric" index={2} title="تایید کنید" />
      <SvListItem variant="leftIcon" leftIcon="check" title="انجام شد" />
    </Sample>
    <Sample name="SvStatus" row>
      {STATUSES.map((variant) => (
        <SvStatus key={variant} variant={variant} message={variant} size="sm" enableIcon />
      ))}
      <SvStatus variant="success" message="xs" size="xs" />
      <SvStatus variant="success" message="md" />
    </Sample>
    <Sample name="SvTextButton, SvUnderlineText, SvTouchRipple" row>
      <SvTextButton label="primary" variant="primary" />
      <SvTextButton label="textMain" variant="textMain" />
      <SvTextButton label="error" variant="error" />
      <SvTextButton label="disabled" disabled />
      <SvUnderlineText variant="body1-bold">عنوان</SvUnderlineText>
      <SvTouchRipple onPress={press}>
        <SvText>SvTouchRipple</SvText>
      </SvTouchRipple>
    </Sample>
  </>
);
