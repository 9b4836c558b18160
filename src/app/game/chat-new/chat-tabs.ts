import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { ChatProxyBase, type ChatTabParams, TabChatBase } from './tab-chat-base';

/** Where everybody on the player's server talks. */
export class ChatWorldNew extends ChatProxyBase {
  override getUIClass = () => TabChatWorldNew;
}

class TabChatWorldNew extends TabChatBase {}

/** Where the members of his guild do. */
export class ChatGuildNew extends ChatProxyBase {
  override getUIClass = () => TabChatGuildNew;
}

class TabChatGuildNew extends TabChatBase {
  private guildId = guildOfPlayer();

  override init(params: ChatTabParams): void {
    super.init(params);
    this.listen(DI.CacheMgr.changed, 'CmdPlayerVO', this.followGuild);
  }

  /** Others can let him into a guild, or remove him, while he is here. */
  private followGuild(): void {
    if (this.guildId === guildOfPlayer()) return;
    this.guildId = guildOfPlayer();
    this.showWhetherOpen();
    this.catchUp();
  }

  protected override reasonForSilence(): string | undefined {
    return guildOfPlayer() ? undefined : '加入联盟后，可在此与盟友畅谈';
  }
}

const guildOfPlayer = () => DI.CacheMgr.getCmdPlayer()?.guildId;

/** Notices of the server. */
export class ChatSystemNew extends ChatProxyBase {
  override getUIClass = () => TabChatSystemNew;
}

class TabChatSystemNew extends TabChatBase {
  protected override reasonForSilence(): string {
    return '此处只张贴告示';
  }
}

/** Those who come from the player's own province. */
export class ChatZoneNew extends ChatProxyBase {
  override getUIClass = () => TabChatZoneNew;
}

class TabChatZoneNew extends TabChatBase {
  override enter(): void {
    super.enter();
    this.listen(DI.DIEvent, DIEventType.PLAYER_CITY_CHANGE, this.changeHome);
  }

  protected override reasonForSilence(): string | undefined {
    return DI.CacheMgr.getCmdPlayer()?.zoneCityRefId ? undefined : '在君主信息中选定籍贯，便可与同乡相聚';
  }

  private changeHome(): void {
    this.showWhetherOpen();
    void this.updateView();
  }
}

/** Where players of all servers meet. */
export class ChatCrossServerNew extends ChatProxyBase {
  override getUIClass = () => TabChatCrossServerNew;
}

class TabChatCrossServerNew extends TabChatBase {}
