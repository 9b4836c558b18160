/** The part of the window that the client draws on, in UI units. Changed by the stage on every fit. */
export const displaySize = { width: 720, height: 1280 };
