/*
 * Checks what a fighter in a running battle displays after its HP, buffs or active effects change.
 * Before each test a new battle starts from the sample report, and the test acts on the shared
 * `fighter` taken from it. Results are read from the displayed components and the body. Tests that
 * replace lookups of reference data restore them before their last expectations.
 */
import { afterEach, beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { DI } from '#app/controller/di';
import { CmdDamageEffect } from '#app/generated/enums';
import type { List } from '#platform/ui/list';
import { effects } from '#ref/shared/battle-effects';
import { withDefaults } from '#sandbox/core/wire';
import { sampleReport } from '#test/battle/sample-reports';
import { prepareBattles, WatchedBattle } from '#test/battle/watched-battle';
import type { BattleHeroECSEntity } from './battle-hero-ecs-entity';
import { SpBuffType } from './body-form';
import type { ShownBuff } from './unit-buffs';

let battle: WatchedBattle;
let fighter: BattleHeroECSEntity;

beforeAll(prepareBattles);

beforeEach(async () => {
  battle = await WatchedBattle.begin({ report: sampleReport() });
  // The entity's constructor hides `armyHeroCom`, so the battle has to run until the fighter is
  // shown.
  await battle.until(() => battle.fighter(1)?.view.armyHeroCom.visible);
  fighter = battle.fighter(1);
});

afterEach(() => battle.leave());

const above = (path: string) => fighter.view.armyHeroCom.tm(`com.group.${path}`);

// With a `maxHp` of 1000 the shields are 0.01, 0.5 and 4 lives. The expected lengths show that a
// bar is at least 0.3 and at most 1 long.
it.each([
  ['nothing', undefined, undefined],
  ['little', 10, 0.3],
  ['half a life', 500, 0.5],
  ['more than a life', 4000, 1],
])('shows a shield that absorbs %s', (_name, value, length) => {
  const damageEffct = CmdDamageEffect.SHIELD_VALUE;
  const effectInfo = value ? [withDefaults('CmdDamageEffectInfo', { damageEffct, value })] : [];
  fighter.refreshHP({ curHp: 700, maxHp: 1000, effectInfo });
  const isShown = above('hp').tmc('护盾')!.selectedIndex === 1;
  expect(isShown ? above('hp.b_hp').scaleX : undefined).toBe(length);
});

it('shows the newest buff of each group, and removes most buffs at death', () => {
  const common = { type: 1, layer: 1, name: '', desc: '', talentRefId: [] };
  const buff = (id: number, group: number): ShownBuff => ({ id, group, icon: `icon${id}`, ...common });
  const icons = (): (string | undefined)[] => {
    const rows = (above('list_buff') as List).children;
    return rows.map(row => row.tm('img_icon').icon?.match(/icon\d/)?.[0]);
  };
  // Buffs 1 and 3 share group 30, so the later one replaces the other. Icons are sorted by group,
  // which puts buff 2 of group 10 first.
  fighter.updateBuff([buff(1, 30), buff(2, 10), buff(3, 30)]);
  expect(icons()).toEqual(['icon2', 'icon3']);

  const { RefMgrskillEffectRef } = DI.Ref;
  const lasting = { buffClean: [{ type: 'noDelete' }] };
  const rows = vi.spyOn(RefMgrskillEffectRef, 'getRef');
  rows.mockImplementation((_column, id) => (id === 3 ? lasting : {}) as never);
  // `isInstant` makes the buffs go within this call. Otherwise they would go after the fall's
  // delay, when the mock is already restored.
  fighter.refreshHP({ curHp: 0, maxHp: 1000 }, { isInstant: true });
  rows.mockRestore();
  expect(icons()).toEqual(['icon3']);
});

it('a fighter who was turned into a lotus gets the original body back', () => {
  const body = (): string | undefined => fighter.view.heroAni?.pkgName;
  const own = body();
  const lotus = vi.spyOn(DI.ModelMgr.Modelbattle, 'getBuffRefById');
  // The form depends on the id in the looked-up row, not on the effect's own id, so effect 7 can
  // stand for the lotus.
  lotus.mockImplementation(id => ({ id: id === 7 ? SpBuffType.lianhua : 1 }) as never);
  fighter.updateBuffIds([5, 7]);
  expect(body()).toBe('soldierAni_荷花');
  fighter.updateBuffIds([5]);
  lotus.mockRestore();
  expect(body()).toBe(own);
});

it('the effect of a stun is visible until it ends or the fighter dies', () => {
  const stunned = 7;
  const rows = vi.spyOn(DI.ModelMgr.Modelbattle, 'getBuffRefById');
  rows.mockImplementation(id => ({ id, lastingUrl: id === stunned ? effects.seesStars : undefined }));
  const signs = (): number => fighter.view.effectCom.children.length;
  // Other effects may already be in the container, so only the difference counts.
  const before = signs();
  // The second step keeps the stun and must not start its effect again. The last one leaves it
  // active, so that the death has something to end.
  const seen = [[stunned], [5, stunned], [5], [stunned]].map(ids => {
    fighter.updateBuffIds(ids);
    return signs() - before;
  });
  fighter.refreshHP({ curHp: 0, maxHp: 1000 }, { isInstant: true });
  rows.mockRestore();
  expect(seen).toEqual([1, 1, 0, 1]);
  expect(signs()).toBe(before);
});
