import { settings } from '@/core/settings';

/** A relay without an address is left out: with an empty one, no connection comes about. */
export function iceServers({ stunUrl, turnUrl, turnUsername, turnCredential } = settings.relays): RTCIceServer[] {
  const relay = { urls: turnUrl, username: turnUsername, credential: turnCredential, credentialType: 'password' };
  return [{ urls: stunUrl }, relay].filter(({ urls }) => urls);
}

export const VideoRoomIceServers = iceServers();
