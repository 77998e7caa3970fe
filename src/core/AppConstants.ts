/** The constants of a build: the school that it is made for, its colours, and the action types of the state container. */
export const APP_LOGO = require('../../assets/logo.png');

export const PUSH_NOTIFICATION_APP_NAME = 'Veltmoor International School';
/** The build itself names this picture, in `app.config.ts`; no script asks for it. */
export const PUSH_NOTIFICATION_SMALL_ICON_NAME = 'ic_veltmoor';
export const NOTIFICATION_COLOR = 'red';

/** Nothing has the `placeHolderColor` at present. */
export const COLORS = { App_Theme_Color: 'rgb(0,51,85)', placeHolderColor: 'gray' };

/** The school on the web, and the way there on a map. */
export const WEBSITE_URL = 'https://veltmoor.example';
export const DIRECTIONS_URL = 'https://maps.example/maps?daddr=53.5413,9.9841';

export const SET_LOGIN_STATE = 'SET_LOGIN_STATE';
export const SET_LOGOUT = 'SET_LOGOUT';
export const CHECK_LOGIN = 'CHECK_LOGIN';

export const START_PRODUCT_FETCHING = 'START_PRODUCT_FETCHING';
export const SUCCESS_PRODUCT_FETCHING = 'SUCCESS_PRODUCT_FETCHING';
export const ERROR_PRODUCT_FETCHING = 'ERROR_PRODUCT_FETCHING';
export const UPDATE_PRODUCT_FETCHING = 'UPDATE_PRODUCT_FETCHING';
export const FILTER_PRODUCT_FETCHING = 'FILTER_PRODUCT_FETCHING';

export const INCREMENT_COUNTER = 'INCREMENT';
export const DECREMENT_COUNTER = 'DECREMENT';
