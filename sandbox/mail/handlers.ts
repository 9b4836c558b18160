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

  /** Answers with those that were not read before: what was taken from the others stays taken. */
  CmdMailReadReqMsg(player, { mailId }) {
    const unread = mailId
      .map(id => letterOf(player, id))
      .filter(({ state }) => state === CmdMailState.unread);
    for (const letter of unread) letter.state = CmdMailState.read;
    return { mailId: unread.map(({ id }) => id), state: CmdMailState.read };
  },

  /** Takes the goods of one letter, or without one those of all that the player has room for. */
  CmdMailReceiveReqMsg(player, { mailId, type }) {
    const letters = mailId ? [letterOf(player, mailId)] : ofType(player, type);
    const full = letters.filter(hasGoodsToTake);
    if (!full.length) refuse('没有可领取的附件');
    const taken = full.flatMap(letter => take(player, letter));
    if (!taken.length) refuse(noRoom);
    return { mailId, state: CmdMailState.reward, item: { tlCmdGoods: taken } };
  },

  /** Deletes one letter, or without one all of a kind. What waits for the player is spared. */
  CmdMailDeleteReqMsg(player, { mailId, type }) {
    const letters = mailId ? [letterOf(player, mailId)] : ofType(player, type);
    const done = letters.filter(letter => !needsAttention(letter));
    if (!done.length) refuse('没有可删除的邮件');
    removeLetters(player, done);
  },
});

/** Letters from the table that every player gets when he comes, by their ids. */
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

/** Takes what a letter brings, or nothing when there is no room for all of it. */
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
