/*
 * Shapes options and regions for replies: regions nest their children to any depth, options list
 * theirs as plain texts.
 */
import type { Option, Region } from '../world';

export function option({ id, name, children = [], rgb = '' }: Option) {
  return { id: `${id}`, value: name, children: children.map(String), rgb };
}

type RegionReply = { id: number; name: string; is_hot: boolean; children: RegionReply[] };

export function region({ id, name, isHot, children }: Region): RegionReply {
  return { id, name, is_hot: isHot, children: children.map(region) };
}
