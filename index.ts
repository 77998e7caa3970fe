import './src/platform/engine';
// metro.config.js puts the earlier client's entry in this place when a build is to hold that one.
import './src/app/entry';
