/*
 * Opens an in-process server while the module loads and fills its player with goods, four beauties
 * and a team. Importers wait for this through the top-level `await`, so the data is complete
 * before an example calls `prepareBeauties` to activate the server.
 */
import { Currency } from '#app/enum/goods';
import { combs, flowers, pendants, scores } from '#ref/shared/wife-goods';
import { rulesOf } from '#sandbox/core/rules-of';
import { InProcessServer } from '#test/net/in-process-server';

/**
 * The last of these, `feiYan`, gets no record below, so the examples also have a beauty without
 * one.
 */
export const [xiaoQiao, wenJi, lianShi, zhaoJun, feiYan] = [1600001, 1600002, 1600003, 1600004, 1600005];

const server = await InProcessServer.open({ rules: await rulesOf('wife') });
const { player, world } = server.client;

/** A player who owns several beauties. */
const { role, records } = player;
role.level = 86;
player.gain([
  { refId: flowers, number: 320 },
  { refId: combs, number: 18 },
  { refId: pendants, number: 26 },
  { refId: scores, number: 8 },
  { refId: Currency.gold, number: 8_600_000 },
  { refId: Currency.diamonds, number: 3680 },
]);
const { CmdMaidVO, CmdMaidTeamVO } = records;
CmdMaidVO.put({ refId: xiaoQiao, level: 42, exp: 20, grade: 24, star: 6, skillLevel: 3 });
CmdMaidVO.put({ refId: wenJi, level: 31, exp: 10, grade: 12, star: 4, skillLevel: 2 });
// The most advanced of the four; the training panels in this folder show her as their fullest
// state.
CmdMaidVO.put({ refId: lianShi, level: 100, exp: 0, grade: 60, star: 15, skillLevel: 5 });
CmdMaidVO.put({ refId: zhaoJun, level: 22, exp: 0, grade: 3, star: 1, skillLevel: 1 });
/**
 * The index serves as the site: site 0 gets team type 1, sites 1 and 2 get type 2.
 */
const team = [xiaoQiao, wenJi, lianShi].map((refId, site) => ({
  refId,
  site,
  cmdMaidTeamType: site ? 2 : 1,
}));
CmdMaidTeamVO.put({ refId: 1, items: team });
world.flush();

export const prepareBeauties = (): void => server.activate();
