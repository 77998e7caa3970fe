/*
 * Describes the entry forms for a vehicle, a driver and a route as data: the fields, the values
 * that must be given with a message key for each, and a request function that turns the entry into
 * a path and a body. Conditions and requests read the same entry by field name, so a field renamed
 * in one place must be renamed in the others.
 */
import { type TextKey, t } from '@/i18n';
import type { EntryKind } from './EntryForm';

/**
 * Calling t directly in the tables would fix the text in the language that holds when the module
 * loads.
 */
const key = (text: TextKey) => () => t(text);
/** Options that are sent by the names under which they are chosen. */
const named = (...names: string[]) => Object.fromEntries(names.map((name) => [name, name]));
/**
 * Both the vehicle request and the driver's settled go through these names.
 */
const CONTRACTOR = ['contractname', 'contractemail', 'contractmobileno'] as const;

/**
 * Compares with the value that is sent, 'contract', not with the label 'Contract' under which it
 * is chosen.
 */
const ofContract = ({ vehicle_type }: Record<string, string>) => vehicle_type === 'contract';

/**
 * The vehicle types mix two spellings: 'Contract' is sent as 'contract', while named('Battery',
 * 'Other') gives { Battery: 'Battery', Other: 'Other' } and sends the names unchanged.
 */
export const VEHICLE: EntryKind = {
  fields: [
    { name: 'bus_code', prompt: key('BUS_CODE') },
    { name: 'vehicle_no', prompt: key('VEHICLE_NUMBER') },
    { name: 'rto_register_no', prompt: key('RTO_REGISTER_CODE') },
    { name: 'no_seats', prompt: key('SEATS_NUMBER'), as: 'digits' },
    { name: 'maximum_allowed', prompt: key('MAXIMUM_ALLOWED'), as: 'digits' },
    { name: 'contact_person', prompt: key('CONTACT_PERSON') },
    { name: 'insurance_renewal_date', prompt: key('INSURANCE_RENEWAL_DATE'), as: 'day' },
    {
      name: 'vehicle_type',
      prompt: key('VEHICLE_TYPE'),
      options: { Contract: 'contract', Ownership: 'ownership', ...named('Battery', 'Other') },
    },
    { name: 'contractname', prompt: key('CONTACT_PERSON'), shown: ofContract },
    { name: 'contractemail', prompt: key('INSTITUTE_EMAIL_TEXT'), shown: ofContract },
    { name: 'contractmobileno', prompt: key('PROFILE_MOBILE_TEXT'), shown: ofContract },
    { name: 'fuel_type', prompt: key('FUEL_TYPE'), options: named('Petrol', 'Diesel', 'CNG') },
    { name: 'vehicledescription', prompt: key('DISCRIPTION_TEXT'), as: 'area' },
  ],
  required: [
    ['vehicle_no', 'INSERT_VEHICLE_NUMBER'],
    ['bus_code', 'INSERT_BUS_CODE'],
    ['rto_register_no', 'SELECT_RTO_REGISTER_CODE'],
    ['no_seats', 'INSERT_NUMBER_OF_SEATS'],
    ['maximum_allowed', 'INSERT_Max_number'],
    ['contact_person', 'INSERT_Contact_person'],
    ['insurance_renewal_date', 'SELECT_INSURANCE_DATE'],
    ['vehicle_type', 'SELECT_VEHICL_TYPE'],
    ['fuel_type', 'SELECT_FUEL_TYPE'],
  ],
  papers: true,
  // A contractor field that is empty or was never filled in goes as null: contractname '' becomes
  // null.
  request: (entry, { academic_year_id, institute_id }, attachments) => ({
    path: 'api/transportation/vehicle/add',
    parts: {
      uploadpath: 'vehicle_attachment',
      bus_code: entry.bus_code,
      vehicle_no: entry.vehicle_no,
      rto_register_no: entry.rto_register_no,
      no_seats: entry.no_seats,
      maximum_allowed: entry.maximum_allowed,
      vehicle_type: entry.vehicle_type,
      fuel_type: entry.fuel_type,
      contact_person: entry.contact_person,
      insurance_renewal_date: entry.insurance_renewal_date,
      vehicledescription: entry.vehicledescription,
      ...Object.fromEntries(CONTRACTOR.map((name) => [name, entry[name] || null])),
      attachments_old: null,
      academic_year_id,
      institute_id,
      attachments,
    },
  }),
  saved: 'VEHICLE_ADD_SUCCESSFULLY',
};

