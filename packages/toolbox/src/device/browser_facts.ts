type Hints = {
  architecture: string;
  bitness: string;
  model: string;
  platform: string;
  platformVersion: string;
};

/** What not every browser has, and what the compiler doesn't know yet. */
type OpenNavigator = Navigator & {
  userAgentData?: { getHighEntropyValues(names: (keyof Hints)[]): Promise<Hints> };
  /** Rounded, in GB; no browser tells of more than it has a name for. */
  deviceMemory?: number;
  connection?: { effectiveType?: string; type?: string };
};

/** Shown for what the browser doesn't tell. */
export const unknown = '无法获取';

/** All that the browser tells about the device, as texts; nothing for the rest. */
export async function browserFacts() {
  const { userAgentData, deviceMemory, connection, hardwareConcurrency, languages } =
    navigator as OpenNavigator;
  const names = ['architecture', 'bitness', 'model', 'platformVersion'] as const;
  const hints: Partial<Hints> =
    (await userAgentData?.getHighEntropyValues([...names]).catch(() => undefined)) ?? {};
  return {
    ...hints,
    cores: hardwareConcurrency as number | undefined,
    memory: deviceMemory && `约 ${deviceMemory * 1024} MB`,
    languages: `[${languages.join(', ')}]`,
    screen: `${screen.width} x ${screen.height} @${devicePixelRatio}`,
    connection: [connection?.type, connection?.effectiveType].filter(Boolean).join(' '),
  };
}
