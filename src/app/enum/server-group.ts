/** Features that several servers share: the `key` of `serverGroupFunctionRef`. */
export enum ServerGroupType {
  common = 'common',
  ladder = 'ladder',
  silk = 'silk',
  mine = 'mine',
  chat = 'chat',
  threeVthree = 'threeVThree',
  Guildwar = 'Guildwar',
  peakDuel = 'peakDuel',
  xingchenmingge = 'xingchenmingge',
  sports = 'sports',
  city = 'city',
  culmination = 'culmination',
  bossServer = 'bossServer',
}

/**
 * State of a contest between servers: its `status`. Contests with seasons use `running` and `settling`, others only
 * `open`.
 */
export enum GroupStatus {
  closed = 0,
  open = 1,
  running = 20,
  settling = 30,
}
