import { logW } from '@atrio/log_wrapper';
import { sharedLists, sharedPages } from '@atrio/platform/test_settings';
import { AppJumpModel } from '../models/app_jump_model';
import { EnvConfig } from '../settings/env_config';
import { isOwnSite } from '../settings/own_sites';

/** All that a link can say that anybody may have made: no picture that fills the screen. */
const openKeys = ['page_type', 'page_id', 'type', 'jump_url', 'keyword', 'source_id'];

/**
 * What a link describes in its query; nothing for one that doesn't lead to a page, or is damaged. Those in our own
 * texts can say more.
 */
export function readLink(link: string, isInOwnText = false): AppJumpModel | undefined {
  if (!URL.canParse(link)) return undefined;
  const { search, searchParams } = new URL(link);
  try {
    decodeURIComponent(search);
  } catch {
    logW('A link with a damaged query was not opened.');
    return undefined;
  }
  const told = [...searchParams].filter(([key]) => isInOwnText || openKeys.includes(key));
  const { page_id = '', source_id = '', ...others } = Object.fromEntries(told);
  const jump = new AppJumpModel({
    is_open_message: true,
    video_id: page_id,
    sourceId: source_id,
    ...others,
    page_id,
    optionType: page_id,
  });
  if (jump.page_type === 405 && !isInOwnText) jump.jump_url = ''; // it would be shared as the article's own
  return jump.page_type ? jump : undefined;
}

/** The page of the app for which the path of an address on our own web site stands; nothing for a web page. */
export function readOwnLink(link: string): AppJumpModel | undefined {
  if (!URL.canParse(link)) return undefined;
  const { origin, pathname } = new URL(link);
  if (!isOwnSite(origin)) return undefined;
  const path = pathname.replace(new URL(EnvConfig.mHost).pathname, '');
  const [, name = '', page_id] = /^(\w+)(?:\/(\w+))?$/.exec(path) ?? [];
  const pages = page_id ? sharedPages : sharedLists;
  return Object.hasOwn(pages, name) ? AppJumpModel.to(pages[name], { page_id }) : undefined;
}
