// The developers' page: every widget in its states, at /widgets.html; /widgets.html#<title> shows one.
import '../ui/app.css';
import '@atrio/widgets/tokens.css';
import { LayerBoundary, LayersView, layers, PageStateRequestError, ToastView } from '@atrio/toolkit';
import { configure } from 'mobx';
import { createRoot } from 'react-dom/client';
import { listenToBackKey } from '../arrivals/back_key';
import { tellMissingObservers } from '../ui/missing_observers';
import type { Gallery } from './gallery';
import css from './gallery.module.css';

// Demos may change observable state outside of actions without a warning from MobX.
configure({ enforceActions: 'never' });
tellMissingObservers();

/** Read before the app's history begins, which clears the address. */
const chosen = decodeURIComponent(location.hash.slice(1));

type GalleryFile = { gallery: Gallery };
/**
 * Each entry is a function that loads its file when called, so nothing of a gallery runs before
 * `read` asks for it.
 */
const files = import.meta.glob<GalleryFile>([
  '../**/*.gallery.tsx',
  '../../../packages/*/src/**/*.gallery.tsx',
]);
/**
 * The page waits for all files, which load side by side but keep their order. `read` catches
 * failures, since a single rejection would fail the whole `Promise.all`.
 */
const galleries = await Promise.all(Object.entries(files).map(read));

/** A file that can't be read is named, and leaves the others in peace. */
async function read([path, load]: [string, () => Promise<GalleryFile>]): Promise<Gallery> {
  try {
    // The `await` has to stay inside the `try`; without it a failed load would slip past the
    // `catch`.
    return (await load()).gallery;
  } catch (error) {
    // Raises the error for the window as if nobody had caught it, without stopping the page.
    reportError(error);
    return { title: `${path}: ${error}`, demos: {} };
  }
}

/**
 * Every demo has a boundary of its own, so one that breaks while rendering shows an error in its
 * place and the rest stay.
 */
const GalleryPage = () => (
  <div className={css.page}>
    {galleries
      .filter(({ title }) => !chosen || title === chosen)
      .map(({ title, demos }) => (
        <section key={title}>
          <h2 className={css.title}>{title}</h2>
          {Object.entries(demos).map(([name, entry]) => {
            // A demo is either a bare function or an object with a height. The capital in `Demo`
            // matters, because JSX takes lower-case names for HTML tags.
            const { demo: Demo, height } = 'demo' in entry ? entry : { demo: entry, height: undefined };
            return (
              <figure key={name} className={css.demo}>
                <figcaption>{name}</figcaption>
                <div style={{ height, position: 'relative' }}>
                  <LayerBoundary broken={(retry) => <PageStateRequestError retry={retry} />}>
                    <Demo />
                  </LayerBoundary>
                </div>
              </figure>
            );
          })}
        </section>
      ))}
  </div>
);

void listenToBackKey();
layers.show(() => <GalleryPage />, { name: 'GalleryPage' });
// A new hash alone doesn't load the page again, and `chosen` is read only once.
addEventListener('hashchange', () => location.reload());
createRoot(document.getElementById('app')!).render(
  <>
    <LayersView layers={layers} broken={(retry) => <PageStateRequestError retry={retry} />} />
    <ToastView />
  </>,
);
