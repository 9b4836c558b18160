/*
 * Defines battle backgrounds and gives kinds of battle without their own stage a name and one of
 * these backgrounds. Each line of `places` is spread into one stage row per kind, so several kinds
 * can share a name and scene.
 */
import { enumBattleType } from '#app/enum/battle-type';
import type { Tables } from '#app/ref/ref-rows';

const kinds = enumBattleType;

/** Scenes of battles without a stage of their own. The ladder and the silk road have fixed scenes. */
const places: [stageName: string, scene: number, ...kinds: enumBattleType[]][] = [
  ['竞技场', 1012, kinds.platform, kinds.contest, kinds.jiuzhou],
  ['会武台', 1011, kinds.jiuzhoucs, kinds.culmination, kinds.threevthree, kinds.watch],
  ['对决台', 1011, kinds.peakDuelNormal, kinds.peakDuelPeak],
  ['兽穴', 1013, kinds.bossServer_1, kinds.bossServer_2, kinds.bossServer_3, kinds.kyLin],
  ['矿山', 1015, kinds.mine_Atk, kinds.mine_Def],
  ['城下', 1018, kinds.guildWar],
  ['大漠', 1010, kinds.silkBoss],
];

/**
 * The stage id is 13,000,000 plus the kind of battle, so a kind may stand in `places` only once or
 * two rows would get the same id. Scene numbers used there need a row in `scenceRef`.
 */
export default {
  scenceRef: [
    // Default.
    { id: 1001, url: ['field/plain'] },
    { id: 1010, url: ['field/desert'] },
    { id: 1011, url: ['field/stage'] },
    { id: 1012, url: ['field/arena'] },
    { id: 1013, url: ['field/lair'] },
    { id: 1014, url: ['field/tower'] },
    { id: 1015, url: ['field/mine'] },
    { id: 1016, url: ['field/palace'] },
    { id: 1017, url: ['field/camp-night'] },
    { id: 1018, url: ['field/city-wall'] },
  ],

  stageRef_13: places.flatMap(([stageName, scene, ...fightTypes]) =>
    fightTypes.map(fightType => ({ stageRefId: 13_000_000 + fightType, fightType, stageName, scene })),
  ),
} satisfies Tables;
