import { flag, from, int, live, Model, many, text } from '@atrio/network';
import { ImageModel } from './image_model';

/** A board of things that a user keeps. */
export class InspirationSetItem extends Model({
  id: int,
  name: live(text),
  shareUrl: from('share_url', text),
  albumItemsCount: live(from('album_items_count', int)),
  /** Newest first. */
  latestImages: from('latest_images', many(ImageModel)),
  /** It holds the thing that the request named. */
  isCollect: from('is_collect', flag),
  isCreator: from('is_creator', flag),
  ownerAvatar: live(from('user.avatar', text)),
  /** 1: the listed accounts may add to it as well. */
  collaborativeState: live(from('collaborative_state', int)),
}) {}
