// Makes /worker.js: the app's worker, with the list of the files that it keeps on the phone.
import { createHash } from 'node:crypto';
import { build, type Plugin, type Rolldown } from 'vite';
import type { Release } from '../plugins/services/src/worker/own_files.ts';

type Output = Rolldown.OutputAsset | Rolldown.OutputChunk;

export const appWorker: Plugin = {
  name: 'app-worker',
  configureServer({ middlewares }) {
    middlewares.use('/worker.js', async (_, response) => {
      response.setHeader('Content-Type', 'text/javascript');
      response.end(await codeOfWorker({ name: 'none', files: [], others: [] }));
    });
  },
  generateBundle: {
    order: 'post',
    async handler(_, bundle) {
      const source = await codeOfWorker(releaseOf(Object.values(bundle)));
      this.emitFile({ type: 'asset', fileName: 'worker.js', source });
    },
  },
};

function releaseOf(outputs: Output[]): Release {
  const own = outputs.filter(({ fileName }) => fileName.startsWith('assets/'));
  const list = (files: Output[]) => files.map(({ fileName }) => `/${fileName}`);
  const files = list(own.filter((file) => !isForFew(file)).sort((a, b) => rank(a) - rank(b)));
  const startPage = outputs.find(({ fileName }) => fileName === 'index.html') as Rolldown.OutputAsset;
  const name = createHash('sha256').update(`${files}${startPage.source}`).digest('hex').slice(0, 8);
  return { name, files, others: list(own.filter(isForFew)) };
}

/** What plays streams, reports crashes and speaks to outside services; a part of the database engine that never runs. */
const isForFew = (file: Output) =>
  file.type === 'chunk'
    ? file.moduleIds.some((id) => /node_modules\/(hls\.js|@sentry|@?firebase)\//.test(id))
    : /opfs-async-proxy/.test(file.fileName);

/** The start file comes first, pictures last. */
const rank = (file: Output) =>
  file.type === 'chunk' ? Number(!file.isEntry) : /\.css$/.test(file.fileName) ? 1 : 2;

async function codeOfWorker(release: Release): Promise<string> {
  const made = await build({
    configFile: false,
    logLevel: 'warn',
    define: { __RELEASE__: JSON.stringify(release) },
    build: {
      write: false,
      rolldownOptions: {
        input: `${import.meta.dirname}/../plugins/services/src/worker/worker.ts`,
        output: { format: 'iife' },
      },
    },
  });
  return (made as Rolldown.RolldownOutput).output[0].code;
}
