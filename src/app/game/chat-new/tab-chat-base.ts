import { GameTab, GameTabProxy } from '#app/base/game-tab';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { CardView } from '#app/enum/card-view';
import { CmdChatChannel } from '#app/generated/enums';
import type { CmdChatBC, CmdChatContent, CmdChatInfoListRspMsg } from '#app/generated/messages';
import { EngineMain } from '#engine/engine-main';
import { FW } from '#framework/fw';
import type { Int64 } from '#framework/proto/int64';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { onLongPress } from '#platform/ui/press-hold';
import { TextInput } from '#platform/ui/text-input';
import type { UIEvent } from '#platform/ui/ui-event';
import { AddPanel } from './add-panel';
import { runChatCommand } from './chat-commands';
import { showMessage, showNotice, showTime } from './message-view';
import { RefreshStatus, type ScrollPaneHeader } from './view-scroll-pane-header';

export interface ChatTabParams {
  cmdChatChannel: CmdChatChannel;
}

/** Milliseconds of a long press that mentions a player. */
const holdTime = 1500;

/** Number of messages from which a page drops the older half when another one comes. */
const maxMessages = 300;

/** Base class of the chat's pages, one for each channel. */
export abstract class ChatProxyBase extends GameTabProxy<ChatTabParams> {
  override getUrl = () => 'ui://聊天/组件_聊天_地区';
}

/** Common behavior of all channels: shows messages and sends the player's own. */
export abstract class TabChatBase extends GameTab<ChatProxyBase> {
  override readonly tables = ['chatFaceRef', 'zoneCityRef', 'zoneProvinceRef', 'ornamentRef'] as const;

  protected channel!: CmdChatChannel;
  protected input!: TextInput;
  private list!: List;
  private addPanel!: AddPanel;
  /** Sorted by time. */
  private messages: readonly CmdChatContent[] = [];
  /** Names of mentioned players, which are highlighted when the message is sent. */
  private readonly mentioned = new Set<string>();
  /** Message shown by each row. Needed because rows are reused. */
  private readonly shown = new WeakMap<Component, CmdChatContent>();
  /** Whether the page may lack new messages and must reload. */
  private isOutdated = false;

  override async initAsync(params: ChatTabParams): Promise<void> {
    await super.initAsync(params);
    // Contains the message bubbles.
    await FW.UIPackageMgr.loadByPkgNameAsync('角色系统');
  }

  override init({ cmdChatChannel }: ChatTabParams): void {
    const { com } = this;
    this.channel = cmdChatChannel;
    this.list = com.tm('list_chat', List);
    this.list.initVirtualList(this, this.renderListItem, undefined, this.listItemProvider);
    this.input = com.tm('input_send', TextInput);
    this.input.maxLength = DI.ModelMgr.ModelChatNew.getChatMaxNum();
    this.addPanel = new AddPanel(com, this.input);
    com.tm('btn_send').setClick(() => this.onClickSend());
    this.listen(DI.Net, 'CmdChatBC', this.addChatContentBC);
    // Messages that were sent while the connection was lost are missing.
    this.listen(DI.Net, 'reconnectOK', this.catchUp);
    this.listen(DI.DIEvent, DIEventType.FRIEND_TO_BLACKLIST, this.catchUp);
    void this.updateView();
  }

  override enter(): void {
    this.showClosedReason();
    const { input, list } = this;
    input.setOn('submit', this.onSubmit, this);
    list.setOn('pullDown', this.onPullDownToRefresh, this);
    list.setOn('scrollEnd', this.onScrollEnd, this);
    this.onClose(() => {
      input.removeOn('submit', this.onSubmit, this);
      list.removeOn('pullDown', this.onPullDownToRefresh, this);
      list.removeOn('scrollEnd', this.onScrollEnd, this);
    });
    this.fetchMissed();
    this.cancelRedPoint();
  }

  override exit(): void {
    this.addPanel.close();
  }

  // ---- Overridden by channels

  /** Why the player can't send messages here now. `undefined` if he can. */
  protected closedReason(): string | undefined {
    return undefined;
  }

  protected get partner(): Int64 | undefined {
    return undefined;
  }

  protected belongsHere({ chatChannel }: CmdChatContent): boolean {
    return chatChannel.includes(this.channel);
  }

  protected showClosedReason(): void {
    const reason = this.closedReason();
    this.com.setSelectedPage('聊天输入', reason ? '隐藏' : '显示');
    this.com.tm('lb_closed').text = reason ? FW.G_W(reason) : '';
    this.com.tm('lb_empty').text = FW.G_W(reason ? '暂时还没有消息' : '还没有人说话，来开个头吧');
  }

  // ---- Messages

  /** Loads and shows the newest messages. */
  async updateView(): Promise<void> {
    const answer = await this.request();
    if (!this.isValid) return;
    // Includes the messages that arrived during the request.
    this.show(answer?.chat ?? []);
    this.list.scrollPane.scrollBottom();
  }

  /** Reloads the messages and marks them as read if the page is visible. */
  protected reload(): void {
    void this.updateView();
    if (this.isVisible) this.cancelRedPoint();
  }

  /** Reloads the page. A hidden page waits until it is opened, because loading marks messages as read. */
  protected catchUp(): void {
    if (this.isEnter) this.reload();
    else this.isOutdated = true;
  }

  private fetchMissed(): void {
    if (this.isOutdated) void this.updateView();
    this.isOutdated = false;
  }

  private request(before?: Int64): Promise<CmdChatInfoListRspMsg | undefined> {
    const { ModelChatNew } = DI.ModelMgr;
    return ModelChatNew.CmdChatInfoListReqMsg(
      this.channel,
      ModelChatNew.getChatRefreshNum(),
      before,
      this.partner,
    );
  }

