import { ResourceMgr } from '#engine/resource-mgr';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import type { UIObject } from '#platform/ui/ui-object';
import { BattleUtil } from '../../battle-util';
import { slideBar } from '../../slide-bar';

/** Seconds of the animation of the two HP bars. The slower one shows the lost HP. */
const frontTime = 0.5;
const trailingTime = 1;
/** Minimum length of the shield's bar, so that small shields are visible. */
const minShieldShare = 0.3;
const maxIcons = 3;

/** Bars and texts above a fighter: HP, shield, name and buff icons. */
export class HpWidget {
  private readonly frontBar: UIObject;
  private readonly trailingBar: UIObject;

  constructor(private readonly com: Component) {
    this.frontBar = com.tm('group.hp.g_hp');
    this.trailingBar = com.tm('group.hp.r_hp');
    com.tm('group.list_buff', List).init(this, this.showIcon);
  }

  /** Shows camp, name and level. */
  setWho(camp: number, name: string, level: number): void {
    this.com.tm('group.camp').setSelectedIndex('阵容', camp);
    this.com.tm('lb_name').text = name;
    this.com.tm('lb_level').text = `${level}`;
  }

  /** @param share - HP as a share of the maximum */
  setLife(share: number, isInstant: boolean): void {
    const { instance } = BattleUtil;
    slideBar(this.frontBar, share, isInstant ? 0 : instance.getTimeByNormalAction(frontTime));
    slideBar(this.trailingBar, share, isInstant ? 0 : instance.getTimeByNormalAction(trailingTime));
  }

  /** @param share - shield as a share of the maximum HP. `undefined` hides it. */
  setShield(share: number | undefined): void {
    const bars = this.com.tm('group.hp');
    bars.setSelectedIndex('护盾', share === undefined ? 0 : 1);
    if (share !== undefined) bars.tm('b_hp').scaleX = Math.min(Math.max(share, minShieldShare), 1);
  }

  setIcons(icons: readonly string[]): void {
    this.com.tm('group.list_buff', List).update(icons.slice(0, maxIcons));
  }

  setNameState(shown: boolean): void {
    this.com.setSelectedPage('触碰', shown);
  }

  /** Hides the bars of a dead fighter. They stay in the layout. */
  setDead(isDead: boolean): void {
    this.com.tm('group').alpha = isDead ? 0.01 : 1;
  }

  set visible(shown: boolean) {
    this.com.visible = shown;
  }

  private showIcon(_index: number, row: Component, icon: string): void {
    row.tm('img_icon').icon = icon && ResourceMgr.handlePath(icon);
  }
}
