/*
 * Opens a window where a hero's new camp is picked from banners and confirmed. init shows the
 * present camp, choose keeps the selection, and confirm sends it, after a question if he holds a
 * reinforcement place. The window closes once the server has agreed.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import type { CmdMonsterVO } from '#app/generated/messages';
import { FW } from '#framework/fw';
import { LayerOrder } from '#framework/ui/layer-order';

/** Names of the camps' banners, from camp 1. */
const banners = ['com_wei', 'com_shu', 'com_wu', 'com_shen', 'com_mo'];

/** Lets a hero change to another camp. */
export class HeroChangeCamp extends GameLayerProxy<CmdMonsterVO> {
  override getUIClass = () => LayerHeroChangeCamp;
  override getUrl = () => 'ui://武将/组件_武将_阵营转换';
  override getSortOrder = () => LayerOrder.EjectLevel;
}

class LayerHeroChangeCamp extends GameLayer<HeroChangeCamp> {
  /**
   * The camp he has now, or 0 if the record names none.
   */
  private camp = 0;
  private chosen = 0;
  private isRelief = false;

  override init({ monsterUniqueId, camp = 0, assistantMonsterUniqueId }: CmdMonsterVO): void {
    this.camp = camp;
    this.isRelief = DI.ModelMgr.ModelHero.checkIsReliefOnBattle(monsterUniqueId);
    for (const [at, name] of banners.entries()) this.com.tm(name).setClick(() => this.choose(at + 1));
    this.com.tm('btn_zh').setClick(this.confirm, this);
    if (assistantMonsterUniqueId) this.com.tm('lb_tips').text = FW.G_W('副将须与武将同阵营，转换后会离开');
    // Selects page 0 first, since choose ignores a camp above 5 and would otherwise leave the page
    // and the button as they were.
    this.choose(0);
    this.choose(camp);
  }

  private choose(camp: number): void {
    if (camp > banners.length) return;
    this.chosen = camp;
    this.com.setSelectedIndex('阵营', camp);
    // The button appears just for a real change: with camp 2, banners 1, 3, 4 and 5 show it.
    this.com.tm('btn_zh').visible = camp !== 0 && camp !== this.camp;
  }

  private confirm(): void {
    if (!this.isRelief) {
      void this.change();
      return;
    }
    DI.CtrlMgr.CtrlTip.showPanelTip({
      tip: FW.G_W('武将处于援军位时，修改阵营后，援军位的武将将变为修改后的阵营，确认修改吗？'),
      isDouble: true,
      rightCallback: () => void this.change(),
    });
  }

  private async change(): Promise<void> {
    const { monsterUniqueId } = this.proxy.initParams;
    const { ModelHero } = DI.ModelMgr;
    // A falsy answer keeps the window open with the selection intact.
    if (!(await this.askOnce(() => ModelHero.reqHeroChangeCamp(monsterUniqueId, this.chosen)))) return;
    DI.showTipFW('转换阵营成功');
    this.unload();
  }
}
