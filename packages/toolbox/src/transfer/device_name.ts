/**
 * Names a device by the first system and the first browser whose pattern fits its user agent.
 * Order matters: iPhones also mention Mac, Android mentions Linux, Edge mentions Chrome, and
 * Chrome mentions Safari.
 */
const systems = [/iPhone/, /iPad/, /Android/, /Windows/, /Mac/, /CrOS/, /Linux/];
const browsers = [/Edg/, /Firefox|FxiOS/, /Chrome|CriOS/, /Safari/];
/**
 * Turns a token into the usual name: "CriOS" on an iPhone gives "iPhone · Chrome".
 */
const names: Record<string, string> = { Edg: 'Edge', FxiOS: 'Firefox', CriOS: 'Chrome' };

/** Short, such as "iPhone · Safari": others see by it who writes. */
export function deviceName(userAgent: string): string {
  const first = (kinds: RegExp[]) => {
    const found = kinds.map((kind) => kind.exec(userAgent)?.[0]).find(Boolean) ?? '';
    return names[found] ?? found;
  };
  // A part that wasn't found is an empty string and is left out together with its separator.
  return [first(systems), first(browsers)].filter(Boolean).join(' · ') || '浏览器';
}
