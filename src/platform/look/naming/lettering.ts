/** Texts of lettered pictures whose names have a number instead. */
export const lettering: Readonly<Record<string, string>> = {
  hero_name_800504: '貂蝉',
  hero_title_800504: '绝代佳人',
  hero_desc_800504: '连环计成，一舞乱京华',
  skin_name_2700003: '赵云',
  skin_title_2700003: '龙胆战铠',
  skin_desc_2700003: '一身是胆，七进七出',
};
