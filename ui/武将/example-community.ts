/*
 * Fills a server with comments on one hero and votes on them, then logs the client in as the
 * player. Other players write the sample lines, the player adds his own, and then the others vote,
 * so that the comments exist before anyone rates them. The handlers in `world.rules.requests` are
 * called directly because the writers and voters aren't the connected client.
 */
import { DI } from '#app/controller/di';
import { HeroId } from '#app/enum/hero-id';
import { MonsterEvaluationActionType } from '#app/generated/enums';
import { rulesOf } from '#sandbox/core/rules-of';
import { InProcessServer } from '#test/net/in-process-server';

const server = await InProcessServer.open({ rules: await rulesOf('hero', 'rank', 'people') });
const { player, world } = server.client;
player.role.level = 60;
const { zhaoYun, zhugeLiang } = HeroId;
player.gain([zhaoYun, zhugeLiang].map(refId => ({ refId, number: 1 })));

const lines = [
  '一身是胆，七进七出，前期主力首选。',
  '龙胆破云打后排很疼，记得配个治疗，不然容易先倒。',
  '六星以后质变，材料别省。',
  '速度再快一点就完美了。',
  '开荒到现在一直是他带队，从没让人失望过，配张飞和诸葛亮站中间，见谁打谁，强烈推荐新人先练。',
];
const others = world.allPlayers().filter(({ id, hasRole }) => hasRole && id !== player.id);
const { requests } = world.rules;
// Line `at` is written by `others[at]`, so at least five other players with a role are needed.
for (const [at, info] of lines.entries()) {
  requests.CmdMonsterEvaluationReqMsg!(others[at], { monsterRefId: zhaoYun, info });
}
requests.CmdMonsterEvaluationReqMsg!(player, { monsterRefId: zhaoYun, info: '主公放心，有我在。' });
for (const [at, voter] of others.entries()) {
  requests.CmdMonsterEvaluationLikeReqMsg!(voter, { monsterRefId: zhaoYun });
  const playerId = others[at % lines.length].id;
  // Each voter with an index divisible by 4 votes bad, the rest good. Voter 6, for example, rates
  // the comment of `others[1]`, as 6 % 5 is 1, and votes good.
  const type = at % 4 ? MonsterEvaluationActionType.good : MonsterEvaluationActionType.bad;
  requests.CmdMonsterEvaluationActionReqMsg!(voter, { monsterRefId: zhaoYun, playerId, type });
}
world.flush();

/** Logs the client in as a player on a server with many others. */
export function prepareCommunity(): void {
  server.activate();
}

prepareCommunity();
export const ownHero = DI.CacheMgr.getTlCmdHero().at(-1)!;

/** Another player's hero with the most stars. */
export const foreignHero = others
  .flatMap(({ records }) => records.CmdMonsterVO.all())
  .toSorted((left, right) => right.star - left.star)[0];
