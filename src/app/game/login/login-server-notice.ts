/*
 * Shows a single notice in the same UI component as the agreements. The caller passes title and
 * text, so the panel is filled at once, without reading a table.
 */
import { GamePanel, GamePanelProxy } from '#app/base/game-panel';
import type { GameNotice } from '#app/game/start-up/model-public-data';
import { NoticeType } from './login-notice';
import { showParagraphs } from './paragraphs';

interface LoginServerNoticeParams {
  readonly type: 0;
  /** A single notice, despite the name. */
  readonly noticeList: GameNotice;
}

/** Notice of the publisher for all players. */
export class LoginServerNotice extends GamePanelProxy<LoginServerNoticeParams> {
  override getUIClass = () => PanelLoginServerNotice;
  override getUrl = () => 'ui://登录/组件_公告';
}

class PanelLoginServerNotice extends GamePanel<LoginServerNotice> {
  override init({ noticeList: { title, content } }: LoginServerNoticeParams): void {
    // Notice types count from 1, but pages from 0: `custom` is 3 and selects page 2.
    this.com.tmc('cType').selectedIndex = NoticeType.custom - 1;
    this.com.tm('确定').setClick(this.unload, this);
    showParagraphs(this.com, title, [content]);
  }
}
