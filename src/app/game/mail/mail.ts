/*
 * Lists the mails of one kind at a time. Entering the layer, changing the tab and the start of a
 * day request the list for the current kind; the model stores the answer and dispatches an event,
 * which redraws the rows and buttons from its cache. The buttons for claiming and deleting only
 * send requests and rely on that same event. A tap on a row reports the mail as read and opens it
 * in a layer of its own. The badges on the tabs are watched separately from the list.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { RedDotType } from '#app/game/red-dot/red-dot-type';
import { watchBadges } from '#app/game/red-dot/show-badge';
import { CmdMailType } from '#app/generated/enums';
import type { CmdMailVO } from '#app/generated/messages';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { type EmailData, eEMAIL_STATE } from './email-data';
import { changeTime } from './mail-times';

/** The player's mails, with a tab for each kind. */
export class Mail extends GameLayerProxy {
  override getUIClass = () => LayerMail;
  override getUrl = () => 'ui://邮件/组件_邮件_邮件';
  override GetIsGameLayer = () => true;
}

/** Kinds of mail in the order of their tabs. */
const types = [CmdMailType.common, CmdMailType.notice, CmdMailType.letter];
/**
 * Must keep the order of `types`, since the same index picks the tab for both.
 */
const badges = [RedDotType.RDMail0, RedDotType.RDMail1, RedDotType.RDMail2];

/**
 * Used for the gift icon and for the choice of button, so the two agree. States below RECEIVE are
 * unread and read.
 */
const hasGoodsToTake = ({ reward, state }: CmdMailVO) => reward && state < eEMAIL_STATE.RECEIVE;

class LayerMail extends GameLayer<Mail> {
  override readonly closesForOthers = true;

  private list!: List;
  private type = CmdMailType.common;

  override init(): void {
    const { com } = this;
    const { ModelMail } = DI.ModelMgr;
    this.list = com.tm('list', List);
    this.list.initVirtualList(this, this.showLetter, this.openLetter);
    for (const [tab, type] of types.entries()) com.tm(`btn_type${tab}`).setClick(() => this.showType(type));
    com.tm('btn_getAll').setClick(() => ModelMail.cmdMailReceiveReqMsg(this.type));
    com.tm('btn_delSee').setClick(() => ModelMail.CmdMailDeleteReqMsg(this.type));
    com.tm('btn_freeback').setClick(() => DI.CtrlMgr.CtrlPlayer.showPropose());
  }

  override enter(): void {
    this.listen(DI.DIEvent, DIEventType.MAIL_INFO_RETURN, this.showLetters);
    watchBadges(this, badges, this.showBadges);
    this.whenDayBegins(this.askForLetters, 2000);
    this.askForLetters();
  }

  private askForLetters(): void {
    void DI.ModelMgr.ModelMail.cmdMailListReqMsg(this.type);
  }

  private showType(type: CmdMailType): void {
    // A tap on the current tab sends no request.
    if (type === this.type) return;
    this.type = type;
    this.com.tm('com_type').setSelectedIndex('类型', types.indexOf(type));
    // The rows of the previous tab stay until the answer arrives, because only the event redraws
    // the list.
    this.askForLetters();
  }

  private showLetters(): void {
    // Sorting in place is fine here: the model returns a filtered copy, so its own order by time
    // stays as it is. The state comes first, so an unread mail (0) from yesterday stands above a
    // read one (1) from today.
    const letters = DI.ModelMgr.ModelMail.getEmailListByType(this.type).sort(
      ({ vo: a }, { vo: b }) => a.state - b.state || b.sendTime - a.sendTime,
    );
    this.list.update(letters);
    this.com.tm('lb_empty').visible = !letters.length;
    // Exactly one of the two buttons is visible. A single mail with unclaimed goods hides the one
    // for deleting, while an empty list shows it.
    const hasGoods = letters.some(({ vo }) => hasGoodsToTake(vo));
    this.com.tm('btn_getAll').visible = hasGoods;
    this.com.tm('btn_delSee').visible = !hasGoods;
  }

  private showLetter(_index: number, row: Component, { vo }: EmailData): void {
    row.tm('lb_title').text = vo.title;
    // The record holds seconds, `changeTime` expects milliseconds.
    row.tm('lb_time').text = changeTime(vo.sendTime * 1000);
    row.tm('gift').visible = hasGoodsToTake(vo);
    row.setSelectedPage('类型', vo.type === CmdMailType.letter ? '私人' : '官府');
    row.setSelectedPage('状态', vo.state === eEMAIL_STATE.UNREAD ? '未读' : '已读');
  }

  private openLetter(_index: number, row: Component, letter: EmailData): void {
    // Changes the row at once. The answer to the read request only updates the model and
    // dispatches no event, so nothing else would redraw the row at this point.
    row.setSelectedPage('状态', '已读');
    void DI.ModelMgr.ModelMail.cmdMailReadReqMsg([letter.emailId], this.type);
    DI.CtrlMgr.CtrlAudio.playSound('sound_ui_click');
    DI.CtrlMgr.CtrlMail.openMailInfo(letter);
  }

  private showBadges(): void {
    for (const [tab, badge] of badges.entries()) {
      // The tab's index is also the number in the controller's name, from 红点0 to 红点2.
      const isLit = DI.ModelMgr.ModelRedDot.getIsActive([badge]);
      this.com.tm('com_type').setSelectedPage(`红点${tab}`, isLit);
    }
  }
}
