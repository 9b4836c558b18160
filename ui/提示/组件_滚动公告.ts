import { component, icon, part, text } from '#design';

/** Scrolling announcement at the top of the screen. */
export default component({ width: 560, height: 44, skin: 'pill' }, [
  icon('招募', { left: 12, centre: 'y', size: 32 }),
  part('com_band', { left: 54, right: 20, top: 0, bottom: 0, overflow: 'hidden' }, [
    text.onTeal('text_msg', '恭喜[color=#fe823f]拔山客[/color]招募到神将赵云！', { rich: true, top: 4 }),
  ]),
]);
