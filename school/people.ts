/*
 * Serves profiles, places and the names of languages from fixed lists. Each state names its
 * country and each city its state, so a client narrows the choice step by step by sending the id
 * chosen before.
 */
import { ok, type Routes } from './reply';
import { byId } from './world';

const countries = [
  { id: 1, country_name: 'Norvalia' },
  { id: 2, country_name: 'Westmere' },
];
const states = [
  { id: 11, state_name: 'Coast Province', country_id: 1 },
  { id: 21, state_name: 'Lakeland', country_id: 2 },
];
const cities = [
  { id: 111, city_name: 'Harbour Town', state_id: 11 },
  { id: 211, city_name: 'Eastlake', state_id: 21 },
];
/**
 * A code that is not listed here gets an undefined name, not an error.
 */
const LANGUAGES: Record<string, string> = { en: 'English', hi: 'Hindi', ar: 'Arabic' };

/** Where people live, and which languages they read. */
export const people: Routes = {
  'api/users/getprofile/': ({ tail, world }) => {
    const user = byId(world.users, tail);
    // Each user found has the same address, and its ids are text that matches entries in the lists
    // above.
    return ok(user && { id: user.id, address: '12 Harbour Street', country_id: '1', state_id: '11', city_id: '111' });
  },
  'api/country': () => ok(countries),
  'api/state/': ({ tail }) => ok(states.filter(({ country_id }) => String(country_id) === tail)),
  'api/city/': ({ tail }) => ok(cities.filter(({ state_id }) => String(state_id) === tail)),
  'api/languages/getLanguagesName': ({ fields }) =>
    ok(Object.values(fields).map((code) => ({ code, name: LANGUAGES[code] }))),
};
