/** The id of a video in its address: what follows "v=", up to the next "&". Empty when there is none. */
export const videoId = (address: string) => address.split('v=')[1]?.split('&')[0] ?? '';
