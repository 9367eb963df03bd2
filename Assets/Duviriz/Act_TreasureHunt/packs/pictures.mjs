// What the ticket packs hold, and the card that sells one.
import { coinHeap } from '../../../../art/drawing/coins.mjs';
import {
    at, clip, down, edge, gleam, group, materials, oval, path, picture, rect, rimmed, shade, times, twinkles,
} from '../../../../art/drawing/screens.mjs';
import { chest, gem, gemHeap, violet } from '../../../../art/drawing/treasure.mjs';
import { looseTicket } from '../drawings/editions.mjs';

const { gold, red } = materials;
const tickets = { copper: looseTicket('copper'), silver: looseTicket('silver'), gold: looseTicket('gold') };

// Tickets spread like a hand of cards, from behind to the front.
const hand = metals => metals.map((metal, index) => {
    const place = metals.length > 1 ? index / (metals.length - 1) - 0.5 : 0;
    return at(place * 50, -72 + Math.abs(place) * 10 - index * 3, tickets[metal], 0.76, -14 + place * 44);
}).join('');
const packed = (drawing, marks = [[30, 44, 1.1], [212, 60, 1.3]]) =>
    picture(240, 190, at(120, 172, shade(0, 4, 96, 11) + rimmed(drawing, '#fff', 3)) + twinkles(marks), { density: 1.5 });
const full = (wood, scale) =>
    at(0, 0, chest(wood, at(0, 10, coinHeap(104, 40, 0.62, 4)) + at(-30, -44, tickets.silver, 0.34, -64) + at(2, -52, tickets.gold, 0.4, -84) +
        at(34, -42, tickets.copper, 0.34, -116), violet), scale);

const [width, height] = [320, 460];
const card =
    rect(4, 12, width - 8, height - 16, 30, '#8f560a') + rect(4, 4, width - 8, height - 16, 30, down('#fff3b0, #ffcb3d .4, #dd9412'),
        edge('#8f560a', 3)) +
    group(rect(0, 0, width, 210, 0, down('#a81c40, #ff8a4a')) +
        times(12, index => at(width / 2, 118, path('M0 0-30-300H30z', '#ffffff30'), 1, index * 30)) +
        rect(0, 210, width, 260, 0, down('#fffaf0, #ffe8c4')),
        clip(rect(14, 14, width - 28, height - 36, 22, '#000'))) +
    rect(14, 14, width - 28, height - 36, 22, 'none', edge('#b8720c', 2.6)) + oval(width / 2, 118, 110, 84, '#ffffff38') +
        gleam('M40 9H170', 3.4, 0.9);

export default {
    pack_copper: packed(hand(['copper', 'copper', 'copper'])),
    pack_silver: packed(hand(['silver', 'silver', 'silver'])),
    pack_gold: packed(hand(['gold', 'gold', 'gold'])),
    pack_mixed: packed(hand(['copper', 'silver', 'gold'])),
    pack_big: packed(full(materials.blue, 1.12)),
    pack_huge: packed(at(0, 0, coinHeap(208, 44, 0.8, 5)) + at(0, -12, full(red, 1.1)) + at(-76, -10, gemHeap(60, 34, 0.62)) +
        at(84, -8, gem, 0.9, 14)),
    card: picture(width, height, card, { density: 1 }),
};
