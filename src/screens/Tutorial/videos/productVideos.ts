/*
 * Holds the address, length and shape of each tutorial video. The list, the slider and the player
 * look records up by product and number, while titles and descriptions stay in the translations
 * under the same numbers.
 */
import { HOST_NAME } from '#/constants/env';

/**
 * Without a poster, the list of videos falls back to the logo.
 */
export type TutorialVideoRecord = {
  /** Still picture that is shown until the video starts. */
  poster?: string;
  src: string;
  /**
   * Entered by hand and shown beside the title, so it is known before the video loads. The seek
   * bar uses the duration that the player reports instead.
   */
  duration: { min: number; sec: number };
  /** Portrait if undefined. */
  orientation?: 'horizontal';
};

/**
 * Takes a path without a leading slash, as the slash is added here.
 */
const storage = (path: string) => `${HOST_NAME}/storage/${path}`;

/** By product, then by the number that the video has in the translations. */
export const PRODUCT_VIDEOS: Partial<Record<string, Record<number, TutorialVideoRecord>>> = {
  'spot-grid': {
    1: {
      poster: storage('videos/products/spot-grid-poster.jpg'),
      src: storage('videos/products/spot-grid.mp4'),
      duration: { min: 5, sec: 8 },
      orientation: 'horizontal',
    },
    2: {
      poster: storage('videos/tutorial/spotgrid-poster.jpg'),
      src: storage('videos/tutorial/spotgrid.mp4'),
      duration: { min: 2, sec: 13 },
    },
  },
  martingale: {
    1: {
      poster: storage('videos/tutorial/martingale-poster.jpg'),
      src: storage('videos/tutorial/martingale.mp4'),
      duration: { min: 2, sec: 53 },
    },
  },
  'cross-margin': {
    1: {
      poster: storage('videos/tutorial/cross-margin-poster.jpg'),
      src: storage('videos/tutorial/cross-margin.mp4'),
      duration: { min: 4, sec: 32 },
      orientation: 'horizontal',
    },
    2: {
      src: storage('videos/tutorial/long-position-margin-trading.mp4'),
      duration: { min: 3, sec: 37 },
    },
  },
  'isolated-margin': {
    1: {
      poster: storage('images/tutorial/easy-margin-poster.jpg'),
      src: storage('videos/tutorial/easy-margin-long-position.mp4'),
      duration: { min: 1, sec: 58 },
    },
  },
};
