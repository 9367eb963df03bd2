// The seasons' icons at the world map's edge, and those of their packs.
import { at, materials, picture, rimmed, rod } from '../../../../art/drawing/screens.mjs';
import { ware } from '../../../../art/drawing/things.mjs';
import { seasonToken } from '../../../../art/drawing/tokens.mjs';
import { gem, gemHeap } from '../../../../art/drawing/treasure.mjs';
import { dome, saffron, spit, wine } from '../drawings/bazaar.mjs';
import { bucket, jug } from '../drawings/prizes.mjs';
import { canopy, cream, drum, finial, lagoon, raspberry, sunny } from '../drawings/tents.mjs';

const { gold } = materials;
const icon = drawing => picture(136, 136, rimmed(drawing, '#fff', 3), { density: 1.5 });

// In front, as the discount covers what is above.
const badge = at(36, 104, gem, 1.15, -10) + at(102, 104, seasonToken, 0.48, 8);

export default {
    velko: icon(at(68, 108, drum(52, 8, lagoon)) + rod('M68 50V112', gold.base, gold.outline, 4) + ware('carousel-horse', 68, 84, 66) + at(68, 40, canopy(60, 30, [raspberry, cream], { count: 7, drop: 9, lit: false })) + at(68, 13, finial, 0.8)),
    velko_pack: icon(at(66, 124, bucket(sunny, gemHeap(104, 46, 0.72)), 0.84) + badge),
    shwarma: icon(at(34, 112, dome(22, lagoon)) + at(102, 112, dome(22, wine)) + at(68, 112, spit, 0.74)),
    shwarma_pack: icon(at(68, 122, jug(saffron, gemHeap(92, 42, 0.7)), 0.84) + badge),
};
