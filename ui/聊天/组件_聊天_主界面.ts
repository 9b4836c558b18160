/*
 * Builds the tab bar from one list of channels and leaves the content area, tabPage, as an empty
 * part that takes the remaining height.
 */
import { page, part, row, stack, tab, text } from '#design';

/**
 * Each name is at once a page of 频道, a tab's name and label, and the ending of a 未读_ part, so a
 * change here renames all of them.
 */
const channels = ['世界', '联盟', '私聊', '系统', '地区', '跨服'];

/** Chat screen with six channels and the number of unread messages for each. */
export default page(
  '聊天',
  {
    pages: { 频道: channels },
    tabs: channels.map(channel =>
      stack({ grow: 1, height: 104 }, [
        tab(channel, channel, { picks: ['频道', channel], left: 0, right: 0, top: 0 }),
        part(
          `未读_${channel}`,
          { right: -4, top: 2, width: 40, height: 26, hidden: true, untouchable: true },
          [
            row({ right: 0, top: 0, height: 26, skin: 'badge', padding: [0, 9], live: true }, [
              text.badge('lb_num', '3'),
            ]),
          ],
        ),
      ]),
    ),
  },
  [part('tabPage', { grow: 1 }, [])],
);
