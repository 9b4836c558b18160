/*
 * Window for one caravan of another player, which offers either a robbery or a pickup depending on
 * its status. The caravan is handed over on opening and kept unchanged; only the attempts follow
 * SILK_INFO_RETURN. Both actions send their request through ModelSilk and close the window without
 * waiting, so results appear elsewhere.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { FormationType } from '#app/enum/formation';
import { CmdSilkCamelStatus } from '#app/generated/enums';
import type { CmdSilkCamel } from '#app/generated/messages';
import { TimeUtil } from '#app/utils/time-util';
import { showGoods } from '#app/widgets/goods/show-goods';
import { lineUpToFight } from '#app/widgets/heroes/line-up-to-fight';
import { showTimeLeft } from '#app/widgets/show-time-left';
import { FW } from '#framework/fw';
import { LayerOrder } from '#framework/ui/layer-order';
import { List } from '#platform/ui/list';
import { askToBuyIntercept, interceptTables, lootFrom, robberyAttempts } from '../intercepts';
import { silkSetting } from '../settings';
import { showTrader } from './show-trader';

/** Another player's caravan, which can be robbed or has left goods behind. */
export class SilkRoadCamelInfo extends GameLayerProxy<CmdSilkCamel> {
  override getUIClass = () => LayerSilkRoadCamelInfo;
  override getUrl = () => 'ui://丝绸之路/组件_丝绸之路_商队信息';
  override getSortOrder = () => LayerOrder.EjectLevel;
  override getHasBackground = () => true;
}

class LayerSilkRoadCamelInfo extends GameLayer<SilkRoadCamelInfo> {
  override readonly tables = interceptTables;

  private _data!: CmdSilkCamel;

  override init(caravan: CmdSilkCamel): void {
    this._data = caravan;
    // Without the owner's basic info the buttons get no handlers and no details are shown.
    if (!caravan.info?.basicInfo) return;
    this.com.tm('btn_atk').setClick(this.attack, this);
    this.com.tm('btn_get').setClick(this.pickUp, this);
    this.show();
  }

  override enter(): void {
    this.listen(DI.DIEvent, DIEventType.SILK_INFO_RETURN, this.showAttempts);
    this.showProtection();
    this.showAttempts();
  }

  private show(): void {
    const { com } = this;
    const { camelLevel, status } = this._data;
    // Any status other than normal counts as robbed, which switches the list from the goods of the
    // camel's level to the pickup reward.
    const isRobbed = status !== CmdSilkCamelStatus.normal;
    showTrader(com, this._data);
    const name = this._data.info?.basicInfo?.name ?? '';
    com.tm('lb_title').text = `${name}Lv.${camelLevel}${FW.G_W('的商队')}`;
    com.setSelectedPage('状态', isRobbed);
    // A level without a row in the table gives an empty list.
    const { reward = [] } = DI.Ref.RefMgrsilkCamelRef.getRef('level', camelLevel) ?? {};
    showGoods(com.tm('list', List), lootFrom(isRobbed ? silkSetting('pickUpReward') : reward));
  }

  private showProtection(): void {
    const { protectEndTime } = this._data;
    // The end time is in seconds and the clock in milliseconds: an end time of 1000 protects until
    // the clock reaches 1000000.
    const isProtected = protectEndTime * 1000 > TimeUtil.now();
    this.com.setSelectedPage('protect', isProtected);
    if (!isProtected) return;
    showTimeLeft(this, this.com.tm('lb_time'), protectEndTime, {
      write: TimeUtil.timeSec2HMSStr22,
      // Index 0 is the unprotected page; attack reads this controller, so the switch also allows
      // the robbery.
      onEnd: () => this.com.setSelectedIndex('protect', 0),
    });
  }

  private showAttempts(): void {
    const { left, total, forSale } = robberyAttempts();
    this.com.tm('lb_buyTime').text = String(forSale);
    this.com.tm('btn_atk').text = `${FW.G_W('拦截')}(${left}/${total})`;
  }

  private attack(): void {
    // The selected page is the source of truth here, which showProtection must have set before.
    if (this.com.tmc('protect').selectedIndex) {
      DI.showTipFW('骆驼处于保护时间');
      return;
    }
    // Without attempts left, the player is offered more instead, and the window stays open.
    if (robberyAttempts().left <= 0) {
      askToBuyIntercept();
      return;
    }
    // The request is sent from the callback of the line-up, not on the tap itself.
    lineUpToFight(this, { refId: FormationType.silk, lockType: true, banner: 1 }, () => this.rob());
  }

  private rob(): void {
    const { playerId, id } = this._data;
    void DI.ModelMgr.ModelSilk.cmdSilkCamelChallengeCSReqMsg(playerId, id);
    this.unload();
  }

  private pickUp(): void {
    if (this._data.pickup) {
      DI.showTipFW('已经拾取过');
      return;
    }
    // The caravan goes out as a list of one, because the request takes several at a time.
    void DI.ModelMgr.ModelSilk.cmdSilkPickupCSReqMsg([this._data]);
    this.unload();
  }
}
