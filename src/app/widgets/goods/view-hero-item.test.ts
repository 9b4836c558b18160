/*
 * Checks a hero card's name, picture and camp against real game tables, and the timer that
 * alternates camps. Both tests reuse one card, so the second resets it before it starts.
 */
import { beforeAll, expect, it } from 'vitest';
import { UIExtendMgr } from '#app/base/ui-extend-mgr';
import { DI } from '#app/controller/di';
import { HeroId } from '#app/enum/hero-id';
import { frames } from '#platform/time/time';
import { loadDesigns } from '#platform/ui/design-packages';
import { createObject } from '#platform/ui/factory';
import { setStrict } from '#platform/ui/strict';
import { createServices } from '#test/headless/create-services';
import type { ViewHeroItem } from './view-hero-item';

let card: ViewHeroItem;

beforeAll(async () => {
  setStrict(true);
  createServices();
  UIExtendMgr.initUIExtend();
  await DI.Ref.initAsync();
  // `updateByVo` looks up the skin's row synchronously, so this table has to be loaded beforehand.
  await DI.Ref.RefMgrskinRef.preloadRef();
  await loadDesigns('公用0组件');
  card = createObject('ui://公用0组件/公用_武将卡牌') as ViewHeroItem;
});

const camp = () => card.tm('com_type').tmc('阵容').selectedPage;

it('shows a hero in his skin, with the camp that he fights for', () => {
  const hero = { monsterRefId: HeroId.zhaoYun, star: 7, level: 120 };
  card.updateByVo({ ...hero, camp: 4, skinRefId: 2700001 });
  expect([card.tm('lb_name').text, card.tm('icon').icon, camp()]).toEqual([
    '赵云',
    '武将_头像_银鳞赵云',
    '神',
  ]);
  // Without `camp` and `skinRefId`, the camp and picture come from the hero's own row, so nothing
  // of the previous record may remain.
  card.updateByVo(hero);
  expect([card.vo, card.tm('icon').icon, camp()]).toEqual([hero, '武将_头像_赵云', '蜀']);
  card.updateByVo(undefined);
  expect([card.vo, card.tmc('空').selectedPage, camp()]).toEqual([undefined, '是', '无']);
});

it('alternates between several camps until it shows a hero', () => {
  card.resetItem();
  card.setChangeCamp([1, 3]);
  const seen = [camp()];
  // The first turn shows `camps[1]`, the second wraps round to `camps[2 % 2]`, the first camp.
  for (let turn = 0; turn < 2; turn++) {
    frames.turn(1000);
    seen.push(camp());
  }
  expect(seen).toEqual(['魏', '吴', '魏']);
  card.updateByRefId(HeroId.guanYu);
  // A timer still running would now show `camps[3 % 2]`, which is 吴.
  frames.turn(1000);
  expect(camp()).toBe('蜀');
});
