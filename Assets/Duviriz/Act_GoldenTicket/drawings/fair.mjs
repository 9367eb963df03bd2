// The funfair at night.
import {
    bigTop, bigWheel, booth, bulb, bunting, carousel, coaster, firework, hills, starrySky,
} from '../../../../art/drawing/festive.mjs';
import { at, blur, down, faint, group, oval, placed, radial, rect } from '../../../../art/drawing/screens.mjs';

const flags = ['#ff6f9c', '#ffd23e', '#5cd0ff'];

export const fairBehindTheTitle =
    starrySky(1600, 170, 55) +
    at(452, 62, firework('#ff9ad8'), 0.62) + at(1150, 52, firework('#8fe0ff'), 0.5) + at(1340, 84, firework('#ffe27a'), 0.42) +
    rect(0, 150, 1600, 122, 0, down('#ffb0d800, #ffb08a90')) +
    group(at(300, 262, coaster(300, 130, '#7a2fb0')) + at(1020, 262, coaster(360, 120, '#7a2fb0', 6)), faint(0.75)) +
    hills(1600, 250, 272, '#7a2cb0', { seed: 9, step: 200 }) +
    at(172, 262, bigWheel()) + at(306, 262, booth()) + at(540, 264, booth(['#5fd0ff', '#f4fbff'], '#1c5fa0'), 0.8) +
    at(1440, 264, bigTop()) + at(1300, 264, carousel(), 0.9) + at(1090, 264, booth(['#ff7ab0', '#fff0f6'], '#8a1d4c'), 0.8) +
    hills(1600, 263, 272, '#4a1a8c', { height: 4 }) +
    bunting([60, -6], [540, -14], 22, flags, 9) + bunting([1060, -14], [1540, -6], 22, flags, 9);

// The whole fair, soft: 1600 by 1080, of which phones show the middle 720.
export const fairground = () => {
    const sky = rect(-20, -200, 1640, 800, 0, down('#1c0a48, #4a1c94 .5, #b03f9c .78, #ff9a8a')) + at(0, -180, starrySky(1600, 520, 130, 9));
    const fireworks =
        at(520, 60, firework('#ff9ad8'), 1.5) + at(1010, 30, firework('#8fe0ff'), 1.3) + at(720, -60, firework('#ffe27a'), 1.2) +
        at(1400, 10, firework('#ff9ad8'), 1.1) + at(130, -30, firework('#8fe0ff'), 1.2);
    const rides =
        group(at(420, 566, coaster(460, 250, '#7a2fb0')) + at(760, 566, coaster(420, 200, '#7a2fb0', 6)), faint(0.8)) +
        at(0, 0, hills(1600, 552, 620, '#7a2cb0', { seed: 9, step: 200 })) +
        at(230, 600, bigWheel(), 2.1) + at(1360, 604, bigTop(), 2.1) + at(1090, 602, carousel(), 1.7) + at(540, 602, booth(), 1.7) +
        at(700, 600, booth(['#5fd0ff', '#f4fbff'], '#1c5fa0'), 1.4) + at(900, 600, booth(['#ff7ab0', '#fff0f6'], '#8a1d4c'), 1.4);
    const ground =
        rect(-20, 596, 1640, 330, 0, down('#6a2cb0, #2c1068 .6')) + oval(800, 650, 700, 60, radial('#ffb0d870, #ffb0d800')) +
        placed(bulb, Array.from({ length: 17 }, (_, index) => [index * 100, 612 + (index % 2) * 6, 1.6]));
    return at(0, 180, group(sky + fireworks + rides + ground + rect(-20, -200, 1640, 1120, 0, radial('#2c106800 .5, #14063680', 0.5, 0.5, 0.72)), blur(2)));
};
