import { picture } from '../../../../art/drawing/screens.mjs';
import { sign } from '../drawings/cone.mjs';

export default { icon: picture(136, 136, sign, { density: 1 }) };
