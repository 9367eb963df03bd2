import { at, picture, rimmed } from '../../../../art/drawing/screens.mjs';
import { bottle, cocktail, drinks } from '../drawings/drinks.mjs';

const bottles = at(-33, -56, bottle(drinks[104]), 0.54, -14) + at(34, -56, bottle(drinks[101]), 0.54, 14);

export default { icon: picture(136, 136, at(68, 130, rimmed(bottles + at(0, 0, cocktail(), 0.6), '#fff', 3.2), 0.91), { density: 1 }) };
