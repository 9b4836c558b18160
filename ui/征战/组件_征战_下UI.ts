import { bar, button, column, component, icon, key, row, stack, text } from '#design';
import { vestPages } from './vest-pages';
import { barHeight, keysHeight } from './view';

/** Below the chapter's road: what the team has earned, and the way into the next battle. */
export default component({ width: 720, height: 1280, pages: vestPages, userData: { isToFull: 1 } }, [
  row({ left: 16, right: 16, bottom: keysHeight, height: barHeight, gap: 16 }, [
    column({ width: 136, gap: 2, cross: 'centre' }, [
      key('btn_reward', { width: 124, height: 112, pivot: [0.5, 0.5] }, [
        icon('open-treasure-chest gold', { size: 116, centre: 'both' }),
      ]),
      stack({ self: 'stretch', height: 32 }, [
        bar('progress_time', '', { height: 32 }),
        text.outlined('text_time', '00:00', { centre: 'both', size: 24 }),
      ]),
    ]),
    button('btn_challenge', '第1关', { size: 'big', grow: 1, icon: '挑战', badge: true }),
    column({ height: 190, main: 'centre', cross: 'end', live: true }, [
      button.round('btn_star', '星辰', { icon: '按钮_星' }),
      row({ gap: 12 }, [
        button.round('btn_strong', '变强', { icon: '按钮_升级' }),
        button.round('btn_quickFight', '快速', { icon: 'sprint gold', badge: true }),
      ]),
    ]),
  ]),
]);
