/*
 * Tests the host from outside, with real servers and sockets on loopback addresses and files in
 * temporary folders. openRoom connects a page's HostedRoom to a Host over a WebSocket, and the
 * tests then act as other rooms, browsers and bare programs by plain HTTP, or by raw sockets where
 * a request has to break off. What a test opens it registers in endings, which are run backwards
 * after it. Much of the work goes on after a reply has come, so results are awaited with
 * vi.waitFor; fixed pauses serve to show that something doesn't happen.
 */
import { createHash } from 'node:crypto';
import { createSocket } from 'node:dgram';
import { once } from 'node:events';
import { mkdtemp, readdir, readFile, rm } from 'node:fs/promises';
import { createServer, request } from 'node:http';
import { type AddressInfo, connect } from 'node:net';
import { networkInterfaces, tmpdir } from 'node:os';
import path from 'node:path';
import { text } from 'node:stream/consumers';
import { setTimeout as sleep } from 'node:timers/promises';
import { HostedRoom } from '@atrio/toolbox/transfer/hosted_room';
import { type FileMessage, MsgType, type ShownMessage, TextMessage } from '@atrio/toolbox/transfer/messages';
import { VisitedRoom } from '@atrio/toolbox/transfer/visited_room';
import { autorun } from 'mobx';
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { WebSocket, WebSocketServer } from 'ws';
import { Host, type HostOptions } from './host';
import { isNear, onlyAt, wholeNetwork } from './network';
import { Visits } from './visits';

const home = '127.0.0.2';
const MB = 2 ** 20;

const endings: (() => unknown)[] = [];
// Node has no window; a bare event target is enough to send the page events that a browser's room
// reacts to.
beforeEach(() => void vi.stubGlobal('window', new EventTarget()));
afterEach(async () => {
  // Backwards, so that what was opened last ends first, and one at a time. The splice empties the
  // list for the next test.
  for (const end of endings.splice(0).reverse()) await end();
  vi.unstubAllGlobals();
});

/** A page's room above a host of its own; it uses nothing but this machine's own addresses. */
async function openRoom(name: string, { maxSize = 100 * MB, ...network } = {}) {
  const folder = await mkdtemp(path.join(tmpdir(), 'transfer-'));
  const options: HostOptions = {
    // Whatever else the caller passes replaces single settings of this network, such as its group
    // or where it announces itself.
    network: () => ({ ...onlyAt(home, 45450), ...network }),
    store: { folder, maxSize },
    client: async () => new Map([['/index.html', { type: 'text/html', body: 'the client' }]]),
  };
  const lines = new WebSocketServer({ host: '127.0.0.1', port: 0 });
  // The port is picked by the system, so it is known only once the server listens.
  await once(lines, 'listening');
  const hosts: Host[] = [];
  lines.on('connection', (line) => hosts.push(new Host(line, options)));
  const messages: ShownMessage[] = [];
  const line = new WebSocket(`ws://127.0.0.1:${(lines.address() as AddressInfo).port}`) as never;
  // Comes back when the host has opened its servers, so messagePort below is a real port and
  // hosts[0] exists.
  const room = await HostedRoom.open(line, { id: name, name }, [], (message) => messages.push(message));
  const link = `http://${home}:${room.messagePort}`;
  const { uploadPort } = await (await fetch(`${link}/room`)).json();
  const close = async () => {
    room.close();
    await hosts[0].closed;
  };
  const tidyUp = () => rm(folder, { recursive: true });
  // Run from the end: no more lines are taken, the room closes and its host finishes, and the
  // folder goes last, when nothing writes to it any more.
  endings.push(tidyUp, close, () => lines.close());
  return { room, messages, folder, link, uploads: `http://${home}:${uploadPort}`, close };
}

const textsOf = (messages: readonly unknown[]) =>
  messages.flatMap((message) => (message instanceof TextMessage ? message.content : []));

/**
 * Comparing digests keeps a failed test from printing megabytes. The pieces count as one run of
 * bytes, wherever it was cut.
 */
const hash = (...pieces: Uint8Array[]) => {
  const sum = createHash('sha256');
  for (const piece of pieces) sum.update(piece);
  return sum.digest('hex');
};

