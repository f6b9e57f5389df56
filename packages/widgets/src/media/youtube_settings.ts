/** Where the player's page comes from; the app may set another one. */
export const youtubeSettings = { origin: 'https://www.youtube.com' };
