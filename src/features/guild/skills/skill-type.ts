/** Whose skills stand in which pane of a screen, by the classes of heroes. */
export enum GuildSkillType {
  com_1 = 2,
  com_2 = 1,
  com_3 = 4,
  com_4 = 5,
}

export const skillPanes = ['com_1', 'com_2', 'com_3', 'com_4'] as const;
