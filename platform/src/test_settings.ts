// What the client and the stand-in platform must agree on while no real platform is set up.
// None of this is a secret: a real platform brings its own values through settings.

/** Signs the client's calls (32 hexadecimal digits). */
export const testSigningKey = 'e070b7deb2dd43d538a254a385e5d7f3';

/** The chat service knows the app by this id, and its signed calls by this key. */
export const testChatApp = { id: 'atrioChatApp', key: 'h4n8c2k7w1q5z9x3v6b0m4t8r2y7u1p5' };

/** Where short links lead, which the platform expands. */
export const testShortLinkHost = 'go.atrio.example';

/** Two ready-made accounts. Each signs in with a one-time code (see the console) or its password. */
export const testAccounts = {
  homeOwner: { userID: 1001, mobile: '0912345678', email: 'home@example.com', password: 'sunny-home' },
  designer: { userID: 2001, mobile: '0987654321', email: 'design@example.com', password: 'fine-lines' },
} as const;

/** Addresses of the web site that stand for pages of the app: `/theme/2` is the page of type 403 with the id 2. */
export const sharedPages: Record<string, number> = {
  works: 201,
  video: 204,
  companies: 300,
  company: 301,
  theme: 403,
  article: 405,
};

/** The same for addresses without an id: `/theme` is the list of themes. */
export const sharedLists: Record<string, number> = { theme: 404 };
