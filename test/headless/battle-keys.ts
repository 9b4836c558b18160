const hud = 'SceneBattleNew.container.stage.ui.hud';

/** Where a player ends the battle that he watches, … */
export const endKey = `${hud}.btn_end`;
/** … and where he leaves it to itself. */
export const leaveKey = `${hud}.btn_leave`;
