import { line, picture } from '../../../art/drawing/screens.mjs';

// Two strokes of chalk that don't quite meet.
const chalk = (outline, width) => line(outline, '#fffdf0', width);

export default {
    chalk_circle: picture(
        200, 200,
        chalk('M100 8C44 8 8 46 8 100s38 92 92 92 92-38 92-92S152 10 92 12', 7) +
        chalk('M116 5C60 2 15 42 14 96s34 92 86 92 94-36 92-92', 3)),
};
