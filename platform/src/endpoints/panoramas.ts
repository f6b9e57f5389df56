import { notFound } from '../core/api_error';
import { get } from '../core/endpoint';
import { find } from '../core/find';
import { pageOf } from '../core/paging';
import { work } from '../replies/work';
import { panoramaViewer } from '../web_pages/panorama_viewer';

/** Homes to turn around in. */
export const panoramaEndpoints = [
  get('api/vr_works', (call) =>
    pageOf(
      call,
      call.world.works.filter(({ panorama }) => panorama),
      (item) => work(call.world, item),
    ),
  ),

  // A page of the web site; works link to it.
  get('panorama/:id', (call) => {
    const id = call.id('id');
    const { name, panorama = notFound() } = find(call.world.works, id);
    return panoramaViewer(name, panorama.url);
  }),
];
