/*
 * Shows one mine with its holder, its defenders and the player's energy, and starts an attack on
 * it. `init` draws what the caller already knows; `enter` then subscribes to events and asks the
 * server for details, which `refresh` merges into `mine`. The attack reads the same field, so it
 * uses the latest details. Without energy, the attack button offers to buy some instead.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { UIExtendUtil } from '#app/base/ui-extend-util';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { NormalInfoType } from '#app/enum/help-text';
import type { CmdMine, CmdMineItemInfoCSRspMsg, CmdMonsterVO } from '#app/generated/messages';
import { ViewHeroItem } from '#app/widgets/goods/view-hero-item';
import { FW } from '#framework/fw';
import { LayerOrder } from '#framework/ui/layer-order';
import { BigNum } from '#libutil/big-num';
import type { Component } from '#platform/ui/component';
import { Label } from '#platform/ui/label';
import { List } from '#platform/ui/list';
import { askToBuyEnergy, maxEnergy } from './energy';
import { askToAttack } from './line-up';
import { holderName, pictureOf } from './mine-slots';

/** Details of a mine that the player can attack, with its defenders. */
export class MineInfo extends GameLayerProxy<CmdMine> {
  override getUIClass = () => LayerMineInfo;
  override getUrl = () => 'ui://宝石矿场/组件_宝石矿场_矿脉信息';
  override getSortOrder = () => LayerOrder.EjectLevel;
}

class LayerMineInfo extends GameLayer<MineInfo> {
  override readonly tables = ['mineLevelRef', 'mineConfigRef', 'gamePriceRef'] as const;
  override readonly closesForOthers = true;

  private mine!: CmdMine;

  override init(mine: CmdMine): void {
    const { com } = this;
    this.mine = mine;
    showMineHead(com, mine);
    this.showHolder(mine);
    com.setSelectedIndex('守军', 0);
    com.tm('list_hero', List).init(this, this.showHero);
    com.tm('btn_help').setClick(() => {
      DI.CtrlMgr.CtrlNormal.showInfoDialog(NormalInfoType.kuangmaishuoming);
    });
    com.tm('btn_drop').setClick(() => {
      DI.CtrlMgr.CtrlMine!.openPanelByKey('reward', mine.level);
    });
    com.tm('btn_go').setClick(this.attack, this);
  }

  /**
   * Needs the mine that `init` stores. Listeners are added before the requests, so no answer is
   * missed.
   */
  override enter(): void {
    const { DIEvent } = DI;
    this.listen(DIEvent, DIEventType.MINE_SINGLE_INFOS_RETURN, this.refresh);
    this.listen(DIEvent, DIEventType.MINE_INFO_RETURN, this.showEnergy);
    this.listen(DIEvent, DIEventType.MINE_CLOSE_AUTO, this.unload);
    void this.showEnergy();
    void DI.ModelMgr.ModelMine.CmdMineItemInfoCSReqMsg(this.mine.id);
  }

  private async showEnergy(): Promise<void> {
    const most = await maxEnergy();
    // The screen may have closed while the maximum was fetched.
    if (!this.isValid) return;
    const { energy = 0 } = DI.ModelMgr.ModelMine.myInfo ?? {};
    this.com.tm('lb_jl', Label).setVar('now', energy).setVar('max', most).flushVars();
    // Picks the page by whether any energy is left; missing player info counts as 0.
    this.com.setSelectedPage('精力', !!energy);
  }

  /** Ignores answers about other mines, which the map requests at the same time. */
  private refresh({ info, monsters, mine }: CmdMineItemInfoCSRspMsg): void {
    if (mine?.id !== this.mine.id) return;
    // The answer carries the holder apart from the mine, while `showHolder` and `attack` expect it
    // in `mine.info`.
    this.mine = { ...mine, info };
    this.showHolder(this.mine);
    this.com.tm('list_hero', List).update(monsters);
    this.com.setSelectedPage('守军', monsters.length > 0);
  }

  /**
   * Runs with the caller's mine first and again with the server's answer. A mine without `info`
   * has no holder, so only the page and the picture change.
   */
  private showHolder(mine: CmdMine): void {
    const { com } = this;
    com.setSelectedPage('type', !!mine.info);
    com.tm('img_mine').icon = pictureOf(mine);
    if (!mine.info) return;
    com.tm('lb_pName').text = holderName(mine);
    com.tm('lb_power').text = BigNum.shortNumNew(mine.info.power ?? 0);
  }

  private showHero(_index: number, row: Component, hero: CmdMonsterVO): void {
    row.tm('com_hero', ViewHeroItem).updateByVo(hero);
  }

  private attack(): void {
    if (!DI.ModelMgr.ModelMine.myInfo?.energy) {
      // Closes the screen once a purchase is sent; the attack does not continue by itself.
      askToBuyEnergy(() => this.unload());
      return;
    }
    askToAttack(this, FW.G_W(this.mine.info ? '其他玩家矿脉' : '无人或中立矿脉'), () => {
      // Read when the fight starts, not when the button is clicked, since `refresh` may have
      // replaced the mine meanwhile. Without a holder, the player id sent is 0.
      const { info, refId, id } = this.mine;
      void DI.ModelMgr.ModelMine.CmdMineChallengeCSReqMsg(info?.basicInfo?.id ?? 0, refId, id);
      this.unload();
    });
  }
}

/** Shows a mine's name and the price of an attack. */
export function showMineHead(com: Component, { refId, level }: CmdMine): void {
  // A missing row gives an empty name and a cost of 0.
  const { name = '', cost = 0 } = DI.Ref.RefMgrmineLevelRef.getRef('refId', refId) ?? {};
  UIExtendUtil.setText(com.tm('lb_name'), FW.G_W(name), DI.ModelMgr.ModelMine.getColorByLevel(level) ?? '');
  com.tm('lb_cost').text = String(cost);
}
