// The avatars' frames by their ids. Each is drawn around 0,0, and must cover the portrait's edge, 56 away.
import { foils, ticket } from '../../../../art/drawing/festive.mjs';
import {
    at, ballOf, disc, edge, faceOf, gleam, line, material, materials, mirrored, oval, path, picture, placed, polar, rect, rod, solid,
    sparkle, star, times, twinkles,
} from '../../../../art/drawing/screens.mjs';
import { bow, crown, gem, goldStar, heart, ruby, violet } from '../../../../art/drawing/treasure.mjs';
import { back } from '../../Act_AlbumCollection/drawings/frame.mjs';

const { china, gold, green, navy, orange, pine, pink, red, steel, yellow } = materials;
const chocolate = material('#a8683a', '#7a4424', '#5a2e16', '#3a1c0c');
const crust = material('#ffd98a', '#f0a03c', '#c86e1c', '#7a3c0c');

const frame = drawing => picture(128, 128, at(64, 64, drawing, 0.98));
const hoop = (paint, width, ...attributes) => disc(0, 0, 55, 'none', edge(paint, width), ...attributes);
const shine = gleam('M-48-29A56 56 0 0 1-20-52', 2.4, 0.75);
const ring = (stuff, width = 10) => hoop(stuff.outline, width + 3.6) + hoop(faceOf(stuff), width);
const stripes = (colour, width, count, share = 0.5) => {
    const step = (2 * Math.PI * 55) / count;
    return hoop(colour, width, `stroke-linecap="butt" stroke-dasharray="${step * share} ${step * (1 - share)}"`);
};

// `count` things on the ring, each turned with it, over `sweep` degrees from `from`.
const along = (count, draw, from = 0, sweep = 360, radius = 55) =>
    times(count, index => {
        const angle = from + (index * sweep) / count;
        return at(...polar(radius, angle), draw(index), 1, angle);
    });

const leaf = stuff => solid('M0 0Q6-8 18 0 6 8 0 0z', stuff, 1.3);
const sprig = stuff => at(-8, 0, leaf(stuff), 0.92, -24) + at(-8, 0, leaf(stuff), 0.92, 30);
const blossom = petal => times(5, index => disc(...polar(6, index * 72), 5, ballOf(petal), edge(pink.outline, 1.1))) + disc(0, 0, 3.4, yellow.base, edge(yellow.outline, 1));
const lemon = disc(0, 0, 15, faceOf(yellow), edge(yellow.outline, 1.6)) + disc(0, 0, 12, '#fffbe0') + times(7, index => at(0, 0, path('M0-2-4-10q4-2 8 0z', yellow.base), 1, (index * 360) / 7));
const strawberry =
    solid('M0 15C-18 4-15-12 0-10 15-12 18 4 0 15z', red, 1.6, ballOf) +
    placed(oval(0, 0, 0.9, 1.4, '#fff3b0'), [[-6, -2], [0, 0], [6, -2], [-3, 6], [3, 6]]) + at(0, -10, solid(star(5, 10, 4, 1), green, 1.3), '1 .6');
const chilli = solid('M-12-6C0-12 6 0 20-6 14 12-8 12-14 2z', red, 1.6) + rod('M-13-2q-6-2-7-7', green.base, green.outline, 2.5) + gleam('M-8-3q6-1 11 2', 1.8);
const flame = solid('M-8 4C-12-4-3-6 0-12 3-7 11-4 8 4z', orange, 1.3) + path('M-4 4Q-4-2 0-5 4-2 4 4z', '#fff3a6');
const moon = solid('M4-17A17 17 0 1 0 17 6 14 14 0 0 1 4-17z', gold, 1.6);
const puff = solid('M-13 9a8 8 0 0 1-1-16 11 11 0 0 1 20-3 9.5 9.5 0 0 1 8 19z', china, 1.5);
const croissant =
    mirrored(solid('M14-5Q28 0 25 13 18 10 11 7z', crust, 1.4) + solid('M5-11Q16-11 19-2L13 8 4 5z', crust, 1.4)) +
    solid('M-9-11q9-5 18 0L5 6H-5z', crust, 1.4) + gleam('M-4-9h7', 1.8);
const cup =
    mirrored(rod('M9-10c12-2 9 11-1 12', gold.base, gold.outline, 2)) + solid('M-3 4h6v6l6 5H-9l6-5z', gold, 1.5) + solid('M-11-14h22C11 12-11 12-11-14z', gold, 1.5);
const wing = solid('M0 8C-14 10-27 0-28-16q8 4 12 4-4-5-4-11Q-8-14 2-8z', china, 1.5) + line('M-18-3q7 3 13 3', china.dark, 1.3);
const sprinkles = ['#ffd23f', '#ff8ac0', '#6fe0ff', '#fff', '#9be24a'];
const rainbow = ['#ff5f6d', '#ffa53a', '#ffe14d', '#6fd85a', '#4ab4ff', '#a678ff'];

