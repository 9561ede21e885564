/*
 * Embeds two web pages in boxes 320 high. The first reports its navigation, and the address is
 * shown above it; the button talks to the page through a ref.
 */
import { useRef, useState } from 'react';
import { CLUB_URL } from '#/constants/env';
import { SvButton2, SvText, SvView, SvWebview } from '#/kit';
import { WebAppView } from '#/layouts';
import type { WebAppViewHandle } from '#/layouts/WebAppView';
import { Sample } from '../Sample';

export const Pages = () => {
  // The handle is null until WebAppView mounts, which is why the button uses optional chaining: a
  // press before then does nothing.
  const page = useRef<WebAppViewHandle>(null);
  const [address, setAddress] = useState('');
  return (
    <>
      <Sample name="WebAppView">
        <SvText ltr>{address}</SvText>
        <SvView style={{ height: 320 }}>
          <WebAppView
            ref={page}
            page="STAKING"
            disableAuth
            disableAppbar
            onNavigate={({ url }) => setAddress(url)}
          />
        </SvView>
        <SvButton2 onPress={() => page.current?.sendMessage('copyBot', { id: 1 })}>
          sendMessage
        </SvButton2>
      </Sample>
      <Sample name="SvWebview">
        <SvView style={{ height: 320 }}>
          <SvWebview url={CLUB_URL} />
        </SvView>
      </Sample>
    </>
  );
};
