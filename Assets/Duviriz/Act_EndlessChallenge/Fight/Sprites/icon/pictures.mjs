// What a star-chef level pays in place of coins.
import { at, picture, rimmed } from '../../../../../../art/drawing/screens.mjs';
import { badge } from '../../../drawings/studio.mjs';

export default { icon: picture(96, 96, at(48, 41, rimmed(badge, '#fff', 2.4), 0.86), { density: 1.5 }) };
