import { enumBattleType } from '#app/enum/battle-type';
import { AttributeType } from '#app/enum/fight';
import { HeroId } from '#app/enum/hero-id';
import type { Tables } from '#app/ref/ref-rows';
import { numbers } from './shared/curves';

const { fuHao, luBu, xiShi, zhangLiang, baiQi } = HeroId;

const limitRound = 15;
/** From this round on, all damage increases with each round, so that battles end. */
const firstBonusRound = 3;

/** Damage bonus of a round in ten-thousandths: 50 %, 150 %, 300 % and so on. */
function damageBonus(round: number): number {
  const step = round - firstBonusRound + 1;
  return 2500 * step * (step + 1);
}

const types = Object.values(enumBattleType).filter(type => typeof type === 'number');

/** Keys that differ from the names in `enumBattleType`. */
const keys: { [type in enumBattleType]?: string } = {
  [enumBattleType.platform]: 'Platform',
  [enumBattleType.contest]: 'Contest',
};

/** Battles that the server keeps until the client reports their end. Others end at once or by requests of their own. */
const endedByClient = [
  enumBattleType.stage,
  enumBattleType.gameCopyGold,
  enumBattleType.expedition,
  enumBattleType.gameCopyExp,
  enumBattleType.WeiSite,
  enumBattleType.ShuSite,
  enumBattleType.WuSite,
  enumBattleType.GodSite,
  enumBattleType.DevilSite,
  enumBattleType.gameCopyRune,
  enumBattleType.gameCopyHero,
  enumBattleType.gameCopyPet,
  enumBattleType.endlessTrail,
  enumBattleType.gameCopyHeroAssistant,
  enumBattleType.wargod,
  enumBattleType.dg,
  enumBattleType.Grassland_MiJing,
  enumBattleType.Grassland,
  enumBattleType.tianminghundian,
  enumBattleType.jinglian_fuben,
  enumBattleType.compoment,
  enumBattleType.xuZhou,
  enumBattleType.kyLin,
  enumBattleType.ActGodBeast,
];

/**
 * Limits for friends' heroes: number in a team, number lent, and power in thousandths of the player's strongest hero.
 */
const aid: { [type in enumBattleType]?: object } = {
  [enumBattleType.mine_Def]: { selectMonsterNumber: 1, dispatchMonsterNumber: 3, maxPowerRatio: 1200 },
};

export default {
  fightRef: types.map(type => ({
    refId: type,
    type,
    key: keys[type] ?? enumBattleType[type],
    keepType: endedByClient.includes(type) ? 1 : 0,
    vipLevel: type === enumBattleType.guide ? -1 : 0,
    limitRound,
    ...aid[type],
  })),

  fightRoundRef: types.flatMap(type =>
    numbers(firstBonusRound, limitRound).map(round => ({
      type,
      round,
      effect: [[AttributeType.damageAdd, damageBonus(round)]],
    })),
  ),

  // A stage for developers that shows all effects of battles.
  stageRef_8: [
    {
      stageRefId: 802_510,
      fightType: enumBattleType.test,
      stageName: '演武场',
      scene: 101,
      enemy: [
        { monsterRefId: fuHao, level: 30, star: 6, caste: 2, location: 1 },
        { monsterRefId: luBu, level: 30, star: 6, caste: 2, location: 2 },
        { monsterRefId: xiShi, level: 30, star: 6, caste: 2, location: 3 },
        { monsterRefId: zhangLiang, level: 30, star: 6, caste: 2, location: 4 },
        { monsterRefId: baiQi, level: 30, star: 6, caste: 2, location: 5, round: 2 },
      ],
      enemyHelp: { magicCubeRefId: 1100001, maidRefIds: [1600001, 1600002], ployRefIds: [2200001, 2200002] },
    },
  ],
} satisfies Tables;
