import { RequestFailure, toList } from '@atrio/network';
import { DynamicMeItemModel } from '../../models/dynamic_me_item_model';
import { formClient } from '../../network';

/** A post as the platform takes it. */
export type PostParams = {
  content: string;
  case_id: string;
  construction_stage: string;
  images: { image_url: string; image_id: string }[];
};

const path = '/v1/construction_progresses';

export const changePost = (progress: string, post: PostParams) =>
  formClient.request('PUT', `${path}/:progress`, { params: { progress, ...post } });

/** Publishes one post, however often it is asked to: an answer that was lost is looked for among the posts. */
export class PostPublisher {
  private mayHaveArrived = false;

  async publish(post: PostParams): Promise<unknown> {
    const sent = this.mayHaveArrived && (await findSent(post));
    // It may have been changed since.
    if (sent) return changePost(sent.id, post);
    try {
      return await formClient.request('POST', path, { params: post, options: { noRetry: true } });
    } catch (failure) {
      this.mayHaveArrived = !isRefusal(failure);
      if (this.mayHaveArrived && (await findSent(post))) return post;
      throw failure;
    }
  }
}

const isRefusal = (failure: unknown) =>
  failure instanceof RequestFailure && failure.status >= 400 && failure.status < 500;

/** No two posts have a photo in common. */
async function findSent({ images }: PostParams): Promise<DynamicMeItemModel | undefined> {
  const ids = images.map(({ image_id }) => image_id);
  const { data } = await formClient.request('GET', path);
  return toList(data)
    .map((post) => new DynamicMeItemModel(post))
    .find(({ content }) => content.imgList.some(({ imageId }) => ids.includes(imageId)));
}
