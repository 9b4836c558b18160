import { DI } from '#app/controller/di';
import { BAG_CLASSIFY_TYPE } from '#app/enum/goods';
import type { Equip } from '#app/game/equip/equip';
import type { CmdItemVO } from '#app/generated/messages';
import type { RefRow } from '#app/ref/ref-rows';
import { ViewGoods } from '#app/widgets/goods/view-goods';
import { ResourceMgr } from '#engine/resource-mgr';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import type { TextInput } from '#platform/ui/text-input';
import { maxEmojis } from './chat-markup';

const pages = [1, 2, 3];

/**
 * Panel to insert emojis, equipment and goods into a message. A message has at most one equipment and one item inserted
 * here: choosing another replaces it.
 */
export class AddPanel {
  /** Last inserted reference of each kind. */
  private readonly references = new Map<number, string>();

  constructor(
    private readonly com: Component,
    private readonly input: TextInput,
  ) {
    com.tm('btn_add').setClick(() => this.toggle());
    com.tm('block').setClick(() => this.close());
    for (const page of pages) {
      com.tm2(`com_add_panel_tab.btn_${page}`).setClick(() => this.showPage(page));
    }
    const list = (page: number): List => com.tm2(`list_add_${page}`, List);
    list(1).initVirtualList(this, this.showFace, this.addFace);
    list(2).of(ViewGoods).initVirtualList(this, this.showEquip, this.addEquip);
    list(3).of(ViewGoods).initVirtualList(this, this.showGoods, this.addGoods);
    this.showPage(1);
  }

  close(): void {
    this.com.setSelectedPage('加号页面', '隐藏');
  }

  private toggle(): void {
    const isOpen = this.com.tmc('加号页面').selectedPage === '显示';
    this.com.setSelectedPage('加号页面', isOpen ? '隐藏' : '显示');
    if (!isOpen) this.showPage(1);
  }

  private showPage(chosen: number): void {
    this.com.tm('com_add_panel_tab').setSelectedIndex('标签', chosen - 1);
    for (const page of pages) this.com.tm2(`list_add_${page}`).visible = page === chosen;
    const choices = this.choices(chosen);
    this.com.tm2(`list_add_${chosen}`, List).update(choices);
    this.com.tm('lb_nothing').visible = !choices.length;
  }

  private choices(page: number): readonly unknown[] {
    if (page === 1) return DI.Ref.RefMgrchatFaceRef.getRefAll();
    if (page === 2) return DI.ModelMgr.ModelEquip.equips;
    const items = DI.ModelMgr.ModelBag.getBagDataByBagType(BAG_CLASSIFY_TYPE.BAG_CLASSIFY_ITEM);
    // Omits books of war, which chat links don't support.
    return items.filter(({ itemRefId }) => DI.Ref.getItemRefById(itemRefId));
  }

  private showFace(_index: number, cell: Component, { faceIcon }: RefRow<'chatFaceRef'>): void {
    cell.tm('icon').icon = ResourceMgr.handlePath(faceIcon);
  }

  private addFace(_index: number, _cell: Component, { faceinstead }: RefRow<'chatFaceRef'>): void {
    const { text } = this.input;
    if (DI.ModelMgr.ModelChatNew.getEmojiNum(text) >= maxEmojis) DI.showTipFW('表情最多只能发送5个');
    else this.write(text + faceinstead);
  }

  private showEquip(_index: number, cell: ViewGoods, { ref }: Equip): void {
    if (ref) cell.updateByRefId(ref.refId);
  }

  private addEquip(_index: number, _cell: ViewGoods, { ref }: Equip): void {
    if (ref) this.refer(2, `{${ref.name}}`);
  }

  private showGoods(_index: number, cell: ViewGoods, { itemRefId, count }: CmdItemVO): void {
    cell.updateByRefId(itemRefId, count);
  }

  private addGoods(_index: number, _cell: ViewGoods, { itemRefId, count }: CmdItemVO): void {
    const item = DI.ModelMgr.ModelBag.getRefByRefId(itemRefId);
    if (item) this.refer(3, `{${item.name}*${Math.max(count, 1)}}`);
  }

  /** Inserts a reference, or replaces the last one of its kind if the text still contains it. */
  private refer(kind: number, text: string): void {
    const { input, references } = this;
    const old = references.get(kind);
    const isThere = old && input.text.includes(old);
    if (this.write(isThere ? input.text.replace(old, text) : input.text + text)) references.set(kind, text);
  }

  /**
   * Replaces the text. Refuses a text that is too long, because a cut emoji or reference would be sent as plain text.
   */
  write(text: string): boolean {
    const { input } = this;
    const isShort = [...text].length <= input.maxLength;
    if (isShort) input.text = text;
    else DI.showTipFW('输入内容已达上限');
    return isShort;
  }
}
