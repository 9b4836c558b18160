/*
 * Lays out the screen for claimed idle rewards: a cart as its crest, then the time, the player's
 * level and experience, and a wrapping list of rewards. The cart rolls in by itself through an
 * automatic transition, which moves img_cart from x -120 to 176 within 0.45 s. That end position
 * equals the left of the picture in the layout, so change both together.
 */
import { bar, column, icon, list, part, picture, reward, row, shape, stack, text, use } from '#design';

/**
 * Goes to the reward frame and also sets the height of the cart part, 216 + 40 = 256, which leaves
 * room for the picture with its height of 237.
 */
const ribbonTop = 216;

/** A loaded cart that rolls in. */
const cart = part(
  'cart',
  {
    left: 0,
    top: 0,
    width: 720,
    height: ribbonTop + 40,
    untouchable: true,
    transitions: {
      arrive: {
        auto: 1,
        steps: [
          {
            child: 'img_cart',
            at: 0,
            duration: 0.45,
            ease: 'cubicOut',
            from: { x: -120, alpha: 0 },
            to: { x: 176, alpha: 1 },
          },
        ],
      },
    },
  },
  [
    shape('halo', { left: 110, top: -110, width: 500, height: 500 }),
    picture('img_cart', 'hall/baggage-cart', { left: 176, top: 0, width: 368, height: 237 }),
  ],
);

/** Idle rewards that the player has just claimed. */
export default reward('满载而归', { crest: cart, ribbonTop }, [
  part('eff_com', { width: 1, height: 1, pages: { 类型: ['0', '1'] } }, []),
  column({ self: 'stretch', cross: 'centre', gap: 24, live: true }, [
    row({ gap: 10, live: true }, [
      icon('沙漏', { size: 40 }),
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
