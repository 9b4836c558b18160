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
  type Letter,
  lettersOf,
  needsAttention,
  removeLetters,
  sendLetter,
  updateLetters,
} from './letters';

const noRoom = '武将格子已满，请先腾出位置';

export default handlers({
  CmdMailListReqMsg: (player, { type }) => ({ mail: ofType(player, type).map(recordOf) }),

  CmdMailInfoReqMsg: (player, { mailId }) => ({ mail: recordOf(letterOf(player, mailId)) }),

  /** Marks mail as read. Returns only the ids that were unread: others may have been claimed already. */
  CmdMailReadReqMsg(player, { mailId }) {
    const unread = mailId
      .map(id => letterOf(player, id))
      .filter(({ state }) => state === CmdMailState.unread);
    for (const letter of unread) letter.state = CmdMailState.read;
    return { mailId: unread.map(({ id }) => id), state: CmdMailState.read };
  },

  /** Claims the goods of one mail, or, without an id, of all mails for which the player has room. */
  CmdMailReceiveReqMsg(player, { mailId, type }) {
    const letters = mailId ? [letterOf(player, mailId)] : ofType(player, type);
    const full = letters.filter(hasGoodsToTake);
    if (!full.length) refuse('没有可领取的附件');
    const taken = full.flatMap(letter => take(player, letter));
    if (!taken.length) refuse(noRoom);
    return { mailId, state: CmdMailState.reward, item: { tlCmdGoods: taken } };
  },

  /** Deletes one mail, or, without an id, all of a type. Unread mail and unclaimed goods are kept. */
  CmdMailDeleteReqMsg(player, { mailId, type }) {
    const letters = mailId ? [letterOf(player, mailId)] : ofType(player, type);
    const done = letters.filter(letter => !needsAttention(letter));
    if (!done.length) refuse('没有可删除的邮件');
    removeLetters(player, done);
  },
});

/** Ids of the mails in `mailRef` that every new player gets. */
const greetings = [1, 2, 3];
const greeted = playerState('greetings', () => ({ sent: [] as number[] }));

export function enter(player: Player): void {
  const { sent } = greeted(player);
  for (const template of greetings.filter(id => !sent.includes(id))) {
    sendLetter(player, { template });
    sent.push(template);
  }
}

export const afterRequest = updateLetters;

function ofType(player: Player, type: number): Letter[] {
  return lettersOf(player).filter(letter => letter.type === type);
}

function letterOf(player: Player, id: Int64): Letter {
  return lettersOf(player).find(letter => letter.id === id) ?? refuse('邮件不存在');
}

/** Claims a mail's goods. Returns an empty list if there isn't room for all of them. */
function take(player: Player, letter: Letter): Body<CmdGoods>[] {
  const goods = goodsOf(letter);
  if (!hasRoom(player, goods)) return [];
  letter.state = CmdMailState.reward;
  return [...(player.gain(goods).tlCmdGoods ?? [])];
}

function recordOf(letter: Letter): Body<CmdMailVO> {
  const { id, type, state, title, content, goods, template, sent, expires } = letter;
  return {
    id,
    type,
    state,
    title,
    content,
    refId: template,
    attachment: goods.length ? JSON.stringify(goods) : '',
    reward: goodsOf(letter).length > 0,
    sendTime: sent,
    expireTime: expires,
  };
}