describe('messages', () => {
  it('arrive in every room and browser, once and in order', async () => {
    // A beacon that really posts, so that the room hears when the browser leaves.
    vi.stubGlobal('navigator', {
      sendBeacon: (url: string, body: string) => fetch(url, { method: 'POST', body }),
    });
    const [a, b] = [await openRoom('a'), await openRoom('b')];
    // Both hosts try the same ports on the same address, so the second has to move on to a free
    // one.
    expect(b.link).not.toBe(a.link);
    // The spaces and the slash at the end stand for a link pasted by hand.
    expect(await a.room.join(` ${b.link}/ `)).toBe(true);
    // One join is enough for both sides: b learns of a from it and answers with a join of its own.
    await vi.waitFor(() => expect([a.room.peers[0]?.id, b.room.peers[0]?.id]).toEqual(['b', 'a']));

    const heard: ShownMessage[] = [];
    const browser = new VisitedRoom({ id: 'x', name: 'x' }, (message) => heard.push(message));
    endings.push(() => browser.close());
    expect(await browser.join(a.link)).toBe(true);
    await vi.waitFor(() => expect(a.room.peers).toMatchObject([{ id: 'b' }, { id: 'x', platform: 'web' }]));
    /** A program that knows of no visits. */
    const poll = async () => (await fetch(`${b.link}/message`)).json();
    expect(await poll()).toEqual({});

    for (const number of [1, 2, 3])
      for (const { room } of [a, b]) room.sendText(`${room.device.id}${number}`);
    for (const number of [1, 2, 3]) browser.sendText(`x${number}`);
    // Sent without a visit. Address and program name are the same as those of poll, so b takes
    // both for one visitor and doesn't hand y1 back to it.
    const plain = { msgType: 2, platform: 1, deviceId: 'y', content: 'y1' };
    await fetch(`${b.link}/message`, { method: 'POST', body: JSON.stringify(plain) });

    const polled: string[] = [];
    await vi.waitFor(async () => {
      // Each try fetches one message at most; an empty answer has no content and is dropped.
      polled.push(...[(await poll()).content].filter(Boolean));
      // Nobody hears himself: a, b and x each get three texts from two others and y1, which makes
      // 7, and y gets three from each of the other three, which makes 9.
      expect(
        [textsOf(a.messages), textsOf(b.messages), textsOf(heard), polled].map(({ length }) => length),
      ).toEqual([7, 7, 7, 9]);
    });
    await sleep(600); // nothing comes twice
    // Messages of different senders may mix in any way; only the order within one sender is fixed,
    // so each sender is looked at alone.
    const said = (who: string, list: string[]) => list.filter((text) => text.startsWith(who));
    for (const [own, list] of Object.entries({
      a: textsOf(a.messages),
      b: textsOf(b.messages),
      x: textsOf(heard),
      y: polled,
    }))
      for (const who of ['a', 'b', 'x', 'y'])
        expect([own, said(who, list)]).toEqual([
          own,
          own === who ? [] : who === 'y' ? ['y1'] : [`${who}1`, `${who}2`, `${who}3`],
        ]);
    expect(await poll()).toEqual({});

    const present: string[] = [];
    // autorun runs at once and again on each change, so the list begins with the peers present
    // now.
    endings.push(autorun(() => present.push(a.room.peers.map(({ id }) => id).join())));
    window.dispatchEvent(new Event('pagehide')); // the browser keeps the page, and brings it back
    // Hiding the page takes x out of the room, and its return joins it again, without a reload.
    await vi.waitFor(() => expect(present).toEqual(['b,x', 'b', 'b,x']));
    browser.close();
    await vi.waitFor(() => expect(present.at(-1)).toBe('b'));
  });

  it('that make no sense are refused, and the room goes on', async () => {
    const { link, messages, room } = await openRoom('a');
    const post = async (body: string) => (await fetch(`${link}/message`, { method: 'POST', body })).status;
    expect(await post('no JSON')).toBe(400);
    expect(await post('[1]')).toBe(400);
    expect(await post('{"msgType":7}')).toBe(400);
    expect(await post('{"msgType":0,"deviceId":"x","platform":9}')).toBe(400);
    // The length is looked at before the content, so this is 413, although blanks are no JSON
    // either.
    expect(await post(' '.repeat(2 * MB))).toBe(413);
    // Loose types are taken as far as they make sense: "2.7" counts as type 2, a text, and the
    // number 5 becomes "5".
    expect(await post('{"msgType":"2.7","content":5,"deviceId":"x"}')).toBe(200);
    await vi.waitFor(() => expect(textsOf(messages)).toEqual(['5']));
    expect(room.peers).toEqual([]);
  });

  it('a device that never answers holds up nobody', async () => {
    const [a, b] = [await openRoom('a'), await openRoom('b')];
    // Says that it can be reached, and then leaves every message without an answer.
    const silent = createServer(({ url }, response) => url === '/check_token' && response.end('success'));
    await once(silent.listen(0, '127.0.0.3'), 'listening');
    endings.push(
      () => silent.closeAllConnections(),
      () => silent.close(),
    );
    const { port } = silent.address() as AddressInfo;
    // The first address is none that could be called; the room has to find the second by itself.
    const hello = {
      msgType: 0,
      deviceId: 's',
      platform: 2,
      address: ['a/b', '127.0.0.3'],
      message_port: port,
      file_port: port,
    };
    await fetch(`${a.link}/message`, { method: 'POST', body: JSON.stringify(hello) });
    await vi.waitFor(() => expect(a.room.peers).toMatchObject([{ id: 's', address: 'http://127.0.0.3' }]));
    await a.room.join(b.link);
    await vi.waitFor(() => expect(a.room.peers).toHaveLength(2));
    a.room.sendText('hello');
    // Two seconds are less than the five that a post waits for an answer, so this passes only if
    // b's message doesn't queue behind the silent device.
    await vi.waitFor(() => expect(textsOf(b.messages)).toEqual(['hello']), 2000);
  });

  it('a room that wasn’t there can be joined once it is', async () => {
    const { room } = await openRoom('a');
    // Nobody listens here yet. Room a holds the port before it, so b will open on this one.
    const link = `http://${home}:12001`;
    expect(await room.join(link)).toBe(false);
    expect(await room.join('no link at all')).toBe(false);
    const { room: other } = await openRoom('b');
    // Room forgets a join that failed. If it didn't, sendJoinEvent would say true for ten seconds
    // without sending anything, and b would never learn of a.
    expect(await room.join(link)).toBe(true);
    await vi.waitFor(() => expect(other.peers).toMatchObject([{ id: 'a', address: `http://${home}` }]));
  });

  it('a browser can join a room of another make, which tells nothing of itself', async () => {
    vi.stubGlobal('navigator', { sendBeacon: () => true });
    // Answers nothing but /message, so the question for the facts of the room fails, and the join
    // must succeed without them.
    const room = createServer(({ url, method, socket }, response) => {
      if (!url?.startsWith('/message'))
        socket.destroy(); // what a browser sees of an answer it may not read
      else response.end(method === 'POST' ? 'success' : '{"msgType":2,"deviceId":"r","content":"hello"}');
    });
    await once(room.listen(0, home), 'listening');
    endings.push(
      () => room.closeAllConnections(),
      () => room.close(),
    );
    const heard: ShownMessage[] = [];
    const browser = new VisitedRoom({ id: 'x', name: 'x' }, (message) => heard.push(message));
    endings.push(() => browser.close());
    expect(await browser.join(`http://${home}:${(room.address() as AddressInfo).port}`)).toBe(true);
    // Every question gets the same text again, so it may be there more than once.
    await vi.waitFor(() => expect(textsOf(heard)).toContain('hello'));
  });

  it('wait for a room that was away until it knows the browser again, which would else hear itself', async () => {
    vi.stubGlobal('navigator', { sendBeacon: () => true });
    const taken: unknown[] = [];
    let isAway = false;
    const room = createServer(async (call, response) => {
      const isQuestion = call.method === 'GET';
      // An answer held back this long leaves a question open while the messages go out.
      if (isQuestion) await sleep(600); // messages overtake it
      // Looked at after the pause, so a question asked before the room went away is cut as well.
      if (isAway) call.socket.destroy();
      else if (!isQuestion) taken.push(JSON.parse(await text(call)).msgType);
      response.end('{}');
    });
    await once(room.listen(0, home), 'listening');
    endings.push(
      () => room.closeAllConnections(),
      () => room.close(),
    );
    const browser = new VisitedRoom({ id: 'x', name: 'x' }, () => {});
    endings.push(() => browser.close());
    await browser.join(`http://${home}:${(room.address() as AddressInfo).port}`);
    isAway = true;
    browser.sendText('hello');
    // Longer than the 600 ms of a question, so the one that was open is sure to be cut while the
    // room is away.
    await sleep(700);
    isAway = false;
    await vi.waitFor(() => expect(taken).toHaveLength(3), 4000);
    // The text comes after the second join. The room has to know the visit again before it can
    // leave this browser out when it passes the text on.
    expect(taken).toEqual([MsgType.join, MsgType.join, MsgType.text]);
  });
});

