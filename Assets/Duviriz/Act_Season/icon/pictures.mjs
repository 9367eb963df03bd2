// The seasons' icons at the world map's edge, and those of their packs.
import { coinHeap } from '../../../../art/drawing/coins.mjs';
import { at, picture, rimmed } from '../../../../art/drawing/screens.mjs';
import { gem } from '../../../../art/drawing/treasure.mjs';
import { dome, spit, wine } from '../drawings/bazaar.mjs';
import { slots } from '../drawings/fair.mjs';
import { bucket, jug } from '../drawings/prizes.mjs';
import { lagoon, raspberry } from '../drawings/tents.mjs';

const icon = drawing => picture(136, 136, rimmed(drawing, '#fff', 3), { density: 1.5 });

export default {
    velko: icon(at(78, 116, slots.ferris_wheel.parts.icon, 0.262) + at(53, 121, slots.carousel.parts.icon, 0.262)),
    velko_pack: icon(at(60, 124, bucket(raspberry, coinHeap(104, 44, 0.62)), 0.8) + at(101, 106, gem, 1.05, 12)),
    shwarma: icon(at(34, 112, dome(22, lagoon)) + at(102, 112, dome(22, wine)) + at(68, 112, spit, 0.74)),
    shwarma_pack: icon(at(58, 122, jug(wine, coinHeap(92, 34, 0.6)), 0.78) + at(102, 106, gem, 1.05, 12)),
};
