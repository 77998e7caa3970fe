/**
 * The phones' JavaScript engine lacks this method of arrays. What else it lacks is newer than ES2023, so that the compiler
 * refuses it (`lib` in tsconfig.json), or is there for rare needs only, such as sorted typed arrays.
 */
if (!Array.prototype.toSorted)
  // Defined, not assigned: what loops over an array's keys would meet it.
  Object.defineProperty(Array.prototype, 'toSorted', {
    configurable: true,
    writable: true,
    value<Item>(this: Item[], order?: (one: Item, other: Item) => number) {
      return Array.from(this).sort(order);
    },
  });
