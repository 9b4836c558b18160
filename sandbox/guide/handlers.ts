import { deflateSync, inflateSync } from 'node:zlib';
import { enumBattleType } from '#app/enum/battle-type';
import { AttributeType } from '#app/enum/fight';
import { HeroId } from '#app/enum/hero-id';
import type { CmdBattleInfo, CmdBattleReportVO } from '#app/generated/messages';
import { armyOf } from '#sandbox/battle/armies';
import type { Army } from '#sandbox/battle/army';
import { fight } from '#sandbox/battle/battle';
import { hpAfter } from '#sandbox/battle/hp-ratios';
import { playerState, sharedState } from '#sandbox/core/feature-state';
import type { Player } from '#sandbox/core/player';
import { refuse } from '#sandbox/core/refusal';
import { handlers } from '#sandbox/core/rules';
import { decode, encode } from '#sandbox/core/wire';

const guide = playerState('guide', () => ({ isPassed: false }));

export function isGuidePassed(player: Player): boolean {
  return guide(player).isPassed;
}

// ---- The opening battle: weak defenders first, then strong rescuers. The client shows only the first round of each
// part.

const [defence, rescue] = [33000001, 33000002];
const shownRounds = 1;

const { zhouTai, huangGai, daQiao, zhangFei, zhugeLiang, sunShangxiang, dongZhuo, luBu, diaoChan } = HeroId;
const alliance = '关东联军';

/** Makes the enemies attack first, so that the rescuers have the last action. */
const speedBonus = [{ type: AttributeType.speed, incValue: 0, addValue: 10_000 }];

/** Encoded battle reports by stage id. They are simulated once for all players. */
const battles = sharedState('guideBattles', () => ({}) as Record<number, string>);

function fightOpening(): CmdBattleReportVO[] {
  const defenders = armyOf([zhouTai, huangGai, daQiao], { name: alliance, level: 8 });
  const heroes = armyOf([zhangFei, zhugeLiang, sunShangxiang], { name: alliance, level: 80, caste: 4 });
  // Zhang Fei can use his active skill in the first round.
  heroes.heroes[0].isReady = true;
  const enemies = armyOf([luBu, dongZhuo, diaoChan], { name: '西凉军', level: 40, caste: 2 });
  const first = firstRound(defence, defenders, enemies, isDesperate);
  const ratios = hpAfter(first);
  for (const [place, { id }] of first.rightBattleInfo.monsterInfo.entries()) {
    enemies.heroes[place].hero.nowHpRatio = ratios.get(id) ?? 1;
  }
  return [first, firstRound(rescue, heroes, { ...enemies, gains: speedBonus }, isTurningPoint)];
}

/** Returns whether other defenders die and Zhou Tai survives. */
const isDesperate = (report: CmdBattleReportVO): boolean =>
  losesComrades(zhouTai, report.leftBattleInfo, report);

/** Returns whether Zhang Fei's last attack kills enemies and Lü Bu survives. */
function isTurningPoint(report: CmdBattleReportVO): boolean {
  const actions = report.tlCmdBattleCombat.flatMap(({ tlCmdBattleAction }) => tlCmdBattleAction);
  const last = actions.flatMap(({ attackAction }) => attackAction ?? []).at(-1)!;
  return (
    last.actionMonster.monsterRefId === zhangFei &&
    last.affectedMonster.some(({ curHp }) => !curHp) &&
    losesComrades(luBu, report.rightBattleInfo, report)
  );
}

function losesComrades(hero: number, { monsterInfo }: CmdBattleInfo, report: CmdBattleReportVO): boolean {
  const ratios = hpAfter(report);
  const fallen = monsterInfo.filter(({ id }) => ratios.get(id) === 0);
  return fallen.length > 0 && fallen.every(({ monsterRefId }) => monsterRefId !== hero);
}

const maxAttempts = 100;

/** Simulates the battle with different seeds until the first round fits the story. */
function firstRound(
  stageRefId: number,
  left: Army,
  right: Army,
  isRight: (report: CmdBattleReportVO) => boolean = () => true,
): CmdBattleReportVO {
  for (let seed = 1; ; seed++) {
    const whole = fight({ left, right, seed, fightType: enumBattleType.guide, report: { stageRefId } });
    const tlCmdBattleCombat = whole.tlCmdBattleCombat.slice(0, shownRounds + 1);
    const report = { ...whole, tlCmdBattleCombat };
    if (isRight(report) || seed === maxAttempts) return report;
  }
}

export default handlers({
  // The core saves the progress that every request carries.
  CmdGuideSaveReqMsg() {},

  CmdGuidePassReqMsg(player) {
    guide(player).isPassed = true;
  },

  CmdGuideBattleReqMsg({ world }, { stagetRefId = 0 }) {
    const made = battles(world);
    if (!made[defence]) {
      for (const report of fightOpening()) {
        made[report.stageRefId] = deflateSync(encode('CmdBattleReportVO', report)).toString('base64');
      }
    }
    const data = made[stagetRefId] ?? refuse('战报已过期');
    return { report: decode('CmdBattleReportVO', inflateSync(Buffer.from(data, 'base64'))) };
  },
});
