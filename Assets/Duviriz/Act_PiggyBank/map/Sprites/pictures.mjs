import { piggy } from '../../../../../art/drawing/piggy.mjs';
import { at, picture, rimmed } from '../../../../../art/drawing/screens.mjs';
import { gem } from '../../../../../art/drawing/treasure.mjs';

const pig = piggy({ girth: 0.6, fill: 0.6, mouth: 'laugh', above: at(0, -10, gem, 1.2, 8) });

export default {
    piggy: picture(320, 290, at(160, 282, rimmed(pig, '#fffaf0', 4), 0.78), { density: 1.5 }),
    win_pig: picture(130, 128, at(65, 123, rimmed(piggy({ girth: 0.5, fill: 0.6, mouth: 'laugh' }), '#fffaf0', 9), 0.345)),
};
