/*
 * Holds the tabs of all channels in one screen and switches between them through the controller
 * 频道. Opening, reloading, selecting a channel and starting a private chat all end in `showPage`,
 * which reads that controller. The private channel has two tabs, the list of chats and the
 * conversation, and the partner stored in the chat model decides between them. The Chinese channel
 * names link the controller's pages, the tab classes and the badge components, so they must agree
 * everywhere.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { RedDotType } from '#app/game/red-dot/red-dot-type';
import { watchBadges } from '#app/game/red-dot/show-badge';
import { CmdChatChannel } from '#app/generated/enums';
import type { Int64 } from '#framework/proto/int64';
import { ChatCrossServerNew, ChatGuildNew, ChatSystemNew, ChatWorldNew, ChatZoneNew } from './chat-tabs';
import { ChatPrivateChooseNew } from './tab-chat-private-choose-new';
import { ChatPrivateNew } from './tab-chat-private-new';

/**
 * With a partner's id the private chat opens, whatever the channel says.
 */
export interface ChatParams {
  /** Channel to open. */
  CmdChatChannel: CmdChatChannel;
  /** Id of the player to chat with in private. */
  privateChatPlayerUid?: Int64;
}

/** Channels by the names of their tabs. */
const channels = {
  世界: CmdChatChannel.World,
  联盟: CmdChatChannel.Guild,
  私聊: CmdChatChannel.Private,
  系统: CmdChatChannel.System,
  地区: CmdChatChannel.Zone,
  跨服: CmdChatChannel.Cross_Server,
};
type ChannelName = keyof typeof channels;

/**
 * Must have the same keys as `channels`, because `init` and `showPage` look up one by the names of
 * the other.
 */
const pages = {
  世界: ChatWorldNew,
  联盟: ChatGuildNew,
  私聊: ChatPrivateNew,
  系统: ChatSystemNew,
  地区: ChatZoneNew,
  跨服: ChatCrossServerNew,
};

/** Chat screen, with a tab for each channel. */
export class ChatMainNew extends GameLayerProxy<ChatParams> {
  override getUIClass = () => LayerChatMainNew;
  override getUrl = () => 'ui://聊天/组件_聊天_主界面';
}

class LayerChatMainNew extends GameLayer<ChatMainNew> {
  override readonly closesForOthers = true;

  override init(params: ChatParams): void {
    for (const [name, page] of entriesOf(pages)) {
      // The tab gets its channel as a parameter here, so the classes in `pages` don't have to name
      // it.
      this.proxy.addTab(page, { cmdChatChannel: channels[name] });
    }
    this.proxy.addTab(ChatPrivateChooseNew);
    this.com.tmc('频道').onChanged(this.showPage, this);
    this.open(params);
  }

  override enter(): void {
    DI.DIEvent.dispatchEvent(DIEventType.CHAT_PANEL_STATE, true);
    // Matches the `true` sent above, so that listeners also learn when the screen has closed.
    this.onClose(() => DI.DIEvent.dispatchEvent(DIEventType.CHAT_PANEL_STATE, false));
    this.listen(DI.DIEvent, DIEventType.CHAT_PRIVATE, this.talkTo);
    // The event only triggers a redraw. The partner must already be set or cleared in the model,
    // where `showPage` reads it.
    this.listen(DI.DIEvent, DIEventType.CHAT_PRIVATE_CHOOSE, this.showPage);
    watchBadges(this, [RedDotType.RDChatAll], this.showUnread);
  }

  /**
   * The tabs and listeners of the open screen stay, and only the selection changes.
   */
  override onReload(params: ChatParams): void {
    this.open(params);
  }

  private open({ CmdChatChannel: channel, privateChatPlayerUid }: ChatParams): void {
    if (privateChatPlayerUid) {
      this.talkTo(privateChatPlayerUid);
      return;
    }
    // A channel that isn't in the table opens the world channel.
    const [name] = entriesOf(channels).find(([, each]) => each === channel) ?? ['世界'];
    this.com.setSelectedPage('频道', name);
    this.showPage();
  }

  private talkTo(playerId: Int64): void {
    const { ModelChatNew } = DI.ModelMgr;
    // Must come before `showPage`, which shows the list of chats as long as the model has no
    // partner.
    if (ModelChatNew.privateChatPlayerUid !== playerId) ModelChatNew.talkTo(playerId);
    this.com.setSelectedPage('频道', '私聊');
    this.showPage();
    // The tab keeps its contents, so it must be reset for the new partner.
    this.proxy.getTab(ChatPrivateNew)?.ui?.changePartner();
  }

  /** Shows the selected channel. Without a partner, the private channel shows the list of chats. */
  private showPage(): void {
    const name = this.com.tmc('频道').selectedPage as ChannelName;
    if (name === '私聊' && !DI.ModelMgr.ModelChatNew.privateChatPlayerUid) {
      this.proxy.switchTab(ChatPrivateChooseNew)?.updateView();
    } else {
      this.proxy.switchTab(pages[name]);
    }
  }

  private showUnread(): void {
    const all = DI.ModelMgr.ModelRedDot.getRD(RedDotType.RDChatAll);
    for (const [name, channel] of entriesOf(channels)) {
      const badge = all?.getRDSubByKey(channel);
      this.com.tm(`未读_${name}`).visible = !!badge?.getIsActive();
      // The label stops at 99, so 120 unread messages show as 99. A channel without a badge counts
      // as 0, and its label is hidden.
      this.com.tm(`未读_${name}.lb_num`).text = String(Math.min(badge?.getNumber() ?? 0, 99));
    }
  }
}

/**
 * `Object.entries` types the keys as plain strings. The cast holds as long as the objects have no
 * keys but the channel names.
 */
function entriesOf<Value>(named: Record<ChannelName, Value>): [ChannelName, Value][] {
  return Object.entries(named) as [ChannelName, Value][];
}
