// The way to the next world: a steamer with the cook on board, and the coast that she is bound for.
import { arm, cook, hands, left, moods } from '../../../../art/drawing/cook.mjs';
import {
    across, at, clip, disc, down, each, glow, group, line, materials, oval, path, picture, placed, polar, radial, rect, sheer, times, twinkles,
} from '../../../../art/drawing/screens.mjs';
import { cloud, gulls, palm } from '../../GameMap/base/drawings/nature.mjs';
import { steamer } from '../../GameMap/base/drawings/props.mjs';

const ray = index => `M470 116L${polar(112, index * 22 - 84).map((far, axis) => far + [470, 116][axis]).join(' ')} ${polar(112, index * 22 - 74).map((far, axis) => far + [470, 116][axis]).join(' ')}z`;
const rays = path(times(8, ray), '#fff8c8', sheer(0.55));
const slope = (outline, light, dark) => path(outline, across(`${light}, ${light} .4, ${dark}`));
const far =
    slope('M318 122q30-26 58-24 26-56 62-64 38 6 54 50 26-16 46-2 36 6 60 40z', '#e0a0dc', '#a078d0') +
    slope('M356 122q40-30 74-14 20-26 44-20 34 8 46 34z', '#ffc0a8', '#e088a8') + slope('M470 122q30-26 60-18 34 4 50 18z', '#ffd8a0', '#f0a890');
const ripples = each([[40, 150, 70], [170, 172, 90], [330, 146, 60], [404, 168, 120], [540, 140, 50], [20, 176, 40]], ([x, y, length]) =>
    line(`M${x} ${y}h${length}`, '#ffffff90', 3.5));
const waving = cook({ mood: moods.joyful, lean: 4, behind: left(arm([84, 96], [104, 52], hands.open)) + arm([84, 96], [104, 52], hands.open) });

const voyage =
    rect(0, 0, 620, 200, 0, down('#5fb4f6, #bfe8ff .45, #ffe9b8 .62')) + rays + glow(470, 116, 120, 90, '#fff6b0') + disc(470, 104, 38, radial('#fffdf0, #ffe88a')) +
    placed(cloud('#fff', '#cfe2fa'), [[92, 62, 0.62], [300, 44, 0.42], [586, 56, 0.5]]) + far +
    rect(0, 120, 620, 80, 0, down('#6fd6ea, #2b8fd6')) + line('M420 128h104M436 137h78M452 146h44', '#fff6c8', 4) + ripples +
    at(212, 172, steamer, 1.08) + group(at(304, 88, waving, 0.4), clip(path('M230 0H380V128L334 122 296 134H230z', '#000'))) +
    at(30, 210, oval(22, -6, 82, 24, materials.straw.light) + oval(14, -12, 70, 18, '#8ad450')) + at(62, 190, palm(6), 0.9) + at(88, 194, palm(12), 0.62) +
    at(392, 50, gulls, 0.8) + twinkles([[540, 34, 0.9], [392, 98, 0.6]]);

export default { voyage: picture(620, 200, group(voyage, clip(rect(5, 5, 610, 187, 21, '#000'))), { density: 1.5 }) };
