import { ModelBehavior } from '#app/base/model-behavior';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import type { CmdMailType } from '#app/generated/enums';
import type { CmdMailVO } from '#app/generated/messages';
import {
  RequestMailDelete,
  RequestMailInfo,
  RequestMailList,
  RequestMailRead,
  RequestMailReceive,
} from '#app/generated/requests';
import { sendOnce } from '#app/net/send-once';
import { TimeUtil } from '#app/utils/time-util';
import type { Int64 } from '#framework/proto/int64';
import { EmailData, eEMAIL_STATE } from './email-data';

declare module '#app/controller/di-event-center' {
  interface DIEventPayloads {
    /** The list of mails has changed. */
    [DIEventType.MAIL_INFO_RETURN]: [];
    /** A single mail was loaded, or its goods were claimed. */
    [DIEventType.MAIL_DESC_INFO_RETURN]: [];
  }
}

/**
 * The player's mails. Screens request those of a kind and show them on `MAIL_INFO_RETURN`:
 *
 * ```ts
 * ModelMail.cmdMailListReqMsg(CmdMailType.common);
 * …
 * ModelMail.getEmailListByType(CmdMailType.common);
 * ```
 */
export class ModelMail extends ModelBehavior {
  declare static readonly instance: ModelMail;

  /** Mails of all kinds, newest first. */
  private letters: EmailData[] = [];

  override async exit(): Promise<void> {
    await super.exit();
    this.removeAllEmail();
  }

  // ---- Cache

  getEmail(id: Int64): EmailData | undefined {
    return this.letters.find(({ emailId }) => emailId === id);
  }

  getEmailList(): readonly EmailData[] {
    return this.letters;
  }

  getEmailListByType(type: CmdMailType): EmailData[] {
    return this.letters.filter(({ vo }) => vo.type === type && vo.state !== eEMAIL_STATE.DELETE);
  }

  setEmailState(id: Int64, state: eEMAIL_STATE): void {
    const letter = this.getEmail(id);
    if (letter) letter.setState(state);
    else this.error(`can not find email data. {emailId:${id}}`);
  }

  setAllEmailState(state: eEMAIL_STATE): void {
    for (const letter of this.letters) letter.setState(state);
  }

  removeEmail(id: Int64): void {
    this.letters = this.letters.filter(({ emailId }) => emailId !== id);
  }

  removeAllEmail(): void {
    this.letters = [];
  }

  /** Adds or updates mails, and removes expired ones. */
  setEmail(records: readonly CmdMailVO[]): void {
    const now = TimeUtil.now();
    const kept = this.letters.filter(({ vo }) => !vo.expireTime || vo.expireTime * 1000 > now);
    const known = new Map(kept.map(letter => [letter.emailId, letter]));
    const added = records.filter(record => {
      const letter = known.get(record.id);
      if (letter) letter.vo = record;
      return !letter;
    });
    this.letters = [...kept, ...added.map(record => new EmailData(record))].sort(this.sortEmail);
  }

  sortEmail(a: EmailData, b: EmailData): number {
    return b.vo.sendTime - a.vo.sendTime;
  }

  // ---- Requests

  async cmdMailListReqMsg(type: CmdMailType): Promise<void> {
    const answer = await DI.Net.send(new RequestMailList({ type }));
    if (!answer) return;
    this.setEmail(answer.mail);
    DI.DIEvent.dispatchEvent(DIEventType.MAIL_INFO_RETURN);
  }

  async cmdMailInfoReqMsg(mailId: Int64, type: CmdMailType): Promise<void> {
    const answer = await DI.Net.send(new RequestMailInfo({ mailId, type }));
    if (!answer?.mail) return;
    this.setEmail([answer.mail]);
    DI.DIEvent.dispatchEvent(DIEventType.MAIL_DESC_INFO_RETURN);
  }

  async cmdMailReadReqMsg(mailId: Int64[], type: CmdMailType): Promise<void> {
    const answer = await DI.Net.send(new RequestMailRead({ mailId, type }));
    for (const id of answer?.mailId ?? []) this.setEmailState(id, answer!.state);
  }

  /** Claims the goods of a mail, or of all mails of that kind if there is no id. */
  async cmdMailReceiveReqMsg(type: CmdMailType, mailId?: Int64): Promise<void> {
    const answer = await sendOnce(new RequestMailReceive({ type, mailId }));
    if (!answer) return;
    if (mailId) this.setEmailState(answer.mailId, answer.state);
    else void this.cmdMailListReqMsg(type);
    DI.CtrlMgr.CtrlTip.showRewardGet(answer.item?.tlCmdGoods);
    if (!mailId) return;
    DI.DIEvent.dispatchEvent(DIEventType.MAIL_INFO_RETURN);
    DI.DIEvent.dispatchEvent(DIEventType.MAIL_DESC_INFO_RETURN);
  }

  /** Deletes a mail, or all finished ones of that kind if there is no id. */
  async CmdMailDeleteReqMsg(type: CmdMailType, mailId?: Int64): Promise<void> {
    const answer = await sendOnce(new RequestMailDelete({ type, mailId }));
    if (!answer) return;
    DI.showTipFW('删除成功');
    // The server keeps unfinished mails. They come back with the list.
    if (!mailId) this.removeAllEmail();
    await this.cmdMailListReqMsg(type);
  }
}

declare module '#app/controller/model-mgr' {
  interface Models {
    ModelMail: ModelMail;
  }
}
