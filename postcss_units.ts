// Turns the design's units into lengths the browser knows: 690u follows the screen's width, 10r and 28sp the smaller
// of its two sides; 28sp also the text size that people have set, as texts in pixels do. The variables are set where
// the phone frame is styled.
import type { Declaration, Plugin, Rule } from 'postcss';

const length = /(?<![\w#.-])(-?(?:\d+\.)?\d+)(u|r|sp)\b/g;
const units = { u: 'var(--u)', r: 'var(--r)', sp: 'var(--r) * var(--text)' };

const heights = ['height', 'min-height', 'line-height'];

export function designUnits(): Plugin {
  return {
    postcssPlugin: 'design-units',
    Declaration(declaration) {
      const { value } = declaration;
      const isGrowing = holdsText(declaration) && !value.includes('var(--text)');
      const lengths = value.replace(
        length,
        (_, amount: string, unit: keyof typeof units) => `calc(${amount} * ${units[unit]})`,
      );
      const result =
        isGrowing && /^(?:calc\([^()]*var\(--[ur]\)\)|[\d.]+px)$/.test(lengths)
          ? `calc(${lengths} * var(--text))`
          : lengths;
      if (result !== value) declaration.value = result;
    },
  };
}

/** A row or button that sets its text is as much higher as that is larger; one that is as wide as high stays so. */
function holdsText({ prop, value, parent }: Declaration): boolean {
  if (prop === 'font-size') return value.endsWith('px'); // design units say themselves whether they follow
  if (!heights.includes(prop) || parent?.type !== 'rule') return false;
  const sets = (name: string) =>
    (parent as Rule).some(
      (one) => one.type === 'decl' && one.prop === name && /\d(?:u|r|px)$|calc/.test(one.value),
    );
  const hasText = (parent as Rule).some((one) => one.type === 'decl' && one.prop === 'font-size');
  return prop === 'line-height' || (hasText && !sets('width'));
}
