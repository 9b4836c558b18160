/*
 * Hosts three pages on one component and redraws them together from the cached book whenever the
 * book, the stratagems, the items or the player record change. The proxy can be asked for the
 * book's page at any time: a loaded tab switches at once, otherwise `isToTS` keeps the request
 * until `init` carries it out.
 */
import { GameTab, GameTabProxy } from '#app/base/game-tab';
import { DI } from '#app/controller/di';
import { closeIfOpen } from '#app/utils/close-if-open';
import { BookPage } from './book-page';
import { ConstellationPage } from './constellation-page';
import { ReadingPage } from './reading/reading-page';

/**
 * In milliseconds.
 */
const second = 1000;

/** Tab of the sky book in the heroes' hub: lost chapters, the book, and the constellation. */
export class SkyBook extends GameTabProxy {
  /** Whether to show the book's page once the tab has loaded. */
  isToTS = false;

  override getUIClass = () => TabSkyBook;
  override getUrl = () => 'ui://天书/组件_天书_主界面';

  /** Shows the book's page, now or once the tab has loaded. */
  toTS(): void {
    if (this.ui?.isInit) this.ui.toTs();
    else this.isToTS = true;
  }

  override release(): void {
    // Drops a request that was not carried out, so it can't affect the next opening.
    this.isToTS = false;
    super.release();
  }
}

class TabSkyBook extends GameTab<SkyBook> {
  override readonly tables = [
    'skyBookPloyAppreciateSpeedRef',
    'skyBookPloyAppreciateSpeedUpRef',
    'skyBookStepRef',
    'skyBookConfigRef',
    'skyBookLevelRef',
    'skyBookMagicLevelRef',
    'skyBookMagicStepRef',
    'skillRef',
  ] as const;

  private reading!: ReadingPage;
  private book!: BookPage;
  private constellation!: ConstellationPage;

  override async initAsync(): Promise<void> {
    await super.initAsync();
    await DI.ModelMgr.ModelSkyBook.checkNeedTimerToGetRewards();
  }

  override init(): void {
    const { com, proxy } = this;
    this.reading = new ReadingPage(com);
    this.book = new BookPage(com, proxy);
    this.constellation = new ConstellationPage(com);
    // Only the reading page needs the tick each second; the others change with the records alone.
    this.toolSet.addTimer(second, () => this.reading.showTime(), this);
    this.updateView();
    // Carries out a request made through `toTS` before the tab was ready.
    if (proxy.isToTS) this.toTs();
  }

  override enter(): void {
    for (const record of ['CmdSkyBookVO', 'CmdSkyBookPloyVO', 'CmdItemVO', 'CmdPlayerVO'] as const) {
      this.listen(DI.CacheMgr.changed, record, this.updateView);
    }
  }

  private updateView(): void {
    const book = DI.CacheMgr.getCmdSkyBook();
    // Without a book the pages stay undrawn until a change of one of the watched records calls
    // this again.
    if (!book) return;
    this.reading.show(book);
    this.book.show(book);
    this.constellation.show(book);
  }

  toTs(): void {
    // The request is used up here, so it is not repeated when the tab is created again.
    this.proxy.isToTS = false;
    closeIfOpen(DI.CtrlMgr.CtrlSkyBook!._skyBookTuJian);
    this.com.setSelectedPage('标签', '天书');
  }
}
