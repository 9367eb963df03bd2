// The buttons at the map's edge: an emblem on a disc, whose rim it crosses.
import { gear, globe, knapsack, pin, stall } from '../../../../../art/drawing/emblems.mjs';
import { at, picture, rimmed } from '../../../../../art/drawing/screens.mjs';
import { crown } from '../../../../../art/drawing/treasure.mjs';

const discs = {
    blue: 'light="#9fe0ff" dark="#3a9bf0" edge="#1c5fb0"',
    gold: 'light="#ffe27a" dark="#ffab2e" edge="#a8520a"',
    purple: 'light="#d3a6ff" dark="#9a55ee" edge="#56229e"',
};

// The disc is 76 by 82 at scale 1.
const button = (colours, scale, emblem) => picture(76 * scale, 82 * scale, at(0, 0, `<shape name="disc" ${colours}/>` + at(38, 35, emblem), scale));
const lifted = (emblem, scale) => at(0, 0, rimmed(emblem), scale);

export default {
    hub_shop: button(discs.gold, 1.5, lifted(stall, 0.62)),
    hub_worlds: button(discs.gold, 1.5, lifted(at(0, 2, globe) + at(20, -8, pin), 0.6)),
    hub_knapsack: button(discs.blue, 1.25, lifted(knapsack, 0.54)),
    hub_settings: button(discs.blue, 1.25, at(0, 0, gear, 0.48)),
    hub_privilege: button(discs.purple, 1.25, lifted(at(0, 6, crown), 0.68)),
};
