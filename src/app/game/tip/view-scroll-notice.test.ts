/*
 * Checks the queue of the scrolling banner, from notices that arrive before it is ready to those
 * after a clear.
 */
import { expect, it } from 'vitest';
import '#framework/ui/ui-package-mgr';
import { frames } from '#platform/time/time';
import { root } from '#platform/ui/ui-root';
import { ViewScrollNotice } from './view-scroll-notice';

it('scrolls the last three notices one after another, until the session ends', async () => {
  const notice = new ViewScrollNotice();
  const ready = notice.init();
  // Nothing can play before `init` has finished, so all four queue up and the oldest is pushed
  // out.
  for (const msg of ['旧闻', '一', '二', '三']) notice.playNotice({ msg });
  await ready;
  const [banner] = root.children;
  const seen = () => banner.visible && banner.tm('com_band.text_msg').text;
  expect(seen()).toBe('一');
  frames.turn(10_000);
  expect(seen()).toBe('二');
  notice.clear();
  expect(seen()).toBe(false);
  notice.playNotice({ msg: '四' });
  expect(seen()).toBe('四');
});
