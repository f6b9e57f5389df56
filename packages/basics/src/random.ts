/** The one place where chance comes from; tests set `source`. */
export const random = {
  source: Math.random as () => number,

  /** From 0 up to, but not including, 1. */
  next(): number {
    return random.source();
  },

  /** A whole number from 0 to n - 1. */
  int(n: number): number {
    return Math.floor(random.next() * n);
  },

  /** Nothing for an empty list. */
  pick<T>(list: readonly T[]): T | undefined {
    return list[random.int(list.length)];
  },

  /** So many characters, each drawn from the alphabet. */
  text(length: number, alphabet: string): string {
    return Array.from({ length }, () => alphabet[random.int(alphabet.length)]).join('');
  },

  /** A name that nobody else draws. */
  id: (): string => random.text(16, '0123456789abcdef'),
};

const letters = 'abcdefghijklmnopqrstuvwxyzABCDEFGHIJKLMNOPQRSTUVWXYZ';

/** Five letters: what makes each signed request unlike the last. */
export const getRandomStr = () => random.text(5, letters);
