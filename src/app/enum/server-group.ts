/** What groups of servers play together: the `key` of `serverGroupFunctionRef`. */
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

/** How the contest of a group stands: its `status`. Those that go on in seasons run or are settled, others only open. */
export enum GroupStatus {
  closed = 0,
  open = 1,
  running = 20,
  settling = 30,
}
