import { rgb } from '@atrio/basics';
import { from, int, loose, Model, many, text, texts } from '@atrio/network';

/** A decoration style, as the platform's banners describe it. */
export class FindStyleClassModel extends Model(
  {
    style: from('title', text),
    /** What the style is about. */
    title: from('text', text),
    /** What it is made of. */
    subTitle: from('subtitle', text),
    imageUrl: from('vertical_img_url', text),
    /** What its works are asked for with. */
    pageId: from('open_app_params.page_id', int),
    /** "r,g,b", as are the swatches. */
    backgroundColor: from('color.background_color', text),
    styleColorList: from('color.style_color', texts),
  },
  loose,
) {
  get bgColor(): string {
    return readColor(this.backgroundColor) ?? '#fff';
  }

  get styleColors(): string[] {
    return this.styleColorList.flatMap((color) => readColor(color) ?? []);
  }
}

export class FindStyleClassList extends Model({ data: many(FindStyleClassModel) }) {}

function readColor(text: string): string | undefined {
  const parts = text.split(',');
  return parts.length < 3 ? undefined : rgb(parts.slice(0, 3).join());
}
