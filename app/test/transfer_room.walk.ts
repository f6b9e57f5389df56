/*
 * Tries out the room in which devices exchange texts and files, with several pages of one app as
 * the devices. The browser's camera plays a film that the test writes itself, so a phone can scan
 * the code of another. `openRoom` leads to the room; the tests then join it by camera, by opening
 * its address or by typing it in, and compare what the two sides show. Received files are checked
 * in a temporary folder that is removed at the end.
 */
import { mkdtempSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import type { Page } from 'playwright-core';
import encodeQR from 'qr';
import { afterAll, expect, it } from 'vitest';
import { testersBuild } from './build_app';
import { beginWalks, button } from './walk';

const folder = mkdtempSync(`${tmpdir()}/transfer-`);
// Has to be set before the app is started below, so that the room can put its files where the
// tests look for them.
process.env.TRANSFER_ROOM_FOLDER = folder;
afterAll(() => rmSync(folder, { recursive: true }));
/**
 * The browser is told the film's path when it starts, while the film itself is written later, once
 * the text of the code is known.
 */
const film = `${folder}/camera.y4m`;
const app = await beginWalks(testersBuild, [
  '--use-fake-device-for-media-stream',
  `--use-file-for-fake-video-capture=${film}`,
]);

/** All cameras see this code, in the middle of a grey wall. */
function showToCameras(text: string) {
  // The picture's size and the side of one square in pixels. With its border, a code may have up
  // to 40 squares a side, as 40 × 12 fills the height of 480.
  const [width, height, square] = [640, 480, 12];
  const rows = encodeQR(text, 'raw', { border: 4 });
  // A byte of brightness per pixel, followed by half as many for colour: 307200 + 153600 bytes.
  // The value 128 is a middle grey in the first part and no colour in the second, which is left as
  // it is.
  const picture = Buffer.alloc(width * height * 1.5, 128);
  // A code of 33 squares is 396 pixels wide and high, so it starts at 122 from the left and 42
  // from the top.
  const [left, top] = [width, height].map((side) => Math.floor((side - rows.length * square) / 2));
  for (let y = 0; y < rows.length * square; y++)
    for (let x = 0; x < rows.length * square; x++) {
      const isDark = rows[Math.floor(y / square)][Math.floor(x / square)];
      // 16 and 235 are black and white in the usual range of video brightness.
      picture[(top + y) * width + left + x] = isDark ? 16 : 235;
    }
  const frame = Buffer.concat([Buffer.from('FRAME\n'), picture]);
  // A film in this format is a header line and then its frames, each after a line "FRAME". One is
  // enough for a still picture.
  writeFileSync(film, Buffer.concat([Buffer.from(`YUV4MPEG2 W${width} H${height} F30:1 C420jpeg\n`), frame]));
}

async function openRoom(permissions: string[] = []) {
  const page = await app.open({ permissions });
  // Turns on the tools' button directly in storage instead of through the settings page; it is
  // read at the next start, hence the reload.
  await page.evaluate(() => localStorage.setItem('CapacitorStorage.EnableFloatBtn', 'true'));
  await page.reload();
  await page.getByTitle('Open kit panel').tap();
  await page.getByRole('button', { name: '文件传输' }).tap();
  return page;
}

const field = (page: Page) => page.getByPlaceholder('shift+enter 即可换行');
const shown = (page: Page, text: string) => page.getByRole('log').getByText(text);
const devices = (page: Page) => page.getByRole('navigation', { name: '设备' }).getByRole('button');
const scan = async (page: Page) => {
  await button(page, '更多').tap();
  await page.getByRole('menuitem', { name: '扫描二维码' }).tap();
};

it('a phone scans another one’s code, and both see texts and files of the other', async () => {
  const host = await openRoom();
  // The host comes first, because its address is what the code says. The film must be written
  // before the guest opens its camera.
  showToCameras(await shown(host, 'http://127.0.0.1:').innerText());
  const guest = await openRoom(['camera']);
  await shown(guest, 'http://127.0.0.1:').waitFor();
  await scan(guest);
  await expect.poll(() => devices(guest).count()).toBe(2);
  await expect.poll(() => devices(host).count()).toBe(2);

  await field(host).fill('上面下面');
  // Two steps to the left put the cursor in the middle of the four characters. Shift+Enter breaks
  // the line there, and Enter alone sends the message.
  for (const key of ['ArrowLeft', 'ArrowLeft', 'Shift+Enter', 'Enter']) await field(host).press(key);
  await shown(guest, '上面').waitFor();
  expect(await shown(guest, '上面').innerText()).toBe('上面\n下面');

  const drop = (type: string) =>
    host.getByRole('log').evaluate((log, type) => {
      const dataTransfer = new DataTransfer();
      dataTransfer.items.add(new File(['dropped'], '拖来的.txt'));
      const { x, y } = log.getBoundingClientRect();
      // The event goes to whatever lies on top at that point, as with a real mouse. After
      // `dragenter` this may be the hint laid over the list, which then has to accept the drop.
      const uppermost = document.elementFromPoint(x + 50, y + 50)!;
      uppermost.dispatchEvent(new DragEvent(type, { bubbles: true, cancelable: true, dataTransfer }));
    }, type);
  await drop('dragenter');
  await host.getByText('释放以分享文件到共享窗口~').waitFor();
  await drop('drop');
  await shown(guest, '拖来的.txt').waitFor();

  await guest.goBack(); // closes the menu
  // Waiting for the download starts together with the tap, so that a quick one isn't missed.
  const [download] = await Promise.all([guest.waitForEvent('download'), button(guest, '下载').tap()]);
  expect(download.suggestedFilename()).toBe('拖来的.txt');
  expect(readFileSync(await download.path(), 'utf8')).toBe('dropped');
  // The bar has run its full length, as 1 is the end of a progress element without a `max` of its
  // own.
  expect(await guest.getByRole('progressbar').getAttribute('value')).toBe('1');
});

it('any browser that opens the address is in the room, too', async () => {
  const host = await openRoom();
  const link = await shown(host, 'http://127.0.0.1:').innerText();
  const browser = await app.open({ isNew: true });
  await browser.goto(link);
  await browser.getByText('已连接').waitFor();

  await browser.getByLabel('文字').fill('浏览器来了');
  await button(browser, '发送').tap();
  await shown(host, '浏览器来了').waitFor();
  await field(host).fill('欢迎');
  await field(host).press('Enter');
  await browser.getByText('欢迎').waitFor();

  const fetchFile = async (page: Page, label: string) => {
    const link = page.getByLabel(label, { exact: true });
    const [download] = await Promise.all([page.waitForEvent('download'), link.tap()]);
    return [download.suggestedFilename(), readFileSync(await download.path(), 'utf8')];
  };
  const file = (name: string, text: string) => ({ name, mimeType: 'text/plain', buffer: Buffer.from(text) });
  await browser.getByLabel('选择文件').setInputFiles(file('给你 1.txt', 'from the browser'));
  await shown(host, '给你 1.txt').waitFor();
  // The file lies in the room's folder under its own name, space included, before the host
  // downloads it.
  expect(readFileSync(`${folder}/给你 1.txt`, 'utf8')).toBe('from the browser');
  expect(await fetchFile(host, '下载')).toEqual(['给你 1.txt', 'from the browser']);
  await button(host, '选择文件').tap();
  const [picker] = await Promise.all([host.waitForEvent('filechooser'), host.getByText('系统管理器').tap()]);
  await host.locator('button[aria-expanded=false]').waitFor(); // the menu closes behind the picker
  // A space and a # in the name have a meaning in addresses, so the download works only if they
  // are escaped on the way.
  await picker.setFiles(file('回礼 #2.txt', 'from the room'));
  expect(await fetchFile(browser, '下载 回礼 #2.txt')).toEqual(['回礼 #2.txt', 'from the room']);

  // The newest message stays in view over a growing input.
  await field(host).fill('一行\n'.repeat(60));
  await field(host).press('Enter');
  for (const [list, input] of [
    [host.getByRole('log'), field(host)],
    [browser.getByRole('main'), browser.getByLabel('文字')],
  ]) {
    // How far the list is from its end: with a height of 2000, a view of 600 and a scroll position
    // of 1400, it is 0. Rounded, because positions can be fractions.
    const fromEnd = () =>
      list.evaluate((view) => Math.round(view.scrollHeight - view.scrollTop - view.clientHeight));
    await list.getByText('一行').waitFor();
    await expect.poll(fromEnd).toBe(0);
    // More lines make the input taller and leave less room for the list, which has to stay at its
    // end all the same.
    await input.fill('\n\n\n\n');
    await expect.poll(fromEnd).toBe(0);
  }
});

it('says why there is no camera, and how to come into a room without a host of its own', async () => {
  const host = await openRoom();
  const link = await shown(host, 'http://127.0.0.1:').innerText();
  // This page was opened without the permission for the camera, so the scan ends in an explanation
  // instead.
  await scan(host);
  await button(host, '前往').tap();
  await host.getByText('請到瀏覽器的設置中開啟相機權限').waitFor();

  const guest = await openRoom();
  // For this page the transfer service can't be reached from now on. The tool is already open, so
  // it is closed and chosen again below to make it ask anew.
  await guest.route('**/_transfer_room', (route) => route.abort());
  await guest.getByTitle('Open kit panel').tap();
  await guest.getByTitle('Open kit panel').tap();
  await guest.getByRole('button', { name: '文件传输' }).tap();
  await shown(guest, '这里没有传输服务').waitFor();
  await button(guest, '加入房间').tap();
  await guest.getByPlaceholder('请输入房间链接地址').fill(link);
  await button(guest, '加入').tap();
  // Joining another's room removes the message about the lack of a service, and texts go to that
  // host from then on.
  await shown(guest, '这里没有传输服务').waitFor({ state: 'detached' });
  await field(guest).fill('我来了');
  await button(guest, '发送').tap();
  await shown(host, '我来了').waitFor();
});
