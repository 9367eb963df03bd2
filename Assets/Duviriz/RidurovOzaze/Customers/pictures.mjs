// A customer is a body, a head that nods, and arms. The faces, which change with the mood, are the same size for all.
import { at, each, oval, picture, radial, rod } from '../../../../art/drawing/screens.mjs';
import { faces } from './drawings/faces.mjs';
import { bag } from './drawings/hands.mjs';
import { people } from './drawings/people.mjs';

const scale = 0.66;
const layer = (drawing, left, top, width, height) => picture(width, height, at(-left, -top, drawing, scale), { density: 1.75 });
const face = drawing => layer(drawing, -32, -24, 64, 68);

const picturesOf = ({ head, body, sleeve, hands }) => ({
    head: layer(head, -72, -110, 144, 176),
    body: layer(body, -84, 24, 168, 76),
    sleeve: layer(sleeve, -16, -40, 32, 56),
    ...Object.fromEntries(Object.entries(hands).map(([pose, drawing]) => [pose, layer(drawing, -20, -32, 40, 36)])),
});

const vein = each([0, 90, 180, 270], turn => at(0, 0, rod('M5-19Q5-5 19-5', '#ff4558', '#8a0f24', 5.5), 1, turn));

export default {
    anger: picture(52, 52, at(26, 26, vein, 0.98)),
    takeaway: layer(bag, -24, -40, 48, 72),
    arms_shade: picture(152, 32, oval(76, 12, 76, 12, radial('#4a1a10a0 .4, #4a1a1000')) + oval(76, 19, 34, 13, radial('#4a1a1058 .4, #4a1a1000')), { density: 1 }),
    ...Object.fromEntries(Object.entries(people).flatMap(([name, person]) => Object.entries(picturesOf(person)).map(([part, drawing]) => [`${name}_${part}`, drawing]))),
    ...Object.fromEntries(Object.entries(faces).map(([name, drawing]) => [name, face(drawing)])),
};
