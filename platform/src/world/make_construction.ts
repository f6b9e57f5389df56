/*
 * Invents building sites for some of the companies and the progress posts that go with them. A
 * single pass over the companies creates each case, settles how many stages it has reached and
 * writes one post per stage, with pictures from `sitePhotos`. Ids are counted from the growing
 * arrays, and all chance comes from the one `random` passed in, so the order of the draws shapes
 * the result.
 */
import { day } from '../core/durations';
import { roomPath, type SpaceName, sitePath } from '../pictures/picture_paths';
import { dealer, type SeededRandom } from '../pictures/seeded_random';
import { newcomerId } from './company_kinds';
import { caseNames, stagePosts } from './construction_words';
import { colors, plannedRooms, styles } from './option_lists';
import type { Company, ConstructionCase, Photo, ProgressPost } from './world_types';

const siteSpaces: SpaceName[] = ['living', 'kitchen', 'bathroom', 'bedroom', 'dining', 'entrance'];

/** Homes that are being built right now, each with its posts up to the stage it has reached; posts newest first. */
export function makeConstruction(
  random: SeededRandom,
  companies: Company[],
  now: number,
): { cases: ConstructionCase[]; posts: ProgressPost[] } {
  const cases: ConstructionCase[] = [];
  const posts: ProgressPost[] = [];
  const nextName = dealer(random, caseNames);
  const nextText = stagePosts.map((texts) => dealer(random, texts));

  for (const company of companies) {
    if (company.isEditorial || company.id === newcomerId || company.id % 3 === 0) continue;
    for (let count = company.id === 1 ? 4 : random.int(1, 2); count > 0; count--) {
      const size = random.int(14, 56);
      const startedAt = now - random.int(30, 260) * day;
      const site: ConstructionCase = {
        id: cases.length + 1,
        companyId: company.id,
        name: nextName(),
        regionId: random.pick(company.serviceRegionIds),
        ...plannedRooms(size),
        size,
        budget: random.chance(0.2) ? 0 : size * random.int(6, 11),
        createdAt: startedAt,
      };
      cases.push(site);
      // Company 1 counts down from 4, so its cases stand at stages 3, 5, 7 and 9.
      const reached = company.id === 1 ? 11 - count * 2 : random.int(2, 11);
      // Dividing by one more than the stages reached leaves a gap before `now`: 120 days with 5
      // stages give a pace of 20 days, so stage 5 falls 20 to 21 days ago. Even 30 days with 11
      // stages leave 2.5 days between stages, more than the day that may be taken off, so posts
      // keep their stage order.
      const pace = (now - startedAt) / (reached + 1);
      for (let stage = 1; stage <= reached; stage++) {
        const publishedAt = Math.floor(startedAt + stage * pace - random.next() * day);
        // Ids are given before the final sort, so they follow creation and not age. For company 1
        // the latest post of the last case is under review and that of the case before it is
        // rejected.
        posts.push({
          id: posts.length + 1,
          caseId: site.id,
          companyId: company.id,
          stageId: stage,
          content: nextText[stage - 1](),
          photos: sitePhotos(random, site, stage),
          status:
            company.id === 1 && stage === reached && count < 3
              ? count === 1
                ? 'reviewing'
                : 'rejected'
              : 'published',
          publishedAt,
          editedAt: publishedAt,
        });
      }
    }
  }
  return { cases, posts: posts.sort((one, other) => other.publishedAt - one.publishedAt) };
}

function sitePhotos(random: SeededRandom, site: ConstructionCase, stage: number): Photo[] {
  const style = styles[site.id % styles.length].picture;
  const color = colors[site.id % colors.length].picture;
  // With the furniture in place it is a home, no longer a site.
  const path = stage >= 10 ? roomPath : sitePath;
  // Case 2, stage 3, third photo gets id 302_032. Stage and index together stay below 1000, so
  // cases cannot collide.
  return Array.from({ length: random.pick([1, 2, 3, 3, 4, 6, 9]) }, (_, index) => ({
    id: 300_000 + site.id * 1000 + stage * 10 + index,
    ...path({
      style,
      space: siteSpaces[(index + stage) % siteSpaces.length],
      color,
      shape: index % 3 === 1 ? '3x4' : '4x3',
      home: 8000 + site.id,
      view: stage * 10 + index,
    }),
  }));
}
