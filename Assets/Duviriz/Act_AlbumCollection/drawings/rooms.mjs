// Where album stars are spent, soft as it is behind everything: 1600 by 1080, of which phones show the middle 720.
import {
    at, blur, disc, down, each, edge, faceOf, faint, group, line, material, materials, mix, path, radial, rect, star, times,
} from '../../../../art/drawing/screens.mjs';
import { goldStar } from '../../../../art/drawing/treasure.mjs';
import { starChests } from './treasures.mjs';

const { gold } = materials;
const soft = drawing => at(0, 180, group(drawing, blur(2.2)));
const shelf = (x, y, width, timber, things) => at(x, y, things + rect(-width / 2, 0, width, 18, 6, faceOf(timber), edge(timber.outline, 2.5)) + rect(-width / 2 + 10, 18, width - 20, 12, 0, timber.outline, faint(0.3)));
const boards = (y, light, dark) => rect(-20, y, 1640, 940 - y, 0, down(`${dark}, ${light}`)) +
    times(19, index => {
        const [far, near] = [(index - 9) * 84, (index - 9) * 230];
        const reach = Math.min(1, (800 - Math.abs(far)) / Math.max(1, Math.abs(near - far))); // up to the picture's edge
        return line(`M${800 + far} ${y}L${800 + far + (near - far) * reach} ${y + (940 - y) * reach}`, mix(light, dark, 0.7), 4);
    });

const night = material('#a08cf4', '#6a4ad8', '#40249c', '#28126a');
export const treasury = () => soft(
    rect(-20, -200, 1640, 800, 0, radial('#8a6cf0, #5030b4 .55, #2c1470', 0.5, 0.45, 0.7)) +
        times(8, column => times(6, row => path(star(4, 20, 9, 3), '#b8a0ff', `transform="translate(${40 + column * 190 + (row % 2) * 95} ${-130 + row * 110})"`, faint(0.22)))) +
        each([60, 480, 1120, 1540], x => rect(x - 36, -200, 72, 800, 8, down('#c8b4ff, #7a5ce0'), edge('#3c1f94', 3)) + rect(x - 50, 560, 100, 34, 8, faceOf(gold), edge(gold.outline, 3))) +
        shelf(270, 300, 300, night, at(-70, 0, starChests[0], 0.5) + at(74, 0, starChests[1], 0.5)) + shelf(1330, 300, 300, night, at(-74, 0, starChests[1], 0.5) + at(70, 0, starChests[2], 0.5)) +
        shelf(270, 490, 300, night, at(-60, 0, starChests[2], 0.5) + at(70, -24, goldStar, 1.2)) + shelf(1330, 490, 300, night, at(-70, -24, goldStar, 1.2) + at(56, 0, starChests[0], 0.5)) +
        boards(590, '#a06ad8', '#5a2ca0') + disc(800, 330, 520, radial('#fff0b060, #ffd86a20 .6, #ffd86a00')),
);
