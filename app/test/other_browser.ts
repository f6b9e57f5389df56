import { type ChildProcess, spawn } from 'node:child_process';
import { existsSync } from 'node:fs';
import { mkdir, mkdtemp, rm, writeFile } from 'node:fs/promises';
import { connect, createServer, type Socket } from 'node:net';
import { tmpdir } from 'node:os';
import path from 'node:path';
import { clock } from '@atrio/basics';
import sharp from 'sharp';

/** WebDriver's commands, and the names by which Firefox takes them over a socket of its own. */
const firefoxNames = {
  url: 'Navigate',
  back: 'Back',
  actions: 'PerformActions',
  'execute/sync': 'ExecuteScript',
  'window/rect': 'SetWindowRect',
  screenshot: 'TakeScreenshot',
};

type Send = (command: keyof typeof firefoxNames, parameters?: object) => Promise<unknown>;
type Start = (file: string, args: string[], env?: object) => ChildProcess;

/** `script/install` brings both where it can. */
export const hasOtherBrowsers = ['firefox-esr', 'WebKitWebDriver', 'Xvfb'].every((file) =>
  existsSync(`/usr/bin/${file}`),
);

/** Debian's Firefox or WebKit in a window of a phone's size; they are driven with what they bring themselves. */
export class OtherBrowser {
  static async open(kind: 'Firefox' | 'WebKit'): Promise<OtherBrowser> {
    const folder = await mkdtemp(path.join(tmpdir(), 'browser-'));
    const processes: ChildProcess[] = [];
    const start: Start = (file, args, env) => {
      // Only the screen says something; what nobody reads would stop the others in the end.
      const output = file === 'Xvfb' ? 'pipe' : 'ignore';
      const options = { env: { ...process.env, HOME: folder, ...env } };
      const child = spawn(file, args, { ...options, stdio: ['ignore', output, 'ignore'] });
      processes.unshift(child);
      return child;
    };
    const close = async () => {
      for (const child of processes) {
        const end = new Promise((resolve) => child.once('exit', resolve));
        if (child.kill()) await end;
      }
      await rm(folder, { recursive: true, force: true, maxRetries: 5 });
    };
    try {
      await slimBars(folder);
      const send = await (kind === 'Firefox' ? startFirefox(start, folder) : startWebKit(start));
      await send('window/rect', { x: 0, y: 0, width: 375, height: 850 });
      return new OtherBrowser(send, close);
    } catch (error) {
      await close();
      throw error;
    }
  }

  private constructor(
    private readonly send: Send,
    readonly close: () => Promise<void>,
  ) {}

  goTo = (url: string) => this.send('url', { url });
  goBack = () => this.send('back');
  /** Runs the function in the page; it can use nothing from around it. */
  evaluate<Result, Args extends unknown[]>(task: (...args: Args) => Result, ...args: Args): Promise<Result> {
    const script = `return (${task})(...arguments)`;
    return this.send('execute/sync', { script, args }) as Promise<Result>;
  }

  store(items: readonly { name: string; value: string }[]) {
    return this.evaluate((all) => {
      for (const { name, value } of all) localStorage.setItem(name, value);
    }, items);
  }

  /** Taps what has this text or label. */
  async tap(name: string): Promise<void> {
    const [x, y] = await this.waitFor(name);
    await this.evaluate(watchTap);
    const down = { type: 'pointerDown', button: 0 };
    const actions = [{ type: 'pointerMove', x, y }, down, { type: 'pointerUp', button: 0 }];
    await this.send('actions', { actions: [{ type: 'pointer', id: 'finger', actions }] });
    // A question of the browser's own, such as that for the position, may take height from the page meanwhile.
    if (await this.evaluate(() => document.documentElement.hasAttribute('data-missed'))) await this.tap(name);
  }

  /** Answers where it is, once it can be seen, stands still and nothing lies over it. */
  async waitFor(name: string): Promise<[x: number, y: number]> {
    let last: unknown;
    for (let tries = 0; tries < 200; tries++) {
      const place = await this.evaluate(findOnTop, name);
      if (place && String(place) === String(last)) return place;
      last = place;
      await clock.wait(100);
    }
    const file = path.join(import.meta.dirname, 'failed', `${name}.png`);
    await mkdir(path.dirname(file), { recursive: true });
    await writeFile(file, String(await this.send('screenshot')), 'base64');
    throw new Error(`「${name}」 can't be seen; what the browser showed: ${file}`);
  }

  /** Red, green and blue of what is seen there: what takes taps may still not be drawn. */
  async colorAt(left: number, top: number): Promise<number[]> {
    const picture = sharp(Buffer.from(String(await this.send('screenshot')), 'base64')).removeAlpha();
    return [...(await picture.extract({ left, top, width: 1, height: 1 }).raw().toBuffer())];
  }

  async type(text: string): Promise<void> {
    const actions = [...text].flatMap((value) => ['keyDown', 'keyUp'].map((type) => ({ type, value })));
    await this.send('actions', { actions: [{ type: 'key', id: 'keys', actions }] });
  }

  /** Slides on by one page, as a finger does: the app doesn't know of it beforehand. */
  turnPage(axis: 'x' | 'y'): Promise<void> {
    return this.evaluate((way) => {
      const pager = document.querySelector(`[data-axis=${way}]`)!;
      pager.dispatchEvent(new PointerEvent('pointerdown')); // else this passes for the end of an old swipe
      const [edge, length, at] =
        way === 'x'
          ? (['left', 'width', pager.scrollLeft] as const)
          : (['top', 'height', pager.scrollTop] as const);
      const size = Number.parseFloat(getComputedStyle(pager)[length]);
      // From the page in view, which may still be coming to rest.
      pager.scrollTo({ [edge]: (Math.round(at / size) + 1) * size, behavior: 'smooth' });
    }, axis);
  }
}

