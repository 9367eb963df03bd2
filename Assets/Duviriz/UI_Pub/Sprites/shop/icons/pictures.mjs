// The products by their ids: six helpings of diamonds, each in a larger dish than the last, and four bundles.
import {
    at, ballOf, disc, edge, faceOf, gleam, line, materials, mirrored, oval, picture, placed, rect, rimmed, rod, shade, sideOf, solid, times,
    topOf, twinkles,
} from '../../../../../../art/drawing/screens.mjs';
import {
    basket, chest, confetti, crown, gem, gemHeap, gift, giftBox, giftLid, heart, pot, prop, ruby, violet,
} from '../../../../../../art/drawing/treasure.mjs';
import { secondChance, stopwatch } from '../../../../../../art/drawing/wares.mjs';

const { china, copper, gold, green, pink, red, teal } = materials;
const [safePan, fastCooking, serving] = [109101, 109103, 109104].map(prop);

const saucer =
    oval(0, -10, 66, 14, china.dark, edge(china.outline, 2)) +
    oval(0, -15, 72, 15, topOf(china), edge(china.outline, 2)) +
    oval(0, -15, 65, 11.5, 'none', edge(gold.base, 2.2)) +
    oval(0, -14, 44, 7, china.dark, 'opacity=".55"');

const teacup = inside =>
    rod('M42-58c34-10 32 30-8 30', pink.base, pink.outline, 7) +
    oval(0, -64, 47, 9, pink.outline) + at(0, -56, inside) +
    solid('M-48-64q48 17 96 0 0 44-28 52h-40q-28-8-28-52z', pink, 2.4, sideOf) +
    placed(disc(0, 0, 4, '#fff'), [[-30, -42], [-10, -42], [10, -42], [30, -43], [-19, -26], [1, -25], [20, -27]]) +
    rod('M-48-64q48 17 96 0', gold.base, gold.outline, 3.5);

const sack = inside =>
    oval(0, -76, 46, 11, ruby.outline) + at(0, -68, inside) +
    solid('M-34-58C-66-42-72 0-38 0h76C72 0 66-42 34-58z', ruby, 2.5, ballOf) +
    line('M-24-52q-12 10-15 22M26-52q10 8 14 20', ruby.outline, 2, 'opacity=".4"') +
    gleam('M-52-26q2-10 9-17', 4, 0.5) +
    solid('M-34-56-52-76q8-6 18 1 10-4 20 3 14-6 28 0 10-7 20-3 10-7 18-1L34-56q-34 9-68 0z', ruby) +
    rod('M-35-56q35 10 70 0M16-52q12 8 10 22M16-52q20 2 24 16', gold.base, gold.outline, 4) +
    disc(16, -52, 5, ballOf(gold), edge(gold.outline, 1.8));

const wheel =
    disc(0, 0, 19, violet.outline) + times(4, index => at(0, 0, line('M-17 0h34', gold.base, 3), 1, index * 45)) +
    rod('M-19 0a19 19 0 1 0 38 0 19 19 0 1 0-38 0', gold.base, gold.outline, 4.5) +
    disc(0, 0, 5.5, ballOf(ruby), edge(ruby.outline, 1.5));

const wagon = inside =>
    at(0, -52, inside) +
    solid('M-80-54H80L70-16H-70z', violet) +
    times(7, index => line(`M${-60 + index * 20}-46v28`, violet.outline, 1.5, 'opacity=".4"')) +
    rect(-73, -21, 146, 8, 3, faceOf(gold), edge(gold.outline, 2)) +
    rect(-86, -59, 172, 12, 5, faceOf(gold), edge(gold.outline, 2.2)) + gleam('M-78-55h40', 2.2, 0.9) +
    mirrored(at(-48, -18, wheel)) + at(0, -32, crown, 0.56);

const product = (width, height, reach) => (drawing, lights, above = '') =>
    picture(width, height, at(width / 2, height - reach, shade(0, -2, width * 0.45) + rimmed(drawing, '#fff', 2.2) + above + twinkles(lights)));
const helping = product(220, 150, 14);
const bundle = product(260, 170, 12);