describe('others can’t', () => {
  it.each<[status: number, host: string, origin?: string]>([
    [200, '192.168.1.5:12000'],
    [200, '[::ffff:c0a8:105]:12000', 'http://[fd00::2]:8080'],
    [200, 'phone.local', 'http://desk:8080'],
    [200, '127.0.0.1', 'https://localhost'],
    [403, '127.0.0.1', 'https://site.example'],
    [403, '127.0.0.1', 'http://8.8.8.8'],
    [403, '127.0.0.1', 'null'],
    [403, 'site.example', 'http://site.example'],
    [403, '127.0.0.1.site.example'],
  ])('let a web site’s page in: %i for %s from %s', async (status, host, origin) => {
    const { link, messages } = await openRoom('a');
    // Without an origin the header is left out altogether, as programs other than browsers do.
    const headers = origin ? { host, origin } : { host };
    const call = request(`${link}/message`, { method: 'POST', headers }).end('{"msgType":2,"deviceId":"x"}');
    const [reply] = await once(call, 'response');
    reply.resume();
    expect(reply.statusCode).toBe(status);
    await vi.waitFor(() => expect(messages).toHaveLength(status === 200 ? 1 : 0));
  });

  it('send the room on to a service of this machine', async () => {
    const { link, room } = await openRoom('a');
    const asked: string[] = [];
    const server = createServer(({ url = '' }, response) => {
      asked.push(url);
      // A redirect to another path of the same server; a room that followed it would post its
      // message there.
      if (url === '/message') response.writeHead(307, { location: '/service' });
      response.end();
    });
    await once(server.listen(0, '127.0.0.3'), 'listening');
    endings.push(() => server.close());
    const { port } = server.address() as AddressInfo;
    const hello = { msgType: 0, deviceId: 's', address: ['127.0.0.3'], message_port: port, file_port: port };
    await fetch(`${link}/message`, { method: 'POST', body: JSON.stringify(hello) });
    await vi.waitFor(() => expect(room.peers).toHaveLength(1));
    room.sendText('hello');
    // One call to find the address that answers, one for the join sent back, one for the text. The
    // redirected join counts as failed, but the device stays a peer.
    await vi.waitFor(() => expect(asked).toEqual(['/check_token', '/message', '/message']));
    await sleep(100);
    expect(asked).not.toContain('/service');
  });

  it('fill the memory', async () => {
    const { link } = await openRoom('a');
    // Each address takes 14 characters with quotes and comma, so the body has some 14,000, over
    // the 10,000 that a join may have.
    const hello = { msgType: 0, deviceId: 's', address: Array(1000).fill('192.168.1.5') };
    const reply = await fetch(`${link}/message`, { method: 'POST', body: JSON.stringify(hello) });
    expect(reply.status).toBe(413);
    // 20,000 characters don't fit into the 16 KB for request line and headers, so Node refuses
    // before any handler runs.
    expect((await fetch(`${link}/message?visit=${'x'.repeat(20_000)}`)).status).toBe(431);

    const visits = new Visits();
    for (let number = 1; number <= 20; number++) visits.add({ number, content: 'x'.repeat(MB) });
    // Of twenty messages of one megabyte the first five are gone, so a visitor who asks for the
    // first time begins with the sixth.
    expect(JSON.parse(visits.next('a')!).number).toBe(6);
  });
});

