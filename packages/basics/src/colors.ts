import { clamp } from './clamp';
import { random } from './random';

const digits = (n: number, length: number) => n.toString(16).padStart(length, '0');
const css = (color: number, alpha = 255) => `#${digits(color, 6)}${alpha === 255 ? '' : digits(alpha, 2)}`;

/** The low 24 bits as red, green and blue. */
export const hex = (value: number, alpha = 1) => css(value & 0xffffff, Math.trunc(clamp(alpha, 0, 1) * 255));

/** Reads "#RRGGBB" and "#AARRGGBB", both also without the "#"; anything else shows nothing. */
export function hexStr(text: string): string {
  const [, alpha = 'ff', color] = /^#?([\da-f]{2})?([\da-f]{6})$/i.exec(text) ?? [];
  return color ? css(Number.parseInt(color, 16), Number.parseInt(alpha, 16)) : 'transparent';
}

/** Reads "255,0,0"; a part that is no number counts as 0, and another number of parts shows nothing. */
export function rgb(text: string): string {
  const parts = text.split(',').map((part) => (/^\s*[+-]?\d+\s*$/.test(part) ? Number(part) & 255 : 0));
  return parts.length === 3 ? css((parts[0]! << 16) | (parts[1]! << 8) | parts[2]!) : 'transparent';
}

const moss = ['#717653', '#bdb990', '#cbd6dc', '#9cafd7', '#779392'];
const placeholders = [...moss, ...moss, '#d4c8cd', '#cabdb4', '#e0e1dc', '#9b9790', '#5c5d62'];

/** Backgrounds for pictures that are still loading. */
export const CM = {
  random: () => random.pick(placeholders)!,

  /** The same colour for the same item, however often the list is drawn. */
  randomWithIndex: (index: number) => placeholders.at(index % placeholders.length)!,
};
