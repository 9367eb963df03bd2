// A small theatre with a wheel of fortune: Palette.dark="#4a0f3a" .main="#c2255c" .light="#ffe0b0" .accent="#ffb02e"
// The sectors, of ../map/Sprites, turn in `wheel_rim`, on `stand`, under `hub` and `pointer`.
import { coinHeap } from '../../../../art/drawing/coins.mjs';
import { arm, cook, hands, left, moods } from '../../../../art/drawing/cook.mjs';
import { bulb, headerScenery, starrySky } from '../../../../art/drawing/festive.mjs';
import { epaulettes, showCoat, topHat } from '../../../../art/drawing/outfits.mjs';
import { patternOf } from '../../../../art/drawing/patterns.mjs';
import {
    across, at, ballOf, disc, down, edge, faceOf, faint, gleam, line, material, materials, path, picture, placed, polar, radial,
    rect, rimmed, shade, sideOf, solid, star, times, twinkles,
} from '../../../../art/drawing/screens.mjs';
import { chest, gem, gift, goldStar, heart } from '../../../../art/drawing/treasure.mjs';

const { gold, red } = materials;
const velvet = material('#ff6f86', '#d8284e', '#8e1038', '#4e0624');
const plum = material('#a86ae0', '#6c2cb4', '#451684', '#280a54');

// ---- the theatre

const folds = across('#8e1038, #e83a5e .14, #a0163f .26, #ee4a68 .42, #96123a .56, #e83a5e .7, #8e1038 .84, #c4244c');
const tassel = solid('M-5-4h10l4 26q-9 5-18 0z', gold, 1.8) + disc(0, -6, 6.5, ballOf(gold), edge(gold.outline, 1.6)) +
    line('M-4 4l-2 17M0 4v19M4 4l2 17', gold.outline, 1.2);
const fringe = (course, width) => line(course, gold.outline, width + 3) + line(course, gold.base, width) + line(course, gold.light, 2.5, 'stroke-dasharray="1 7"');

const curtain =
    path('M-90 0H236Q232 110 128 178 96 198 92 204 104 232 132 280H-90z', '#2a041890', 'transform="translate(14 4)"') +
    path('M-90 0H236Q232 110 128 178 96 198 92 204 104 232 132 280H-90z', folds, edge(velvet.outline, 2.5)) +
    line('M40 0Q60 120 58 190M96 0Q108 100 76 190M150 0Q152 100 92 190M200 0Q190 100 108 188M60 214q6 30 4 60M84 214q18 34 26 60', velvet.outline, 3, faint(0.35)) +
    fringe('M236 0Q232 110 128 178', 7) + solid('M40 186q30 14 62-4l8 20q-36 22-74 6z', gold, 2.4) + at(100, 210, tassel, 1.2);

const swag = width =>
    path(`M0-10h${width}v14Q${width / 2} 96 0 4z`, folds, edge(velvet.outline, 2.2)) +
    line(`M${width * 0.1} 0Q${width / 2} 62 ${width * 0.9} 0M${width * 0.2} 0Q${width / 2} 36 ${width * 0.8} 0`, velvet.outline, 2.5, faint(0.4)) +
    fringe(`M0 4Q${width / 2} 96 ${width} 4`, 6);

const spotlight = (x, turn) => at(x, -10, path('M-16 0h32l90 300h-212z', down('#fff3b070, #fff3b000')), 1, turn);
const footlight = disc(0, 0, 26, radial('#ffe98ab0, #ffb04a00')) + path('M-14 6a14 13 0 0 1 28 0z', faceOf(gold), edge(gold.outline, 2)) + disc(0, 0, 6, '#fffbe6');

const theatre =
    starrySky(1600, 200, 40, 12) +
    spotlight(360, 10) + spotlight(560, 24) + spotlight(1040, -24) + spotlight(1240, -10) +
    rect(0, 232, 1600, 40, 0, down('#ffb866, #c86a2c')) +
    times(20, index => line(`M${800 + (index - 10) * 74} 232L${800 + (index - 10) * 92} 272`, '#8a3a1c', 2, faint(0.6))) +
    at(520, 246, coinHeap(120, 44, 0.62, 6)) + at(1080, 246, coinHeap(130, 50, 0.62, 3)) +
    placed(gem, [[470, 238, 0.6, -14], [1146, 238, 0.62, 12], [1012, 240, 0.5, -8]]) +
    at(70, 0, curtain) + at(1530, 0, curtain, '-1 1') +
    times(8, index => at(index * 200, -16, swag(200))) + times(7, index => at(200 + index * 200, -6, tassel, 1.1)) +
    times(11, index => at(300 + index * 100, 264, footlight, 0.8));

// ---- the wheel

