import { cookAtWork } from '../../../../art/drawing/cook.mjs';
import { picture, rimmed } from '../../../../art/drawing/screens.mjs';

export default { message_cook: picture(400, 400, rimmed(cookAtWork(400), '#fff', 3.5), { density: 1.5 }) };
