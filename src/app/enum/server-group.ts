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
