import { at, picture, rimmed } from '../../../../art/drawing/screens.mjs';
import { pickaxe } from '../drawings/digging.mjs';
import { gem, sizeOf } from '../drawings/gems.mjs';

const stone = (shape, [width, height] = sizeOf(shape)) => at(-width / 2, -height / 2, gem(shape));

export default {
    icon: picture(136, 136, rimmed(at(67, 66, pickaxe, 0.9) + at(46, 98, stone('2x2_A'), 0.56, -8) +
        at(94, 102, stone('2x2_B'), 0.46, 10), '#fff', 3), { density: 1.5 }),
};
