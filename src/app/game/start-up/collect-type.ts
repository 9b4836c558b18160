const names = [
  // Startup
  'end_init_local_version',
  'start_request_server_data',
  'end_request_server_data',
  'start_check_res_version',
  'end_check_res_version',
  'start_load_game_framework',
  'start_fw_init',
  'end_fw_init',
  'start_ui_init',
  'end_ui_init',
  'end_load_game_framework',
  'start_load_ui_config',
  'end_load_ui_config',
  'start_game',

  // Login
  'end_open_login_view',
  'click_choose_server_list',
  'show_server_list',
  'select_server_list',
  'sdk_login',
  'sdk_login_ok',
  'sdk_loginInfo_ok',

  // Entering the game
  'start_init_model',
  'end_init_model',
  'start_init_ctrl',
  'end_init_ctrl',
  'start_load_proto',
  'end_load_proto',
  'start_init_cache',
  'end_init_cache',
  'start_connect_server',
  'end_connect_server',
  'connect_server_success',
  'connect_server_fail',
  'account_login',
  'account_login_ok',
  'account_login_fail',
  'start_load_ref',
  'end_load_ref',

  // Creating a role
  'create_role',
  'load_role',
  'click_close_regist',
  'load_finish',

  /** Not a milestone: the channel's adapter tracks it, see `trackEvent`. */
  'buy_gift',
] as const;

/** Milestones of new players, reported with `DI.submitCollect`. */
export const CollectType = Object.fromEntries(names.map(name => [name, name])) as {
  readonly [Name in (typeof names)[number]]: Name;
};
