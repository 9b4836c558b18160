/** A setting. Its value has the shape that the setting needs. */
export interface SettingRow {
  /**
   * Name of the setting within its table, such as `energyInit` in `mineConfigRef`.
   */
  key: string;
  // biome-ignore lint/suspicious/noExplicitAny: a number, a text, a list or an object
  value: any;
}

/**
 * Tables that consist of settings, one per row, instead of uniform records. The names must match
 * those in `Settings`, where the other files give the types of the values: `mineConfigRef` is
 * listed here, and `mine.ts` declares its `energyInit` as a number.
 */
type SettingTable =
  | 'assistantMonsterConfigRef'
  | 'battleHorseConfigRef'
  | 'bossServerConfigRef'
  | 'catillaConfigRef'
  | 'cityConfigRef'
  | 'compomentConfigRef'
  | 'constantConfigRef'
  | 'customerServiceConfigRef'
  | 'decorationConfigRef'
  | 'defendZombieConfig'
  | 'endlessTrialConfigRef'
  | 'epicConfigRef'
  | 'equipmentCastingConfigRef'
  | 'equipRefineConfigRef'
  | 'expeditionConfigRef'
  | 'extraVipServiceConfigRef'
  | 'friendConfigRef'
  | 'gameConfig'
  | 'gemstoneConfigRef'
  | 'guildConfigRef'
  | 'guildwarConfigRef'
  | 'immortalsConfigRef'
  | 'kyLinConfigRef'
  | 'maidConfigRef'
  | 'mainStageConfigRef'
  | 'mineConfigRef'
  | 'monsterAwakeConfigRef'
  | 'monsterConfigRef'
  | 'peakDuelConfigRef'
  | 'pLConfigRef'
  | 'poolConfigRef'
  | 'preciousBeadConfigRef'
  | 'qiQinQiZongConfigRef'
  | 'rechargeActivityConfigRef'
  | 'rechargeConfigRef'
  | 'runeConfigRef'
  | 'saintConfigRef'
  | 'shopConfigRef'
  | 'silkConfigRef'
  | 'skyBookConfigRef'
  | 'sportsConfigRef'
  | 'starsConfigRef'
  | 'tacticsConfigRef'
  | 'taskConfigRef'
  | 'threeVThreeConfigRef'
  | 'tongQueConfigRef'
  | 'universeTreasureConfigRef'
  | 'weekendCarpConfigRef'
  | 'xuzhouBattleConfigRef'
  | 'zombieGameConfigRef';

/**
 * Gives the listed tables the row type `SettingRow`. An interface can only extend a `Record` whose
 * keys are known at compile time, hence the union of literal names. A table missing from the union
 * gets no row type here, even if `Settings` describes its values.
 */
declare module '../ref-rows' {
  interface RefRows extends Record<SettingTable, SettingRow> {}
}
