// What stands above the home feed, besides the banners.
import { get } from '../core/endpoint';
import { guideNode } from '../replies/guide_node';

export const homeHeaderEndpoints = [
  get('hyperf/search/input/keywords', ({ world }) => ({ data: world.hotKeywords })),

  // Of each group only what the strip shows.
  get('hyperf/decoration_guide/banners', ({ world }) => ({
    data: world.guides.map((group) =>
      guideNode({
        ...group,
        children: group.children.slice(0, 1).map((entry) => ({ ...entry, children: [] })),
      }),
    ),
  })),
];
