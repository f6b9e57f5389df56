import type { GuideNode } from '../world';
import { image } from './image';
import { jump } from './jump';

/** A node of the decoration guide with all that is below it. */
export const guideNode = (node: GuideNode): object => ({
  id: node.id,
  level: node.level,
  name: node.name,
  description: node.description,
  open_app_params: jump(node.link),
  children_labels: node.children.map(guideNode),
  source: { id: node.id, article_count: node.articleCount, cover_img: image(node.cover) },
  banners: [{ id: node.id, text: node.description, cover_img: node.cover.url }],
  ...(node.level === 1 && { cover_img: image(node.cover) }),
});
