export const chineseNumbers = ['零', '一', '二', '三', '四', '五', '六', '七', '八', '九', '十'];

/** The ranks by their numbers: the pages of the controllers 进阶 and 阶数. */
export const rankPages = chineseNumbers.map((_number, rank) => `${rank}`);

/** What differs with the rank. */
export function perRank<Change>(change: (rank: number) => Change): Record<string, Change> {
  return Object.fromEntries(rankPages.map((page, rank) => [page, change(rank)]));
}
