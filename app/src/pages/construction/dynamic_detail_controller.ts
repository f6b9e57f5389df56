/*
 * Loads the posts on one building site of one company, both named by the page's arguments, and
 * turns them into models for the page to show.
 */
import { toList } from '@atrio/network';
import { BaseController, RecordLoader } from '@atrio/toolkit';
import { DynamicContentModel } from '../../models/dynamic_content_model';
import { formClient, tellAndThrow } from '../../network';

export class DynamicDetailController extends BaseController<'DynamicDetailPage'> {
  /** The latest first. */
  override readonly waitsFor = new RecordLoader(async (bind) => {
    const params = {
      company_id: this.args.companyID,
      construction_case_id: this.args.constructionCaseId,
    };
    // A failure is told to the user and thrown on, so the loader learns of it too.
    const { data } = await formClient
      .get('v1/construction_progresses_list', { params, bind })
      .catch(tellAndThrow);
    return toList(data).map((post) => new DynamicContentModel(post));
  });
}
