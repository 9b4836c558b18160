import { ModelBehavior } from '#app/base/model-behavior';
import { DI } from '#app/controller/di';
import { SettingType } from '#app/game/player/model-setting';
import type { CmdSummonVO } from '#app/generated/messages';
import type { Goods } from '#app/ref/row-shapes';
import type { RequestMsg } from '#framework/proto/request-msg';

/** From how many stars on heroes are shown one by one. */
const starsToShow = 4;

/**
 * The road that every draw takes, of heroes or of other goods, whichever feature it belongs to: ask the server, then show
 * what came. A second tap before the answer draws nothing. Heroes of four stars and more lie under a card each, which
 * the player turns unless he skips that; then everything is shown together.
 *
 * ```ts
 * const { ModelSummon } = DI.ModelMgr;
 * const answer = await ModelSummon.draw(new RequestActivitySummon({ activityId, num: 10 }));
 * if (answer) await ModelSummon.showDrawn(answer.reward.tlCmdGoods);
 * ```
 *
 * For a pool of `poolInfoRef` one call does all that: `ModelSummon.requestCmdSummonTenTimesReqMsg(poolId)`.
 */
export class DrawRoad extends ModelBehavior {
  /** Whether the player skips the cards. */
  PASS_MOVIE = false;

  #isDrawing = false;

  /** Sends a draw and gives the answer; nothing when the server refuses, or while another draw is on its way. */
  async draw<Answer>(request: RequestMsg<unknown, Answer>): Promise<Answer | undefined> {
    if (this.#isDrawing) return undefined;
    this.#isDrawing = true;
    try {
      return await DI.Net.send(request);
    } finally {
      this.#isDrawing = false;
    }
  }

  /** Takes over whether he has set that. While a guide leads him he sees everything. */
  loadSkipping(): boolean {
    const stored = DI.ModelMgr.ModelSetting.readSettingLocal(SettingType.skipCard);
    this.PASS_MOVIE = Number(stored) === 1 && !DI.CtrlMgr.CtrlGuide.isGuideRunning();
    return this.PASS_MOVIE;
  }

  /**
   * Shows what was drawn.
   *
   * @param concat - whether every kind of goods is shown only once
   */
  async showDrawn(goods: readonly Goods[], concat = true): Promise<void> {
    const { CtrlTip } = DI.CtrlMgr;
    const drawn = goods.map(({ refId, number }) => ({ itemRefId: refId, amount: number }));
    if (this.loadSkipping() || this.placeOfNextStar(drawn) < 0) {
      CtrlTip.showRewardGet(goods, undefined, concat);
      return;
    }
    const summon = await DI.CtrlMgr.getCtrlSummon();
    // The best have been seen by then: only the list is left to show.
    summon?.single.load([0, drawn, 0, () => CtrlTip.rewardGet.load({ tlCmdGoods: goods, concat })]);
  }

  /** Where the next hero lies who is worth a look, from a place on; below 0 when there is none. */
  placeOfNextStar(drawn: readonly CmdSummonVO[], from = 0): number {
    return drawn.findIndex(({ itemRefId }, at) => {
      const hero = at >= from && DI.Ref.RefMgrmonsterRef.getRef('refId', itemRefId);
      return hero && hero.initialStar >= starsToShow;
    });
  }
}

export const toGoods = ({ itemRefId, amount }: CmdSummonVO): Goods => ({ refId: itemRefId, number: amount });
