/*
 * Turns a list of sound names into audio rows.
 */
import type { Tables } from '#app/ref/ref-rows';

const keys = [
  'bgm_login',
  'bgm_world',
  'bgm_battle',
  'bgm_pvebattle',
  'sound_ui_click',
  'sound_ui_drag',
  'sound_ui_wear',
  'sound_ui_coin',
  'sound_ui_xiaotubiao',
  'sound_reward',
  'sound_star',
  'sound_level_up',
  'sound_herogain',
  'sound_icon_zhujiemian',
  'sound_icon_city',
  'sound_icon_hero',
  'sound_icon_package',
  'sound_icon_march',
  'sound_icon_battle',
  'sound_icon_union',
  'sound_icon_monster',
  'sound_fight_blow',
  'sound_fight_hit',
  'sound_fight_arrow',
  'sound_fight_magic',
  'sound_fight_bless',
  'sound_fight_skill',
  'sound_fight_die',
];

/**
 * The path is derived from the key, without a file extension: `bgm_login` becomes
 * `audio/bgm_login`. Renaming a key therefore changes the path as well.
 */
export default { audio: keys.map(key => ({ key, path: `audio/${key}` })) } satisfies Tables;
