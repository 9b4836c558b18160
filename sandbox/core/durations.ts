/** Durations in milliseconds, as `world.now`. */
export const second = 1000;
export const minute = 60 * second;
export const hour = 60 * minute;
export const day = 24 * hour;
export const week = 7 * day;

/** Durations in seconds, as most messages and tables. */
export const secondsPerHour = 3600;
export const secondsPerDay = 24 * secondsPerHour;
