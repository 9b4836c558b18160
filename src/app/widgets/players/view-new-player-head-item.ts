import { ViewExtend } from '#app/base/view-extend';
import { DI } from '#app/controller/di';
import { CmdGenderEnum } from '#app/generated/enums';

/** Avatar of a player with its frame, level and gender. */
export class ViewNewPlayerHeadItem extends ViewExtend {
  static readonly urls = [
    'ui://公用0组件/公用_组件_玩家头像',
    'ui://公用0组件/公用_组件_玩家头像_level',
    'ui://服务器选择/服务器_组件_玩家头像',
  ];

  static readonly __cname = 'ViewNewPlayerHeadItem';

  /** Number of the last request. An icon that loads after a later request is ignored. */
  private request = 0;

  /**
   * Shows a player.
   *
   * @param head - id of the avatar, or URL of a picture
   * @param frameId - default: no frame
   * @param keep - keeps the old avatar until the new one has loaded, and the old level if none is given
   */
  async updateHead2(
    head: string | number | undefined,
    frameId?: number,
    level?: number,
    gender?: CmdGenderEnum,
    keep = false,
  ): Promise<void> {
    const request = ++this.request;
    if (!keep) this.resetItem();
    if (level !== undefined) this.setLevel(level);
    if (gender) this.setGender(gender);
    else this.hideGender();
    const [icon, frame] = await Promise.all([
      Number(head) ? iconOf(Number(head)) : String(head || ''),
      frameId ? iconOf(frameId) : '',
    ]);
    if (this.destroyed || request !== this.request) return;
    this.setIcon(icon);
    this.setFrame(frame);
  }

  /** Shows a frame without an avatar. */
  updateHead(_head: unknown, _background: unknown, framePath: string): void {
    this.resetItem();
    this.setFrame(framePath);
  }

  setIcon(path: string): void {
    if (this.destroyed) return;
    this.com.tm('img_head').icon = path;
    this.setSelectedPage('头像显示', !!path);
  }

  setFrame(path: string): void {
    if (this.destroyed) return;
    this.com.tm('img_headF').icon = path;
    this.setSelectedPage('框显示', !!path);
  }

  setGender(gender: CmdGenderEnum): void {
    if (gender === CmdGenderEnum.MALE) this.setSelectedPage('性别', '男');
    if (gender === CmdGenderEnum.FEMALE) this.setSelectedPage('性别', '女');
    this.setSelectedPage('显示性别', '是');
  }

  hideGender(): void {
    this.setSelectedPage('显示性别', '否');
  }

  setLevel(level: number): void {
    const text = this.com.find('text_level');
    if (!text) return;
    text.text = String(level);
    this.setSelectedPage('显示等级', '是');
  }

  hideLevel(): void {
    if (this.com.find('text_level')) this.setSelectedPage('显示等级', '否');
  }

  resetItem(): void {
    this.setIcon('');
    this.setFrame('');
    this.hideGender();
    this.hideLevel();
  }

  /** Does nothing. Exists for callers that also handle cells of goods. */
  setIconBg(): void {}

  setForce(): void {}
}

async function iconOf(ornamentId: number): Promise<string> {
  const row = await DI.Ref.RefMgrornamentRef.getRefAsync('refId', ornamentId);
  return row?.icon ?? '';
}
