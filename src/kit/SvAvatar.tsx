import { Image } from 'expo-image';
import { memo } from 'react';

export type SvAvatarProps = {
  src?: string | null;
  size?: number;
  border?: { width?: number; color: string };
};

/** A currency's or market's round logo; loaded once and then taken from the image cache. */
export const SvAvatar = memo(({ src, size = 32, border }: SvAvatarProps) =>
  src ? (
    <Image
      source={src}
      cachePolicy="memory-disk"
      recyclingKey={src}
      aria-hidden
      style={[
        { width: size, height: size, borderRadius: size / 2 },
        border && { borderWidth: border.width ?? 1, borderColor: border.color },
      ]}
    />
  ) : null,
);
