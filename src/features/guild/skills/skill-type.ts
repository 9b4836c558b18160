/** Hero class that each pane of a skill screen shows. */
export enum GuildSkillType {
  com_1 = 2,
  com_2 = 1,
  com_3 = 4,
  com_4 = 5,
}

export const skillPanes = ['com_1', 'com_2', 'com_3', 'com_4'] as const;
