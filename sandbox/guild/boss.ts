import { enumBattleType } from '#app/enum/battle-type';
import { AttributeType } from '#app/enum/fight';
import { heroFormationType } from '#app/enum/formation';
import type { CmdBattleReportVO, GuildBossInfo } from '#app/generated/messages';
import type { AttributeEffect, Goods } from '#app/ref/row-shapes';
import { mergeGoods } from '#app/utils/merge-goods';
import type { Int64 } from '#framework/proto/int64';
import type { Body, Messages } from '#framework/proto/messages';
import { escapeMarkup } from '#platform/text/markup';
import { defendingArmy, stageArmy } from '#sandbox/battle/armies';
import type { Army } from '#sandbox/battle/army';
import { fight } from '#sandbox/battle/battle';
import { damageOf } from '#sandbox/battle/challenge';
import { getStage } from '#sandbox/battle/stage-battles';
import type { Player } from '#sandbox/core/player';
import { findRow, getRow, rows } from '#sandbox/core/tables';
import type { BroadcastName } from '#sandbox/core/wire';
import type { World } from '#sandbox/core/world';
import { sendMail } from '#sandbox/mail/mails';
import { isBot } from '#sandbox/people/presence';
import { type Guild, GuildNews, guildSetting, logNews, playersIn } from './guild';
import { guildState } from './guild-state';

/** Damage to a boss by player id. */
type DamageByPlayer = Record<Int64, number>;

/** The guild's progress against its bosses, which it fights one after the other. */
export const huntOf = guildState('guild bosses', () => ({
  bossRefId: 1,
  /** Damage to the current boss. */
  harm: 0,
  /** Damage of each player by boss, including defeated bosses. */
  harmBy: {} as Record<number, DamageByPlayer | undefined>,
  /** Damage bonus that members buy for the whole guild. `end` is in seconds. */
  courage: { level: 0, end: 0 },
  /** Time of the last call to all members, in seconds. */
  lastCall: 0,
}));

/** Returns false only when the last boss is defeated: others are replaced at once. */
export function isBossAlive(world: World, guild: Guild): boolean {
  const { bossRefId, harm } = huntOf(world, guild);
  return harm < maxHpOf(bossRefId);
}

export function maxHpOf(bossRefId: number): number {
  const { heroes } = stageArmy(getStage(getRow('guildBossRef', bossRefId).stageRefId));
  return heroes.reduce((sum, { hero }) => sum + maxHpOfHero(hero), 0);
}

function maxHpOfHero({ configInfo }: Army['heroes'][number]['hero']): number {
  return Math.round(configInfo?.configInfos.find(({ refId }) => refId === AttributeType.maxHp)?.value ?? 0);
}

/** The current boss with its remaining HP. */
export function bossArmy(world: World, guild: Guild): Army {
  const { bossRefId, harm } = huntOf(world, guild);
  const army = stageArmy(getStage(getRow('guildBossRef', bossRefId).stageRefId));
  const nowHpRatio = 1 - harm / maxHpOf(bossRefId);
  return { ...army, heroes: army.heroes.map(entry => ({ ...entry, hero: { ...entry.hero, nowHpRatio } })) };
}

export function bossInfo(world: World, guild: Guild): Body<GuildBossInfo> {
  const { bossRefId, harm } = huntOf(world, guild);
  return {
    bossRefId,
    status: Number(isBossAlive(world, guild)),
    historyHp: harm,
    totalHp: maxHpOf(bossRefId),
  };
}

/** Attribute bonuses against the boss that members have bought. */
export function gainsOf(world: World, guild: Guild): AttributeEffect[] {
  const level = courageOf(world, guild).buffLevel;
  return guildSetting('bossBuffEffect').map(({ type, incValue = 0, addValue = 0 }) => ({
    type,
    incValue: incValue * level,
    addValue: addValue * level,
  }));
}

export function courageOf(world: World, guild: Guild): { buffLevel: number; effectLeftSecond: number } {
  const { level, end } = huntOf(world, guild).courage;
  const effectLeftSecond = Math.max(end - world.seconds, 0);
  return { buffLevel: effectLeftSecond ? level : 0, effectLeftSecond };
}

/** Records a member's damage to the boss. If the boss dies, all players who damaged it get rewards. */
export function damageBoss(guild: Guild, player: Player, damage: number, at = player.world.now): void {
  const { world, id, role } = player;
  const hunt = huntOf(world, guild);
  const { bossRefId } = hunt;
  const { name } = getRow('guildBossRef', bossRefId);
  const life = maxHpOf(bossRefId);
  const done = Math.min(damage, life - hunt.harm);
  hunt.harm += done;
  hunt.harmBy[bossRefId] ??= {};
  const harm = hunt.harmBy[bossRefId];
  harm[id] = (harm[id] ?? 0) + done;
  const hero = escapeMarkup(role.nickname);
  const seconds = Math.floor(at / 1000);
  logNews(world, guild, GuildNews.boss, `${hero}对${name}造成${done}点伤害`, seconds);
  if (hunt.harm >= life) {
    logNews(world, guild, GuildNews.boss, `${hero}给予${name}最后一击，敌将伏诛！`, seconds);
    reward(world, guild, bossRefId);
    if (findRow('guildBossRef', bossRefId + 1)) Object.assign(hunt, { bossRefId: bossRefId + 1, harm: 0 });
  }
  notifyOthers(guild, player, 'CmdGuildBossBattleInfoBC', { boosInfo: bossInfo(world, guild) });
}

/** Sends a message to all members except the player. */
export function notifyOthers<Name extends BroadcastName>(
  guild: Guild,
  player: Player,
  name: Name,
  message: Body<Messages[Name]>,
): void {
  for (const other of playersIn(player.world, guild)) if (other !== player) other.push(name, message);
}

/** Players who damaged the boss, the highest damage first. */
export function hunters(world: World, guild: Guild, bossRefId: number): { player: Player; damage: number }[] {
  return Object.entries(huntOf(world, guild).harmBy[bossRefId] ?? {})
    .flatMap(([id, damage = 0]) => {
      const player = world.findPlayer(Number(id));
      return player ? { player, damage } : [];
    })
    .sort((one, other) => other.damage - one.damage);
}

function reward(world: World, guild: Guild, bossRefId: number): void {
  const { name, killReward } = getRow('guildBossRef', bossRefId);
  for (const [at, { player }] of hunters(world, guild, bossRefId).entries()) {
    if (isBot(player)) continue;
    const rank = at + 1;
    sendMail(player, {
      title: '联盟敌将伏诛',
      content: `盟友合力击杀${name}，主公的总伤害名列第${rank}。`,
      goods: mergeGoods([...killReward, ...rewardForRank(bossRefId, rank)]),
    });
  }
}

function rewardForRank(bossRefId: number, place: number): readonly Goods[] {
  const ranges = rows('guildBossRewardRef').where('bossId', bossRefId)?.rows ?? [];
  const range = ranges.find(({ rank }) => {
    const [first, last] = rank.split(',').map(Number);
    return first <= place && place <= last;
  });
  return range?.reward ?? [];
}

/** Simulates a bot's fight against the boss. */
export function fightAsBot(guild: Guild, bot: Player, at: number): void {
  const { world } = bot;
  const team = heroFormationType.worldBoss;
  const report: CmdBattleReportVO = fight({
    left: { ...defendingArmy(bot, team), gains: gainsOf(world, guild) },
    right: bossArmy(world, guild),
    seed: world.random.below(2 ** 31),
    fightType: enumBattleType.guildBoss,
  });
  damageBoss(guild, bot, damageOf(report), at);
}
