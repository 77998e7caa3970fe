/*
 * Lists the canteen's categories, counters and products, hands out order numbers and takes orders.
 * Products and sales are made at first use and kept in world.items, so ids stay the same from one
 * request to the next.
 */
import { ok, page, type Routes, refuse } from './reply';
import type { World } from './world';

/**
 * Prices are sent as they stand, some numbers and some text, so a client must cope with 40 and
 * "35.50". The category is a place in Meals, Drinks, Snacks, counted from 1.
 */
const DISHES: [name: string, price: string | number, category: number][] = [
  ['Vegetable soup', 40, 1],
  ['Cheese sandwich', '35.50', 1],
  ['Rice with lentils', 60, 1],
  ['Noodles with mushrooms', 75, 1],
  ['Apple juice', '20', 2],
  ['Water', 10, 2],
  ['Hot chocolate', 25, 2],
  ['Banana', 8, 3],
  ['Oat biscuit', '12.75', 3],
  ['Yoghurt', 18, 3],
  ['Pancake with plum jam', 30, 3],
  ['Fruit salad', 28, 3],
];

const products = (world: World) =>
  (world.items.products ??= DISHES.map(([product_name, price, product_category_id]) => ({
    id: world.newId(),
    product_name,
    price,
    product_category_id,
    product_image: `${product_name}.png`,
  })));

const sales = (world: World) => (world.items.sales ??= []);

/** What the canteen sells, and has sold. */
export const canteen: Routes = {
  'api/product_category/getproductcategoryWithinInstitute/': () =>
    ok(['Meals', 'Drinks', 'Snacks'].map((product_category_name, at) => ({ id: at + 1, product_category_name }))),
  'api/registers/getregisterWithinInstitute/': () =>
    ok(['Main hall', 'Garden window'].map((register_name, at) => ({ id: at + 1, register_name }))),
  'api/shop/getshopDataWithinInstitute/': () => ok([{ id: 1 }]),
  'api/productData/getAllproductDataWithinInstitute': ({ fields, world }) => {
    // Both sides are lowered, so "RICE" finds "Rice with lentils".
    const text = String(fields.search).toLowerCase();
    return page(
      products(world).filter((one) => one.product_name.toLowerCase().includes(text)),
      { pages: fields.pagination.page },
    );
  },
  'api/productData/getproductvalue': ({ fields, world }) =>
    ok(products(world).filter((one) => one.product_category_id === Number(fields.productid))),
  'api/common/getlastOrderid': ({ world }) => ok(sales(world).length + 15),
  'api/sellorder/additem': ({ fields, world }) => {
    // The number offered is 15 plus the sales so far. Two counters that ask before either sells
    // get the same one; the first order takes it and the second is refused.
    if (sales(world).some((one) => one.order_no === fields.order_no)) return refuse('This order number is taken');
    sales(world).push({ id: world.newId(), ...fields });
    return ok();
  },
};
