/*
 * Asks for a new name, checks it and sends it to the server, after confirming the price unless
 * renaming is free. The panel first assumes that it costs something and corrects this when the
 * server answers. Both the free and the paid path end in `callChangeName`, so the name passes the
 * same checks either way. Since the player may close the panel during any wait, its components are
 * touched afterwards only if `isValid` still holds.
 */
import { GamePanel, GamePanelProxy } from '#app/base/game-panel';
import { DI } from '#app/controller/di';
import { Item } from '#app/enum/goods';
import { RequestFriendChangeNickname, RequestPlayerHeadInfo } from '#app/generated/requests';
import { stripscript } from '#app/utils/stripscript';
import { FW } from '#framework/fw';
import { TextInput } from '#platform/ui/text-input';

const maxNameLength = 12;
const { renameCard } = Item;

/** Dialog for renaming the player. The first time is free. */
export class PlayerEditName extends GamePanelProxy {
  override getUIClass = () => PanelPlayerEditName;
  override getUrl = () => 'ui://角色系统/组件_系统设置_修改名称';
}

class PanelPlayerEditName extends GamePanel<PlayerEditName> {
  /** Whether renaming is free. False until the server has answered. */
  private isFree = false;

  override init(): void {
    const { input } = this;
    input.maxLength = maxNameLength;
    // A click empties the field, so a name typed before has to be entered again.
    input.setClick(() => {
      input.text = '';
    });
    this.com.tm('btn_cancel').setClick(this.unload, this);
    this.com.tm('btn_ok').setClick(this.onBtnSureClick, this);
    void this.askWhetherFree();
  }

  private get input(): TextInput {
    return this.com.tm('文本_名字', TextInput);
  }

  private async askWhetherFree(): Promise<void> {
    this.showPrice();
    const answer = await DI.Net.send(new RequestPlayerHeadInfo());
    // Only an explicit 0 makes renaming free. Without an answer the comparison is with
    // `undefined`, and the player is asked to confirm a price.
    this.isFree = answer?.changeNameTimes === 0;
    if (this.isValid) this.showPrice();
  }

  private showPrice(): void {
    this.com.setSelectedIndex('首次', this.isFree ? 0 : 1);
  }

  private async onBtnSureClick(): Promise<void> {
    const { text } = this.input;
    // The player may confirm the price after this panel has closed.
    const name = text.trim();
    if (!text.length) {
      DI.showTipFW('请输入新的名字');
      return;
    }
    if (this.isFree) {
      await this.callChangeName(name);
      return;
    }
    const price = await readPrice();
    // `readPrice` may have to load a table first. If the panel was closed meanwhile, the question
    // no longer appears.
    if (!this.isValid) return;
    DI.CtrlMgr.CtrlTip.showPanelTip({
      tip: `${FW.G_W('是否消耗')}${price}${FW.G_W(' 修改名字?')}`,
      isDouble: true,
      // Uses the name captured at the click, not the field, which may have changed or gone by now.
      rightCallback: () => this.callChangeName(name),
    });
  }

  private async callChangeName(name: string): Promise<void> {
    // `stripscript` yields a number here, and the name passes only if that equals its length.
    if (stripscript(name) !== name.length) {
      DI.showTipFW('只能输入中英文或数字');
      return;
    }
    await this.askOnce(async () => {
      // The name is sent only after the check for forbidden words has let it through.
      if (await DI.ModelMgr.ModelPublicData.checkWorldForbid(name)) await this.send(name);
    });
  }

  private async send(newNickname: string): Promise<void> {
    const nickname = DI.CacheMgr.getCmdPlayer()?.nickname ?? '';
    const request = new RequestFriendChangeNickname({ nickname, newNickname, isCheckNickname: false });
    if (await DI.Net.send(request)) DI.showTipFW('修改成功');
    // Closes the panel even if the server refused the name; only the tip depends on success.
    if (this.isValid) this.unload();
  }
}

/** Returns the price of renaming as text: a rename card if the player has one, or else currency. */
async function readPrice(): Promise<string> {
  const { ModelBag } = DI.ModelMgr;
  if (ModelBag.getBagItemNum(renameCard)) return FW.G_W(' 改名卡');
  await DI.Ref.preload('constantConfigRef');
  const price = DI.Ref.setting('constantConfigRef', 'change_nickname_by_diamond');
  // An entry with the number 100 becomes '100' followed by the item's name. Several entries are
  // joined without a separator.
  return price.map(({ refId, number }) => number + FW.G_W(DI.Ref.getItemNameById(refId))).join('');
}
