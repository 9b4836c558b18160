/*
 * Creates the mail list and the layer for a single mail, and opens them on request. The list finds
 * its own data, while the other layer is handed the mail to show.
 */
import { CtrlBehavior } from '#app/base/ctrl-behavior';
import type { EmailData } from './email-data';
import { Mail } from './mail';
import { MailInfo } from './mail-info';

/** Opens the screens for mail. */
export class CtrlMail extends CtrlBehavior {
  declare static readonly instance: CtrlMail;

  readonly mail = this.createUI(Mail);
  readonly mailInfo = this.createUI(MailInfo);

  openLayerMail(): void {
    this.mail.load();
  }

  openMailInfo(letter: EmailData): void {
    this.mailInfo.load(letter);
  }
}

declare module '#app/controller/ctrl-mgr' {
  interface Controllers {
    CtrlMail: CtrlMail;
  }
}
