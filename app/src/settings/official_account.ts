declare global {
  interface ImportMetaEnv {
    /** Where the platform itself can be found, as its official account says. */
    readonly VITE_OFFICIAL_SITE?: string;
    readonly VITE_OFFICIAL_FACEBOOK?: string;
    readonly VITE_OFFICIAL_YOUTUBE?: string;
    readonly VITE_OFFICIAL_PHONE?: string;
  }
}

export const officialAccount = {
  site: import.meta.env.VITE_OFFICIAL_SITE || 'https://www.example.com',
  facebook: import.meta.env.VITE_OFFICIAL_FACEBOOK || 'https://social.example.com/atrio',
  youtube: import.meta.env.VITE_OFFICIAL_YOUTUBE || 'https://video.example.com/atrio',
  phone: import.meta.env.VITE_OFFICIAL_PHONE || '02-7700-0123',
};
