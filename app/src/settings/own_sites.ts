import { EnvConfig } from './env_config';

declare global {
  interface ImportMetaEnv {
    /** The platform's own web sites, as "https://…, https://…"; by default the mobile web site alone. */
    readonly VITE_OWN_SITES?: string;
  }
}

const given = import.meta.env.VITE_OWN_SITES?.split(',').map((address) => new URL(address.trim()).origin);

/** Whether a site, such as "https://m.example.com", is the platform's own and may know who is signed in. */
export const isOwnSite = (origin: string): boolean =>
  (given ?? [new URL(EnvConfig.mHost).origin]).includes(origin);
