// The ten places once they are furnished, in the parts that the templates beside this file put together and move.
import { disc, radial } from '../../../../art/drawing/index.mjs';
import { puff } from '../drawings/booths.mjs';
import { slots } from '../drawings/fair.mjs';
import { boxed } from '../drawings/tents.mjs';

const density = { density: 1.25 };

export default {
    gate: boxed([-220, -288, 440, 304], slots.gate.base, density),
    ticket_booth: boxed([-104, -196, 208, 220], slots.ticket_booth.base, density),
    ticket: boxed([-52, -32, 104, 64], slots.ticket_booth.parts.ticket, density),
    popcorn: boxed([-104, -244, 228, 268], slots.popcorn.base, density),
    puff: boxed([-12, -12, 24, 24], puff, density),
    ring_toss: boxed([-132, -232, 268, 260], slots.ring_toss.base, density),
    fountain: boxed([-148, -212, 296, 244], slots.fountain.base, density),
    water: boxed([-100, -212, 200, 180], slots.fountain.parts.water, density),
    theatre: boxed([-180, -288, 376, 328], slots.theatre.base, density),
    crocodile: boxed([-40, -124, 80, 136], slots.theatre.parts.crocodile, density),
    cook: boxed([-40, -124, 80, 136], slots.theatre.parts.cook, density),
    lanterns: boxed([-228, -284, 456, 336], slots.lanterns.base, density),
    carousel: boxed([-180, -208, 360, 252], slots.carousel.parts.base, density),
    carousel_roof: boxed([-188, -356, 376, 216], slots.carousel.parts.roof, density),
    horse: boxed([-48, -200, 96, 208], slots.carousel.parts.horse, density),
    horse_grey: boxed([-48, -200, 96, 208], slots.carousel.parts.horse_grey, density),
    swing_boat: boxed([-184, -288, 380, 328], slots.swing_boat.parts.base, density),
    boat: boxed([-148, -8, 296, 252], slots.swing_boat.parts.boat, density),
    swing_boat_front: boxed([-160, -320, 320, 332], slots.swing_boat.parts.front, density),
    ferris_wheel: boxed([-152, -256, 308, 288], slots.ferris_wheel.parts.base, density),
    rim: boxed([-184, -180, 368, 360], slots.ferris_wheel.parts.rim, density),
    ferris_wheel_front: boxed([-116, -268, 216, 280], slots.ferris_wheel.parts.front, density),
    cabin_1: boxed([-32, -8, 64, 76], slots.ferris_wheel.parts.cabin_1, density),
    cabin_2: boxed([-32, -8, 64, 76], slots.ferris_wheel.parts.cabin_2, density),
    cabin_3: boxed([-32, -8, 64, 76], slots.ferris_wheel.parts.cabin_3, density),
    cabin_4: boxed([-32, -8, 64, 76], slots.ferris_wheel.parts.cabin_4, density),
    glow: boxed([-100, -100, 200, 200], disc(0, 0, 98, radial('#ffe9a0c0, #ffd86060 .4, #ffd86000')), { density: 0.25 }),
};
