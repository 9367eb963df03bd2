// A customer is a body and a head, so that he can nod. The faces, which change with the mood, are the same size for all.
import { at, each, picture, rod } from '../../../../art/drawing/screens.mjs';
import { faces } from './drawings/faces.mjs';
import { people } from './drawings/people.mjs';

const scale = 0.66;
const layer = (drawing, left, top, width, height) => picture(width, height, at(-left, -top, drawing, scale), { density: 1.75 });
const head = drawing => layer(drawing, -72, -110, 144, 176);
const body = drawing => layer(drawing, -84, 24, 168, 76);
const face = drawing => layer(drawing, -32, -24, 64, 68);

const vein = each([0, 90, 180, 270], turn => at(0, 0, rod('M5-19Q5-5 19-5', '#ff4558', '#8a0f24', 5.5), 1, turn));

export default {
    anger: picture(52, 52, at(26, 26, vein, 0.98)),
    ...Object.fromEntries(Object.entries(people).flatMap(([name, person]) => [[`${name}_body`, body(person.body)], [`${name}_head`, head(person.head)]])),
    ...Object.fromEntries(Object.entries(faces).map(([name, drawing]) => [name, face(drawing)])),
};
