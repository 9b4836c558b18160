/*
 * Checks what the formation mode allows for a team in different states. A local game supplies two
 * real heroes in two teams, while a stub replaces the model of the war. Each case feeds one state
 * to that stub and compares the three refusals and the health ratio.
 */
import { beforeAll, expect, it } from 'vitest';
import { DI } from '#app/controller/di';
import { FormationType } from '#app/enum/formation';
import type { CmdMonsterVO } from '#app/generated/messages';
import { LocalGame } from '#test/net/local-game';
import CaptureCityMode from './formation-capture-city';

const { city1, city3 } = FormationType;
const proud = '当前阵容傲气值不为0,无法更换阵容';
const out = '该武将无法下阵';
const busy = '已在阵容3上阵，请切换至该阵容操作';

interface State {
  pride?: number;
  die?: boolean;
  isAtWar?: boolean;
  curHp?: number;
  initHp?: number;
}

let first: CmdMonsterVO;
let third: CmdMonsterVO;

beforeAll(async () => {
  const game = await LocalGame.enter();
  [first, third] = DI.ModelMgr.ModelHero.getAllCmdHero();
  game.change(({ records }) => {
    // The second hero goes to team 3, so for a mode on team 1 he is elsewhere and `refuseJoining`
    // has something to refuse.
    for (const [teamRefId, { monsterUniqueId, playerId }] of [
      [city1, first],
      [city3, third],
    ] as const) {
      const monsters = [{ monsterUniqueId, playerId, location: 1, self: true }];
      records.CmdFormationVO.put({ teamRefId, monsters });
    }
  });
});

it.each([
  ['at home', {}, { leaves: undefined, joins: busy, relief: undefined }],
  ['proud', { pride: 1, die: true }, { leaves: proud, joins: proud, relief: '该阵容当前无法添加援军' }],
  ['beaten', { die: true }, { leaves: out, joins: out, relief: '该阵容当前无法添加援军' }],
  ['besieged', { isAtWar: true }, { leaves: out, joins: out, relief: undefined }],
  ['hurt', { curHp: 5, initHp: 20 }, { leaves: out, joins: out, relief: undefined }],
])('changes to the heroes of a team that is %s', (_name, { isAtWar = false, ...state }: State, expected) => {
  // The stub gives the same state for any team or hero, so leaving and joining are judged alike.
  Reflect.set(DI.ModelMgr, 'ModelCaptureCity', {
    getFormationInfoByType: () => ({ pride: 0, die: false, ...state }),
    getMonsterInfoById: () => state,
    checkFormationBattle: () => isAtWar,
  });
  const mode = new CaptureCityMode(city1);
  expect({
    leaves: mode.refuseLeaving(first),
    joins: mode.refuseJoining(third),
    relief: mode.refuseRelief(),
  }).toEqual(expected);
  // In the hurt case, 5 of 20 gives 0.25. The other states have no `curHp` and count as full
  // health.
  expect(mode.getHpRatio(first)).toBe('curHp' in state ? 0.25 : 1);
});
