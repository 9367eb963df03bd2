import { at, picture } from '../../../../art/drawing/screens.mjs';
import { ware } from '../../../../art/drawing/things.mjs';
import { clapper } from '../../../../art/drawing/tokens.mjs';

export default {
    clapper: picture(240, 240, at(120, 126, clapper, 2.25)),
    snacks: picture(840, 220, ware('popcorn', 96, 112, 190) + ware('cup-with-straw', 740, 118, 180), { density: 1 }),
};
