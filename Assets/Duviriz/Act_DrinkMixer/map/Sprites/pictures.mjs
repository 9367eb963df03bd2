import { at, picture, rimmed } from '../../../../../art/drawing/screens.mjs';
import { bottle, drinks } from '../../drawings/drinks.mjs';

// Bottles to place, of any kind: a single one would be a juice of its own.
const two = at(-17, -2, bottle(drinks[106]), 0.36, -13) + at(16, 2, bottle(drinks[102]), 0.38, 11);
export default { qw_icon: picture(96, 96, at(48, 50, rimmed(two, '#fff', 3)), { density: 1.5 }) };
