// The open-air stage in the evening sun. Things stand on 0,0.
import { bulb } from '../../../../art/drawing/festive.mjs';
import {
    across, at, blur, disc, down, edge, faceOf, faint, group, line, material, materials, oval, path, radial, rect,
    seededRandom, star, times,
} from '../../../../art/drawing/screens.mjs';
import { neonBlue, neonPink, speaker } from './band.mjs';

const { gold, steel } = materials;
const deck = material('#ffe27a', '#f7b42c', '#d97a12', '#8a3a0c');

export const beam = (x, y, turn, colour, length = 300) =>
    at(x, y, path(`M-7 0H7L${length * 0.24} ${length}H${-length * 0.24}z`, down(`${colour}b0, ${colour}00`)), 1, turn);
const lantern = colour => rect(-12, -6, 24, 20, 5, faceOf(steel), edge('#5a1a34', 2)) + oval(0, 15, 12, 5, '#fff') +
    disc(0, 16, 24, radial(`${colour}c0, ${colour}00`));

const truss = (width, height = 24) =>
    line(`M0 0H${width}M0 ${height}H${width}`, '#5a1a34', 7) +
    line(`M0 0${times(Math.floor(width / 24), index => `L${(index + 1) * 24} ${index % 2 ? 0 : height}`)}`, '#5a1a34', 5) +
    line(`M0 0H${width}M0 ${height}H${width}`, '#ffe8c0', 3.5) +
    line(`M0 0${times(Math.floor(width / 24), index => `L${(index + 1) * 24} ${index % 2 ? 0 : height}`)}`, '#e8a068', 2);

export const lights = ['#ff5fc0', '#5fe0ff', '#b98aff', '#ffd84a'];
const rig = (width, count, length = 300) =>
    times(count, index => beam(((index + 0.5) * width) / count, 30, (0.5 - (index + 0.5) / count) * 64, lights[index % 4], length)) +
    truss(width) + times(count, index => at(((index + 0.5) * width) / count, 30, lantern(lights[index % 4]), 1, (0.5 - (index + 0.5) / count) * 64));

export const tower = at(0, 0, speaker(104, 150)) + at(0, -148, speaker(92, 62));

// People seen from behind, with some hands up.
function crowd(width, height, colour, seed) {
    const random = seededRandom(seed);
    const fan = index => {
        const [x, size, raised] = [index * 44 + random(-8, 8), random(0.85, 1.15), random()];
        const hand = side => line(`M${side * 16}-10Q${side * 30}-30 ${side * (18 + random(0, 8))}-64`, colour, 9);
        return at(x, height, disc(0, -34, 14, colour) + path('M-26 10Q-26-22 0-22T26 10z', colour) + (raised > 0.45 ? hand(1) : '') +
            (raised > 0.62 ? hand(-1) : ''), size);
    };
    return times(Math.ceil(width / 44) + 1, fan) + rect(-20, height - 10, width + 40, 70, 0, colour);
}

// 900 wide; the top's front edge is at y = 0.
const stage =
    oval(0, 62, 452, 34, '#0c042880') +
    path('M-330-96H330L436 0H-436z', across(`${deck.dark}, ${deck.base} .25, #ffe88a .5, ${deck.base} .75, ${deck.dark}`), edge(deck.outline, 4)) +
    line(times(9, index => `M${-264 + index * 66}-96L${-349 + index * 87} 0`), deck.outline, 2, faint(0.4)) +
    oval(0, -46, 190, 32, radial('#ffffffb0, #ffb0f060 .5, #ffb0f000')) +
    path('M-436 0H436L424 58H-424z', down(`${deck.base}, ${deck.outline}`), edge(deck.outline, 4)) +
    line('M-434 5H434', neonPink.base, 7) + line('M-434 4H434', '#ffe0f6', 2.5) + line('M-426 54H426', neonBlue.base, 5) +
    times(17, index => at(-400 + index * 50, 30, index === 8 ? path(star(5, 18, 9, 3), faceOf(gold), edge(gold.outline, 2)) : at(0, 0, bulb, 1.2)));

// The light in which an act stands: 320 by 100.
export const spot = oval(160, 50, 158, 48, radial('#ffffffc0, #ffb0f070 .5, #ffb0f000')) + oval(160, 50, 128, 32, 'none', edge('#ffc8f6', 3), faint(0.6));