it('is near: all in the networks of this machine', () => {
  // The address is compared along with the result, so that a failure names the one that wasn't
  // taken as near.
  for (const { address } of Object.values(networkInterfaces()).flatMap((its) => its ?? []))
    expect([address, isNear(address)]).toEqual([address, true]);
});

it('a room opens where there is no way out of the network', async () => {
  // The group is no address at all, so joining it must fail, and the servers have to open
  // nevertheless.
  const { link } = await openRoom('a', { group: 'a group that can’t be joined' } as never);
  expect((await fetch(link)).status).toBe(200);
});

describe('an offered file', () => {
  async function offer(size: number, name = 'a.txt') {
    // The pattern has 17 characters, a length that doesn't divide the usual sizes of pieces, so
    // pieces swapped or left out change the digest. Ten bytes give "0123456789".
    const bytes = Buffer.alloc(size, '0123456789abcdefg');
    const opened = await openRoom('a');
    let mostRead = 0;
    // HTTP dates have whole seconds. The 678 ms show whether the time is rounded down before it is
    // compared.
    const file = new File([bytes], name, { lastModified: Date.UTC(2026, 0, 2, 3, 4, 5, 678) });
    const slice = file.slice.bind(file);
    // Notes the furthest byte asked for, which tells how far the host has read ahead.
    file.slice = (start, end) => {
      mostRead = Math.max(mostRead, end!);
      return slice(start, end);
    };
    const message = await opened.room.offerFile(file);
    message.url = `http://${home}:${message.port}`;
    return { ...opened, bytes, message, link: message.link, mostRead: () => mostRead };
  }

  it('is sent in parts as they are asked for', async () => {
    // Unless they are encoded, "#" and "?" would end the path of the link.
    const { link, message } = await offer(10, 'a #1?.txt');
    expect(message).toMatchObject({ fileName: 'a #1?.txt', fileSize: '10Byte', address: [home] });
    const get = async (headers: Record<string, string>, method = 'GET') => {
      const reply = await fetch(link, { headers, method });
      return [reply.status, reply.headers.get('content-range'), await reply.text()];
    };
    const whole = [200, null, '0123456789'];
    expect(await get({})).toEqual(whole);
    expect(await get({ range: 'bytes=0-0' })).toEqual([206, 'bytes 0-0/10', '0']);
    // An end beyond the file is brought back to it: min(99 + 1, 10) is 10, so the last byte sent
    // is 9.
    expect(await get({ range: 'bytes=7-99' })).toEqual([206, 'bytes 7-9/10', '789']);
    // No start means the last bytes: 10 - 3 is 7. The next case would begin at -10 and is raised
    // to 0.
    expect(await get({ range: 'bytes=-3' })).toEqual([206, 'bytes 7-9/10', '789']);
    expect(await get({ range: 'bytes=-20' })).toEqual([206, 'bytes 0-9/10', '0123456789']);
    // Byte 10 is the first after the end, so there is nothing to send, and the reply gives the
    // size instead.
    expect(await get({ range: 'bytes=10-12' })).toEqual([416, 'bytes */10', '']);
    // An end before its start, another unit, no number at all, and two ranges: each is ignored,
    // and the whole file comes with 200.
    for (const range of ['bytes=5-2', 'items=0-1', 'bytes=-', 'bytes=0-1,3-4'])
      expect(await get({ range })).toEqual(whole);
    expect(await get({}, 'HEAD')).toEqual([200, null, '']);
    // The same second as the file's, once its milliseconds are dropped, so it counts as unchanged.
    expect(await get({ 'if-modified-since': 'Fri, 02 Jan 2026 03:04:05 GMT' })).toEqual([304, null, '']);
    const { headers } = await fetch(`${link}?download=true`);
    expect(headers.get('content-disposition')).toBe('attachment;filename=a%20%231%3F.txt');
    expect(headers.get('content-type')).toBe('text/plain');
    // The first part of a path is looked up among the ids of offered files and never on the disk;
    // "etc" is none of them.
    expect((await fetch(`http://${home}:${message.port}/etc/passwd`)).status).toBe(404);
  });

  it('is read no faster than it is fetched, and a cut download goes on', async () => {
    const { bytes, link, mostRead } = await offer(64 * MB);
    // A connection of its own, so that destroying it cuts this download and nothing else.
    const begun = request(link, { agent: false }).end();
    const [reply] = await once(begun, 'response');
    const first: Buffer = await once(reply, 'data').then(([piece]) => piece);
    reply.pause();
    // Time enough for a host that doesn't wait for its reader to run far ahead.
    await sleep(500);
    expect(mostRead()).toBeLessThan(20 * MB); // what the system keeps on its way
    begun.destroy();
    // Goes on right behind the first piece; whatever else had arrived by then is thrown away and
    // fetched again.
    const rest = await fetch(link, { headers: { range: `bytes=${first.length}-` } });
    expect(hash(first, new Uint8Array(await rest.arrayBuffer()))).toBe(hash(bytes));
  });

  it('ends with the room, as all its servers do', async () => {
    const { link, close, uploads, link: file } = await offer(10);
    await close();
    // The ports are closed, so fetch fails to connect and rejects instead of giving a reply.
    for (const address of [link, uploads, file]) await expect(fetch(address)).rejects.toThrow();
  });
});

