import { DynamicMeItemModel } from '../../models/dynamic_me_item_model';
import { formClient, goneReason } from '../../network';
import { CreateOnce } from './create_once';

/** A post as the platform takes it. */
export type PostParams = {
  content: string;
  case_id: string;
  construction_stage: string;
  images: { image_url: string; image_id: string }[];
};

const path = '/v1/construction_progresses';

export const changePost = (progress: string, post: PostParams) =>
  formClient.put(`${path}/:progress`, { params: { progress, ...post } });

/** Whoever finds that it has gone already, from another device, has what was wanted. */
export async function deletePost(progress: string): Promise<true> {
  try {
    await formClient.delete(`${path}/:progress`, { params: { progress } });
  } catch (failure) {
    if (!goneReason(failure)) throw failure;
  }
  return true;
}

/** Publishes one post, however often it is asked to. */
export class PostPublisher {
  private readonly post = new CreateOnce(path, DynamicMeItemModel, haveCommonPhoto);

  async publish(post: PostParams): Promise<unknown> {
    const made = await this.post.findMade(post);
    // It may have been written anew since.
    return made ? changePost(made.id, post) : this.post.create(post);
  }
}

/** No two posts have one. */
function haveCommonPhoto({ content }: DynamicMeItemModel, { images }: PostParams): boolean {
  const ids = images.map(({ image_id }) => image_id);
  return content.imgList.some(({ imageId }) => ids.includes(imageId));
}
