// The pickaxe that levels give.
import { at, picture, rimmed } from '../../../../../art/drawing/screens.mjs';
import { pickaxe } from '../../drawings/digging.mjs';

export default { icon: picture(128, 128, at(65, 67, rimmed(pickaxe, '#fff', 3), 0.92), { density: 1.5 }) };
