/*
 * Starts a whole client with a grown player, lets the game run for a while and inspects the
 * result. It covers errors on both sides, unlocked functions, guild and friends, the gear of the
 * main team, and whether the team is as strong as its stored power claims.
 */
import { expect, it, vi } from 'vitest';
import { FormationType } from '#app/enum/formation';
import { Log } from '#framework/log';
import { isWon } from '#sandbox/battle/challenge';
import { startStageBattle } from '#sandbox/battle/stage-battles';
import { isFunctionOpen } from '#sandbox/core/open-functions';
import type { Player } from '#sandbox/core/player';
import { rows } from '#sandbox/core/tables';
import { findGuildOf } from '#sandbox/guild/guild';
import { refreshHeroes } from '#sandbox/hero/handlers-growth';
import { friendData } from '#sandbox/people/friends';
import { Client } from '#test/headless/client';

it('starts with a player of level 100, without the guide and without errors', async () => {
  // Must be set before the client starts, because players are grown when they enter.
  vi.stubEnv('PLAYER', 'grown');
  const client = await Client.start('*');
  const serverLog = vi.fn();
  // Replaces the log of the world, so that messages of the server can be told apart from those of
  // the client.
  Object.assign(client.world, { log: serverLog });
  client.isGuided = true;
  await client.enterCity();
  await client.pass(10_000);
  expect(serverLog).not.toHaveBeenCalled();
  expect(vi.mocked(Log.instance.error).mock.calls).toEqual([]);

  // The world also contains other players. Only the one with a connection belongs to the client.
  const player = client.world.allPlayers().find(({ connection }) => connection)!;
  const { level, registerTime, openServerTime } = player.role;
  // `growPlayer` sets the time of registration in its last step, so this also shows that it ran to
  // the end.
  expect([level, registerTime]).toEqual([100, openServerTime]);
  const closed = rows('functionOpenRef').rows.filter(({ refId }) => !isFunctionOpen(player, refId));
  expect(closed.map(({ name }) => name)).toEqual([]);
  expect([findGuildOf(player)?.serverId, friendData(player).friends.length > 0]).toEqual([
    player.serverId,
    true,
  ]);

  expectFullGear(player);
  const power = player.role.power;
  // Computing the heroes again must not change the power. A difference would mean that something
  // was raised without updating their attributes.
  refreshHeroes(player);
  expect(player.role.power).toBe(power);

  // This is the stage that `advance` leaves for the player, who must be able to win it.
  const { battleStageId } = player.records.CmdMainStageVO.get();
  expect(isWon(player, startStageBattle(player, { stageRefId: battleStageId }))).toBe(true);
});

/** Checks that each hero of the main team wears every kind of gear. */
function expectFullGear({ records }: Player): void {
  for (const { monsterUniqueId } of records.CmdFormationVO.get(FormationType.main).monsters) {
    const hero = records.CmdMonsterVO.get(monsterUniqueId);
    const { equipments, decoration, rune, tactics, immortalsInfo, talent, gemstone } = hero;
    const worn = {
      equipments,
      decoration,
      rune,
      tactics,
      immortalsInfo,
      talent,
      gems: gemstone?.tlCmdGemstoneInfo,
    };
    // Missing and empty lists both count. Comparing the entries makes a failure name the kind of
    // gear.
    const missing = Object.entries(worn).filter(([, pieces]) => !pieces?.length);
    expect(missing).toEqual([]);
    expect(hero.badge && hero.battleHorseUniqueId).toBeTruthy();
  }
}
