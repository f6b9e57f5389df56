import { logW } from '@atrio/log_wrapper';
import { strict } from '@atrio/network';
import { sharedLists, sharedPages } from '@atrio/platform/test_settings';
import { AppJumpModel } from '../models/app_jump_model';
import { EnvConfig } from '../settings/env_config';
import { isOwnSite } from '../settings/own_sites';

/** Nothing for a link that doesn't lead to a page, or is damaged. */
export function readLink(link: string): AppJumpModel | undefined {
  if (!URL.canParse(link)) return undefined;
  const { search, searchParams } = new URL(link);
  try {
    decodeURIComponent(search);
  } catch {
    logW('A link with a damaged query was not opened.');
    return undefined;
  }
  const text = (key: string) => searchParams.get(key) ?? '';
  const pageType = strict.int(text('page_type'));
  if (!pageType) return undefined;
  return AppJumpModel.to(pageType, {
    page_id: text('page_id'),
    optionType: text('page_id'),
    video_id: text('page_id'),
    type: text('type'),
    jump_url: text('jump_url'),
    keyword: text('keyword'),
    sourceId: text('source_id'),
  });
}

/** The page of the app that an address of the platform's own web site stands for; nothing for a web page. */
export function readOwnLink(link: string): AppJumpModel | undefined {
  if (!URL.canParse(link)) return undefined;
  const { origin, pathname } = new URL(link);
  if (!isOwnSite(origin)) return undefined;
  const path = pathname.replace(new URL(EnvConfig.mHost).pathname, '');
  const [, name = '', page_id] = /^(\w+)(?:\/(\w+))?$/.exec(path) ?? [];
  const pages = page_id ? sharedPages : sharedLists;
  return Object.hasOwn(pages, name) ? AppJumpModel.to(pages[name], { page_id }) : readLink(link);
}
