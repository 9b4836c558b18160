/*
 * Shows six seats with their holders, the rank limit of each tier and the countdown to the next
 * challenge. The screen opens with a reply that already holds the seats, so `init` can draw them
 * at once; later replies arrive as events and go through the same `refresh`. The end of a seat
 * battle triggers a new request, which leads back to `refresh`. The countdown is polled from the
 * model on each frame.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { NormalInfoType } from '#app/enum/help-text';
import type { CmdGodwarInfoRspMsg } from '#app/generated/messages';
import { FW } from '#framework/fw';
import { Component } from '#platform/ui/component';
import { SeatFigure, seatHolderOf } from './seat-figure';

/** Hall of the god war, with the holders of its six seats. */
export class GameCopyGodWar extends GameLayerProxy<CmdGodwarInfoRspMsg> {
  override getUIClass = () => LayerGameCopyGodWar;
  override getUrl = () => 'ui://战役/组件_战役_战神殿';
}

/**
 * One title for each seat, from `item1` to `item6`. The texts also name pages of the controller
 * `称号`, so they must match the UI package and are not translated.
 */
const titles = ['雄霸天下', '傲视群雄', '傲视群雄', '常胜将军', '常胜将军', '常胜将军'];
const tiers = [1, 2, 3];
/**
 * Text of a countdown that has run out. It also stands in for a missing timer, so in both cases
 * the countdown is hidden.
 */
const over = '00:00:00';
const figureScale = 0.85;

class LayerGameCopyGodWar extends GameLayer<GameCopyGodWar> {
  override readonly tables = ['godwarTypeRef', 'godwarRef', 'godwarConfigRef', 'ornamentRef'] as const;
  override readonly closesForOthers = true;

  private seats: { item: Component; figure: SeatFigure }[] = [];

  override init(info: CmdGodwarInfoRspMsg): void {
    const { com } = this;
    com.tm('btn_help').setClick(() => DI.CtrlMgr.CtrlNormal.showInfoDialog(NormalInfoType.ZHAN_SHEN_DIAN));
    for (const tier of tiers) {
      const { arenaRank } = DI.Ref.RefMgrgodwarTypeRef.getRef('refId', tier)!;
      com.tm(`lb_rank${tier}`).text = `${FW.G_W('前')}${arenaRank}${FW.G_W('名')}`;
    }
    this.seats = titles.map((title, index) => {
      const item = com.tm(`item${index + 1}`, Component);
      item.setSelectedPage('称号', title);
      return { item, figure: new SeatFigure(item.tm('com_pos', Component), figureScale) };
    });
    this.refresh(info);
  }

  override enter(): void {
    this.listen(DI.DIEvent, DIEventType.GODWAR_INFO, this.refresh);
    this.listen(DI.DIEvent, DIEventType.REPORT_END_RETURN, this.onBattleEnd);
    this.toolSet.addUpdateFrame(this.showTimer, this);
    this.showTimer();
  }

  override release(): void {
    // Each seat owns an animation that must be destroyed along with the screen.
    for (const { figure } of this.seats) figure.clear();
  }

  private refresh({ infoList }: CmdGodwarInfoRspMsg): void {
    for (const [index, { item, figure }] of this.seats.entries()) {
      // Seats are matched by position, so the reply needs an entry for each of the six, free ones
      // included: `refId` is read even if nobody holds the seat.
      const seat = infoList[index];
      const holder = seatHolderOf(seat);
      item.tm('lb_name').text = holder.name;
      item.tm('btn_click').setClick(() => DI.CtrlMgr.CtrlGameCopy!.gameCopyGodWarInfo.load(seat.refId));
      figure.show(holder.figure);
    }
  }

  private onBattleEnd({ stageRefId }: { stageRefId: number }): void {
    // The event also reports battles of other modes. A stage that belongs to no `godwarRef` row is
    // ignored, which saves a needless request.
    const isSeat = !!DI.Ref.RefMgrgodwarRef.getRef('stageRefId', stageRefId);
    if (isSeat) void DI.ModelMgr.ModelGameCopyGodWar.cmdGodwarInfoReqMsg(false);
  }

  private showTimer(): void {
    const time = DI.ModelMgr.ModelGameCopyGodWar.ClickTimer?.getTime() ?? over;
    this.com.tm('lb_timer').text = time;
    this.com.setSelectedPage('显示倒计时', time !== over);
  }
}
