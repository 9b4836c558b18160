/*
 * Checks what an avatar displays after `updateHead2`, read back from the objects of its loaded
 * design. Services and design are set up once, while each test gets a new avatar.
 */
import { beforeAll, beforeEach, expect, it } from 'vitest';
import { UIExtendMgr } from '#app/base/ui-extend-mgr';
import { CmdGenderEnum } from '#app/generated/enums';
import { loadDesigns } from '#platform/ui/design-packages';
import { createObject } from '#platform/ui/factory';
import { setStrict } from '#platform/ui/strict';
import { createServices } from '#test/headless/create-services';
import type { ViewNewPlayerHeadItem } from './view-new-player-head-item';

let head: ViewNewPlayerHeadItem;

beforeAll(async () => {
  setStrict(true);
  createServices();
  UIExtendMgr.initUIExtend();
  await loadDesigns('公用0组件');
});

beforeEach(() => {
  head = createObject('ui://公用0组件/公用_组件_玩家头像_level') as ViewNewPlayerHeadItem;
});

/** Returns avatar and frame, if visible, and the texts in the corners. */
const read = () => [
  ...['img_head', 'img_headF'].map(name => (head.tm(name).shown ? head.tm(name).icon : '')),
  ['显示等级', '显示性别'].map(name => head.tmc(name).selectedPage).join(''),
  head.tm('text_level').text,
];

it('shows a player by avatar or picture, with frame, level and gender', async () => {
  await head.updateHead2(310001, 320002, 68, CmdGenderEnum.FEMALE);
  expect(read()).toEqual(['头像_少年', '头像框_金色', '是是', '68']);
  expect(head.tmc('性别').selectedPage).toBe('女');
  // Text that isn't a number is used directly as the icon. The omitted frame, level and gender
  // clear the previous ones, as `keep` is false.
  await head.updateHead2('头像_赵云');
  expect(read().slice(0, 3)).toEqual(['头像_赵云', '', '否否']);
  // Level 0 is still shown; only undefined leaves it hidden.
  await head.updateHead2('', 320001, 0);
  expect(read()).toEqual(['', '头像框_绿色', '是否', '0']);
});

it('shows the player that was requested last, and none after `destroy`', async () => {
  // The second call raises the request number before the first has its icons, so the first result
  // is dropped.
  await Promise.all([head.updateHead2(310001, 320001), head.updateHead2('头像_赵云')]);
  expect(read()[0]).toBe('头像_赵云');
  const late = head.updateHead2(310002, 320002);
  head.destroy();
  // Passes if the pending request ends without an error.
  await late;
});
