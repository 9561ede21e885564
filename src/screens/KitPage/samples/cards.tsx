/*
 * Shows the containers of the kit: cards, accordions, a collapse, hints and avatars. Nearly all of
 * it is fixed markup; only the collapse needs state from outside, so it has a small component of
 * its own. Long and short texts, in Persian and English, show how the containers wrap and align.
 */
import { useOpenClose } from '#/data/ui/useOpenClose';
import { SvAccordion, SvAvatar, SvCard, SvCollapse, SvHint, SvSwitch, SvText, SvView } from '#/kit';
import { Sample } from '../Sample';

/**
 * An inline image, so the avatars need no network. The # of the colour is written as %23, because
 * a bare # would begin the URL's fragment and cut the image off there.
 */
const LOGO =
  'data:image/svg+xml;utf8,<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 8 8"><rect width="8" height="8" fill="%23f7931a"/></svg>';

/**
 * The switch and the collapse share one open flag, so the switch always shows the state of the
 * text below it. Keeping the hook here means that a toggle renders only this sample again.
 */
const Collapsing = () => {
  const { open, onToggle } = useOpenClose();
  return (
    <SvView>
      <SvSwitch value={open} onChange={onToggle} />
      <SvCollapse open={open}>
        <SvText>
          متن بازشونده: این بخش با پویانمایی باز و بسته می‌شود و ارتفاع آن برابر محتوای آن است.
        </SvText>
      </SvCollapse>
    </SvView>
  );
};

/**
 * The accordions are given no open state; openDefault only sets how the second one starts. In the
 * generated hints just 'info' is dismissible, so the others show the layout without a close
 * control. The last hint adds a title and a description to its children.
 */
export const Cards = () => (
  <>
    <Sample name="SvCard">
      <SvCard title="عنوان کارت">
        <SvText>بدون گوشه گرد</SvText>
      </SvCard>
      <SvCard variant="outlined" roundSize="lg">
        <SvText>outlined lg</SvText>
      </SvCard>
      <SvCard topRounded roundSize="lg">
        <SvText>topRounded</SvText>
      </SvCard>
      <SvView row style={{ gap: 4 }}>
        <SvCard rightRounded roundSize="lg" bgColor="success50" style={{ flex: 1 }}>
          <SvText>rightRounded</SvText>
        </SvCard>
        <SvCard leftRounded roundSize="lg" bgColor="error50" style={{ flex: 1 }}>
          <SvText>leftRounded</SvText>
        </SvCard>
      </SvView>
    </Sample>
    <Sample name="SvAccordion">
      <SvAccordion
        headerSlot={<SvText variant="body1-medium">موجودی حساب</SvText>}
        wrapperStyle={{ width: '100%' }}
      >
        <SvText>
          جزئیات موجودی شما در این بخش نمایش داده می‌شود. متن بلند در چند سطر نوشته می‌شود.
        </SvText>
      </SvAccordion>
      <SvAccordion
        openDefault
        headerSlot={<SvText variant="body1-medium">Open by default</SvText>}
        iconProps={{ name: 'arrow_drop_down', iconColor: 'main' }}
        wrapperStyle={{ width: '100%' }}
      >
        <SvText>Body</SvText>
      </SvAccordion>
    </Sample>
    <Sample name="SvCollapse">
      <Collapsing />
    </Sample>
    <Sample name="SvHint">
      {(['info', 'info_2', 'error', 'success', 'warning'] as const).map((variant) => (
        <SvHint key={variant} variant={variant} dismissible={variant === 'info'}>
          {`${variant}: لطفاً پیش از ادامه این متن را با دقت بخوانید و سپس تأیید کنید.`}
        </SvHint>
      ))}
      <SvHint variant="warning" title="توجه!" description="توضیح بیشتر" dismissible>
        متن هشدار
      </SvHint>
    </Sample>
    <Sample name="SvAvatar" row>
      <SvAvatar src={LOGO} />
      <SvAvatar src={LOGO} size={48} border={{ color: '#888' }} />
    </Sample>
  </>
);
