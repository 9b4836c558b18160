import type { Messages } from '#framework/proto/messages';
import type { Player } from './player';
import { getRow } from './tables';

type Hero = Messages['CmdMonsterVO'];

/** Hit points, attack, defence and speed of a hero of level 1 without stars, and how much each of them weighs. */
const attributes = [
  { refId: 2, start: 1200, power: 0.2 },
  { refId: 3, start: 240, power: 1 },
  { refId: 5, start: 80, power: 1 },
  { refId: 22, start: 100, power: 1 },
];
const growthPerLevel = 0.04;
const growthPerStar = 0.25;

/** Gives the player a new hero as `monsterRef` has him. */
export function createHero(player: Player, monsterRefId: number): Hero {
  const { initialStar, camp, skill } = getRow('monsterRef', monsterRefId);
  const hero = player.records.CmdMonsterVO.put({
    monsterUniqueId: player.world.newId(),
    monsterRefId,
    playerId: player.id,
    level: 1,
    star: initialStar,
    camp,
    skill: skill.map(([skillRefId]) => ({ skillRefId, level: 1 })),
  });
  updateAttributes(hero);
  return hero;
}

/** To be called when a hero has grown. */
export function updateAttributes(hero: Hero): void {
  const growth = (1 + (hero.level - 1) * growthPerLevel) * (1 + hero.star * growthPerStar);
  const configInfos = attributes.map(({ refId, start }) => ({ refId, value: Math.round(start * growth) }));
  const power = configInfos.reduce((sum, { value }, at) => sum + value * attributes[at].power, 0);
  hero.configInfo = { configInfos, monsterPower: Math.round(power) };
}
