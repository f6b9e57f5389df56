import type { Work, World } from '../world';
import type { Fields } from './call_fields';

/** The ids in a text such as "3,7". */
export const readIds = (text: string): number[] => text.split(',').flatMap((id) => Number(id) || []);

/** Says whether an option's id is among those that a call asks for; without any, all are. */
export function choiceTest(fields: Fields, name: string): (id: number) => boolean {
  const ids = readIds(fields.text(name));
  return (id) => !ids.length || ids.includes(id);
}

export const asksForFigure = (fields: Fields, name: 'size' | 'budget') =>
  fields.text(`filter_${name}`) !== '' || fields.text(`filter_${name}_range`) !== '';

/** Says whether a figure lies in the option or in the range that is asked for. One kept private lies in none. */
function figureTest({ options }: World, fields: Fields, name: 'size' | 'budget') {
  if (!asksForFigure(fields, name)) return () => true;
  const chosen = options[name].find(({ id }) => id === fields.int(`filter_${name}`));
  const [low, high] = chosen?.range ?? fields.text(`filter_${name}_range`).split(',').map(Number);
  return (figure: number) => figure > 0 && figure >= low && figure <= high;
}

/** Says whether a work has the region, kind, rooms, style, size and budget that a call asks for. */
export function workTest(world: World, fields: Fields): (work: Work) => boolean {
  const fitsRegion = choiceTest(fields, 'filter_region');
  const fitsKind = choiceTest(fields, 'filter_kind');
  const fitsRoom = choiceTest(fields, 'filter_room');
  const fitsStyle = choiceTest(fields, 'filter_style');
  const fitsSize = figureTest(world, fields, 'size');
  const fitsBudget = figureTest(world, fields, 'budget');
  return (work) =>
    fitsRegion(work.regionId) &&
    fitsKind(work.kindId) &&
    fitsRoom(work.roomId) &&
    fitsStyle(work.styleId) &&
    fitsSize(work.size) &&
    fitsBudget(work.budget);
}
