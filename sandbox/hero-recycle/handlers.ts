/*
 * Turns heroes and hero cards into goods. Heroes go through `dismiss`, which checks that they are
 * free, adds up their worth and uses them up; cards are simply paid and exchanged by number.
 */
import type { CmdGoodsList } from '#app/generated/messages';
import type { Int64 } from '#framework/proto/int64';
import type { Body } from '#framework/proto/messages';
import type { Player } from '#sandbox/core/player';
import { refuse } from '#sandbox/core/refusal';
import { handlers } from '#sandbox/core/rules';
import { getRow } from '#sandbox/core/tables';
import { checkFree, spentOnStars, useUpHeroes } from '#sandbox/hero/heroes';
import { countRequest } from '#sandbox/task/actions';

export default handlers({
  // Runs the same `dismiss` as the real request, but as a dry run, so that preview and result
  // follow the same rules.
  CmdMonsterSplitPreviewReqMsg: (player, { monsterUniqueId: ids }) => ({
    splitResult: player.dryRun(() => dismiss(player, ids)),
  }),

  CmdMonsterSplitReqMsg(player, { monsterUniqueId: ids }) {
    if (!ids.length) refuse('请选择武将');
    countRequest(player, 'CmdMonsterSplitReqMsg', ids.length);
    return { reward: dismiss(player, ids) };
  },

  CmdMonsterCardSplitReqMsg(player, { refId, number }) {
    if (number < 1) refuse('数量错误');
    const { split } = getRow('monsterCardSplitRef', refId, 'itemId');
    player.pay({ refId, number }, 1);
    return { reward: player.gain(split, number) };
  },
});

/** Recycles heroes for souls and the refund of their costs. */
function dismiss(player: Player, ids: readonly Int64[]): Body<CmdGoodsList> {
  // An id that is sent twice counts once, or its hero would be refunded twice.
  const heroes = [...new Set(ids)].map(id => player.records.CmdMonsterVO.get(id));
  checkFree(player, heroes);
  const worth = heroes.flatMap(hero => {
    const { initialStar } = getRow('monsterRef', hero.monsterRefId);
    // The base goods depend on the star a hero began with, and what was spent on further stars
    // comes on top.
    return [...getRow('monsterSplitRef', initialStar, 'star').split, ...spentOnStars(hero, initialStar)];
  });
  return useUpHeroes(player, heroes, worth);
}
