import { memo, useState } from 'react';
import { StyleSheet } from 'react-native';
import { SvIconButton, SvView } from '#/kit';
import { WebView } from '#/platform/webView';
import { useWebSession } from '#/state/webSession';
import { DeviceFunction } from '#/utils/deviceFunction';
import { ChartLoading } from './LazyChart';

type ChartWebviewProps = {
  url: string;
  /** Adds a button that enters or leaves the full screen. */
  onPress?: () => void;
  isFullScreen?: boolean;
};

const isWebAddress = (url: string) => /^https?:/i.test(url);

/** Distance from the left edge: the page's price scale is on the right in both languages. */
const fromLeft = (distance: number) =>
  DeviceFunction.isRTL() ? { end: distance } : { start: distance };

/** A chart page of the web app. */
export const ChartWebview = memo(({ url, onPress, isFullScreen }: ChartWebviewProps) => {
  const [loadedUrl, setLoadedUrl] = useState<string>();
  const { isFree, isApart } = useWebSession();
  return (
    <SvView flex={1}>
      {isFree && isWebAddress(url) && (
        <WebView
          source={{ uri: url }}
          isApart={isApart}
          onNavigate={isWebAddress}
          onLoadEnd={() => setLoadedUrl(url)}
        />
      )}
      {loadedUrl !== url && (
        <SvView pointerEvents="none" style={StyleSheet.absoluteFill}>
          <ChartLoading />
        </SvView>
      )}
      {onPress && (
        <SvView style={{ position: 'absolute', bottom: 10, ...fromLeft(10) }}>
          <SvIconButton
            primary
            icon={isFullScreen ? 'fullscreen_exit' : 'fullscreen'}
            size={24}
            style={{ width: 36, height: 36, borderRadius: 18 }}
            onPress={onPress}
          />
        </SvView>
      )}
    </SvView>
  );
});
