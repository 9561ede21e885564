/*
 * Plays a recorded video inside the round window, with a play button on top. The button covers the
 * whole picture and disappears during playback, so a press can't start the video twice or pause
 * it.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAppTheme } from '#/data/ui/useAppTheme';
import type { PickedFile } from '#/platform/pickers';
import { VideoPlayer, type VideoPlayerHandle } from '#/platform/videoPlayer';
import { useIconLabel } from '../iconLabels';
import { SvIcon } from '../SvIcon';
import { SvPressable } from '../SvPressable';

export const RecorderPlayer = ({ file }: { file: PickedFile }) => {
  const { colors } = useAppTheme();
  const player = useRef<VideoPlayerHandle>(null);
  // Set by the handlers here, not reported by the player, so both ways in which playback ends must
  // reset it.
  const [playing, setPlaying] = useState(false);
  const playLabel = useIconLabel('play_circle');

  const play = () => {
    setPlaying(true);
    player.current?.play();
  };
  // Serves the end and errors alike: either way the play button returns for another try.
  const stop = () => {
    player.current?.stop();
    setPlaying(false);
  };

  return (
    <View style={StyleSheet.absoluteFill}>
      <VideoPlayer
        ref={player}
        source={{ uri: file.uri }}
        contentFit="cover"
        onEnd={stop}
        onError={stop}
        style={StyleSheet.absoluteFill}
      />
      {playing ? null : (
        <SvPressable
          aria-label={playLabel}
          onPress={play}
          style={[StyleSheet.absoluteFill, { alignItems: 'center', justifyContent: 'center' }]}
        >
          <SvIcon name="play_circle" size={36} color={colors.primary} />
        </SvPressable>
      )}
    </View>
  );
};
