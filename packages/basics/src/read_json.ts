/** Nothing for a text that is empty or damaged. */
export function readJson(text: string): unknown {
  if (!text) return undefined; // what was never stored; an error would take a start's time
  try {
    return JSON.parse(text);
  } catch {
    return undefined;
  }
}
