/** The resource page that is in front; statistics add it to their events. */
export const eventSource = { type: '', id: '' };
