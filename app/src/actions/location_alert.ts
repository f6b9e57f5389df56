import { ask } from '@atrio/widgets';

/** Says why nothing nearby can be offered; settles when the user has closed it. */
export const showLocationAlert = (message: string) => ask({ title: '提示', content: message, yes: '知道了' });
