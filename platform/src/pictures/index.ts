/*
 * Turns a picture's path into its SVG. The path is first parsed into a request, whose kind then
 * decides which drawing function runs and which fields it is handed. Nothing is kept here between
 * calls, so whatever a drawing depends on has to be in the request.
 */
import { drawBanner } from './draw_banner';
import { drawBoard } from './draw_board';
import { drawLogo } from './draw_logo';
import { drawPanorama } from './draw_panorama';
import { drawPlan } from './draw_plan';
import { drawPortrait } from './draw_portrait';
import { drawRoom } from './draw_room';
import { drawSite } from './draw_site';
import { type PictureRequest, readPicturePath } from './picture_paths';

/** Draws the picture that a path of the made-up world stands for, as SVG; undefined for any other path. */
export function drawPicture(pathname: string): string | undefined {
  const request = readPicturePath(pathname);
  return request && draw(request);
}

function draw(request: PictureRequest): string | undefined {
  // A kind without a case would end in undefined at run time, just like a path that cannot be
  // read.
  switch (request.kind) {
    case 'room':
      return drawRoom(request);
    case 'site':
      return drawSite(request);
    case 'panorama':
      return drawPanorama(request.style, request.color, request.home);
    case 'plan':
      return drawPlan(request.seed);
    case 'portrait':
      return drawPortrait(request.seed);
    case 'logo':
      return drawLogo(request.seed);
    case 'board':
      return drawBoard(request.style, request.shape, request.seed);
    case 'banner':
      return drawBanner(request.name, request.shape);
  }
}