/**
 * named makes this both the label and the value sent, and byContract compares with it, so one
 * constant keeps them the same.
 */
const HIRED = 'Contract Base';
/**
 * False while no type is chosen, so the contractor fields stay hidden.
 */
const byContract = ({ drivertype }: Record<string, string>) => drivertype === HIRED;

/**
 * vehicle_id is required but isn't among the fields; it is the name under which useVehicle offers
 * its choice. drivertype isn't required, since the request falls back to 'Own Employee'.
 */
export const DRIVER: EntryKind = {
  fields: [
    { name: 'dob', prompt: key('DATE_OF_BIRTH'), as: 'day' },
    {
      name: 'drivertype',
      prompt: () => t('DRIVER') + t('TYPE_TEXT'),
      options: named('Own Employee', HIRED),
      firm: true,
    },
    { name: 'contractname', prompt: () => 'Contract Person Name', shown: byContract },
    { name: 'contractemail', prompt: () => 'Email', shown: byContract },
    { name: 'contractmobileno', prompt: () => 'Mobile No.', as: 'digits', shown: byContract },
    { name: 'name', prompt: key('DRIVER_NAME') },
    { name: 'present_address', prompt: key('Present_Address'), as: 'area' },
    { name: 'permanent_address', prompt: key('Permanent_Address'), as: 'area' },
    { name: 'phone', prompt: key('Phone_TEXT'), as: 'digits', longest: 10 },
    { name: 'license_number', prompt: key('LICENSE_NUMBER') },
  ],
  required: [
    ['vehicle_id', 'SELECT_VEHICLE_NUMBER'],
    ['dob', 'SELECT_DATE_OF_BIRTH'],
    ['name', 'INSERT_DRIVER_NAME'],
    ['present_address', 'INSERT_PRESENT_ADDRESS'],
    ['permanent_address', 'INSERT_PERMENANT_ADDRESS'],
    ['phone', 'INSERT_PHONE_NUMBER'],
    ['license_number', 'INSERT_LICENSE_NUMBER'],
  ],
  papers: true,
  // Blanks what was typed for a contractor before the type was changed: with 'Own Employee',
  // contractmobileno '12345' becomes ''. The entry is copied, not altered.
  settled: (entry) =>
    byContract(entry) ? entry : { ...entry, ...Object.fromEntries(CONTRACTOR.map((name) => [name, ''])) },
  // fileCount is 1 with an attachment and '' without one.
  request: (entry, { academic_year_id, institute_id }, attachment) => ({
    path: 'api/transportation/driver/add',
    parts: {
      name: entry.name,
      present_address: entry.present_address,
      permanent_address: entry.permanent_address,
      dob: entry.dob,
      phone: entry.phone,
      license_number: entry.license_number,
      institute_id,
      academic_year_id,
      uploadpath: 'license_attachment',
      attachments_old: null,
      fileCount: attachment ? 1 : '',
      drivertype: entry.drivertype || 'Own Employee',
      vehicle_id: entry.vehicle_id,
      contractname: entry.contractname,
      contractemail: entry.contractemail,
      contractmobileno: entry.contractmobileno,
      attachment,
    },
  }),
  saved: 'DRIVER_ADD_SUCCESSFULLY',
};

export const ROUTE: EntryKind = {
  fields: [
    { name: 'route_start_place', prompt: key('ROUTE_START_PLACE') },
    { name: 'route_stop_place', prompt: key('ROUTE_STOP_PLACE') },
  ],
  required: [
    ['vehicle_id', 'SELECT_VEHICL_TYPE'],
    ['route_start_place', 'SELECT_ROUTE_START_PLACE_TYPE'],
    ['route_stop_place', 'SELECT_ROUTE_END_PLACE_TYPE'],
  ],
  // driver_name and mono aren't among the fields above, and go as null when the entry has no value
  // for them.
  request: (entry, { academic_year_id, institute_id }) => ({
    path: 'api/transportation/route/add',
    form: {
      vehicle_id: entry.vehicle_id,
      driver_name: entry.driver_name || null,
      route_start_place: entry.route_start_place,
      route_stop_place: entry.route_stop_place,
      institute_id,
      academic_year_id,
      mono: entry.mono || null,
    },
  }),
  saved: 'ROUTE_ADD_SUCCESSFULLY',
};