export default {
    1200001: helping(
        at(0, -4, saucer + placed(gem, [[-36, -36, 0.9, -24], [36, -36, 0.9, 24], [0, -49, 1.45]]), 1.1),
        [[-24, -88, 0.9], [66, -84, 0.6]],
    ),
    1200002: helping(
        at(0, 0, saucer + at(-2, -2, teacup(gemHeap(98, 54, 0.66, 5))) + placed(gem, [[-52, -24, 0.6, -28], [50, -19, 0.5, 24]])),
        [[-22, -104, 0.9], [62, -92, 0.6]],
    ),
    1200003: helping(
        sack(gemHeap(94, 54, 0.66, 8)) + placed(gem, [[-76, -13, 0.56, -30], [-54, -14, 0.7, 12], [78, -12, 0.52, 30], [56, -15, 0.7, -14]]),
        [[22, -116, 0.9], [-66, -70, 0.6], [76, -52, 0.7]],
    ),
    1200004: helping(
        pot(copper, gemHeap(126, 72, 0.66, 4)) + at(-70, -2, gemHeap(64, 40, 0.58, 2)) + at(70, -2, gemHeap(64, 40, 0.58, 9)),
        [[24, -116, 1], [-70, -92, 0.7], [80, -78, 0.6]],
    ),
    1200005: helping(
        at(-66, -4, gemHeap(76, 66, 0.56, 6)) + at(68, -4, gemHeap(72, 60, 0.56, 7)) + at(0, -2, chest(red, gemHeap(118, 58, 0.6, 11)), 1.06) +
            placed(gem, [[-66, -12, 0.66, -18], [58, -12, 0.7, 18]]),
        [[30, -104, 1], [-82, -90, 0.7], [92, -76, 0.6]],
    ),
    1200006: helping(
        at(0, -2, wagon(gemHeap(184, 66, 0.58, 12))) + at(-84, 0, gemHeap(44, 40, 0.5, 3)) + at(84, 0, gemHeap(44, 40, 0.5, 5)) + at(0, -104, gem, 1.3),
        [[24, -120, 1], [-62, -112, 0.8], [80, -102, 0.7], [-94, -84, 0.5]],
    ),

    1200101: bundle(
        at(-34, -92, secondChance, 0.48, -18) + at(2, -104, heart, 1.05, 4) +
            at(0, -62, gemHeap(100, 26, 0.56)) + at(0, 0, giftBox(red), '1.15 1.05') + at(84, -40, giftLid(red), 0.82, 58) +
            at(-74, 0, gemHeap(74, 52, 0.62, 2)) + at(52, -13, gem, 0.66, 16),
        [[-76, -88, 0.8], [76, -118, 0.9]],
        confetti([[-62, -124, 30], [-98, -66, -20], [44, -138, -40], [100, -102, 50], [-24, -142, 70]]),
    ),
    1200102: bundle(
        at(0, 0, basket(at(-42, -34, secondChance, 0.5, -14) + at(44, -36, stopwatch, 0.66, 14) + at(2, -46, heart, 1.05) + gemHeap(130, 24, 0.6, 7)), 1.12) +
            at(-88, 0, gemHeap(62, 44, 0.6, 2)) + at(88, 0, gemHeap(62, 44, 0.6, 9)),
        [[-94, -92, 0.7], [84, -120, 1]],
    ),
    1200103: bundle(
        at(-88, -6, gift(green), 0.66, -6) + at(92, -78, safePan, 0.5, 8) + at(88, -4, gemHeap(70, 56, 0.58, 7)) +
            at(0, 0, chest(teal, at(-28, -34, fastCooking, 0.4, -14) + at(32, -34, heart, 0.84, 14) + gemHeap(116, 34, 0.54, 11)), 1.24) +
            placed(gem, [[-92, -12, 0.56, -24], [-62, -13, 0.66, 14]]) + at(62, -22, serving, 0.48, 6),
        [[6, -124, 1], [-96, -98, 0.8]],
    ),
    1200104: bundle(
        at(-86, -42, gift(ruby), 0.56, -12) + at(88, -44, gift(teal), 0.53, 12) + at(-80, -2, gemHeap(92, 62, 0.56, 6)) + at(80, -2, gemHeap(92, 62, 0.56, 7)) +
            at(0, 0, chest(violet, gemHeap(120, 46, 0.54, 11), violet), 1.16) + at(4, -114, crown, 1.1, 6) +
            at(-66, -24, safePan, 0.44, -8) + at(62, -22, heart, 0.92, 12) + placed(gem, [[-30, -8, 0.5, -14], [22, -8, 0.52, 20]]),
        [[48, -136, 1], [-80, -122, 0.8], [104, -116, 0.6]],
    ),
};
