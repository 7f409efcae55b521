import { useEvent, useEventListener } from 'expo';
import { useVideoPlayer, VideoView } from 'expo-video';
import { useEffect, useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { Touchable } from '#/components/elements/buttons/Touchable';
import { Icon } from '#/components/elements/icons/Icon';
import { color, palette } from '#/constants/theme';

type CommunityVideoProps = { media: string; thumbnail: string; isCurrent: boolean };

/** Shows the thumbnail before and after playing, and in place of a video that cannot play. */
export function CommunityVideo({ media, thumbnail, isCurrent }: CommunityVideoProps) {
  const player = useVideoPlayer(media);
  const { status } = useEvent(player, 'statusChange', { status: player.status });
  const [isStarted, setIsStarted] = useState(false);
  const canPlay = status !== 'error';
  useEventListener(player, 'playToEnd', () => setIsStarted(false));

  useEffect(() => {
    if (!isCurrent) player.pause();
  }, [isCurrent, player]);

  function play() {
    setIsStarted(true);
    player.replay();
    player.play();
  }

  return (
    <View style={styles.frame}>
      <VideoView player={player} nativeControls={isStarted} playsInline style={styles.video} />
      {!(isStarted && canPlay) && (
        <View style={styles.cover}>
          <Image source={{ uri: thumbnail }} style={StyleSheet.absoluteFill} />
          {canPlay && (
            <Touchable aria-label="Play video" onPress={play} style={styles.play}>
              <Icon name="play" size={28} color={palette.white} ml={1} />
            </Touchable>
          )}
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { flex: 1, overflow: 'hidden', borderRadius: 12 },
  video: { width: '100%', height: '100%' },
  cover: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'flex-end',
    backgroundColor: color.secondaryBackground,
  },
  play: {
    marginBottom: 24,
    padding: 14,
    borderRadius: 32,
    backgroundColor: color.primaryBackground,
  },
});
