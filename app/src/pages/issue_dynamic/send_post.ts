import { toList } from '@atrio/network';
import type { DynamicImgsModel } from '../../models/dynamic_content_model';
import { DynamicMeItemModel } from '../../models/dynamic_me_item_model';
import { formClient, sendOnce, untilGone } from '../../network';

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

export const deletePost = (progress: string) =>
  untilGone(formClient.delete(`${path}/:progress`, { params: { progress } }));

/** Publishes a new one. It may be written anew between two tries, but no two posts have a photo in common. */
export const publishPost = (post: PostParams) =>
  sendOnce(
    [path],
    () => formClient.post(path, { params: post }),
    async () => {
      const ids = post.images.map(({ image_id }) => image_id);
      const isOfPost = ({ imageId }: DynamicImgsModel) => ids.includes(imageId);
      const { data } = await formClient.get(path);
      const posts = toList(data).map((json) => new DynamicMeItemModel(json));
      const made = posts.find(({ content }) => content.imgList.some(isOfPost));
      return made && changePost(made.id, post);
    },
  );
