import { ModelBehavior } from '#app/base/model-behavior';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import type {
  CmdTongQueInfoRspMsg,
  CmdTongQuePuzzleInfo,
  CmdTongQuePuzzleOpenGridRspMsg,
} from '#app/generated/messages';
import {
  RequestTongQueDraw,
  RequestTongQueDrawRecord,
  RequestTongQueDrawRewardInfo,
  RequestTongQueInfo,
  RequestTongQuePuzzleOpenGrid,
  RequestTongQuePuzzleReset,
} from '#app/generated/requests';
import { sendOnce } from '#app/net/send-once';
import type { Goods } from '#app/ref/row-shapes';
import { FW } from '#framework/fw';
import type { eTongQueXunFangActivityType } from './pages';

declare module '#app/controller/di-event-center' {
  interface DIEventPayloads {
    /** Asks the event's screen to switch to another page. */
    [DIEventType.TONG_QUE_SWITCH_TAB]: [page: eTongQueXunFangActivityType];
    [DIEventType.TONG_QUE_DRAW]: [];
    [DIEventType.TONG_QUE_PUZZLE_OPEN_GRID]: [];
    [DIEventType.TONG_QUE_PUZZLE_RESET]: [];
  }
}

type GoodsSetting = 'tongQueDrawCost' | 'tongQuePuzzleCost' | 'tongQuePuzzleResetCost';

/** Milliseconds for which a completed picture stays visible. */
const pictureTime = 1500;

/** Bronze sparrow event: draws and a picture puzzle. */
export class ModelTongQueXunFang extends ModelBehavior {
  declare static readonly instance: ModelTongQueXunFang;

  /** Latest data from the server. */
  tongQueInfo: CmdTongQueInfoRspMsg | undefined;

  private isPictureShown = false;

  override async exit(): Promise<void> {
    await super.exit();
    this.tongQueInfo = undefined;
  }

  async cmdTongQueInfoReq(): Promise<CmdTongQueInfoRspMsg | undefined> {
    const answer = await DI.Net.send(new RequestTongQueInfo());
    if (answer) this.tongQueInfo = answer;
    return answer;
  }

  /** Loads the data and passes it to `tell`; `undefined` if the event is over. */
  async getTongQueInfo(tell: (answer?: CmdTongQueInfoRspMsg) => void): Promise<void> {
    tell(await this.cmdTongQueInfoReq());
  }

  /** Returns a price from the settings. */
  priceOf(key: GoodsSetting): Goods {
    return DI.Ref.setting('tongQueConfigRef', key)[0];
  }

  // ---- Draws

  /** Draws and shows the prizes. Ignored while another draw is unanswered. */
  async cmdTongQueTaiDraw(num: number): Promise<void> {
    const { ModelSummon } = DI.ModelMgr;
    const answer = await ModelSummon.draw(new RequestTongQueDraw({ num }));
    if (!answer) return;
    if (this.tongQueInfo) this.tongQueInfo.drawNum = answer.drawNum;
    DI.DIEvent.dispatchEvent(DIEventType.TONG_QUE_DRAW);
    await ModelSummon.showDrawn(answer.reward.tlCmdGoods);
  }

  /** Loads how often the player has drawn each prize. */
  requestDrawn() {
    return DI.Net.send(new RequestTongQueDrawRewardInfo());
  }

  /** Loads the rare prizes that players have drawn. */
  requestRecords() {
    return DI.Net.send(new RequestTongQueDrawRecord({ type: 1 }));
  }

  // ---- Puzzle

  private get grid(): readonly number[] {
    return this.tongQueInfo?.puzzleInfo.gridInfo ?? [];
  }

  getNoOpenPuzzleGrilCount(): number {
    return this.grid.filter(piece => piece <= 0).length;
  }

  /** @param tile - number of the tile, from 1 */
  checkPuzzleOpenState(tile: number): boolean {
    return this.grid[tile - 1] > 0;
  }

  /** @param gridIndex - number of the tile, from 1; -1 opens all that are left */
  async cmdTongQuePuzzleOpenGrid(gridIndex: number): Promise<void> {
    const request = new RequestTongQuePuzzleOpenGrid({ gridIndex });
    const answer: CmdTongQuePuzzleOpenGridRspMsg | undefined = await sendOnce(request);
    if (!answer) return;
    this.storePuzzle(answer.puzzleInfo);
    DI.CtrlMgr.CtrlTip.showRewardGet(answer.reward?.tlCmdGoods);
    DI.DIEvent.dispatchEvent(DIEventType.TONG_QUE_PUZZLE_OPEN_GRID);
  }

  async cmdTongQuePuzzleReset(): Promise<void> {
    const answer = await sendOnce(new RequestTongQuePuzzleReset());
    if (!answer) return;
    this.storePuzzle(answer.puzzleInfo);
    DI.DIEvent.dispatchEvent(DIEventType.TONG_QUE_PUZZLE_RESET);
  }

  /** Shows the completed picture after the reward popup has closed, then restarts the puzzle. */
  async tongQuePuzzleResetOfManual(): Promise<void> {
    if (this.isPictureShown) return;
    this.isPictureShown = true;
    await FW.Task.waitUntil(() => !DI.CtrlMgr.CtrlTip.rewardGet.isLoad);
    await FW.Task.delay(pictureTime);
    this.isPictureShown = false;
    if (this.tongQueInfo && !this.getNoOpenPuzzleGrilCount()) await this.cmdTongQuePuzzleReset();
  }

  private storePuzzle(puzzleInfo: CmdTongQuePuzzleInfo): void {
    if (this.tongQueInfo) this.tongQueInfo.puzzleInfo = puzzleInfo;
  }
}

declare module '#app/controller/model-mgr' {
  interface Models {
    ModelTongQueXunFang: ModelTongQueXunFang;
  }
}