export const frames = {
    9010: frame(ring(pine, 9) + shine),
    9011: frame(ring(green, 7) + mirrored(along(9, () => sprig(green), 190, 175, 54)) + placed(lemon, [[-42, 44, 0.8], [42, 42]]) + at(22, 53, blossom(china), 0.8)),
    9012: frame(
        ring(pink) + along(22, () => disc(0, 0, 5.6, ballOf(china), edge(pink.dark, 1)), 0, 360, 57.5) +
            at(-38, -40, bow(ruby), 0.56, -42) + placed(strawberry, [[28, 49, 0.85, 14], [46, 38, 1.1, -20]]),
    ),
    9013: frame(
        ring(china, 12) + stripes(red.base, 12, 4, 0.42) + shine + along(4, () => rod('M0-6V6', pine.light, pine.outline, 2), 19) +
            at(42, 43, solid(star(5, 20, 9, 4), orange, 1.6) + times(5, index => disc(...polar(8, index * 72), 1.4, '#fff3dc')), 1, 14),
    ),
    9014: frame(
        ring(pine, 14) + along(14, () => oval(0, 0, 9, 5.4, chocolate.base), 0, 360, 56) + hoop(chocolate.base, 9, 'transform="scale(.96)"') + shine +
            along(22, index => at(0, index % 2 ? 2 : -1, rect(-3, -1.2, 6, 2.4, 1.2, sprinkles[index % 5]), 1, index * 67), 0, 360, 54),
    ),
    9015: frame(
        ring(navy, 12) + along(16, index => (index % 2 ? disc(0, 0, 1.3, '#fff') : sparkle(0, 0, 0.34))) +
            at(-42, -41, moon, 1.1) + placed(puff, [[-34, 49, 0.9], [38, 48]]) + at(50, 30, goldStar, 0.42, 14),
    ),
    9016: frame(ring(pine) + along(20, () => at(0, 0, oval(0, 0, 10, 5.4, faceOf(pine), edge(pine.outline, 1.3)), 1, 28)) + at(0, 46, croissant, 1.3)),
    9017: frame(along(18, () => flame, 0, 360, 52) + hoop(red.outline, 8, 'transform="scale(.92)"') + hoop(faceOf(red), 5, 'transform="scale(.92)"') + along(18, () => flame, 10, 360, 52) + mirrored(at(19, 50, chilli, 1.05, -8))),
    9018: frame(ring(steel) + shine + mirrored(along(6, () => sprig(gold), 205, 115, 54)) + placed(goldStar, [[-22, 50, 0.42, -14], [22, 50, 0.42, 14], [0, 47, 0.56]])),
    9019: frame(
        ring(china, 12) + hoop('#2c2e3f', 6.6, 'transform="scale(1.055)" stroke-linecap="butt" stroke-dasharray="7.2 7.2"') +
            hoop('#2c2e3f', 6, 'transform="rotate(7.5) scale(.945)" stroke-linecap="butt" stroke-dasharray="7.2 7.2"') +
            solid('M-38 42h76l-6 8 6 9h-76l6-9z', violet, 1.6) + at(0, 45, cup, 1.15),
    ),
    9020: frame(
        hoop('#5843ad', 16) + times(6, index => disc(0, 0, 60.5 - index * 2.2, 'none', edge(rainbow[index], 2.5))) +
            placed(puff, [[-37, 44, 1.05], [37, 44, 1.05]]) + at(0, 52, heart, 0.4) + twinkles([[44, -44, 0.9], [-52, -30, 0.55]]),
    ),
    9101: frame(
        ring(gold, 12) + shine + along(12, index => path('M0-4.5 4 0 0 4.5-4 0z', index % 2 ? ruby.base : '#45cdff', edge(gold.outline, 1))) +
            mirrored(at(-14, 50, wing, 1.15, -14)) + at(0, 49, gem, 0.56) + at(0, -45, crown, 0.54),
    ),
    9102: frame(
        ring(navy, 12) + along(12, index => (index % 2 ? disc(0, 0, 2, '#ffe27a') : at(0, 0, goldStar, 0.2))) +
            at(0, 45, ticket(foils.gold), 0.27, -8),
    ),
    // Of the full albums.
    9200: frame(
        ring(pink, 12) + along(16, index => (index % 2 ? disc(0, 0, 2.2, '#fff') : at(0, 0, heart, 0.16))) + shine +
            mirrored(at(-13, 45, back, 0.11, -20)) + at(0, 45.5, back, 0.12) + placed(blossom(china), [[-32, 47, 1.1], [32, 47, 1.1]]) + at(0, 54, goldStar, 0.3),
    ),
    9201: frame(
        ring(gold, 13) + shine + along(16, index => (index % 2 ? disc(0, 0, 2.4, ballOf(ruby), edge(gold.outline, 1)) : at(0, 0, goldStar, 0.2))) +
            mirrored(at(-14, 44, back, 0.115, -22)) + at(0, 44.5, back, 0.125) + at(0, 53, goldStar, 0.36) + at(0, -44, crown, 0.6) + twinkles([[46, -40, 0.7], [-50, -36, 0.5]]),
    ),
};
