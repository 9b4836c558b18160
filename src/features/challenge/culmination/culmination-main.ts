/*
 * Shows the tournament's seats with their holders and the player's cooldown. The decoration of
 * each seat is set once in init, while refresh redraws titles, figures and cooldown. A refresh
 * runs on entering, every five seconds, after a reconnect, when a battle for a seat begins and
 * when the cooldown ends. It asks the player's own server first and the server group second, and
 * draws only once all names are known. The stored cooldown end is handed to the seat's info screen
 * on a click.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { NormalInfoType } from '#app/enum/help-text';
import { ServerGroupType } from '#app/enum/server-group';
import type { CmdPlayerInfo } from '#app/generated/messages';
import type { RefRow } from '#app/ref/ref-rows';
import { Figures } from '#app/unit-ani/figures';
import { TimeUtil } from '#app/utils/time-util';
import { showTimeLeft } from '#app/widgets/show-time-left';
import { FW } from '#framework/fw';
import { LayerOrder } from '#framework/ui/layer-order';
import { Component } from '#platform/ui/component';
import { playerOnSeat } from './seats';

/**
 * The empty tuple means that listeners of this event get no arguments.
 */
declare module '#app/controller/di-event-center' {
  interface DIEventPayloads {
    /** The player's battle for a seat begins. */
    [DIEventType.CULMINATION_FIGHT]: [];
  }
}

/** Pinnacle tournament (巅峰会武): six seats for which players of all servers fight. */
export class CulminationMain extends GameLayerProxy {
  override getUIClass = () => LayerCulminationMain;
  override getUrl = () => 'ui://巅峰会武/组件_巅峰会武';
  override getSortOrder = () => LayerOrder.OneLevel;
}

/**
 * In milliseconds.
 */
const refreshInterval = 5000;

class LayerCulminationMain extends GameLayer<CulminationMain> {
  override readonly tables = ['culminationRef', 'culminationTypeRef', 'ornamentRef'] as const;
  override readonly closesForOthers = true;

  /** When the player can challenge again, in seconds. */
  private _endTime = 0;
  private readonly figures = new Figures();

  override init(): void {
    const { com } = this;
    com.tm('rich_time').text = '';
    com.tm('btn_help').setClick(() => DI.CtrlMgr.CtrlNormal.showInfoDialog(NormalInfoType.dianfenghuiwu));
    for (const { refId, type } of DI.Ref.RefMgrculminationRef.getRefAll()) {
      const seat = this.seatAt(refId);
      const { ornamentRefId } = DI.Ref.RefMgrculminationTypeRef.getRef('refId', type)!;
      const { effectUrl, icon } = DI.Ref.RefMgrornamentRef.getRef('refId', ornamentRefId)!;
      seat.tm('loader_icon').visible = !effectUrl;
      seat.tm('loader_effect').visible = !!effectUrl;
      // The effect takes precedence over the icon. A row with an empty effectUrl shows
      // loader_icon, and the other loader is hidden.
      seat.tm(effectUrl ? 'loader_effect' : 'loader_icon').icon = effectUrl || icon;
      seat.tm('btn_fight').setClick(() => {
        // Reads _endTime at the click, not when init runs, so the info screen gets the value of
        // the latest refresh.
        DI.CtrlMgr.CtrlChallenge!.openCulminationInfo(refId, this._endTime);
      });
    }
  }

  override enter(): void {
    this.listen(DI.DIEvent, DIEventType.CULMINATION_FIGHT, this.refresh);
    this.listen(DI.Net, 'reconnectOK', this.refresh);
    this.toolSet.addTimer(refreshInterval, this.refresh, this);
    void this.refresh();
  }

  override exit(): void {
    void DI.ModelMgr.ModelServer.closeAcross(ServerGroupType.culmination);
  }

  override release(): void {
    this.figures.clear();
  }

  private seatAt(refId: number): Component {
    // The component names carry the refId, so each row of culminationRef needs a matching com_item
    // in the UI package.
    return this.com.tm(`com_item_${refId}`, Component);
  }

  private async refresh(): Promise<void> {
    const { ModelChallenge } = DI.ModelMgr;
    const own = await ModelChallenge.reqCulminationInfo();
    // Skips the second request if the first had no answer or the screen has closed. The result is
    // then falsy, and what is on screen stays.
    const seats = own && this.isValid && (await ModelChallenge.reqCSCulminationInfo());
    if (!seats) return;
    const rows = DI.Ref.RefMgrculminationRef.getRefAll();
    // Holders and titles keep the order of rows, so one index fits all three lists below.
    const holders = rows.map(({ refId }) => playerOnSeat(seats.tlCmdCulminationPlayerInfo, refId));
    const titles = await Promise.all(holders.map(titleOf));
    if (!this.isValid) return;
    this.showCooldown(own.player?.nextAttackTime ?? 0);
    for (const [at, row] of rows.entries()) this.showSeat(row, holders[at], titles[at]);
  }

  private showCooldown(endTime: number): void {
    // A past or missing end, passed as 0, leaves the old value in place. That one only matters
    // while it lies in the future, as the info screen compares it with the current time.
    if (endTime > TimeUtil.nowSec()) this._endTime = endTime;
    showTimeLeft(this, this.com.tm('rich_time'), endTime, {
      write: left =>
        left ? `${FW.G_W('挑战冷却:')}[color=#28D411]${TimeUtil.timeSec2HMSStr(left)}[/color]` : '',
      // Fetches the seats and the cooldown anew as soon as the time is up.
      onEnd: () => void this.refresh(),
    });
  }

  private showSeat(
    { refId, ornamentRefId }: RefRow<'culminationRef'>,
    holder: CmdPlayerInfo | undefined,
    title: string,
  ): void {
    // A vacant seat shows the figure of its own row. A holder without a body is logged, and the
    // seat then keeps its previous title and figure.
    const figure = holder ? holder.info?.bodyRefId : ornamentRefId;
    if (!figure) {
      this.error('玩家bodyRefId异常:', holder);
      return;
    }
    const seat = this.seatAt(refId);
    seat.tm('title').text = title;
    this.figures.show(seat.tm('pos', Component), figure);
  }
}

/** Server and name of a seat's holder: "[桃园结义]拔山客". */
async function titleOf(holder: CmdPlayerInfo | undefined): Promise<string> {
  if (!holder) return FW.G_W('虚位以待');
  const server = await DI.ModelMgr.ModelServer.getAllServerInfoById(holder.serverId);
  const name = holder.info?.name ?? '';
  // Without a known server name the title is the bare player name, with no empty brackets.
  return server?.name ? `[${server.name}]${name}` : name;
}
