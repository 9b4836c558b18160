/*
 * Checks when `FloatingText` shows, speeds up and drops its texts, with a frame clock turned by
 * hand. Both tests read the children of the shared `root`, so the first one runs until its texts
 * are gone.
 */
import { expect, it } from 'vitest';
import { FW } from '#framework/fw';
import '#framework/ui/ui-package-mgr';
import { frames } from '#platform/time/time';
import '#platform/ui/kinds';
import { root } from '#platform/ui/ui-root';
import { FloatingText } from './floating-text';

const url = 'ui://提示/组件_提示_飘字';
const shown = () => root.children.map(floating => floating.tm('text_msg').text);

async function pass(milliseconds: number): Promise<void> {
  frames.turn(milliseconds);
  await new Promise(setImmediate);
}

it('shows texts at intervals, and clears them', async () => {
  // Loads the package beforehand, so that `show` isn't delayed by loading.
  FW.UIPackageMgr.deleteObject(await FW.UIPackageMgr.createComAsync(url, 'pool'));
  const tip = new FloatingText({ interval: 100, life: 1300 });
  // An empty text must not take a turn, or the first real text would come 100 ms late.
  tip.show(url, { text_msg: '' });
  for (const text of ['银两+5', '粮草+9', '战功+2']) {
    tip.show(url, { text_msg: text });
    await pass(10);
  }
  // Requested at 0, 10 and 20 ms, the texts are due at 0, 100 and 110 ms, as each waits 100 ms
  // from the previous request.
  expect(shown()).toEqual(['银两+5']);
  await pass(70);
  expect(shown()).toEqual(['银两+5', '粮草+9']);
  await pass(10);
  expect(shown()).toEqual(['银两+5', '粮草+9', '战功+2']);
  // Older texts are played three times as fast.
  for (let frame = 0; frame < 45; frame++) await pass(10);
  expect(shown()).toEqual(['战功+2']);
  for (let frame = 0; frame < 90; frame++) await pass(10);
  expect(shown()).toEqual([]);
});

it('shows queued texts one after another until they are cleared', async () => {
  const changes = new FloatingText({ interval: 400, life: 3000, queues: true });
  for (const text of ['攻击+9', '生命+80', '防御+5', '速度+1']) changes.show(url, { text_msg: text });
  const seen = async () => {
    await pass(10);
    return shown().at(-1);
  };
  // With `queues`, four requests at 0 ms are due at 0, 400, 800 and 1200 ms.
  expect(await seen()).toBe('攻击+9');
  await pass(380);
  expect(await seen()).toBe('生命+80');
  await pass(390);
  expect(await seen()).toBe('防御+5');
  changes.clear();
  changes.show(url, { text_msg: '攻击+7' });
  expect(await seen()).toBe('攻击+7');
  await pass(400);
  // The dropped fourth text would have appeared by now. Cleared texts may still be children until
  // their transition ends, so only visible ones count.
  expect(root.children.filter(({ visible }) => visible).map(tip => tip.tm('text_msg').text)).toEqual([
    '攻击+7',
  ]);
});
