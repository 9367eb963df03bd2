// The seasons' icons at the world map's edge, and those of their packs.
import { at, materials, picture, rimmed, rod } from '../../../../art/drawing/screens.mjs';
import { ware } from '../../../../art/drawing/things.mjs';
import { seasonToken } from '../../../../art/drawing/tokens.mjs';
import { gemHeap } from '../../../../art/drawing/treasure.mjs';
import { dome, saffron, spit, wine } from '../drawings/bazaar.mjs';
import { bucket, jug } from '../drawings/prizes.mjs';
import { canopy, cream, drum, finial, lagoon, raspberry, sunny } from '../drawings/tents.mjs';

const { gold } = materials;
const icon = drawing => picture(136, 136, rimmed(drawing, '#fff', 3), { density: 1.5 });

export default {
    velko: icon(at(68, 108, drum(52, 8, lagoon)) + rod('M68 50V112', gold.base, gold.outline, 4) + ware('carousel-horse', 68, 84, 66) + at(68, 40, canopy(60, 30, [raspberry, cream], { count: 7, drop: 9, lit: false })) + at(68, 13, finial, 0.8)),
    velko_pack: icon(at(58, 126, bucket(sunny, gemHeap(104, 46, 0.72)), 0.84) + at(102, 102, seasonToken, 0.5, 8)),
    shwarma: icon(at(34, 112, dome(22, lagoon)) + at(102, 112, dome(22, wine)) + at(68, 112, spit, 0.74)),
    shwarma_pack: icon(at(58, 124, jug(saffron, gemHeap(92, 42, 0.7)), 0.84) + at(102, 102, seasonToken, 0.5, 8)),
};
