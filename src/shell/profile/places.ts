import type { Id } from '@/core/login';
import { recordsIn, same } from '@/core/records';
import { byStatus, send } from '@/core/server';

export interface Address {
  address: string;
  countryname: string;
  statename: string;
  cityname: string;
}

const get = async (path: string, pair = true) => {
  const answer = await send({ path, base: 'API_BASE_LIVE_URL', pair, accepts: byStatus });
  return answer.outcome === 'accepted' ? answer.reply.data : undefined;
};

const find = async (path: string, id: Id | undefined) =>
  recordsIn(await get(path)).find((row: { id: Id }) => same(row.id, id));

/**
 * The user's address as the server keeps it, then the names of country, state and city, of which it keeps only the ids.
 * Each step needs the one before; `tell` hears what has been found so far.
 */
export async function askAddress(userid: Id | undefined, tell: (found: Partial<Address>) => void) {
  const profile = await get(`api/users/getprofile/${userid}`, false);
  if (!profile) return;
  const { address, country_id, state_id, city_id } = profile;
  tell({ address: address ?? '' });

  const country = await find('api/country', country_id);
  if (!country) return;
  tell({ countryname: country.country_name });
  if (!Number(country_id) || !Number(state_id)) return;

  const state = await find(`api/state/${country.id}`, state_id);
  if (!state) return;
  tell({ statename: state.state_name });
  if (!Number(city_id)) return;

  const city = await find(`api/city/${state_id}`, city_id);
  if (city) tell({ cityname: city.city_name });
}
