import { Currency, Item } from '#app/enum/goods';
import { dailyState, playerState, sharedState } from '#sandbox/core/feature-state';
import { refuse } from '#sandbox/core/refusal';
import { handlers } from '#sandbox/core/rules';
import type { GoodsList } from '#sandbox/economy/goods';

const { titleStone } = Item;
const [redFrame, redBubble] = [320005, 350005];

/**
 * Rewards of the gift codes. The first code is in a mail that every player gets, the second in the notice at the login.
 */
const gifts: Readonly<Record<string, GoodsList>> = {
  官渡风云: [
    { refId: Currency.diamonds, number: 300 },
    { refId: titleStone, number: 20 },
    { refId: redFrame, number: 1 },
  ],
  GUANSHAN: [
    { refId: Item.rareVoucher, number: 2 },
    { refId: redBubble, number: 1 },
  ],
};

const usedCodes = playerState('giftCodes', () => ({ used: [] as string[] }));

const maxProposalLength = 200;
const proposalsPerDay = 5;
const maxProposals = 1000;
const written = dailyState('proposals', () => ({ count: 0 }));
const proposals = sharedState('proposals', () => ({ letters: [] as object[] }));

export default handlers({
  CmdCdkeyUseReqMsg(player, { key }) {
    const code = key.trim().toUpperCase();
    if (!Object.hasOwn(gifts, code)) refuse('礼包码不存在');
    const { used } = usedCodes(player);
    if (used.includes(code)) refuse('该礼包码已使用过');
    used.push(code);
    return { reward: player.gain(gifts[code]) };
  },

  /** Saves a player's proposal. Developers read it in the server's saved state. */
  CmdPlayerProposeReqMsg(player, { content }) {
    const text = content.trim();
    if (!text || text.length > maxProposalLength) refuse('请输入二百字以内的建议');
    if (written(player).count++ >= proposalsPerDay) refuse('今日建言已满，请明日再来');
    const { letters } = proposals(player.world);
    letters.push({ playerId: player.id, sent: player.world.seconds, text });
    letters.splice(0, letters.length - maxProposals);
  },
});
