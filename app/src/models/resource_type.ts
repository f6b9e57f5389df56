/** The kinds of things that can be liked, collected, shared and commented on. */
export type ResourceType = 'image' | 'works' | 'article' | 'theme' | 'video' | 'company' | 'topic' | 'other';

const wireNames: Record<ResourceType, string> = {
  image: 'img',
  works: 'work',
  article: 'article',
  theme: 'topic',
  video: 'video',
  company: 'company',
  topic: 'topic',
  other: 'other',
};

const types: Record<string, ResourceType> = {
  img: 'image',
  work: 'works',
  article: 'article',
  topic: 'theme',
  theme: 'theme',
  video: 'video',
  company: 'company',
};

/** Reads the platform's name of a kind. */
export const toType = (wireName: string): ResourceType =>
  Object.hasOwn(types, wireName) ? types[wireName] : 'other';

/** The platform's name of a kind; some calls have a name of their own for it. */
export const fromType = (type: ResourceType, name?: string) =>
  type === 'other' ? wireNames.other : (name ?? wireNames[type]);
