/*
 * Opens an in-process server with a fixed clock when the module loads and sets up its player.
 * showRankings then makes that server the active one and fills the rank and guild models request
 * by request, so a screen must wait for its promise before it reads them.
 */
import { rulesOf } from '#sandbox/core/rules-of';
import { InProcessServer } from '#test/net/in-process-server';

const server = await InProcessServer.open({
  rules: await rulesOf('people', 'rank', 'arena', 'guild', 'tower', 'stage/palace', 'qqqz'),
  now: () => 1_800_000_000_000,
});
const { client } = server;
Object.assign(client.player.role, { level: 68, nickname: '青衫客', power: 48_600 });

/** Logs the client in as a player, with all rankings loaded. */
export async function showRankings(): Promise<void> {
  const { DI } = await import('#app/controller/di');
  server.activate();
  const { ModelRank, ModelGuild } = DI.ModelMgr;
  // Each reply is awaited before the next request goes out, so the requests keep this order: 12,
  // then 13, then the extras below.
  for (const type of [12, 13]) {
    await ModelRank.requestCmdGetTargetRankInfo(type);
    await ModelRank.requestCmdRankRewardInfo(type);
  }
  await ModelRank.requestCmdRankRewardItemInfo(12, 1);
  await ModelGuild.CmdGuildLevelRankInfoReqMsg();
}
