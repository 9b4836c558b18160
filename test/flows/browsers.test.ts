import type { ImageData } from '@napi-rs/canvas';
import { afterAll, beforeAll, expect, inject, it, vi } from 'vitest';
import { findFirefox, findWebKitDriver, findXvfb } from '../../tools/browser.mjs';
import { BuiltClient } from './built-client';
import { lowDensity, PagePlayer } from './page-player';
import { Player } from './player';
import { WebDriverPage } from './web-driver-page';

/** Evening in Beijing: the city shows half-transparent lanterns, where browsers differ most. */
const evening = Date.UTC(2027, 0, 2, 14);

/** Side of the compared squares in pixels. Letters and edges hardly change the mean colour of such a square. */
const side = 80;
/** Maximum colour difference, of 255. Moving lanterns and birds cause some. */
const maxDifference = 25;

const browsers = [
  { name: 'Firefox', isInstalled: !!findFirefox(), open: WebDriverPage.openFirefox },
  { name: 'WebKit', isInstalled: !!findWebKitDriver(), open: WebDriverPage.openWebKit },
];

let interrupted: ReadonlySet<unknown>;
let player: Player;
let city: ImageData;

beforeAll(async () => {
  vi.spyOn(Date, 'now').mockImplementation(() => evening + Math.floor(performance.now()));
  const client = await BuiltClient.serve(inject('client'));
  // Most other files import this one.
  interrupted = client.interruptOnce(/\/game-[^/]*\.js$/);
  // Some servers forbid blob URLs. Pictures have to appear all the same.
  client.restrict(/Firefox/, "img-src 'self' data:");
  player = await Player.start({ serve: async () => client });
  city = await enterCity(player, 'chromium');
});

afterAll(async () => {
  await player.stop();
  expect(player.errors).toEqual([]);
});

for (const { name, isInstalled, open } of browsers) {
  it.runIf(isInstalled && findXvfb()).concurrent(
    `${name} survives a lost download and draws the city like Chromium`,
    async () => {
      const page = await open(player.page.url());
      try {
        const other = new PagePlayer(page);
        await other.seesClient();
        await other.drawWith(lowDensity);
        await other.skipGuide();
        const picture = await enterCity(other, name.toLowerCase());
        expect(differenceOf(picture, city)).toBeLessThan(maxDifference);
        expect(interrupted).toContain(await page.evaluate('navigator.userAgent'));
      } finally {
        await page.close();
      }
    },
  );
}

/** Enters the city as a new player and returns a screenshot. */
async function enterCity(player: PagePlayer, account: string): Promise<ImageData> {
  await player.agree();
  await player.register(account);
  await player.tap('LoginServerNotice.确定');
  await player.tap('Login.btn_login');
  await player.sees('Regist.按钮_开始游戏');
  // Freezes the city's walkers at the same positions in all browsers.
  await player.page.evaluate('void (Math.random = () => 0.5)');
  await player.tap('Regist.按钮_开始游戏');
  await player.sees('MainUITop.角色资源栏.btn_role');
  return player.takePicture(`city-${account}`);
}

/** Largest difference between the mean colours of two pictures' squares, of 255. */
function differenceOf(one: ImageData, other: ImageData): number {
  const colours = [one, other].map(meanColours);
  return Math.max(...colours[0].map((colour, index) => Math.abs(colour - colours[1][index])));
}

/** Mean red, green and blue of each square. */
function meanColours({ data, width, height }: ImageData): number[] {
  const columns = width / side;
  const sums = new Array<number>((columns * height * 3) / side).fill(0);
  for (let pixel = 0; pixel < width * height; pixel++) {
    const column = Math.floor((pixel % width) / side);
    const row = Math.floor(pixel / width / side);
    for (let part = 0; part < 3; part++) sums[(row * columns + column) * 3 + part] += data[pixel * 4 + part];
  }
  return sums.map(sum => sum / side ** 2);
}
