/*
 * Shows how far the beast has been awakened and lets the player pay for further steps. The step
 * count and the state of the boxes come from the server with each `refresh`, the price from the
 * tables and the player's stock from the bag. `init` fills in the fixed parts, and `enter`
 * subscribes to item changes before it asks for the state. A successful step or claim leads back
 * to `refresh`.
 */
import { DI } from '#app/controller/di';
import { KyLinBoxType } from '#app/generated/enums';
import { showLargeBeast } from '#app/widgets/show-large-beast';
import { FW } from '#framework/fw';
import type { Component } from '#platform/ui/component';
import { Label } from '#platform/ui/label';
import { Picture } from '#platform/ui/picture';
import { BeastPage, TabBeastPage } from './page';
import { showBoxesOnBar } from './reward-boxes';

const beastScale = 0.98;

/** Spirit page: the player pays for steps that awaken the beast and unlock boxes. */
export abstract class BeastSpirit extends BeastPage {
  override getUIClass = () => TabSpirit;
}

class TabSpirit extends TabBeastPage<BeastSpirit> {
  protected override readonly topic = 'spirit';

  override init(): void {
    super.init();
    const { com, event, data } = this;
    // This label and `rich_prop` may be absent from a design, so both are looked up with `find`
    // and skipped if missing.
    const words = com.find('lb_desc');
    if (words instanceof Label) words.setVar('val', data.wakingCost.number).flushVars();
    const gift = com.find('rich_prop');
    if (gift) gift.text = FW.G_W(data.bonusText ?? '');
    com.tm('btn_active').setClick(this.wake, this);
    com.tm('btn_review').setClick(() => this.askOnce(() => event.showBattle()));
    com.tm('btn_add').setClick(() => DI.DIEvent.dispatchEvent(event.signals.openPage, event.pages.hunt));
    this.showJades();
    this.showSkin();
  }

  override enter(): void {
    super.enter();
    this.listen(DI.CacheMgr.changed, 'CmdItemVO', this.showJades);
    void this.refresh();
  }

  protected override async refresh(): Promise<void> {
    const { com, event, data } = this;
    const info = await event.askSpirit();
    if (!info || !this.isValid) return;
    com.tm('lb_count').text = String(info.number);
    // Has to run on each refresh, because the boxes' tap handlers keep the state they were built
    // with.
    showBoxesOnBar(com, data.spiritBoxes, {
      name: 'com_box_',
      type: KyLinBoxType.KyLinZhenLing_Accumulate,
      states: info.accumulate,
      reached: info.number,
      take: (refId, type) => this.takeBox(refId, type),
    });
  }

  private showSkin(): void {
    const skin = DI.Ref.RefMgrmagicCubeIllusionRef.getRef('refId', this.data.skin);
    if (!skin) return;
    // Designs without `petPos` hold the picture in `pos`.
    const holder = this.com.find('petPos') ?? this.com.tm('pos');
    showLargeBeast((holder as Component).tm('pet', Picture), skin.name, beastScale);
    this.com.tm('img_title.title').text = FW.G_W(skin.name);
  }

  private get jades(): number {
    return DI.ModelMgr.ModelBag.getBagItemNum(this.data.wakingCost.refId);
  }

  private showJades(): void {
    const { com, jades } = this;
    const { refId, number } = this.data.wakingCost;
    DI.ModelMgr.ModelBag.setResIcon(com.tm('com_consume.icon'), refId, false);
    com.tm('com_consume.lb_cost').text = String(jades);
    // An exact match is enough: at a price of 10, the dot shows with 10 jades but not with 9.
    com.tm('btn_active').setSelectedPage('红点', jades >= number);
  }

  private async wake(): Promise<void> {
    // Checked before asking, so a player who is short of jades gets a tip without a request.
    if (this.jades < this.data.wakingCost.number) {
      DI.showTipFW('道具不足');
      return;
    }
    // A step that fails or is ignored gives a falsy result, and the page keeps its state.
    if (await this.askOnce(() => this.event.wake())) await this.refresh();
  }
}
