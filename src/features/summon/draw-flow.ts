import { ModelBehavior } from '#app/base/model-behavior';
import { DI } from '#app/controller/di';
import { SettingType } from '#app/game/player/model-setting';
import type { CmdSummonVO } from '#app/generated/messages';
import type { Goods } from '#app/ref/row-shapes';
import type { RequestMsg } from '#framework/proto/request-msg';

/** Minimum stars of heroes that are shown one by one. */
const starsToShow = 4;

/**
 * Draws of all features. `draw` sends the request, `showDrawn` shows the result. A second tap before the answer draws
 * nothing. Heroes of four stars or more have a card each, which the player turns unless he skips the cards. After them
 * a list shows everything.
 *
 * ```ts
 * const { ModelSummon } = DI.ModelMgr;
 * const answer = await ModelSummon.draw(new RequestActivitySummon({ activityId, num: 10 }));
 * if (answer) await ModelSummon.showDrawn(answer.reward.tlCmdGoods);
 * ```
 *
 * For a pool of `poolInfoRef`, `ModelSummon.requestCmdSummonTenTimesReqMsg(poolId)` does both.
 */
export class DrawFlow extends ModelBehavior {
  /** Whether the player skips the cards. */
  PASS_MOVIE = false;

  #isDrawing = false;

  /** Sends a draw. Returns `undefined` if the server refuses or another draw is unanswered. */
  async draw<Answer>(request: RequestMsg<unknown, Answer>): Promise<Answer | undefined> {
    if (this.#isDrawing) return undefined;
    this.#isDrawing = true;
    try {
      return await DI.Net.send(request);
    } finally {
      this.#isDrawing = false;
    }
  }

  /** Loads the player's setting. Cards are never skipped during a tutorial. */
  loadSkipping(): boolean {
    const stored = DI.ModelMgr.ModelSetting.readSettingLocal(SettingType.skipCard);
    this.PASS_MOVIE = Number(stored) === 1 && !DI.CtrlMgr.CtrlGuide.isGuideRunning();
    return this.PASS_MOVIE;
  }

  /**
   * Shows the result of a draw.
   *
   * @param concat - whether equal goods are merged
   */
  async showDrawn(goods: readonly Goods[], concat = true): Promise<void> {
    const { CtrlTip } = DI.CtrlMgr;
    const drawn = goods.map(({ refId, number }) => ({ itemRefId: refId, amount: number }));
    if (this.loadSkipping() || this.indexOfNextCard(drawn) < 0) {
      CtrlTip.showRewardGet(goods, undefined, concat);
      return;
    }
    // The first time, the cards have to be downloaded. A second tap must not draw meanwhile.
    this.#isDrawing = true;
    const summon = await DI.CtrlMgr.getCtrlSummon().finally(() => {
      this.#isDrawing = false;
    });
    // The cards have shown the best heroes, so a plain list follows.
    summon?.single.load([0, drawn, 0, () => CtrlTip.rewardGet.load({ tlCmdGoods: goods, concat })]);
  }

  /** Returns the index of the next hero with a card, starting at `from`; -1 if there is none. */
  indexOfNextCard(drawn: readonly CmdSummonVO[], from = 0): number {
    return drawn.findIndex(({ itemRefId }, at) => {
      const hero = at >= from && DI.Ref.RefMgrmonsterRef.getRef('refId', itemRefId);
      return hero && hero.initialStar >= starsToShow;
    });
  }
}

export const toGoods = ({ itemRefId, amount }: CmdSummonVO): Goods => ({ refId: itemRefId, number: amount });
