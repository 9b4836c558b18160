import { bar, button, column, component, customButton, picture, row, shape, text } from '#design';
import { editionPages } from '../样板/edition-pages';
import { barHeight, buttonsHeight } from './view';

/** Challenge bar of the campaign: idle rewards and the button for the next battle. */
export default component({ width: 720, height: 1280, pages: editionPages, userData: { isToFull: 1 } }, [
  // Leaves space for the chat button below.
  button.round('btn_star', '星辰', { icon: '按钮_星', left: 12, bottom: buttonsHeight + 92 }),
  row({ left: 92, right: 14, bottom: buttonsHeight, height: barHeight, gap: 14 }, [
    column({ width: 116, cross: 'centre' }, [
      customButton('btn_reward', { width: 116, height: 108, pivot: [0.5, 0.5] }, [
        shape('halo', { left: -22, top: -26, width: 160, height: 160, alpha: 0.7 }),
        picture('field-map/chest-open', { width: 122, height: 108, centre: 'both', fit: 'contain' }),
      ]),
      text.outlined('text_time', '00:00', { size: 24 }),
      bar('progress_time', '', { self: 'stretch', height: 12, margin: [2, 6, 0, 6] }),
    ]),
    button('btn_challenge', '第1关', { size: 'big', grow: 1, icon: '交锋', badge: true }),
    row({ gap: 12 }, [
      button.round('btn_strong', '变强', { icon: '升' }),
      button.round('btn_quickFight', '快速', { icon: '速度', badge: true }),
    ]),
  ]),
]);
