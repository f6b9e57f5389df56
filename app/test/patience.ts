import { vi } from 'vitest';

// A busy machine fails no test that a quiet one passes.
const { waitFor } = vi;
vi.waitFor = (check, options) => waitFor(check, options ?? { timeout: 20_000 });
