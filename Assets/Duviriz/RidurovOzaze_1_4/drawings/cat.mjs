// The bar's lucky cat, who hops over to the cutting board and slices what lies on it. He is drawn around his feet.
import { at, ballOf, byLevel, contact, disc, down, each, edge, faint, gleam, line, materials, mirrored, oval, path, rect, rod, rounded } from '../../../../art/drawing/index.mjs';
import { blossom, indigo, lacquer, vermilion } from './palette.mjs';

const { gold, steel } = materials;
const fur = { light: '#ffffff', base: '#fffaf0', dark: '#e6d2c0', outline: '#6e4a3a' };
const ginger = '#ffa440';
const furry = [ballOf(fur), edge(fur.outline, 1.8)];

const eyes = {
    content: mirrored(line('M9-1q6-8 13 0', fur.outline, 2.8)),
    awake: mirrored(oval(15, -2, 4.6, 5.8, '#33201c') + disc(13.8, -4.2, 1.8, '#fff')),
};

function head(lv, look) {
    const ear = inner => path(rounded([[8, -24], [33, -44], [35, -8]], 6), inner, edge(fur.outline, 1.8)) + path(rounded([[17, -24], [30, -35], [31, -16]], 3), blossom.dark);
    const cloth = [indigo, vermilion, gold][lv - 1];
    const headband = rod('M-32-14q32-14 64 0', cloth.base, cloth.outline, 6) + line('M-22-17h0M-8-20h0M8-20h0M22-17h0', '#fff', 3) + rod('M33-14l9-7M33-14l11 3', cloth.base, cloth.outline, 4);
    return (
        ear(ginger) + at(0, 0, ear(fur.base), '-1 1') + oval(0, 0, 36, 29, ...furry) + path('M6-28q20 1 27 17-20 2-27-17z', ginger) + headband +
        at(0, 2, look) + mirrored(oval(23, 11, 6, 4, blossom.base) + line('M29 6l13-2M29 11l13 3', fur.outline, 1.2)) +
        path('M-4 13q4 11 8 0z', vermilion.base) + line('M-9 11q4 6 9-1 5 7 9 1', fur.outline, 1.8) + path('M-3.5 5h7L0 9z', blossom.dark, edge(blossom.dark, 1.5))
    );
}

function body(lv) {
    const coat = [indigo, vermilion, lacquer][lv - 1];
    return (
        rod('M22-10q22 0 17-24', ginger, fur.outline, 8) + path('M-22-52C-36-30-32-4-20-3h40C32-4 36-30 22-52z', ballOf(coat), edge(coat.outline, 1.8)) +
        path('M-11-50l-3 46h28l-3-46z', fur.base) + line('M-12-48l-3 44M12-48l3 44', lv > 2 ? gold.base : coat.light, 3.5) + mirrored(oval(15, -3, 12, 7, ...furry))
    );
}

const bell = disc(0, -35, 7, ballOf(gold), edge(gold.outline, 1.3)) + line('M0-34v5', gold.outline, 1.6);
const arm = (course, x, y) => rod(course, fur.base, fur.outline, 12) + disc(x, y, 8.5, ...furry);

function knife(lv) {
    const metal = lv > 2 ? gold : steel;
    return rect(-4, -10, 8, 22, 3, lacquer.base, edge(lacquer.outline, 1.2)) + path('M-4-10v-42q15 12 14 42z', down(`${metal.light}, ${metal.base}`), edge(metal.outline, 1.5)) + gleam('M6-14q0-16-5-26', 1.6, 0.9);
}

const figure = (lv, look, arms) => body(lv) + at(0, -68, head(lv, look)) + bell + arms;
const beckoning = lv => figure(lv, eyes.content, arm('M24-38l-4 12', 19, -24) + arm('M-24-38q-14-4-14-20', -38, -60) + disc(-38, -59, 3.6, blossom.dark));
const running = lv => figure(lv, eyes.awake, arm('M-24-38l-10 8', -36, -29) + at(42, -42, knife(lv), 1, 22) + arm('M24-38l14 0', 41, -39));
const slicing = lv =>
    figure(lv, eyes.awake, arm('M-24-36l-4 20', -28, -12) + line('M-4-26q-10 10-8 24M-13-30q-12 12-10 28', '#fff', 2.2, faint(0.8)) + at(28, -16, knife(lv), 1, -128) + arm('M24-38l6 16', 30, -19));

const tassel = x => line(`M${x} 2l${Math.sign(x) * 4} 9`, gold.base, 4);
const cushion =
    contact(2, 8, 54, 14) + path(rounded([[-36, -14], [36, -14], [46, 2], [42, 12], [-42, 12], [-46, 2]], 9), down(`${indigo.light}, ${indigo.base} .6, ${indigo.dark}`), edge(indigo.outline, 1.8)) +
    line('M-42 2h84', gold.base, 1.6) + each([-45, 45], tassel);

export const cat = { cushion, cat: byLevel(beckoning), cat_running: byLevel(running), cat_slicing: byLevel(slicing) };
