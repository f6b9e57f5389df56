import { type JsonMap, strict, toList, toMap } from '@atrio/network';
import { RefreshNotifier } from '@atrio/widgets';
import type { CompanyTabsModel } from '../../models/company_details_model';
import { VideoModel } from '../../models/video_model';
import { WorkModel } from '../../models/work_model';

export type CompanyWork = WorkModel | VideoModel;

/** The works and videos of a company, as many in each of its tabs as that promises. */
export class CompanyWorksList extends RefreshNotifier<CompanyWork> {
  constructor(
    private readonly companyID: string,
    /** A page with fewer works is a tab's last one. */
    private readonly fullPage = 1,
  ) {
    super();
  }

  /** Without a tab it is the list of everything. */
  open(tab?: CompanyTabsModel): void {
    this.setup({
      path: `hyperf/companies/:companyId/${kindOf(tab)}`,
      jsonParse: readWorks,
      didLoad: ({ data }) => {
        if (toList(data).length < this.fullPage) this.footer = 'ended';
      },
    });
    void this.ask({ companyId: this.companyID, ...(tab && { [tab.searchKey]: tab.searchVal }) });
  }
}

/** Which of the company's lists a tab shows. */
function kindOf(tab?: CompanyTabsModel): string {
  if (tab?.type === 'video') return 'videos';
  return !tab || tab.name === '全部' ? 'web_works' : 'works';
}

function readWorks({ code, data }: JsonMap): CompanyWork[] {
  if (strict.int(code) !== 200) throw new Error(`The works came with the code ${code}`);
  return toList(data).map((item) =>
    toMap(item).type === 'video' ? new VideoModel(item) : new WorkModel(item),
  );
}
