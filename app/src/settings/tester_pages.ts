// How testers get to their pages from the search box.

declare global {
  interface ImportMetaEnv {
    /** Searched for, it opens the environment page. */
    readonly VITE_ENV_PAGE_WORD?: string;
    /** Searched for, it opens the page of tests. */
    readonly VITE_TEST_PAGE_WORD?: string;
    /** Builds the testers' tools in. */
    readonly VITE_TESTER_TOOLS?: string;
  }
}

/** The page that a word stands for; an empty setting stands for none. */
export function testerPage(word: string): 'EnvPage' | 'TestEntryPage' | undefined {
  if (!word) return undefined;
  if (word === import.meta.env.VITE_ENV_PAGE_WORD) return 'EnvPage';
  return word === import.meta.env.VITE_TEST_PAGE_WORD ? 'TestEntryPage' : undefined;
}

export const hasTesterTools = (): boolean =>
  import.meta.env.DEV || Boolean(import.meta.env.VITE_TESTER_TOOLS);
