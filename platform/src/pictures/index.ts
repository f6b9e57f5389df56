/** Draws the picture that a path of the made-up world stands for; undefined for any other path. */
export function drawPicture(_pathname: string): { type: string; body: string } | undefined {
  return undefined;
}
