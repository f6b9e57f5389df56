// The outside service that turns positions into addresses. It knows the counties of Taiwan.

import { get } from '../core/endpoint';
import { counties } from '../world/taiwan_regions';

/** In degrees: further away lies the sea. */
const reach = 0.7;

export const geocoderEndpoints = [
  get('_stand_in/maps/api/geocode/json', ({ fields }) => {
    const [latitude, longitude] = fields.text('latlng').split(',').map(Number);
    const distances = counties.map(({ name, lat, lng }) => ({
      name,
      distance: Math.hypot(lat - latitude, lng - longitude),
    }));
    const [nearest] = distances.toSorted((one, other) => one.distance - other.distance);
    return nearest.distance < reach
      ? { status: 'OK', results: [{ formatted_address: `台灣${nearest.name}` }] }
      : { status: 'ZERO_RESULTS', results: [] };
  }),
];
