/*
 * Sends a mail to the guild's members and shows how many mails are left. The count arrives after
 * the dialog opens, so its text starts empty. On sending, an empty text, a failed word check or a
 * failed request each leave the dialog open for another try.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { FW } from '#framework/fw';
import { TextInput } from '#platform/ui/text-input';
import { guildSetting } from '../settings';

/** Dialog to send mail to all members. */
export class GuildSendMail extends GameLayerProxy {
  override getUIClass = () => LayerGuildSendMail;
  override getUrl = () => 'ui://联盟/组件_联盟_联盟邮件';
}

const everybody = 0;

class LayerGuildSendMail extends GameLayer<GuildSendMail> {
  override readonly closesForOthers = true;
  override readonly tables = ['guildConfigRef'] as const;

  override init(): void {
    this.com.tm('lb_num').text = '';
    this.com.tm('btn_sure').setClick(() => void this.askOnce(() => this.onClickSure()));
    void this.showLeft();
  }

  private async showLeft(): Promise<void> {
    const answer = await DI.ModelMgr.ModelGuild.CmdGuildMailInfoReqMsg();
    if (!answer || !this.isValid) return;
    // Stays at 0 or above: with a limit of 3 and 4 mails sent it shows 0.
    const left = Math.max(guildSetting('mailSendTimes') - answer.times, 0);
    this.com.tm('lb_num').text = String(left);
    // The button still works: the server says why it refuses.
    this.com.tm('btn_sure').grayed = !left;
  }

  private async onClickSure(): Promise<void> {
    const { ModelGuild, ModelPublicData } = DI.ModelMgr;
    const { text } = this.com.tm('input', TextInput);
    if (!text) {
      DI.showTipFW('请输入内容');
      return;
    }
    const title = FW.G_W(guildSetting('guildMailTitleDefault'));
    // Title and text are checked as one string, since both are sent.
    if (!(await ModelPublicData.checkWorldForbid(title + text))) return;
    if (!(await ModelGuild.CmdGuildMailSendReqMsg(everybody, title, text))) return;
    DI.showTipFW('发送成功');
    // The tip appears even if the dialog was closed meanwhile; only `unload` needs it open.
    if (this.isValid) this.unload();
  }
}
