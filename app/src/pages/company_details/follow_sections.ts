import type { CompanyDetailsController } from './company_details_controller';

/** Where a tab leads when the first module of its section isn't there. */
const nextBest: Record<string, string> = { 作品: '影音', 團隊: '獲獎' };

/** The modules stand under this bar. */
type Elements = { scroller: HTMLElement; tabBar: HTMLElement };

/** Lets the tabs and the modules of the page follow each other; several modules can share a tab. */
export function followSections(
  { scroller, tabBar }: Elements,
  company: CompanyDetailsController,
): () => void {
  const { sections } = company;
  const find = (title: string) => scroller.querySelector(`[data-section="${title}"]`);
  /** Where a section stands under the bar. */
  const place = () => tabBar.getBoundingClientRect().bottom + 6;
  /** Pixels between a section and that place. */
  const below = (title: string, top = place()) => {
    const section = find(title) ?? find(nextBest[title]);
    return section ? section.getBoundingClientRect().top - top : 0;
  };
  const follow = () => {
    const top = place();
    sections.pass(company.moduleTitles.findLastIndex((title) => below(title, top) < 50));
  };
  const topOf = (index: number) =>
    // Who asks for the facts has seen the name above them.
    Math.min(
      scroller.scrollTop + below(index ? company.moduleTitles[index] : '整屋費用'),
      scroller.scrollHeight - scroller.clientHeight,
    );

  const detach = sections.attach({ scroller, topOf });
  const options = { passive: true, capture: true }; // measures before others draw anew
  scroller.addEventListener('scroll', follow, options);
  return () => {
    scroller.removeEventListener('scroll', follow, options);
    detach();
  };
}
