/*
 * Fills an input with the given notice, checks the edited text on confirmation, sends it through
 * `ModelGuild` and closes once the server has accepted it.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { TextInput } from '#platform/ui/text-input';
import { maxLengthOf } from '../settings';

/** Dialog to edit the guild's notice. Opens with the current text. */
export class GuildModifyDeclaration extends GameLayerProxy<string | undefined> {
  override getUIClass = () => LayerGuildModifyDeclaration;
  override getUrl = () => 'ui://联盟/组件_联盟_联盟公告';
}

class LayerGuildModifyDeclaration extends GameLayer<GuildModifyDeclaration> {
  override readonly closesForOthers = true;
  override readonly tables = ['mLTypeRef'] as const;

  override init(declaration = ''): void {
    const { input } = this;
    input.maxLength = maxLengthOf('guildNotice');
    input.text = declaration;
    this.com.tm('btn_sure').setClick(() => this.askOnce(() => this.onClickSure()));
  }

  private get input(): TextInput {
    return this.com.tm('input', TextInput);
  }

  private async onClickSure(): Promise<void> {
    const { ModelGuild, ModelPublicData } = DI.ModelMgr;
    const { text } = this.input;
    // If the check fails, nothing is sent and the dialog stays open with the text.
    if (!(await ModelPublicData.checkWorldForbid(text))) return;
    // A refused change also leaves the dialog open for another try. `isValid` is read after the
    // wait, because the dialog may have been closed in the meantime.
    if ((await ModelGuild.CmdGuildDeclarationAlterReqMsg(text)) && this.isValid) this.unload();
  }
}
