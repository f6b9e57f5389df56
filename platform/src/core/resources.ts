import type { Kind, World } from '../world';
import { notFound } from './api_error';
import { find } from './find';

/** What can be liked, shared, viewed and commented on. */
type Resource = {
  id: number;
  title?: string;
  name?: string;
  /** Of a picture. */
  workId?: number;
  viewCount?: number;
  collectCount?: number;
  favorCount: number;
};

const lists = {
  img: 'pictures',
  work: 'works',
  article: 'articles',
  topic: 'themes',
  video: 'videos',
  company: 'companies',
} as const satisfies Record<Kind, keyof World>;

/** The kind by its name in a call. Topics go by two names. */
export function readKind(name: string): Kind {
  if (name === 'theme') return 'topic';
  return Object.hasOwn(lists, name) ? (name as Kind) : notFound();
}

export function findResource(world: World, kind: Kind, id: number): Resource {
  if (kind === 'company' && id === world.editorial.id) return world.editorial;
  const list: Resource[] = world[lists[kind]];
  return find(list, id);
}
