import { cookAtWork } from '../../../../art/drawing/cook.mjs';
import { picture } from '../../../../art/drawing/screens.mjs';

export default { cook: picture(330, 330, cookAtWork(330), { density: 1.5 }) };
