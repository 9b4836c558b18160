import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import type { Display, Displays } from '../activities';
import type { Player } from '../player';
import { encode } from '../wire';

const day = 86_400;

export const displays: Displays = { SUPER_GIFT: packs };

/** Two packs are on sale, one for a day and one for three. When the later one is over, there are new ones. */
function packs({ records, world }: Player): Display {
  const last = records.CmdDisplayVO.find(eCARD_FUNCTION_TYPE.SUPER_GIFT);
  if (last && last.endTime > world.seconds) return last;
  const items = [1, 3].map((days, index) => ({ refId: index + 1, endTime: world.seconds + days * day }));
  const message = encode('CmdDisplayExtendTehuilibao', { items });
  return { endTime: items[1].endTime, extend: { clazzName: 'CmdDisplayExtendTehuilibao', message } };
}
