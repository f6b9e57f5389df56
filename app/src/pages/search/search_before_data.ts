/*
 * Describes the answer to the search page's first request as models, with from() naming the
 * platform's key where it differs from the field. SearchBeforeData is the root and holds lists of
 * the others.
 */
import { flag, from, int, loose, Model, many, one, text, texts } from '@atrio/network';
import { AppJumpModel } from '../../models/app_jump_model';

class SearchKeywordsItem extends Model({ keyword: text, isHot: from('is_hot', flag) }, loose) {}

/** `icon` names the badge. */
export class HotCompaniesItem extends Model(
  {
    id: int,
    name: text,
    icon: text,
    appJumpModel: from('open_app_params', one(AppJumpModel)),
  },
  loose,
) {}

/**
 * The company has the same shape as an entry of hotCompanies; the works board shows its name.
 */
export class HotWorksItem extends Model(
  {
    id: int,
    name: text,
    icon: text,
    company: one(HotCompaniesItem),
    appJumpModel: from('open_app_params', one(AppJumpModel)),
  },
  loose,
) {}

/** What the platform offers before anything is searched for. */
export class SearchBeforeData extends Model(
  {
    mayLikeKeywords: from('search_may_like_keywords', texts),
    hotKeywords: from('search_hot_keywords', many(SearchKeywordsItem)),
    hotCompanies: from('hot_companies', many(HotCompaniesItem)),
    hotWorks: from('hot_works', many(HotWorksItem)),
  },
  loose,
) {}
