/*
 * Runs the client from its sources as a channel's player would get it, with the channel's script
 * answered by a test double. The setup starts an ordinary player, installs settings and routes,
 * then reloads so that they take effect. The last test changes `served` for good, so a test that
 * needs the working script has to come before it.
 */
import { createHash } from 'node:crypto';
import { afterAll, beforeAll, expect, it } from 'vitest';
import { Player, serveSources } from './player';

const address = 'https://channel.example/sdk.js';

/** The channel's script, replaced by its test double from the sources. */
const script = `
  const load = name => import(new URL('/test/hosts/' + name + '.ts', location));
  const torv = Promise.all([load('channel-double'), load('web-scripts-double')])
    .then(([{ ChannelDouble }, { webTorvDouble }]) => webTorvDouble(new ChannelDouble()));
  const calls = ['init', 'login', 'canPay', 'purchase', 'reportRoleInfo', 'logout'];
  globalThis.TorvJS = Object.fromEntries(
    calls.map(name => [name, (...values) => torv.then(sdk => sdk[name](...values))]),
  );`;
/**
 * Calculated once from the genuine script, in the form that browsers expect for subresource
 * integrity. Changing `served` later leaves this digest as it is, which causes the mismatch.
 */
const integrity = `sha384-${createHash('sha384').update(script).digest('base64')}`;

let player: Player;
/** Script that the channel's address returns. */
let served = script;

beforeAll(async () => {
  // The double imports TypeScript modules by their path, which the development server compiles on
  // request.
  player = await Player.start({ serve: serveSources });
  const { page } = player;
  // Init scripts run before the page's own scripts, but only from the next load on.
  await page.addInitScript(clientSettings => Object.assign(globalThis, { clientSettings }), {
    channel: { scripts: [{ address, integrity }] },
  });
  // Passes the server's real answer on and changes only the type of the SDK.
  await page.route(/\/version\.json/, async route => {
    const response = await route.fetch();
    const version = await response.json();
    version.tl.local.sdkType = 'QuorinH5';
    await route.fulfill({ response, json: version });
  });
  // The star also matches an address with a query. The header is needed because browsers check the
  // integrity of a script from another origin only if CORS lets them read it.
  await page.route(`${address}*`, route =>
    route.fulfill({
      body: served,
      contentType: 'text/javascript',
      headers: { 'Access-Control-Allow-Origin': '*' },
    }),
  );
  await player.comeBack();
});

afterAll(async () => {
  await player.stop();
  expect(player.errors).toEqual([]);
});

it('a player of a channel logs in there and creates a role', async () => {
  // The channel logs in automatically, then the news open.
  await player.tap('LoginServerNotice.确定');
  await player.tap('Login.btn_login');
  const nickname = await player.textOf('Regist.文本_名字');
  await player.tap('Regist.按钮_开始游戏');
  expect(await player.textOf('MainUITop.角色资源栏.lb_name')).toBe(nickname);
});

it("doesn't run a channel's script that was tampered with", async () => {
  // The added comment changes the digest but not the behaviour. If the browser ran this script,
  // `TorvJS` would exist as usual.
  served = `${script} // changed on its way`;
  // Listens before the reload, since the message can appear while the page is still loading.
  const refusal = player.page.waitForEvent('console', {
    predicate: message => message.text().includes('valid digest'),
    timeout: 0,
  });
  await player.comeBack();
  await refusal;
  expect(await player.page.evaluate(() => 'TorvJS' in globalThis)).toBe(false);
});
