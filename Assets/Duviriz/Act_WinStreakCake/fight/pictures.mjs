// The cake on the tag beside the level popups, with none to six tiers, before the whole one in pale pink.
import { at, picture } from '../../../../art/drawing/screens.mjs';
import { cakeWith, promisedCake } from '../drawings/cake.mjs';

const whole = at(0, 4, promisedCake([0.95, 0.66, 0.78], 0.34));
const tag = count => picture(120, 120, at(60, 88, whole + cakeWith(count), '0.285 .155'), { density: 1.5 });

export default Object.fromEntries([0, 1, 2, 3, 4, 5, 6].map(count => [`dp_cake_${count}`, tag(count)]));
