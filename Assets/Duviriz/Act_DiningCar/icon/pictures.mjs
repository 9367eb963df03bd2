import { at, picture, rimmed } from '../../../../art/drawing/screens.mjs';
import { locomotive } from '../drawings/train.mjs';

export default { icon: picture(136, 136, at(70, 112, rimmed(locomotive, '#fff', 6), 0.475), { density: 1 }) };
