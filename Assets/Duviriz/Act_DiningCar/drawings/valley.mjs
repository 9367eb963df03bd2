// An autumn evening in the mountains. Things stand on 0,0.
import { cloudBank } from '../../../../art/drawing/festive.mjs';
import { at, disc, down, each, edge, glow, line, path, placed, rect, seededRandom, times } from '../../../../art/drawing/screens.mjs';

// 200 wide and 150 high at a scale of 1, with snow that catches the light.
export const peak = (rock = '#8a78c0', haze = '#f4b8b0', snow = '#fff0ea') =>
    path('M-130 0-40-104-18-132Q0-156 16-130L44-86 130 0z', down(`${rock}, ${haze}`)) + path('M6-148Q12-140 16-130L44-86 130 0H40Q30-60 6-148z', '#4a3a8a2e') +
    path('M-40-104-18-132Q0-156 16-130L40-92 26-100 18-82 4-98-8-76-20-96-32-88z', snow) + path('M6-148Q12-140 16-130L40-92 26-100 18-82Q16-120 6-148z', '#b8a4e070');

export const fir = (light = '#5aa888', dark = '#1f5a58') =>
    rect(-5, -14, 10, 16, 2, '#6a3a2c') + each([[-8, 34], [-34, 28], [-58, 20]], ([y, reach]) => path(`M0 ${y - 44}L${reach} ${y}Q0 ${y + 12} ${-reach} ${y}z`, down(`${light}, ${dark}`), edge('#123c40', 2)));

export const forest = (width, count, seed, light, dark, size = 1) => {
    const random = seededRandom(seed);
    return times(count, index => at(((index + random(0.1, 0.9)) / count) * width, random(-6, 8), fir(light, dark), (size * random(0.8, 1.25)).toFixed(2)));
};

const hill = (points, colour) => path(points, down(colour));

export const dusk = (top, horizon, width = 1640) =>
    rect(-20, top, width, horizon - top + 10, 0, down('#5a5ac0, #b07ad0 .35, #ff9a8a .72, #ffd890'));

// 1600 by 1080, of which phones show the middle 720: peaks, a lake and a viaduct.
export const valley =
    dusk(-20, 620) + glow(960, 560, 420, 300, '#fff0b0') + disc(960, 520, 60, '#fffae0') +
    placed(cloudBank('#ffd8d0'), [[300, 300, 1.5], [1240, 260, 1.2], [760, 200, 0.8], [1500, 420, 1]]) +
    placed(peak(), [[180, 640, 2.4], [620, 650, 1.7], [1300, 640, 2.7]]) + placed(peak('#a08ad0', '#ffc8b4'), [[420, 640, 1.3], [1040, 640, 1.1], [1560, 640, 1.6]]) +
    hill('M-20 640Q200 560 460 620T940 606 1620 590V1100H-20z', '#d88a6a, #b86a68') + at(-10, 660, forest(620, 20, 3, '#8a7898', '#5a4a7c', 0.8)) + at(1060, 650, forest(560, 18, 8, '#8a7898', '#5a4a7c', 0.8)) +
    hill('M-20 720Q260 640 640 716T1240 700 1620 690V1100H-20z', '#f0a848, #c87440') +
    path('M424 808C440 760 560 762 640 752S860 726 960 752 1140 764 1150 806 1010 862 860 852 700 872 600 856 414 850 424 808z', down('#ffe0b0, #e0a0c0 .5, #8a8ad0'), edge('#fff0d0', 7)) + line('M560 786h120M760 816h160M900 778h90', '#ffffffb0', 4) +
    at(-10, 850, forest(400, 8, 5, '#4a9a80', '#1c5454', 1.7)) + at(1240, 850, forest(380, 8, 11, '#4a9a80', '#1c5454', 1.7)) +
    hill('M-20 900Q300 820 800 880T1620 850V1100H-20z', '#c8a040, #6a7838') + line('M60 950l-5-16M64 950l4-18M420 930l-5-16M424 930l4-18M980 940l-5-16M984 940l4-18M1420 930l-5-16M1424 930l4-18', '#f4dc80', 4);
