import { at, picture, rimmed } from '../../../../../art/drawing/screens.mjs';
import { bottle, drinks } from '../../drawings/drinks.mjs';

export default { qw_icon: picture(96, 96, at(48, 50, rimmed(at(0, 0, bottle(drinks[101]), 0.41), '#fff', 3), 1, 10), { density: 1.5 }) };
