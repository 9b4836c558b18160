const hud = 'SceneBattleNew.container.stage.ui.hud';

/** Button that skips to the end of a battle. */
export const endKey = `${hud}.btn_end`;
/** Button that leaves the battle running in the background. */
export const leaveKey = `${hud}.btn_leave`;
