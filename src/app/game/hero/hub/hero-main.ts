import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { Currency } from '#app/enum/goods';
import { RedDotType } from '#app/game/red-dot/red-dot-type';
import { showBadge } from '#app/game/red-dot/show-badge';
import { showResources } from '#app/widgets/trade/show-resources';
import { HeroBook } from '../codex/hero-book';
import { HeroList } from './hero-list';

/** Tabs, in the order of the controller 标签. */
enum HubPage {
  heroes,
  codex,
  saints,
  skyBook,
}

const tabs: { readonly [Page in HubPage]?: typeof HeroList | typeof HeroBook } = {
  [HubPage.heroes]: HeroList,
  [HubPage.codex]: HeroBook,
};

/** Functions that unlock tabs. The others are always open. */
const functionOf: { readonly [Page in HubPage]?: eCARD_FUNCTION_TYPE } = {
  [HubPage.saints]: eCARD_FUNCTION_TYPE.SaintSystem,
  [HubPage.skyBook]: eCARD_FUNCTION_TYPE.skyBook,
};

/** Main screen for heroes. Opens on the given tab. */
export class HeroMain extends GameLayerProxy<number | undefined> {
  override getUIClass = () => LayerHeroMain;
  override getUrl = () => 'ui://武将/组件_武将主界面';
  override GetIsGameLayer = () => true;

  /** Whether the sky book should show its chapters instead of its first page. */
  wantsBook = false;

  /** Opens the chapters of the sky book. Returns false if this screen is closed. */
  toTS(): boolean {
    this.wantsBook = true;
    return this.turnTo(HubPage.skyBook);
  }

  /** Opens the first page of the sky book. Returns false if this screen is closed. */
  toQC(): boolean {
    return this.turnTo(HubPage.skyBook);
  }

  toSaints(): boolean {
    return this.turnTo(HubPage.saints);
  }

  private turnTo(page: HubPage): boolean {
    const pages = this.ui?.com.tmc('标签');
    if (pages?.selectedIndex === page) this.ui?.showPage();
    else if (pages) pages.selectedIndex = page;
    return !!pages;
  }
}

class LayerHeroMain extends GameLayer<HeroMain> {
  override readonly closesForOthers = true;

  /** The visible tab, also while another one is loading. */
  private shown = HubPage.heroes;

  override init(page: number | undefined): void {
    const { com, proxy } = this;
    for (const tab of Object.values(tabs)) proxy.addTab(tab);
    proxy.switchTab(HeroList);
    com.tmc('标签').onChanged(this.showPage, this);
    com.tm('btn_bz').setClick(this.openFormation, this);
    proxy.wantsBook = page === HubPage.skyBook;
    if (page) com.setSelectedIndex('标签', Math.min(page, HubPage.skyBook));
  }

  override enter(): void {
    const { com } = this;
    showResources(this, { com_exp: Currency.heroExperience });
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
    const { SaintSystem, skyBook } = eCARD_FUNCTION_TYPE;
    for (const [name, needed] of Object.entries({ btn_saintLevel: SaintSystem, btn_skyBook: skyBook })) {
      com.tm(name).setSelectedPage('锁定', !DI.ModelMgr.ModelTask.checkOpen(needed, false));
    }
    DI.DIEvent.dispatchEvent(DIEventType.CALL_MAIN_BTN_STR, ['hero']);
    DI.DIEvent.dispatchEvent(DIEventType.CALL_MAIN_BTN_EFF, 'hero');
  }

  /** Opens the selected tab. A locked one shows a tip and resets the selection. */
  showPage(): void {
    const pages = this.com.tmc('标签');
    const page: HubPage = pages.selectedIndex;
    const tab = tabs[page];
    if (tab) {
      this.shown = page;
      this.proxy.switchTab(tab);
      return;
    }
    const needed = functionOf[page];
    if (!needed || DI.ModelMgr.ModelTask.checkOpen(needed)) {
      void this.showLate(page);
      return;
    }
    pages.selectedIndex = this.shown;
  }

  /** Shows a tab whose bundle may have to be downloaded first. */
  private async showLate(page: HubPage): Promise<void> {
    const { com, proxy } = this;
    const { CtrlMgr } = DI;
    const owner = await (page === HubPage.skyBook ? CtrlMgr.getCtrlSkyBook() : CtrlMgr.getCtrlSaintLevel());
    if (!this.isValid || com.tmc('标签').selectedIndex !== page) return;
    if (!owner) {
      com.setSelectedIndex('标签', this.shown);
      return;
    }
    this.shown = page;
    if (!proxy.getTab(owner.tab)) proxy.addTab(owner.tab);
    const tab = proxy.switchTab(owner.tab);
    if (proxy.wantsBook && tab && 'toTS' in tab) tab.toTS();
    proxy.wantsBook = false;
  }

  private openFormation(): void {
    DI.CtrlMgr.CtrlHero.heroFormation.load();
    this.unload();
  }
}
