import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { RedDotType } from '#app/game/red-dot/red-dot-type';
import { showBadge } from '#app/game/red-dot/show-badge';
import { showResources } from '#app/widgets/show-resources';
import { HeroList } from './hero-list';

/** The pages of 标签. */
enum HubPage {
  heroes,
  codex,
  saints,
  skyBook,
}

/** What opens a page; the codex is open to everybody. */
const functionOf = {
  [HubPage.saints]: eCARD_FUNCTION_TYPE.SaintSystem,
  [HubPage.skyBook]: eCARD_FUNCTION_TYPE.skyBook,
} as const;

/** Everything about heroes. It may be opened with the number of the page to begin with. */
export class HeroMain extends GameLayerProxy<number | undefined> {
  static override __cname = 'HeroMain';

  override getUIClass = () => LayerHeroMain;
  override getUrl = () => 'ui://武将/组件_武将主界面';
  override GetIsGameLayer = () => true;

  /** Turns to the chapters of the sky book. False when the hub is not open. */
  toTS(): boolean {
    return this.turnTo(HubPage.skyBook);
  }

  /** The same for the page that the sky book begins with. */
  toQC(): boolean {
    return this.turnTo(HubPage.skyBook);
  }

  private turnTo(page: HubPage): boolean {
    this.ui?.com.setSelectedIndex('标签', page);
    return !!this.ui;
  }
}

class LayerHeroMain extends GameLayer<HeroMain> {
  static override __cname = 'LayerHeroMain';

  override readonly closesForOthers = true;

  override init(page: number | undefined): void {
    const { com, proxy } = this;
    proxy.addTab(HeroList);
    proxy.switchTab(HeroList);
    com.tmc('标签').onChanged(this.showPage, this);
    com.tm('btn_bz').setClick(this.openFormation, this);
    if (page) com.setSelectedIndex('标签', Math.min(page, HubPage.skyBook));
  }

  override enter(): void {
    const { com } = this;
    showResources(this, { com_exp: 100012 });
    showBadge(
      this,
      com.tm('btn_hero'),
      RedDotType.RDHeroTabHeroAll,
      RedDotType.RDHeroTactics,
      RedDotType.RDHeroCatilla,
      RedDotType.RDHeroSkin,
    );
    showBadge(this, com.tm('btn_book'), RedDotType.RDHeroTabBookAll);
    showBadge(this, com.tm('btn_saintLevel'), RedDotType.RDHeroTabSaintAll);
    DI.DIEvent.dispatchEvent(DIEventType.CALL_MAIN_BTN_STR, ['hero']);
    DI.DIEvent.dispatchEvent(DIEventType.CALL_MAIN_BTN_EFF, 'hero');
  }

  /** The player has tapped on a tab. One that is not open yet says so, and the page stays. */
  private showPage(): void {
    const pages = this.com.tmc('标签');
    const page: HubPage = pages.selectedIndex;
    if (page === HubPage.heroes) return;
    const needed = page === HubPage.codex ? undefined : functionOf[page];
    if (!needed || DI.ModelMgr.ModelTask.checkOpen(needed)) DI.CtrlMgr.CtrlTip.showNotOpen();
    pages.selectedIndex = HubPage.heroes;
  }

  private openFormation(): void {
    DI.CtrlMgr.CtrlHero.heroFormation.load();
    this.unload();
  }
}
