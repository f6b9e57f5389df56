import { type JsonMap, type RequestOptions, toList, toMap } from '@atrio/network';
import type { PictureSource } from '../../models/image_detail_model';
import { optionV2 } from '../../network';

type Source = {
  path: string;
  options?: RequestOptions;
  /** Where an entry of the reply holds its picture; without it the entry is the picture. */
  key?: string;
};

/** How the lists go on that pictures come from; those that are not named here don't. */
const sources: Partial<Record<PictureSource, Source>> = {
  pics: { path: 'hyperf/images', options: optionV2 },
  search: { path: 'api/searches', options: optionV2 },
  album: { path: 'v1/albums/:albumId', key: 'image' },
  history: { path: 'api/user/browses', key: 'source' },
};

export const sourceOf = (name: PictureSource): Source | undefined => sources[name];

/** The pictures in a reply, as JSON. */
export const picturesIn = ({ data }: JsonMap, { key }: Source): unknown[] =>
  toList(data).map((entry) => (key ? toMap(entry)[key] : entry));
