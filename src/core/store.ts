/*
 * Keeps the client's shared state in one Redux store, made of a counter, the login and a list of
 * products. An action passes through `root` to the combined reducers, and a slice that doesn't
 * know its type returns its state as it was. Steps such as `fetchLogin` do their waiting outside
 * and then dispatch a plain action with the result.
 */
import { combineReducers, configureStore, type ThunkAction, type UnknownAction } from '@reduxjs/toolkit';
import * as types from './AppConstants';
import { type LoginData, storeLogin } from './login';

interface Action {
  type: string;
  payload?: any;
}

const counter_reducer = (state = { counter: 0 }, action: Action) => {
  switch (action.type) {
    case types.INCREMENT_COUNTER:
      return { counter: state.counter + 1 };
    case types.DECREMENT_COUNTER:
      return { counter: state.counter - 1 };
    default:
      return state;
  }
};

/** Nothing counts at present. */
export const increment_counter = () => ({ type: types.INCREMENT_COUNTER });
export const decrement_counter = () => ({ type: types.DECREMENT_COUNTER });

interface LoginState {
  isLoggedIn: boolean;
  loginData: LoginData | null;
}

const login_reducer = (state: LoginState = { isLoggedIn: false, loginData: null }, action: Action): LoginState => {
  switch (action.type) {
    case types.SET_LOGIN_STATE:
      // The write isn't waited for, so the state says signed in before the device has stored the
      // login. `CHECK_LOGIN` writes nothing, as its payload was just read from there.
      void storeLogin(action.payload);
      return { isLoggedIn: true, loginData: action.payload };
    case types.CHECK_LOGIN:
      // Null is the one payload that means no login was kept.
      return { isLoggedIn: action.payload !== null, loginData: action.payload };
    default:
      return state;
  }
};

interface ProductState {
  Products: any[];
  isFetching: boolean;
  error: boolean;
}

const Product_reducer = (
  state: ProductState = { Products: [], isFetching: false, error: false },
  action: Action,
): ProductState => {
  switch (action.type) {
    case types.START_PRODUCT_FETCHING:
      return { ...state, isFetching: true };
    case types.SUCCESS_PRODUCT_FETCHING:
      return { ...state, isFetching: false, Products: action.payload };
    case types.ERROR_PRODUCT_FETCHING:
      return { ...state, isFetching: false, error: true };
    case types.UPDATE_PRODUCT_FETCHING:
    case types.FILTER_PRODUCT_FETCHING:
      // The payload replaces the whole list, so rows that a filter left out are gone from the
      // state.
      return { isFetching: false, Products: action.payload, error: false };
    default:
      return state;
  }
};

const slices = combineReducers({ counter_reducer, login_reducer, Product_reducer });
/**
 * Taken from `slices`, not from `root`, whose own parameter needs this type.
 */
export type State = ReturnType<typeof slices>;

/** Signing out drops the whole state, so that nothing of one user is left for the next. */
const root = (state: State | undefined, action: Action) =>
  slices(action.type === types.SET_LOGOUT ? undefined : state, action);

export const store = configureStore({ reducer: root });

/**
 * `Result` is what `dispatch` gives back: with `Promise<void>` a caller can await the step.
 */
export type StoreStep<Result = void> = ThunkAction<Result, State, unknown, UnknownAction>;
