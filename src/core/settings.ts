import Constants from 'expo-constants';
import { fileAddress } from './files';

export type BaseAddress =
  'TALVORE_API_LOCAL' | 'API_BASE_LIVE_URL' | 'API_BASE_LOCAL_URL' | 'DORVALE_LIVE_URL' | 'SOCKET_URL';

/** What stood in the environment when the build was made; see `app.config.ts`. */
export const settings = Constants.expoConfig?.extra as {
  /** The server's base addresses, each ending in "/". */
  addresses: Record<BaseAddress, string>;
  loginStringSuffix: string;
  /** The mail address of those who read the users' feedback. */
  feedbackAddress: string;
  /** The page of a live-chat service, and the school's account there. */
  chat: { page: string; licence: string; clientId: string; redirectUrl: string };
  /** The address of the signature on identity cards. */
  signatureImage: string;
  /** The page at which the payment gateway takes payments. */
  paymentPage: string;
  /** How devices find each other in a video room beyond their own network. */
  relays: { stunUrl: string; turnUrl: string; turnUsername: string; turnCredential: string };
  /** The servers of the calls between two devices, by which one tries whether video works. */
  videoDemo: { server: string; altServer: string; lanServer: string; lanStunUrl: string };
  /** An outside service, and the account by which the demonstration of a chart signs in there. */
  chartDemo: { service: string; username: string; password: string };
};

export const { addresses } = settings;

/** Some replies name a file by its whole address. */
export const isWhole = (name: string) => /^https?:/i.test(name);

/** Where the server keeps uploaded files, by kind: "homework_attachment", "syllabus_attachment", … */
export const uploadUrl = (folder: string, name: string) =>
  isWhole(name) ? name : fileAddress(`${addresses.TALVORE_API_LOCAL}assets/uploads/${folder}/`, name);

/** A picture as the server scales it, for example `resize/150x150/userprofile_images/…`. */
export const resizedUrl = (size: string, folder: string, name: string) =>
  isWhole(name) ? name : fileAddress(`${addresses.TALVORE_API_LOCAL}resize/${size}/${folder}/`, name);

/** The server's picture for people who have none. */
export const noPhoto = (size: string) => resizedUrl(size, 'not_found_images', 'NoImage-user.png');
