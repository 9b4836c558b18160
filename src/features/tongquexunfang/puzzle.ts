/*
 * Draws the tile puzzle and turns clicks into requests to open tiles or reset them. The tab holds
 * no puzzle state of its own: the model stores each answer and then dispatches an event, which
 * runs `updateView` here. Clicks are checked against the closed tiles and the bag before a request
 * goes out. When no tile is left closed, `updateView` hands over to the model, which resets the
 * puzzle after a pause and so triggers the next redraw.
 */
import { GameTab, GameTabProxy } from '#app/base/game-tab';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { NormalInfoType } from '#app/enum/help-text';
import type { Goods } from '#app/ref/row-shapes';
import { showTimeLeft, withoutSeconds } from '#app/widgets/show-time-left';
import { FW } from '#framework/fw';
import { BigNum } from '#libutil/big-num';
import { Label } from '#platform/ui/label';
import { TongQueXunFangGrilPreview } from './picture';

/** A beauty's picture behind bronze tiles. Each tile has a prize. */
export class TongQueXunFangGrilPuzzle extends GameTabProxy {
  override getUIClass = () => TabTongQueXunFangGrilPuzzle;
  override getUrl = () => 'ui://铜雀寻芳/组件_铜雀寻芳_美人拼图';
}

/**
 * Must match the buttons `btn_puzzle1` to `btn_puzzle9`. `reset` also compares with it to
 * recognise an untouched puzzle.
 */
const tileCount = 9;
const allTiles = -1;

class TabTongQueXunFangGrilPuzzle extends GameTab<TongQueXunFangGrilPuzzle> {
  override readonly tables = ['tongQueConfigRef'] as const;

  override init(): void {
    const { CtrlBag, CtrlNormal } = DI.CtrlMgr;
    this.com.tm('btn_one_key').setClick(() => this.openAllTiles());
    this.com.tm('btn_refresh').setClick(() => this.reset());
    this.com.tm('btn_preview').setClick(() => this.proxy.addPanel(TongQueXunFangGrilPreview));
    this.com.tm('btn_help').setClick(() => CtrlNormal.showInfoDialog(NormalInfoType.meirenpintu));
    this.com
      .tm('item_consume')
      .setClick(() => CtrlBag.showItmeTipsByState({ resId: this.price.refId }, '简略'));
    for (let tile = 1; tile <= tileCount; tile++) {
      this.com.tm2(`btn_puzzle${tile}`).setClick(() => this.turn(tile));
    }
  }

  override enter(): void {
    const { ModelTongQueXunFang } = DI.ModelMgr;
    const { endTime = 0 } = ModelTongQueXunFang.tongQueInfo ?? {};
    showTimeLeft(this, this.com.tm('lb_time'), endTime, { write: withoutSeconds });
    const reload = () =>
      ModelTongQueXunFang.getTongQueInfo(() => {
        // The answer may arrive after the player has left the tab. The callback also runs without
        // an answer, and the view then shows the data the model already had.
        if (this.isEnter) this.updateView();
      });
    this.listen(DI.DIEvent, DIEventType.TONG_QUE_PUZZLE_OPEN_GRID, this.updateView);
    this.listen(DI.DIEvent, DIEventType.TONG_QUE_PUZZLE_RESET, this.updateView);
    // The amount owned is only read during a redraw, so a change of items has to cause one.
    this.listen(DI.CacheMgr.changed, 'CmdItemVO', this.updateView);
    // `resetCount` counts towards a daily limit, so the data is loaded again for the new day.
    this.whenDayBegins(reload, 1500);
    this.updateView();
  }

  private get price(): Goods {
    return DI.ModelMgr.ModelTongQueXunFang.priceOf('tongQuePuzzleCost');
  }

  private get resetPrice(): Goods {
    return DI.ModelMgr.ModelTongQueXunFang.priceOf('tongQuePuzzleResetCost');
  }

  private updateView(): void {
    const { ModelBag, ModelTongQueXunFang } = DI.ModelMgr;
    const { gridInfo = [], resetCount = 0 } = ModelTongQueXunFang.tongQueInfo?.puzzleInfo ?? {};
    for (const [index, piece] of gridInfo.entries()) this.showTile(index + 1, piece);
    ModelBag.setResIcon(this.com.tm('item_consume.icon'), this.price.refId, false);
    this.com.tm('item_consume.lb_cost').text = BigNum.shortNum(ModelBag.getBagItemNum(this.price.refId));
    this.com.tm('lb_price', Label).setVar('cost', this.price.number).flushVars();
    ModelBag.setResIcon(this.com.tm('item_icon2'), this.resetPrice.refId, false);
    this.com.tm('btn_refresh').text = ` ${this.resetPrice.number}${FW.G_W('刷新')}`;
    const most = DI.Ref.setting('tongQueConfigRef', 'tongQuePuzzleResetNum');
    // With a limit of 3 and 1 reset used, this shows 2.
    this.com.tm('lb_reset_tip').text = FW.G_W('今日剩余重置次数:') + (most - resetCount);
    // The number of closed tiles is also 0 before any data has loaded, so the length check keeps
    // an empty grid from passing as a completed picture.
    if (gridInfo.length && !ModelTongQueXunFang.getNoOpenPuzzleGrilCount()) {
      // Redraws during the pause, such as after a change of items, call this again. The model
      // ignores those calls while the picture is shown.
      void ModelTongQueXunFang.tongQuePuzzleResetOfManual();
    }
  }

  private showTile(number: number, piece: number): void {
    const tile = this.com.tm2(`btn_puzzle${number}`);
    tile.setSelectedPage('select', piece > 0);
    // An open tile's value names its piece: 5 selects the page "5".
    if (piece > 0) tile.tm('item_pazzle').setSelectedPage('type', String(piece));
    tile.touchable = piece < 0;
  }

  // ---- Actions

  private canPay({ refId, number }: Goods, times = 1): boolean {
    return DI.ModelMgr.ModelBag.getBagItemNum(refId) >= number * times;
  }

  private turn(tile: number): void {
    const { ModelTongQueXunFang } = DI.ModelMgr;
    if (ModelTongQueXunFang.checkPuzzleOpenState(tile)) return;
    if (this.canPay(this.price)) this.open(tile);
    else DI.showTipFW('翡翠不足');
  }

  private openAllTiles(): void {
    const { ModelTongQueXunFang } = DI.ModelMgr;
    const closed = ModelTongQueXunFang.getNoOpenPuzzleGrilCount();
    if (!closed) return;
    // The bag must cover all closed tiles at once: at a price of 10, 4 closed tiles need 40, and
    // with 39 none is opened.
    if (this.canPay(this.price, closed)) this.open(allTiles);
    else DI.showTipFW('翡翠不足');
  }

  private open(tiles: number): void {
    // Nothing waits for the result here, because the model's event redraws the tiles.
    void this.askOnce(() => DI.ModelMgr.ModelTongQueXunFang.cmdTongQuePuzzleOpenGrid(tiles));
  }

  private reset(): void {
    const { ModelTongQueXunFang } = DI.ModelMgr;
    const closed = ModelTongQueXunFang.getNoOpenPuzzleGrilCount();
    // Zero means that the picture is complete, in which case the model resets it without this
    // button, or that no data has loaded.
    if (!closed) return;
    // The price is checked first, so a player who can't pay sees that tip even when all 9 tiles
    // are closed.
    if (!this.canPay(this.resetPrice)) DI.showTipFW('元宝不足');
    else if (closed === tileCount) DI.showTipFW('当前已是刷新状态');
    else void ModelTongQueXunFang.cmdTongQuePuzzleReset();
  }
}
