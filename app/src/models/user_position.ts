import { observable } from 'mobx';

/** Where the user is, in degrees; 0 until a position has been found. Distances shown on cards follow it. */
class UserPosition {
  @observable accessor longitude = 0;
  @observable accessor latitude = 0;
}

export const userPosition = new UserPosition();

/** From the user to a "latitude,longitude", in kilometres; infinite where either isn't known. */
export function distanceTo({ latlng }: { readonly latlng: string }): number {
  const [latitude, longitude, ...rest] = latlng.split(',').map((part) => (part.trim() ? Number(part) : NaN));
  const isKnown =
    userPosition.latitude && userPosition.longitude && !rest.length && Number.isFinite(latitude + longitude);
  return isKnown
    ? calculateDistance(userPosition.longitude, userPosition.latitude, longitude, latitude)
    : Infinity;
}

const earthRadius = 6371;

/** In kilometres, along the surface. */
export function calculateDistance(
  longitude1: number,
  latitude1: number,
  longitude2: number,
  latitude2: number,
): number {
  const radians = (degrees: number) => (degrees * Math.PI) / 180;
  const halfSine = (degrees: number) => Math.sin(radians(degrees) / 2) ** 2;
  const share =
    halfSine(latitude2 - latitude1) +
    Math.cos(radians(latitude1)) * Math.cos(radians(latitude2)) * halfSine(longitude2 - longitude1);
  return 2 * earthRadius * Math.asin(Math.sqrt(Math.min(1, share)));
}
