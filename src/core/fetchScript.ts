/** Fetches a part of the client that doesn't come with its first script. While the network is away, it asks again. */
export async function fetchScript<Part>(load: () => Promise<Part>): Promise<Part> {
  try {
    return await load();
  } catch (error) {
    console.error(error); // a script that came, but is broken, would otherwise never be found
    await new Promise((done) => setTimeout(done, 2000));
    return fetchScript(load);
  }
}
