import { CmdMailState } from '#app/generated/enums';
import type { CmdGoods, CmdMailVO } from '#app/generated/messages';
import type { Int64 } from '#framework/proto/int64';
import type { Body } from '#framework/proto/messages';
import { playerState } from '#sandbox/core/feature-state';
import type { Player } from '#sandbox/core/player';
import { refuse } from '#sandbox/core/refusal';
import { handlers } from '#sandbox/core/rules';
import { hasRoom } from '#sandbox/economy/goods';
import {
  goodsOf,
  hasGoodsToTake,
  type Mail,
  mailsOf,
  needsAttention,
  removeMails,
  sendMail,
  updateMails,
} from './mails';

const noRoom = '武将格子已满，请先腾出位置';

export default handlers({
  CmdMailListReqMsg: (player, { type }) => ({ mail: ofType(player, type).map(recordOf) }),

  CmdMailInfoReqMsg: (player, { mailId }) => ({ mail: recordOf(mailOf(player, mailId)) }),

  /** Marks mail as read. Returns only the ids that were unread: others may have been claimed already. */
  CmdMailReadReqMsg(player, { mailId }) {
    const unread = mailId.map(id => mailOf(player, id)).filter(({ state }) => state === CmdMailState.unread);
    for (const mail of unread) mail.state = CmdMailState.read;
    return { mailId: unread.map(({ id }) => id), state: CmdMailState.read };
  },

  /** Claims the goods of one mail, or, without an id, of all mails for which the player has room. */
  CmdMailReceiveReqMsg(player, { mailId, type }) {
    const mails = mailId ? [mailOf(player, mailId)] : ofType(player, type);
    const full = mails.filter(hasGoodsToTake);
    if (!full.length) refuse('没有可领取的附件');
    const taken = full.flatMap(mail => take(player, mail));
    if (!taken.length) refuse(noRoom);
    return { mailId, state: CmdMailState.reward, item: { tlCmdGoods: taken } };
  },

  /** Deletes one mail, or, without an id, all of a type. Unread mail and unclaimed goods are kept. */
  CmdMailDeleteReqMsg(player, { mailId, type }) {
    const mails = mailId ? [mailOf(player, mailId)] : ofType(player, type);
    const done = mails.filter(mail => !needsAttention(mail));
    if (!done.length) refuse('没有可删除的邮件');
    removeMails(player, done);
  },
});

/** Ids of the mails in `mailRef` that every new player gets. */
const greetings = [1, 2, 3];
const greeted = playerState('greetings', () => ({ sent: [] as number[] }));

export function enter(player: Player): void {
  const { sent } = greeted(player);
  for (const template of greetings.filter(id => !sent.includes(id))) {
    sendMail(player, { template });
    sent.push(template);
  }
}

export const afterRequest = updateMails;

function ofType(player: Player, type: number): Mail[] {
  return mailsOf(player).filter(mail => mail.type === type);
}

function mailOf(player: Player, id: Int64): Mail {
  return mailsOf(player).find(mail => mail.id === id) ?? refuse('邮件不存在');
}

/** Claims a mail's goods. Returns an empty list if there isn't room for all of them. */
function take(player: Player, mail: Mail): Body<CmdGoods>[] {
  const goods = goodsOf(mail);
  if (!hasRoom(player, goods)) return [];
  mail.state = CmdMailState.reward;
  return [...(player.gain(goods).tlCmdGoods ?? [])];
}

function recordOf(mail: Mail): Body<CmdMailVO> {
  const { id, type, state, title, content, goods, template, sent, expires } = mail;
  return {
    id,
    type,
    state,
    title,
    content,
    refId: template,
    attachment: goods.length ? JSON.stringify(goods) : '',
    reward: goodsOf(mail).length > 0,
    sendTime: sent,
    expireTime: expires,
  };
}
