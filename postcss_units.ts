// Turns the design's units into lengths the browser knows: 690u follows the screen's width,
// 10r and 28sp the smaller of its two sides. Both variables are set where the phone frame is styled.
import type { Plugin } from 'postcss';

const length = /(?<![\w#.-])(-?(?:\d+\.)?\d+)(u|r|sp)\b/g;

export function designUnits(): Plugin {
  return {
    postcssPlugin: 'design-units',
    Declaration(declaration) {
      if (!length.test(declaration.value)) return;
      length.lastIndex = 0;
      declaration.value = declaration.value.replace(
        length,
        (_, amount: string, unit: string) => `calc(${amount} * var(--${unit === 'u' ? 'u' : 'r'}))`,
      );
    },
  };
}
