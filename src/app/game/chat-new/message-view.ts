/*
 * Fills the rows of the chat list. Rows with a sender go through `showMessage` and then
 * `showTime`, those without one through `showNotice`. The list reuses rows, so optional parts are
 * also reset when a message lacks them. Bubbles and notice backgrounds are sized from the measured
 * text, so the text must be set before anything is placed around it.
 */
import { DI } from '#app/controller/di';
import { CmdChatChannel } from '#app/generated/enums';
import type { CmdChatContent, CmdChatPlayer } from '#app/generated/messages';
import { TimeUtil } from '#app/utils/time-util';
import { showBubble } from '#app/widgets/players/show-bubble';
import { ViewNewPlayerHeadItem } from '#app/widgets/players/view-new-player-head-item';
import { ResourceMgr } from '#engine/resource-mgr';
import { Component } from '#platform/ui/component';
import { RichText } from '#platform/ui/rich-text';
import { typedLinks } from './chat-links';
import { checkIsEmoji, textOf } from './chat-markup';

const usualBubble = 'qipao_mo_ren_qi_pao';
const maxTextWidth = 440;
/** Pixels between text and bubble. */
const margin = { x: 22, y: 17 };
const minHeight = 60;
const noticeMargin = 14;
const noticeGap = 12;
/** Font size for emojis, which makes them larger than the text. */
const faceSize = 30;

/** Shows a player's message in a row. */
export function showMessage(row: Component, message: CmdChatContent, isOwn: boolean): void {
  const { sender, chatChannel: channels } = message;
  if (!sender) return;
  const { info, serverName, vipLevel, gender } = sender;
  const isReview = DI.ModelMgr.ModelPublicData.isTiShenServer;
  // True if the message went to this channel alone. One sent to Zone and another channel at once
  // can still show its VIP mark.
  const isOnly = (channel: CmdChatChannel): boolean => channels.length === 1 && channels[0] === channel;
  row.tm('lb_name').text = info?.name ?? '';
  const isFromElsewhere = channels.includes(CmdChatChannel.Cross_Server) && !!serverName;
  row.tm('lb_server').text = isFromElsewhere ? `[${serverName}]` : '';
  row.tm('lb_server').visible = isFromElsewhere;
  row.tm('lb_area').text = provinceOf(sender);
  row.setSelectedPage('显示地区', channels.includes(CmdChatChannel.Zone));
  row.tm('lb_vip').text = String(vipLevel);
  row.setSelectedPage(
    '显示VIP',
    vipLevel > 0 && !isReview && !isOnly(CmdChatChannel.Zone) && !isOnly(CmdChatChannel.Private),
  );
  row.setSelectedPage('显示VIP等级', !isReview && !isOnly(CmdChatChannel.Guild));
  showTitle(row, sender);
  const head = row.tm('com_head', ViewNewPlayerHeadItem);
  void head.updateHead2(info?.avatarRefId, info?.avatarFrameRefId, info?.level, gender);
  showWords(row, message, isOwn);
}

function showWords(row: Component, message: CmdChatContent, isOwn: boolean): void {
  const { RefMgrornamentRef } = DI.Ref;
  // Falls back to the usual bubble if the sender's own isn't found.
  const bubble =
    RefMgrornamentRef.getRef('refId', message.sender?.chatBubbleRefId) ??
    RefMgrornamentRef.getRef('key', usualBubble);
  const sheet = row.tm('com_temp_bubble', Component);
  if (bubble) showBubble(sheet, bubble.icon);

  const words = row.tm('lb_chat', RichText);
  // Wraps each image separately, because the lazy pattern stops at the first closing tag:
  // "[img]a[/img]" becomes "[size=30][img]a[/img][/size]".
  const text = textOf(message).replaceAll(/\[img\].*?\[\/img\]/g, `[size=${faceSize}]$&[/size]`);
  words.links = message.chatType ? undefined : typedLinks;
  // Must precede the measuring below, as a reused row still has its old text.
  words.width = maxTextWidth;
  words.change({ text, lineSpacing: checkIsEmoji(text) ? 6 : 0 });
  // Right edge before resizing. Own bubbles keep it and grow to the left: with x 100 and width 300
  // it is 400, so a new width of 200 moves x to 200.
  const right = sheet.x + sheet.width;
  const width = Math.ceil(words.textWidth) + 2 * margin.x;
  // A text 20 high needs 20 + 34 = 54 and therefore gets the minimum of 60.
  sheet.setSize(width, Math.max(Math.ceil(words.textHeight) + 2 * margin.y, minHeight));
  if (isOwn) sheet.x = right - width;
  words.x = sheet.x + margin.x;
}

export function showTitle(row: Component, { titleRefId }: CmdChatPlayer): void {
  const title = DI.Ref.RefMgrornamentRef.getRef('refId', titleRefId);
  // Without a title the icon is cleared, or a reused row would keep the previous sender's.
  row.tm('loader_title_1').icon = title ? ResourceMgr.handlePath(title.chatIcon ?? title.icon) : '';
  row.setSelectedPage('显示称号1', !!title);
}

function provinceOf({ zoneCityRefId }: CmdChatPlayer): string {
  const city = DI.Ref.RefMgrzoneCityRef.getRef('refId', zoneCityRefId);
  return DI.Ref.RefMgrzoneProvinceRef.getRef('refId', city?.provinceRefId)?.name ?? '';
}

/** Seconds since the previous message after which the time is shown. */
const timeGap = (channel: CmdChatChannel): number => (channel === CmdChatChannel.Private ? 180 : 600);

/** Shows the time of a message, unless the previous one is recent. */
export function showTime(
  row: Component,
  { sendTime }: CmdChatContent,
  before: CmdChatContent | undefined,
  channel: CmdChatChannel,
): void {
  const isToday = TimeUtil.isSameDay(sendTime, TimeUtil.now());
  row.tm('lb_time').text = isToday ? TimeUtil.timeStringHourMin(sendTime) : TimeUtil.time2String(sendTime);
  // Send times are in milliseconds, the gap in seconds. In a private chat, 180 seconds after the
  // previous message hide the time and 181 show it. The first message has no predecessor and
  // counts as due.
  const isShown = !before || (sendTime - before.sendTime) / 1000 > timeGap(channel);
  row.setSelectedPage('显示时间', isShown && channel !== CmdChatChannel.System);
}

/** Shows a server notice in a row. */
export function showNotice(row: Component, message: CmdChatContent): void {
  const words = row.tm('lb_desc', RichText);
  const ground = row.tm('ground');
  const from = row.tm('com_from');
  words.text = textOf(message);
  // With an icon 40 wide and a text 200 wide this is 28 + 40 + 12 + 200 = 280. In a row 600 wide,
  // the background then starts at 160, the icon at 174 and the text at 226, which leaves 14 on the
  // right.
  const width = 2 * noticeMargin + from.width + noticeGap + Math.ceil(words.textWidth);
  ground.setSize(width, Math.ceil(words.textHeight) + 2 * words.y);
  ground.x = (row.width - width) / 2;
  from.x = ground.x + noticeMargin;
  words.x = from.x + from.width + noticeGap;
}
