import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import type { RedDotType } from '#app/game/red-dot/red-dot-type';
import type { CmdActivityTypeEnum } from '#app/generated/enums';
import type { ProxyClass } from '#framework/ui/ui-base-proxy';
import { leaveAtEnd } from './leave-at-end';
import { loadEvent } from './load-event';
import { showPages } from './show-pages';

interface HubPage {
  /** Name of the page in the design's controller, and of the button that opens it. */
  readonly name: string;
  readonly tab: ProxyClass;
  readonly badge: RedDotType;
}

/** Main screen of a festival with several pages. The parameter is the index of the page to open first. */
export abstract class FestivalHub extends GameLayerProxy<number | undefined> {
  abstract readonly type: CmdActivityTypeEnum;
  /** Settings table. All tables of the festival are loaded together with it. */
  abstract readonly settings: string;
  abstract readonly pages: readonly HubPage[];

  override getUIClass = () => LayerFestivalHub;
}

class LayerFestivalHub extends GameLayer<FestivalHub> {
  override readonly tables = ['payChannelRef'] as const;
  override readonly closesForOthers = true;

  override async initAsync(page: number | undefined): Promise<void> {
    await super.initAsync(page);
    await loadEvent(this.proxy.type, this.proxy.settings);
  }

  override init(page = 0): void {
    const pages = this.proxy.pages.map(({ name, tab, badge }) => ({ name, key: name, tab, badges: [badge] }));
    showPages(this, '分页', pages, page);
  }

  override enter(): void {
    leaveAtEnd(this, this.proxy.type);
  }

  override onReload(page?: number): void {
    if (page !== undefined) this.com.setSelectedPage('分页', this.proxy.pages[page].name);
  }
}
