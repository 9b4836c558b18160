/*
 * Gives each channel its own tab class on a shared base and adds only what differs: the reason why
 * the channel is closed to the player, and the changes that must refresh it. The guild tab follows
 * the player's record and the province tab a change of city. Both update the closed reason first
 * and then the messages. The world and cross-server tabs add nothing to the base.
 */
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { ChatProxyBase, type ChatTabParams, TabChatBase } from './tab-chat-base';

/** Channel of the player's server. */
export class ChatWorldNew extends ChatProxyBase {
  override getUIClass = () => TabChatWorldNew;
}

class TabChatWorldNew extends TabChatBase {}

/** Channel of the player's guild. */
export class ChatGuildNew extends ChatProxyBase {
  override getUIClass = () => TabChatGuildNew;
}

class TabChatGuildNew extends TabChatBase {
  /**
   * Guild at the last check, kept to notice a change.
   */
  private guildId = guildOfPlayer();

  override init(params: ChatTabParams): void {
    super.init(params);
    this.listen(DI.CacheMgr.changed, 'CmdPlayerVO', this.followGuild);
  }

  /** Reloads the channel when the player has joined or left a guild. */
  private followGuild(): void {
    // The player's record also changes for other reasons, and the messages needn't be fetched
    // again then.
    if (this.guildId === guildOfPlayer()) return;
    this.guildId = guildOfPlayer();
    this.showClosedReason();
    this.catchUp();
  }

  protected override closedReason(): string | undefined {
    return guildOfPlayer() ? undefined : '加入联盟后，可在此与盟友畅谈';
  }
}

/**
 * Undefined while no player is cached. Tabs call it only once they are created, so it can stand
 * below the class.
 */
const guildOfPlayer = () => DI.CacheMgr.getCmdPlayer()?.guildId;

/** Channel of server notices. */
export class ChatSystemNew extends ChatProxyBase {
  override getUIClass = () => TabChatSystemNew;
}

class TabChatSystemNew extends TabChatBase {
  /**
   * Gives a reason in every case, so this channel stays closed to all players.
   */
  protected override closedReason(): string {
    return '此处只张贴告示';
  }
}

/** Channel of the player's home province. */
export class ChatZoneNew extends ChatProxyBase {
  override getUIClass = () => TabChatZoneNew;
}

class TabChatZoneNew extends TabChatBase {
  override enter(): void {
    super.enter();
    this.listen(DI.DIEvent, DIEventType.PLAYER_CITY_CHANGE, this.changeHome);
  }

  protected override closedReason(): string | undefined {
    // A city id of 0 counts as no home, like a missing one.
    return DI.CacheMgr.getCmdPlayer()?.zoneCityRefId ? undefined : '在君主信息中选定籍贯，便可与同乡相聚';
  }

  private changeHome(): void {
    this.showClosedReason();
    void this.updateView();
  }
}

/** Channel of all servers. */
export class ChatCrossServerNew extends ChatProxyBase {
  override getUIClass = () => TabChatCrossServerNew;
}

class TabChatCrossServerNew extends TabChatBase {}