describe('a file that is sent here', () => {
  // A header carries single bytes, so the name goes out as one latin1 character for each byte of
  // its UTF-8 form. With undefined there is no header, which differs from an empty one.
  const send = (uploads: string, name: string | undefined, body: string | Uint8Array = 'text') =>
    fetch(`${uploads}/file`, {
      method: 'POST',
      headers: name === undefined ? {} : { filename: Buffer.from(name).toString('latin1') },
      body: body as BodyInit,
    });

  it('is whole in the folder when the answer comes, and everybody can fetch it', async () => {
    const { folder, uploads, messages } = await openRoom('a');
    const bytes = Buffer.alloc(64 * MB, 'house and home');
    expect((await send(uploads, '照片.jpg', bytes)).status).toBe(200);
    // Read without waiting: the reply is sent only after the file has its final name.
    expect(hash(await readFile(path.join(folder, '照片.jpg')))).toBe(hash(bytes));
    await vi.waitFor(() => expect(messages).toHaveLength(1));
    const message = messages[0] as FileMessage;
    // The upload names no device, so its address stands in for the name.
    expect(message).toMatchObject({ fileName: '照片.jpg', deviceName: '127.0.0.1' });
    expect(hash(new Uint8Array(await (await fetch(message.link)).arrayBuffer()))).toBe(hash(bytes));
  });

  // A row without a second name is to be refused. The long name keeps 81 signs: 255 bytes less 7
  // for a number and 4 for ".pdf" leave 244, and each sign takes 3.
  it.each<[name: string | undefined, stored?: string]>([
    ['../../etc/x', 'x'],
    ['C:\\x', 'x'],
    ['..\\..\\x.txt', 'x.txt'],
    ['🏠 家.tar.gz', '🏠 家.tar.gz'],
    [`${'長'.repeat(300)}.pdf`, `${'長'.repeat(81)}.pdf`],
    ['/a/..'],
    ['a/'],
    [''],
    [undefined],
  ])('lands in the folder or is refused: name %#', async (name, stored) => {
    const { folder, uploads } = await openRoom('a');
    expect((await send(uploads, name)).status).toBe(stored ? 200 : 400);
    expect(await readdir(folder)).toEqual(stored ? [stored] : []);
  });

  it('takes no other’s place', async () => {
    const { folder, uploads } = await openRoom('a');
    // Sent at once, so they compete for the same name. Creating the file fails if it exists, and
    // the loser tries the next number.
    await Promise.all(['1', '2', '3'].map((text) => send(uploads, 'a.pdf', text)));
    expect(await readdir(folder)).toEqual(['a(1).pdf', 'a(2).pdf', 'a.pdf']);
    const texts = await Promise.all(
      (await readdir(folder)).map((name) => readFile(path.join(folder, name), 'utf8')),
    );
    // Which upload got which name depends on timing, so only the set of contents is compared.
    expect(texts.sort()).toEqual(['1', '2', '3']);
  });

  it('leaves nothing when it is cut or too large', async () => {
    const { folder, uploads, messages } = await openRoom('a', { maxSize: 2 * MB });
    const reply = await send(uploads, 'a', new Uint8Array(3 * MB));
    // The reply must still be readable although the upload was refused early.
    expect([reply.status, await reply.text()]).toEqual([413, '文件不能超过 2 MB']);
    const { hostname, port } = new URL(uploads);
    // The head of a form with the first bytes of a file, but without the boundary that would end
    // it.
    const partOfForm = '--b\r\nContent-Disposition: form-data; name="f"; filename="a"\r\n\r\nabc';
    for (let number = 0; number < 10; number++) {
      const line = connect(Number(port), hostname);
      const headers = 'Content-Length: 1000\r\nContent-Type: multipart/form-data; boundary=b';
      line.write(`POST /file_upload HTTP/1.1\r\nHost: a\r\n${headers}\r\n\r\n${partOfForm}`);
      // A little later each time, from 0 to 9 ms, so that the cut meets the upload at different
      // stages.
      await sleep(number);
      line.destroy();
    }
    // Two ways for a body to stay unfinished: fewer bytes than announced, and chunks without the
    // last, empty one.
    for (const headers of ['Content-Length: 1000', 'Transfer-Encoding: chunked']) {
      const line = connect(Number(port), hostname);
      line.write(`POST /file HTTP/1.1\r\nHost: a\r\nfilename: a\r\n${headers}\r\n\r\n3\r\nabc\r\n`);
      // Waits for the partial file, so that the cut surely comes while it is being written. This
      // also needs the folder to be free of leftovers from the forms above.
      await vi.waitFor(async () => expect(await readdir(folder)).toHaveLength(1));
      line.destroy();
      await vi.waitFor(async () => expect(await readdir(folder)).toEqual([]));
    }
    expect(messages).toEqual([]);
  });

  it('may come from a form', async () => {
    const { folder, uploads } = await openRoom('a');
    expect(await (await fetch(uploads)).text()).toContain('action="/file_upload"');
    const form = new FormData();
    // The form reader passes the path on as it is; storeFile keeps its last part.
    form.append('file_upload', new File(['one'], '../一.txt'));
    form.append('file_upload', new File(['two'], 'two.txt'));
    expect((await fetch(`${uploads}/file_upload`, { method: 'POST', body: form })).status).toBe(200);
    expect(await readdir(folder)).toEqual(['two.txt', '一.txt']);
    const empty = new FormData();
    // A form sent with no file chosen looks like this; without a name nothing can be stored.
    empty.append('file_upload', new File([], ''));
    expect((await fetch(`${uploads}/file_upload`, { method: 'POST', body: empty })).status).toBe(400);
    // fetch sends a string as plain text, which the form reader won't take.
    expect((await fetch(`${uploads}/file_upload`, { method: 'POST', body: 'no form' })).status).toBe(400);
  });
});

it('a room is announced every second, in each network', async () => {
  // One multicast address for all, then the broadcast address of each network, taken from the
  // first three numbers of its address.
  expect(wholeNetwork.announceTo(['192.168.1.23', '10.0.0.5'])).toEqual([
    '224.0.0.251',
    '192.168.1.255',
    '10.0.0.255',
  ]);
  const listener = createSocket('udp4').bind(0, '127.0.0.9');
  endings.push(() => listener.close());
  // The listener has to be ready before the room opens, so that its port can be passed on as the
  // one to announce to.
  await once(listener, 'listening');
  const { port: announcePort } = listener.address();
  const { room } = await openRoom('a', { announcePort, announceTo: () => ['127.0.0.9'] } as never);
  const [text] = await once(listener, 'message');
  expect(String(text)).toBe(`a,${room.messagePort}`);
});