// The stage, as wide as the page: 1600 by 432.
export const wideStage = () => {
    const boards = times(23, index => `M${800 + (index - 11) * 62} 0L${800 + (index - 11) * 88} 300`);
    return (
        rect(0, 0, 1600, 300, 0, down('#e88a1c, #f7b42c .45, #ffdc5c')) + line(boards, deck.outline, 2.5, faint(0.35)) +
        rect(0, 0, 1600, 110, 0, down('#d8701c, #d8701c00')) +
        rect(0, 298, 1600, 52, 0, down(`${deck.base}, ${deck.outline}`)) + line('M0 300H1600', neonPink.base, 8) + line('M0 299H1600', '#ffe0f6', 2.5) +
        line('M0 348H1600', neonBlue.base, 5) +
        times(32, index => at(25 + index * 50, 325, at(0, 0, bulb, 1.2))) +
        rect(0, 350, 1600, 82, 0, down('#d8701c, #b8441c')) + at(0, 350, crowd(1600, 72, '#8a2448', 4)) + rect(0, 380, 1600, 52, 0, down('#8a244800, #8a2448'))
    );
};

// The curtain is drawn aside act by act: its folds are pressed together, and its gathered end keeps its shape.
export const curtainEnd = 64;
export const curtain = width => {
    const folds = across('#8a0c68, #ff6fc4 .2, #c41f8c .4, #ff4fb4 .62, #a01478 .84, #e83aa0');
    const count = 10, span = (width - 40) / count;
    const swag = index => {
        const hem = `M${40 + index * span} 31q${span / 2} 88 ${span} 0`;
        return path(`${hem}V-6h${-span}z`, folds, edge(neonPink.outline, 2)) + line(hem, gold.outline, 9) + line(hem, gold.base, 5);
    };
    const gathered = 'M4-6H58Q60 30 43 62 56 84 58 116 32 126 4 116 6 84 19 62 2 30 4-6z';
    const fringe = 'M5 114q26 10 52 0';
    const tassel = line('M44 64q14 4 12 16', gold.outline, 5) + line('M44 64q14 4 12 16', gold.base, 2.5) +
        at(55, 82, path('M-6 0H6Q7 14 10 25 0 29-10 25-7 14-6 0z', faceOf(gold), edge(gold.outline, 2)) + line('M-3 6-5 24M3 6 5 24', gold.outline, 1.2, faint(0.6)) + disc(0, 0, 6, faceOf(gold), edge(gold.outline, 2)));
    return (
        times(count, swag) +
        path(gathered, folds, edge(neonPink.outline, 2.5)) + line('M20 0q2 34 9 58M42 0q-2 34-8 58M27 68Q18 90 20 112M36 68q9 22 8 44', neonPink.outline, 2, faint(0.5)) +
        line(fringe, gold.outline, 9) + line(fringe, gold.base, 5) +
        rect(15, 55, 32, 14, 6, faceOf(gold), edge(gold.outline, 2.2)) + tassel
    );
};

// The whole festival, soft: 1600 by 1080, of which phones show the middle 720.
export const festival = () =>
    at(0, 180, group(
        rect(-20, -200, 1640, 1120, 0, down('#ff8a4a, #ffb83a .4, #ffe27a .66, #f0902c')) + disc(1180, 330, 240, radial('#fffbe0, #fff0a0c0 .4, #fff0a000')) +
            path('M-20 470Q200 400 420 452T900 430 1300 452 1620 430V740H-20z', '#e07a2a') +
            at(250, 70, rig(1100, 8, 470)) + line('M256 70V560M1344 70V560', '#5a1a34', 22) + line('M256 70V560M1344 70V560', '#e8a068', 12) +
            line('M256 70V560M1344 70V560', '#5a1a34', 3, 'stroke-dasharray="12 12"') +
            at(170, 560, tower, 1.5) + at(1430, 560, tower, 1.5) +
            at(800, 560, stage, 1.16) +
            at(0, 560, crowd(1600, 118, '#7a1c44', 4)) + rect(-20, 740, 1640, 180, 0, '#7a1c44') +
            rect(-20, -200, 1640, 1120, 0, radial('#ff8a4a00 .5, #7a1c4470', 0.5, 0.5, 0.72)),
        blur(2),
    ));

export const sky = () =>
    rect(0, 0, 1600, 272, 0, down('#ff8a4a, #ffc03a .5, #fff0a0')) + disc(800, 210, 420, radial('#fffbe0, #fff0a0a0 .4, #fff0a000')) +
    path('M0 226Q200 196 420 220T900 214 1300 222 1600 206V272H0z', '#f09a34') +
    at(30, 4, rig(520, 5)) + at(1050, 4, rig(520, 5)) +
    at(110, 262, tower, 0.98) + at(548, 262, tower, 0.66) + at(1060, 262, tower, 0.66) + at(1490, 262, tower, 0.98) +
    crowd(1600, 262, '#8a2448', 9);