const lamp = lit => disc(0, 0, 17, velvet.outline) + disc(0, 0, 14, lit ? radial('#fff, #fff6c0 .5, #ffd23e') : radial('#ffe0ec, #ff8fb0 .6, #e0456e')) +
    disc(0, 0, 28, radial(lit ? '#fff3a6a0 .3, #ffd23e00' : '#ffb0c860 .3, #ff8fb000'));
const ring = (radius, colour, width) => disc(0, 0, radius, 'none', edge(colour, width));
// Turned by one lamp, it looks as if they blinked; so it is lit from all sides.
const rim =
    ring(346, gold.outline, 66) + ring(346, radial('#c87a0e .84, #ffcb3d .87, #fff0a0 .9, #ffcb3d .95, #c87a0e', 0.5, 0.5, 0.545), 58) +
    ring(346, velvet.outline, 40) + ring(346, radial('#a0163f .87, #e83a5e .92, #a0163f .97', 0.5, 0.5, 0.545), 34) +
    ring(373, '#fff', 3) + ring(319, gold.outline, 3) +
    times(24, index => at(...polar(346, index * 15 + 7.5), lamp(index % 2)));

const standPost = x => solid(`M${x * 0.36 - 20} 0h40L${x + 26} 172h-52z`, plum, 4, sideOf) + line(`M${x * 0.36} 10L${x} 160`, gold.base, 5);

const coat = { hat: topHat(plum), clothes: showCoat(plum, red) + epaulettes };
const armOf = (elbow, wrist, hand = hands.open) => arm(elbow, wrist, hand, '', plum, gold);

// What a spin may bring, at the hostess's feet.
const winnings =
    at(0, 0, coinHeap(380, 56, 0.86, 9)) + at(-124, -10, gift(red), 0.8, -8) + at(118, -8, gift(plum), 0.74, 9) +
    at(0, -8, chest(velvet, at(0, 12, coinHeap(104, 52, 0.62, 4)) + at(0, -48, heart, 0.66, -6) + placed(gem, [[-40, -10, 0.62, -16], [42, -12, 0.62, 14]])), 1.12) +
    placed(gem, [[-72, -6, 0.8, -12], [74, -2, 0.72, 14], [170, 2, 0.62, -8]]);

export default {
    winnings: picture(440, 212, at(220, 194, shade(0, 4, 214, 16) + rimmed(winnings, '#fff3c8', 3)) + twinkles([[60, 70, 1.2], [378, 58, 1.4], [250, 24, 1]]), { density: 1.25 }),
    pattern: patternOf(path(star(5, 20, 10, 3), '#fff')),
    backdrop: headerScenery(theatre),
    // The hostess from head to foot; she points at the wheel on her right.
    host: picture(384, 504, at(212, 208, shade(0, 220, 84) +
        rimmed(cook({ ...coat, mood: moods.joyful, lean: -4, behind: left(armOf([78, 110], [130, 66])) +
        armOf([92, 132], [66, 152], hands.fist) }), '#fff3c8', 3), 1.24), { density: 1.25 }),
    wheel_rim: picture(764, 764, at(382, 382, rim), { density: 1.25 }),
    pointer: picture(96, 124, at(48, 44, at(3, 6, path('M0 74C-12 40-40 22-40-2a40 38 0 0 1 80 0C40 22 12 40 0 74z', '#2a0418', faint(0.35))) +
        solid('M0 74C-12 40-40 22-40-2a40 38 0 0 1 80 0C40 22 12 40 0 74z', gold, 4) + solid('M0 58C-9 32-29 17-29-2a29 28 0 0 1 58 0C29 17 9 32 0 58z', red, 3) +
        disc(0, -3, 13, radial('#fff, #fff6c0 .5, #ffd23e'), edge(red.outline, 3)) + gleam('M-22-8q3-12 13-16', 4)), { density: 1.5 }),
    hub: picture(156, 156, at(78, 75, disc(0, 7, 68, '#2a0418', faint(0.35)) + disc(0, 3, 67, gold.outline) + disc(0, 0, 66, faceOf(gold), edge(gold.outline, 4)) +
        disc(0, 0, 51, ballOf(velvet), edge(gold.outline, 4)) + at(0, -1, goldStar, 1.45) + gleam('M-56-18q10-28 36-38', 5, 0.8)), { density: 1.5 }),
    stand: picture(440, 232, at(220, 6, shade(0, 208, 214, 16) + standPost(-120) + standPost(120) + solid('M-176 168h352l20 26q-196 18-392 0z', plum, 4) +
        solid('M-206 192q206 18 412 0v12q-206 22-412 0z', gold, 3) + times(9, index => at(-152 + index * 38, 182, bulb, 0.9))), { density: 1.25 }),
};
