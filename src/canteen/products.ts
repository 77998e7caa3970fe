import * as types from '@/core/AppConstants';
import { wholeNumber } from '@/core/amounts';
import type { Id } from '@/core/login';
import { recordsIn } from '@/core/records';
import { postRequest, type RequestResultEnvelope } from '@/core/requests';
import type { State, StoreStep } from '@/core/store';
import { showAlert } from '@/platform/alerts';

/** A product as the server sent it, and how many of it are ordered. The whole record goes back with the order. */
export interface ProductRecord {
  product_name: string;
  product_image?: string | null;
  price?: string | number | null;
  count: number;
  [field: string]: unknown;
}

interface ProductQuery {
  pagination: { page: number; pageSize: number };
  query: { institute_id?: Id; academic_year?: Id; users_id?: Id };
  search: string;
}

export const productsIn = ({ Product_reducer }: State): ProductRecord[] => Product_reducer.Products;

let newest = 0;

/** Fills the list with the newest answer; an older one that comes late changes nothing. Gives how many pages there are. */
const filling =
  (
    ask: (more: { isWanted: () => boolean }) => Promise<RequestResultEnvelope>,
    type: string,
    further = false,
  ): StoreStep<Promise<number | undefined>> =>
  async (dispatch, getState) => {
    newest += 1;
    const mine = newest;
    dispatch({ type: types.START_PRODUCT_FETCHING });
    const isWanted = () => mine === newest;
    const { success, data, pageCount = 1, Message, expired } = await ask({ isWanted });
    if (!isWanted()) return undefined;
    if (!success) {
      dispatch({ type: types.ERROR_PRODUCT_FETCHING });
      if (!expired) showAlert({ title: 'error', text: Message });
      return undefined;
    }
    const rows = recordsIn(data).map((row) => ({ ...row, count: 0 }));
    dispatch({ type, payload: further ? [...productsIn(getState()), ...rows] : rows });
    return pageCount;
  };

/** All products that a search finds. A page after the first joins the list, which keeps its counts. */
export const fetchProducts = ({ pagination, query, search }: ProductQuery) =>
  filling(
    (more) => postRequest('api/productData/getAllproductDataWithinInstitute', { pagination, query, search }, more),
    types.SUCCESS_PRODUCT_FETCHING,
    pagination.page > 1,
  );

/** The products of one category, by the category's id. */
export const getProductByType = (academic_year_id: Id | undefined, institute_id: Id | undefined, productid: Id) =>
  filling(
    (more) => postRequest('api/productData/getproductvalue', { academic_year_id, institute_id, productid }, more),
    types.FILTER_PRODUCT_FETCHING,
  );

/** Puts another list in place of this one, and of any that is still on its way. */
export const UpdatingProduct =
  (payload: ProductRecord[]): StoreStep =>
  (dispatch) => {
    newest += 1;
    dispatch({ type: types.UPDATE_PRODUCT_FETCHING, payload });
  };

/** Orders one more of a product, or one less. It counts from what the list says now, so that no quick press is lost. */
export const countProduct =
  (at: number, step: 1 | -1): StoreStep =>
  (dispatch, getState) =>
    dispatch(
      UpdatingProduct(
        productsIn(getState()).map((one, place) =>
          place === at ? { ...one, count: Math.max(0, one.count + step) } : one,
        ),
      ),
    );

export const unitsOf = (products: ProductRecord[]) => products.reduce((sum, { count }) => sum + count, 0);

/** The canteen charges whole units of money. */
export const lineAmount = ({ price, count }: ProductRecord) => (count ? wholeNumber(price) * count : 0);

export const chargeOf = (products: ProductRecord[]) => products.reduce((sum, one) => sum + lineAmount(one), 0);

/** A price, or what a sum of prices comes to: "-" where one is missing. */
export const priceText = (price: ProductRecord['price']) => (price || price === 0 ? String(price) : '-');
