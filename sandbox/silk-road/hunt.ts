/*
 * Simulates the gold camel that all players of a world fight together, and pays out when it
 * leaves. Real battles and simulated attacks of bots both end in the same function, which records
 * the damage, caps it and moves on to the next camel. The hunt object carries this state between
 * attacks, so each battle starts with the HP that the previous ones left. At the end, the
 * collected damage decides the rewards for single players and for servers.
 */
import { enumBattleType } from '#app/enum/battle-type';
import { FormationType } from '#app/enum/formation';
import type { CmdBattleReportVO } from '#app/generated/messages';
import { mergeGoods } from '#app/utils/merge-goods';
import { armyOf, teamOrMain } from '#sandbox/battle/armies';
import { challenge, damageOf } from '#sandbox/battle/challenge';
import { rewardRanks } from '#sandbox/contests/rewards';
import { places, score } from '#sandbox/contests/scores';
import type { Player } from '#sandbox/core/player';
import { rows } from '#sandbox/core/tables';
import { withDefaults } from '#sandbox/core/wire';
import type { World } from '#sandbox/core/world';
import { sendMail } from '#sandbox/mail/mails';
import { isBot } from '#sandbox/people/presence';
import { damagePerPower } from '#sandbox/people/strength';
import { type Hunt, roadSetting } from './road';

/** The current gold camel and its HP. The last kind repeats. */
export function camelOf({ kills }: Hunt) {
  const kinds = rows('silkBossRef').rows;
  // With 3 kinds, 0 to 2 kills select rows 0 to 2, and 7 kills still select row 2.
  const row = kinds[Math.min(kills, kinds.length - 1)];
  return { row, life: 5 * row.hp };
}

/** Simulates a player's attack on the gold camel. Every attack is rewarded, and the last one gets more. */
export function attackCamel(player: Player, hunt: Hunt): CmdBattleReportVO {
  const { row, life } = camelOf(hunt);
  const army = armyOf([row.monsterRefId], { name: row.name, star: 0 });
  // Carries earlier damage into the battle: with 1000 HP and 250 harm, every hero of the camel's
  // army starts at 0.75.
  const nowHpRatio = 1 - hunt.harm / life;
  const report = challenge(player, {
    team: teamOrMain(player, FormationType.silk),
    enemies: { ...army, heroes: army.heroes.map(each => ({ ...each, hero: { ...each.hero, nowHpRatio } })) },
    fightType: enumBattleType.silkBoss,
  });
  // Needed before the reward, which depends on whether the camel fell. `row` was read earlier, so
  // the kill reward is that of the fallen camel, although `kills` may now point to the next.
  const hasFallen = damageCamel(hunt, player, damageOf(report));
  const reward = player.gain(mergeGoods([...row.challengeReward, ...(hasFallen ? row.killReward : [])]));
  report.cmdBattleReward = withDefaults('CmdBattleReward', { playerId: player.id, reward });
  return report;
}

/** Records a bot's attack without a battle. */
export function simulateAttack(bot: Player, hunt: Hunt): void {
  damageCamel(hunt, bot, Math.round(bot.role.power * damagePerPower));
}

/** Returns whether the camel has died. Then the next one appears. */
function damageCamel(hunt: Hunt, { id }: Player, damage: number): boolean {
  const { life } = camelOf(hunt);
  // Damage beyond the remaining HP is lost: at 900 of 1000 harm, a hit of 300 scores 100. It
  // neither raises the player's rank nor hurts the next camel.
  const harm = Math.min(damage, life - hunt.harm);
  score(hunt.harmBy, id, harm);
  hunt.harm += harm;
  if (hunt.harm < life) return false;
  Object.assign(hunt, { harm: 0, kills: hunt.kills + 1 });
  return true;
}

/** Damage of all players of a server together. */
export function damageOfServer(world: World, { harmBy }: Hunt, serverId: number): number {
  // Players that can't be found are left out of the sum.
  const players = places(harmBy).flatMap(id => world.findPlayer(id) ?? []);
  return players
    .filter(player => player.serverId === serverId)
    .reduce((sum, { id }) => sum + (harmBy[id] ?? 0), 0);
}

/**
 * Switches the hunt off but keeps `harmBy`, so its rankings stay readable until a new hunt
 * replaces it. `begins` of the season checks `isOn` before calling this, so a hunt is rewarded
 * once.
 */
export function endHunt(world: World, hunt: Hunt): void {
  hunt.isOn = false;
  const hunters = places(hunt.harmBy);
  rewardRanks(world, hunters, rows('silkBossRankRef').rows, place => ({
    title: '黄金骆驼排名奖励',
    content: `黄金骆驼已经远去，主公的伤害名列第${place}名，特奉上奖励。`,
  }));
  for (const player of hunters.flatMap(id => world.findPlayer(id) ?? [])) {
    // Bots get no mail here, but their damage still counts for their server.
    if (isBot(player)) continue;
    const harm = damageOfServer(world, hunt, player.serverId);
    // Every tier reached is paid, not just the highest: with tiers at 100, 500 and 1000, a server
    // with 600 damage earns the first two.
    const prizes = roadSetting('serverDamageReward').filter(({ damage }) => damage <= harm);
    if (!prizes.length) continue;
    sendMail(player, {
      title: '黄金骆驼伤害奖励',
      content: `本服君主合力重创黄金骆驼，共达成${prizes.length}档奖励，请主公查收。`,
      goods: mergeGoods(prizes.flatMap(({ reward }) => reward)),
    });
  }
}
