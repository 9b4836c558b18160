import { button, dialog, list, paragraph, picture, stack } from '#design';
import { sceneHeader } from '../样板/scene-header';

/** Idle rewards after the player has been offline. */
export default dialog('主公归来', {}, [
  sceneHeader(
    { height: 216, art: { name: 'realm/outskirts', left: 0, top: -250, width: 720, height: 700 } },
    [picture('hall/baggage-cart', { centre: 'x', bottom: 8, width: 288, height: 185, untouchable: true })],
  ),
  paragraph('lb_tip', '您已累计[color=#18bc1c]07:36:00[/color]出征挂收益，赶快去征战领取吧。', {
    rich: true,
  }),
  stack({ skin: 'well', height: 176 }, [
    list('list', 'ui://公用0组件/公用_道具_all_name', {
      left: 14,
      right: 14,
      top: 18,
      bottom: 18,
      layout: 'row',
      gap: 14,
    }),
  ]),
  button('btn_goto', '前往领取', { size: 'big', self: 'centre', margin: [8, 0, 0, 0] }),
]);