  protected show(messages: readonly CmdChatContent[]): void {
    this.messages = messages.toSorted((one, other) => one.sendTime - other.sendTime);
    this.list.update(this.messages);
    this.com.tm('lb_empty').visible = !messages.length;
  }

  private addChatContentBC(news?: CmdChatBC): void {
    const added = news?.chat.filter(message => this.belongsHere(message)) ?? [];
    if (!added.length) return;
    const { ModelChatNew } = DI.ModelMgr;
    const isFollowing = this.isNearEnd() || added.some(message => ModelChatNew.isSendByMe(message));
    const isFull = this.messages.length >= maxMessages;
    // Dropping old messages would move the text that the player is reading, so new ones wait until he scrolls to the
    // end.
    if (isFull && !isFollowing) this.isOutdated = true;
    if (!this.isOutdated) {
      this.show([...(isFull ? this.messages.slice(-maxMessages / 2) : this.messages), ...added]);
      if (isFollowing) this.list.scrollPane.scrollBottom(true);
    } else if (isFollowing && this.isEnter) {
      this.fetchMissed();
    }
    if (this.isVisible) void ModelChatNew.markRead(this.channel, this.partner);
  }

  /** Whether at least half of the last message is visible. */
  private isNearEnd(): boolean {
    const { children, scrollPane } = this.list;
    return scrollPane.overlapHeight - scrollPane.posY <= (children.at(-1)?.height ?? 0) / 2;
  }

  private async onPullDownToRefresh(): Promise<void> {
    const { scrollPane } = this.list;
    const header = scrollPane.header as ScrollPaneHeader | undefined;
    if (!header?.readyToRefresh) return;
    header.setRefreshStatus(RefreshStatus.refreshing);
    scrollPane.lockHeader(header.sourceHeight);
    const answer = await this.request(this.messages[0]?.id);
    if (!this.isValid) return;
    const earlier = answer?.chat ?? [];
    this.show([...earlier, ...this.messages]);
    // Keeps the visible messages in place.
    if (earlier.length) this.list.scrollToView(earlier.length, false, true);
    header.setRefreshStatus(RefreshStatus.finished);
    await FW.Task.delay(100);
    if (!this.isValid) return;
    scrollPane.lockHeader(0);
    header.setRefreshStatus(RefreshStatus.idle);
  }

  private cancelRedPoint(): void {
    void DI.ModelMgr.ModelChatNew.CancelOtherRedDot(this.channel);
  }

  private onScrollEnd(): void {
    if (!this.list.scrollPane.isBottomMost) return;
    this.fetchMissed();
    this.cancelRedPoint();
  }

  // ---- Rows

  private listItemProvider(_index: number, message: CmdChatContent): string {
    if (message.sender) {
      return `ui://聊天/组件_聊天_${DI.ModelMgr.ModelChatNew.isSendByMe(message) ? '右' : '左'}`;
    }
    return `ui://聊天/组件_${this.channel === CmdChatChannel.Guild ? '联盟' : '系统'}提示`;
  }

  private renderListItem(index: number, row: Component, message: CmdChatContent): void {
    const isNew = !this.shown.has(row);
    this.shown.set(row, message);
    const { ModelChatNew } = DI.ModelMgr;
    if (message.sender) {
      showMessage(row, message, ModelChatNew.isSendByMe(message));
      showTime(row, message, this.messages[index - 1], this.channel);
    } else {
      showNotice(row, message);
    }
    if (!isNew) return;
    const follow = (event: UIEvent) => ModelChatNew.onClickChatLink(event.data as string);
    row.tm(message.sender ? 'lb_chat' : 'lb_desc').setOn('clickLink', follow);
    if (!message.sender) return;
    const head = row.tm('com_head');
    head.setClick(() => this.onlickHeadItem(this.shown.get(row)!));
    onLongPress(head, () => this.onlongClickHead(this.shown.get(row)!), { delay: holdTime });
  }

  private onlickHeadItem({ sender }: CmdChatContent): void {
    const type = this.channel === CmdChatChannel.Cross_Server ? CardView.otherServer : undefined;
    void DI.CtrlMgr.getCtrlRank(ranks => ranks.showLayerRoleInfo(sender!.info!.id, type));
  }

  private onlongClickHead(message: CmdChatContent): void {
    if (DI.ModelMgr.ModelChatNew.isSendByMe(message)) return;
    const { name } = message.sender!.info!;
    if (this.addPanel.write(`${this.input.text}@${name} `)) this.mentioned.add(name);
  }

  // ---- Sending

  /** On phones the enter key only closes the keyboard. */
  private onSubmit(): void {
    if (EngineMain.isMobile) this.input.blur();
    else void this.onClickSend();
  }

  private async onClickSend(): Promise<void> {
    const { input, channel, partner } = this;
    const { text } = input;
    if (this.closedReason() || runChatCommand(text)) return;
    const { ModelChatNew, ModelPublicData } = DI.ModelMgr;
    if (!ModelChatNew.isCaneSendChat(text) || !(await ModelPublicData.checkWorldForbid(text))) return;
    // Ignores further taps while the text is being checked or sent.
    if (input.text !== text) return;
    input.text = '';
    const isSaid = await ModelChatNew.CmdChatSendReqMsg(channel, this.marked(text), partner);
    if (!isSaid && this.isValid && !input.text) input.text = text;
  }

  private marked(text: string): string {
    // Longer names first, because one name can be the start of another.
    const names = [...this.mentioned].sort((one, other) => other.length - one.length);
    return text.replaceAll(/@[^@]*/g, words => {
      const name = names.find(name => words.startsWith(`@${name}`));
      return name ? `[u]@${name}[/u]${words.slice(name.length + 1)}` : words;
    });
  }
}
