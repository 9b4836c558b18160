/** Durations in milliseconds, in which the world's clock counts. */
export const second = 1000;
export const minute = 60 * second;
export const hour = 60 * minute;
export const day = 24 * hour;
export const week = 7 * day;

/** The same in seconds, in which most messages and tables count. */
export const secondsPerHour = 3600;
export const secondsPerDay = 24 * secondsPerHour;
