interface Position {
  longitude: number;
  latitude: number;
  /** False when the person lets the app know only roughly. */
  isPrecise: boolean;
}

/** Phones blur a rough position to about two kilometres. */
const roughMetres = 2000;

export const geolocation = {
  /** Asks for permission when needed. Fails only when a position takes too long. */
  find(): Promise<Position | 'denied' | 'off'> {
    return new Promise((resolve, reject) => {
      if (!globalThis.navigator?.geolocation) return resolve('off');
      navigator.geolocation.getCurrentPosition(
        ({ coords: { longitude, latitude, accuracy } }) =>
          resolve({ longitude, latitude, isPrecise: accuracy < roughMetres }),
        (error) => {
          if (error.code === error.PERMISSION_DENIED) resolve('denied');
          else if (error.code === error.POSITION_UNAVAILABLE) resolve('off');
          else reject(new Error(error.message));
        },
        { enableHighAccuracy: true, timeout: 20_000, maximumAge: 60_000 },
      );
    });
  },
};

interface GeocoderSettings {
  /** "https://…/" of the service; without it, or without a key, no address is found. */
  host: string;
  key: string;
}

/** The written addresses of a position, the best first. Fails when the service can't be reached. */
export async function reverseGeocode(
  { longitude, latitude }: Pick<Position, 'longitude' | 'latitude'>,
  { host, key }: GeocoderSettings,
  resultType?: 'administrative_area_level_3',
): Promise<string[]> {
  if (!host || !key) return [];
  const address = new URL('maps/api/geocode/json', host);
  const query = { language: 'zh-TW', key, ...(resultType && { result_type: resultType }) };
  address.search = String(new URLSearchParams({ ...query, latlng: `${latitude},${longitude}` }));
  const reply = await fetch(address, { credentials: 'omit', referrerPolicy: 'origin' });
  const { status, results }: { status?: string; results?: { formatted_address?: string }[] } =
    await reply.json();
  if (status !== 'OK' || !Array.isArray(results)) return [];
  return results.map((result) => result?.formatted_address ?? '').filter(Boolean);
}
