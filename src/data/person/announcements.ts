import { useQuery } from '@tanstack/react-query';
import type { ChaparResult } from '#/services/chapar/types';
import { CoreChapar } from '#/services/core/coreChapar';
import type { BannerRecord, NewsRecord } from '#/services/core/types';
import { rejectIfFailed } from '../requests/rejectIfFailed';

const HOUR = 3_600_000;
const KEPT = { staleTime: HOUR, gcTime: 2 * HOUR };

/** Reversed, because the carousel moves against the reading direction. */
const toBanners = ({ data }: ChaparResult<{ sliders: BannerRecord[] }>) =>
  [...(data?.sliders ?? [])].reverse();

const toNews = ({ data }: ChaparResult<{ dataList: NewsRecord[] }>) =>
  [...(data?.dataList ?? [])].reverse();

/** Banners with links, in the reverse order of the server's list. */
export const useBanners = (enabled: boolean) =>
  useQuery({
    queryKey: ['home-banner-sliders'],
    queryFn: () => rejectIfFailed(CoreChapar.getBanners()),
    select: toBanners,
    enabled,
    ...KEPT,
  });

/** The latest posts of the blog, oldest first. */
export const useNews = (enabled: boolean) =>
  useQuery({
    queryKey: ['home-news-sliders'],
    queryFn: () => rejectIfFailed(CoreChapar.getNews()),
    select: toNews,
    enabled,
    ...KEPT,
  });
