/*
 * Shows one mail and lets the player claim its goods. It first draws the mail it was given, then
 * requests the record again. The answer goes into the model, whose event makes the layer look the
 * mail up and draw it once more. A claim comes back the same way, so the layer never changes a
 * mail's state itself. Text and goods come either from the mail or from the template row for its
 * `refId`.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { BAG_ITEM_TYPE } from '#app/enum/goods';
import { CmdMailType } from '#app/generated/enums';
import type { CmdMailVO } from '#app/generated/messages';
import type { Goods } from '#app/ref/row-shapes';
import { TimeUtil } from '#app/utils/time-util';
import { ViewGoods } from '#app/widgets/goods/view-goods';
import { escapeMarkup } from '#platform/text/markup';
import { Label } from '#platform/ui/label';
import { List } from '#platform/ui/list';
import { type EmailData, eEMAIL_STATE } from './email-data';
import { timeLeft } from './mail-times';

/** Shows a single mail with its goods. */
export class MailInfo extends GameLayerProxy<EmailData> {
  override getUIClass = () => LayerMailInfo;
  override getUrl = () => 'ui://邮件/组件_邮件_邮件内容';
  override GetIsGameLayer = () => true;
}

/** Maximum height of the text in pixels. Longer texts would push the buttons off the screen. */
const maxHeight = 460;

class LayerMailInfo extends GameLayer<MailInfo> {
  override readonly closesForOthers = true;
  override readonly tables = ['mailRef'] as const;

  /**
   * Replaced on each redraw by the model's object, if there is one. `claim` and `showCell` read it
   * too, so they work with the state that was drawn last or a newer one.
   */
  private letter!: EmailData;

  override init(letter: EmailData): void {
    this.letter = letter;
    this.com.tm('list_reward', List).of(ViewGoods).initVirtualList(this, this.showCell);
    this.com.tm('btn_get').setClick(this.claim, this);
    this.showLetter();
  }

  override enter({ emailId, vo }: EmailData): void {
    this.listen(DI.DIEvent, DIEventType.MAIL_DESC_INFO_RETURN, this.showLetter);
    void DI.ModelMgr.ModelMail.cmdMailInfoReqMsg(emailId, vo.type);
  }

  private showLetter(): void {
    const { com } = this;
    // An expired mail is no longer in the model, but stays open until the player closes it.
    this.letter = DI.ModelMgr.ModelMail.getEmail(this.letter.emailId) ?? this.letter;
    const { vo } = this.letter;
    const template = DI.Ref.RefMgrmailRef.getRef('refId', vo.refId);
    const isNotice = vo.type === CmdMailType.notice;
    com.tm('lb_title').text = vo.title;
    com.setSelectedPage('类型', isNotice ? '公告' : '来信');
    // For a notice the template's text wins, even an empty one, since `??` only skips null and
    // undefined. For other mails the template only fills in for an empty text.
    if (isNotice) this.showText(2, template?.desc ?? vo.content);
    else this.showText(1, ownText(vo) || (template?.desc ?? ''));
    com.tm('lb_endTime', Label).setVar('time', timeLeft(vo.expireTime)).flushVars();

    // `reward` decides whether goods are shown at all. An unreadable attachment gives an empty
    // list, which `??` keeps, so the template's goods don't take its place.
    const goods = vo.reward ? (ownGoods(vo) ?? template?.reward ?? []) : [];
    com.tm('list_reward').visible = vo.reward;
    com.tm('list_reward', List).update(goods);
    // Relies on the order of the states: UNREAD (0) and READ (1) lie below RECEIVE (2), while
    // claimed and deleted mails don't.
    const isWaiting = goods.length > 0 && vo.state < eEMAIL_STATE.RECEIVE;
    com.setSelectedPage('附件', isWaiting ? '待领取' : '没有');
  }

  private claim(): void {
    const { emailId, vo } = this.letter;
    // The expiry is in seconds and the clock in milliseconds. An expiry of 0 means never and skips
    // the check.
    if (vo.expireTime && vo.expireTime * 1000 <= TimeUtil.now()) DI.showTipFW('邮件已过期');
    else void DI.ModelMgr.ModelMail.cmdMailReceiveReqMsg(vo.type, emailId);
  }

  /** Long texts scroll. */
  private showText(place: 1 | 2, words: string): void {
    const text = this.com.tm(`com_info${place}.rich_info${place}`);
    text.text = words;
    // Measured after the new text is set: a text of 300 pixels gets a height of 300, one of 700 is
    // cut to 460.
    this.com.tm(`com_info${place}`).height = Math.min(text.height, maxHeight);
  }

  private showCell(_index: number, cell: ViewGoods, { refId, number }: Goods): void {
    const isBadge = DI.ModelMgr.ModelBag.checkTypeById(refId) === BAG_ITEM_TYPE.HERO_BADGE;
    if (isBadge) cell.updateByRefId(refId, 0, 0, 1);
    else cell.updateByRefId(refId, Number(number));
    cell.setShowTips(true);
    cell.setGet(this.letter.vo.state >= eEMAIL_STATE.RECEIVE);
  }
}

/** Personal mails may be written by other players, so their markup is escaped. */
function ownText({ type, content }: CmdMailVO): string {
  return type === CmdMailType.letter ? escapeMarkup(content) : content;
}

/** Returns the goods attached to this mail, or `undefined` if those of its template apply. */
function ownGoods({ id, attachment }: CmdMailVO): Goods[] | undefined {
  if (!attachment) return undefined;
  try {
    // Accepts a single object as well as a list: `flat` turns `[[a, b]]` into `[a, b]` and leaves
    // `[a]` as it is.
    return [JSON.parse(attachment)].flat();
  } catch {
    console.error(`The goods of letter ${id} can't be read: ${attachment}`);
    return [];
  }
}
