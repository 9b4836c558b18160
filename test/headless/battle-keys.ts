const hud = 'SceneBattleNew.container.stage.ui.hud';

/** The key with which a player ends the battle that he watches. */
export const endKey = `${hud}.btn_end`;
/** The key with which he leaves it to itself. */
export const leaveKey = `${hud}.btn_leave`;