/** A tap below the page hits only its root. */
function watchTap() {
  const root = document.documentElement;
  root.removeAttribute('data-missed');
  const look = ({ target }: Event) => root.toggleAttribute('data-missed', target === root);
  addEventListener('click', look, { capture: true, once: true });
}

function findOnTop(name: string): [x: number, y: number] | undefined {
  const named = document.evaluate(
    `//*[@aria-label="${name}"] | //text()[. = "${name}"] | //*[@role="tab" and . = "${name}"]`,
    document.body,
    null,
    XPathResult.ORDERED_NODE_SNAPSHOT_TYPE,
  );
  for (let i = 0; i < named.snapshotLength; i++) {
    const node = named.snapshotItem(i)!;
    const range = document.createRange();
    range.selectNode(node);
    const { x, y, width, height } = range.getBoundingClientRect();
    const middle: [number, number] = [Math.round(x + width / 2), Math.round(y + height / 2)];
    const top = height > 5 && document.elementFromPoint(...middle);
    if (top && (node.contains(top) || top.contains(node))) return middle;
  }
}

/** Else both would be wider than a phone. */
async function slimBars(home: string) {
  const styles = {
    '.config/gtk-3.0/gtk.css': '* { min-width: 0; min-height: 0; margin: 0; padding: 0; font-size: 6px; }',
    'chrome/userChrome.css':
      ':root, body, #navigator-toolbox, #navigator-toolbox * { min-width: 0 !important; }',
  };
  for (const [name, style] of Object.entries(styles)) {
    const file = path.join(home, name);
    await mkdir(path.dirname(file), { recursive: true });
    await writeFile(file, style);
  }
}

async function startFirefox(start: Start, profile: string): Promise<Send> {
  const port = await freePort();
  const settings = { 'marionette.port': port, 'toolkit.legacyUserProfileCustomizations.stylesheets': true };
  const lines = Object.entries(settings).map(([name, value]) => `user_pref('${name}', ${value});`);
  await writeFile(path.join(profile, 'user.js'), lines.join('\n'));
  start('firefox-esr', ['--headless', '--marionette', '--no-remote', '--profile', profile]);
  const ask = talk(await reach(port));
  await ask('NewSession', {});
  return (command, parameters = {}) => ask(firefoxNames[command], parameters);
}

/** Each message is led by its length, as in `27:[0,1,"WebDriver:Back",{}]`. */
function talk(socket: Socket) {
  const waiting = new Map<number, (error: { message: string } | null, result: unknown) => void>();
  let received = Buffer.alloc(0);
  socket.on('data', (data) => {
    received = Buffer.concat([received, data]);
    for (;;) {
      const start = received.indexOf(':') + 1;
      const end = start + Number.parseInt(String(received.subarray(0, start)), 10);
      if (!start || received.length < end) return;
      const message = JSON.parse(String(received.subarray(start, end)));
      received = received.subarray(end);
      if (Array.isArray(message)) waiting.get(message[1])?.(message[2], message[3]);
    }
  });
  return (command: string, parameters: object) =>
    new Promise<unknown>((resolve, reject) => {
      const id = waiting.size;
      waiting.set(id, (error, result) =>
        error ? reject(new Error(error.message)) : resolve((result as { value?: unknown } | null)?.value),
      );
      const message = JSON.stringify([0, id, `WebDriver:${command}`, parameters]);
      socket.write(`${Buffer.byteLength(message)}:${message}`);
    });
}

/** It has no mode without a screen. */
async function startWebKit(start: Start): Promise<Send> {
  const screen = start('Xvfb', ['-displayfd', '1', '-screen', '0', '400x900x24', '-nolisten', 'tcp']);
  const number = await new Promise((resolve) => screen.stdout!.once('data', resolve));
  const port = await freePort();
  start('WebKitWebDriver', [`--port=${port}`], { DISPLAY: `:${String(number).trim()}` });
  (await reach(port)).destroy();

  const ask = async (method: string, address: string, body?: object) => {
    const url = `http://127.0.0.1:${port}/session${address}`;
    const answer = await fetch(url, { method, body: body && JSON.stringify(body) });
    const { value } = (await answer.json()) as { value: { sessionId: string; message: string } };
    if (!answer.ok) throw new Error(value.message);
    return value;
  };
  const { sessionId } = await ask('POST', '', { capabilities: {} });
  return (command, parameters = {}) =>
    command === 'screenshot'
      ? ask('GET', `/${sessionId}/${command}`)
      : ask('POST', `/${sessionId}/${command}`, parameters);
}

function freePort(): Promise<number> {
  return new Promise((resolve) => {
    const server = createServer().listen(0, '127.0.0.1', () => {
      const { port } = server.address() as { port: number };
      server.close(() => resolve(port));
    });
  });
}

/** Once the browser listens there. */
async function reach(port: number): Promise<Socket> {
  for (let tries = 0; tries < 600; tries++) {
    const socket = connect(port, '127.0.0.1');
    const isOpen = await new Promise((resolve) => {
      socket.once('connect', () => resolve(true)).once('error', () => resolve(false));
    });
    if (isOpen) return socket;
    await clock.wait(100);
  }
  throw new Error('The browser does not start');
}
