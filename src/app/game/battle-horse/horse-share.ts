/*
 * Sends a chat message with a link to a horse, to the world or the guild channel depending on the
 * button. The message is plain text with markup: the link carries the ids of player and horse, the
 * pair by which the details popup can request a horse.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { CmdChatChannel, CmdChatType } from '#app/generated/enums';
import type { CmdBattleHorseVO } from '#app/generated/messages';
import { Utils } from '#app/utils/utils';
import { factsOf } from '#app/widgets/goods/goods-facts';
import { ResourceMgr } from '#engine/resource-mgr';
import { FW } from '#framework/fw';

/** Popup to share a horse in the world or guild chat. */
export class BattleHorseShare extends GameLayerProxy<CmdBattleHorseVO> {
  override getUIClass = () => LayerBattleHorseShare;
  override getUrl = () => 'ui://战马系统/组件_分享弹窗';
}

class LayerBattleHorseShare extends GameLayer<BattleHorseShare> {
  override init({ refId }: CmdBattleHorseVO): void {
    // The assertion expects a table row for every shared horse; without one, init would throw
    // here.
    const { img } = DI.Ref.RefMgrbattleHorseRef.getRef('refId', refId)!;
    this.com.tm('组件_战马形象.icon').icon = ResourceMgr.handlePath(img);
    this.com.tm('按钮_分享1').setClick(() => this.share(CmdChatChannel.World));
    this.com.tm('按钮_分享2').setClick(() => this.share(CmdChatChannel.Guild));
  }

  private async share(channel: CmdChatChannel): Promise<void> {
    const text = linkTo(this.proxy.initParams);
    const { ModelChatNew } = DI.ModelMgr;
    const send = () => ModelChatNew.CmdChatSendReqMsg(channel, text, undefined, CmdChatType.ShareMsg);
    // The reply's content doesn't matter, so a completed send is mapped to true. The popup closes
    // only then, and otherwise stays open for another try.
    if (await this.askOnce(() => send().then(() => true))) this.unload();
  }
}

/** Chat link that opens the horse's details. */
function linkTo({ refId, uniqueId }: CmdBattleHorseVO): string {
  const { name, quality } = factsOf(refId);
  // For player 7 and horse 42 the target is "event:battleHorse+7,42". Whatever handles the link
  // must split it at the same plus sign and comma.
  const target = `event:battleHorse+${DI.CacheMgr.getCmdPlayer()?.playerId},${uniqueId}`;
  return `[color=${Utils.getItemColor(quality)}][url=${target}][${FW.G_W(name)}][/url][/color]`;
}
