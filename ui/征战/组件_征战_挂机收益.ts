import { bar, column, icon, list, part, reward, row, stack, text, use } from '#design';

/** What a marching team has brought its lord. */
export default reward('满载而归', {}, [
  part('eff_com', { width: 1, height: 1, pages: { 类型: ['0', '1'] } }, []),
  column({ self: 'stretch', cross: 'centre', gap: 24, live: true }, [
    row({ gap: 10, live: true }, [
      icon('hourglass gold', { size: 40 }),
      text.onTeal('出征', { size: 26 }),
      text.value('text_time', '00:00', { size: 34 }),
    ]),
    column({ self: 'stretch', cross: 'centre', skin: 'band', padding: [26, 0, 30, 0], gap: 26, live: true }, [
      row({ width: 560, gap: 22 }, [
        use('com_head', 'ui://公用0组件/公用_组件_玩家头像_level'),
        column({ grow: 1, gap: 8 }, [
          text.value('text_level', '1级', { size: 30 }),
          stack({ height: 34 }, [
            bar('progress_exp', '', { height: 34 }),
            text.outlined('text_exp', '', { left: 8, right: 8, centre: 'y', align: 'centre' }),
          ]),
        ]),
      ]),
      list('list_reward', 'ui://奖励/组件_获得奖励_物品', {
        layout: 'wrap',
        align: 'centre',
        width: 600,
        height: 460,
        gap: 20,
        crossGap: 8,
      }),
    ]),
    text.onTeal('点击任意处继续', { size: 26 }),
  ]),
]);
