import { CmdGenderEnum } from '#app/generated/enums';
import type { CmdPlayerVO } from '#app/generated/messages';

/** What channels call men and women. Whoever says neither has no word. */
export function genderWord({ gender }: CmdPlayerVO): string {
  const words: Readonly<Record<number, string>> = {
    [CmdGenderEnum.FEMALE]: '女',
    [CmdGenderEnum.MALE]: '男',
  };
  return words[gender] ?? '';
}
