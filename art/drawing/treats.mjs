// Cold and sweet things of the summer. They stand on 0,0, and are about 130 high.
import {
    at, ballOf, clip, disc, each, edge, faceOf, faint, gleam, group, line, material, materials, mirrored, oval, path, placed, radial, rect,
    rod, round, sideOf, solid, times,
} from './screens.mjs';

const { gold, ivory, orange, pine, pink, red, yellow } = materials;
export const vanilla = material('#fffdf0', '#fff0c8', '#f0cf90', '#b08038');
export const berry = material('#ffd0e4', '#ff86b6', '#dc4a86', '#962458');
export const mintCream = material('#e4fff4', '#a0ecd0', '#54c09c', '#1f7a62');
export const cocoaCream = material('#c08458', '#8a5030', '#5e3018', '#3a1a0a');

const cherry = disc(0, -7, 9, ballOf(red), edge(red.outline, 2)) + line('M1-15q4-12 14-14', '#4f8a2e', 2.6) + gleam('M-4-11q1-3 4-4', 2, 0.9);
const scoop = cream => round(solid('M-29 4q-6-34 29-38 35 4 29 38-6 8-12 1-6 8-12 1-5 7-11 0-6 7-12-1-6 6-11-1z', cream, 2.2, ballOf), 4, '#7a2a3a');
const glassEdge = '#7ab0d0';

export const lolly = (flavours = [red, orange, yellow]) => {
    const ice = 'M-34-30V-100Q-34-136 0-136T34-100V-30Q34-22 26-22H-26Q-34-22-34-30z';
    const layers = each([[-140, 52], [-90, 34], [-57, 40]], ([y, height], index) => rect(-40, y, 80, height, 0, faceOf(flavours[index])));
    return rect(-9, -34, 18, 40, 9, sideOf(pine), edge(pine.outline, 2.2)) +
        round(group(layers, clip(path(ice, '#000'))) + line(ice, flavours[0].outline, 2.6), 6, '#7a0c2a') +
        mirrored(rect(9, -112, 8, 74, 4, '#fff', faint(0.28))) + gleam('M-24-98q2-16 12-22', 5, 0.8);
};

export const milkshake = (shake = berry) => {
    const glass = 'M-34-94H34L22-14H-22z';
    return oval(0, -4, 30, 8, '#dff2ff', edge(glassEdge, 2.4)) + rect(-7, -16, 14, 12, 3, '#eaf7ff', edge(glassEdge, 2)) + rod('M14-90 30-146', red.base, red.outline, 6) +
        path(glass, sideOf(shake), edge(glassEdge, 2.8)) + times(5, index => line(`M${-22 + index * 11}-90L${-15 + index * 7.5}-18`, '#fff', 2.4, faint(0.3))) + gleam('M-24-82l6 50', 5, 0.7) +
        round(solid('M-38-92q-6-16 12-18 0-16 16-18 2-12 14-16 6 12 14 16 14 4 10 18 16 4 10 18-38 14-76 0z', vanilla, 2.2), 4, '#8a5a2a') + at(-6, -136, cherry);
};

export const sundae = (sauce = cocoaCream) =>
    oval(0, -4, 32, 8, '#dff2ff', edge(glassEdge, 2.4)) + rect(-6, -24, 12, 22, 3, '#eaf7ff', edge(glassEdge, 2)) +
    at(-26, -72, scoop(berry), 0.96) + at(26, -72, scoop(mintCream), 0.96) + at(0, -88, scoop(vanilla), 1.08) +
    round(solid('M-24-98q2-28 24-30 22 2 24 30-4 8-8 0-3 14-8 2-4 6-8-2-4 16-10 1-4 6-8-3-3 7-6 2z', sauce, 2), 3, '#1a0800') +
    solid('M-58-74H58Q50-26 0-20-50-26-58-74z', material('#f4fbff', '#cfeafc', '#9cc8e4', glassEdge), 2.6) + gleam('M-44-64q4 20 16 28', 5, 0.95) +
    at(0, -124, cherry) + at(34, -112, rect(-5, -34, 11, 44, 3, faceOf(pine), edge(pine.outline, 2)), 1, 22);

export const bananaSplit = () =>
    round(solid('M-76-60Q-90-36-62-22H62Q90-36 76-60L60-34H-60z', yellow, 2.4), 4, '#8a5a00') +
    at(-36, -46, scoop(berry)) + at(36, -46, scoop(cocoaCream)) + at(0, -52, scoop(vanilla), 1.12) + at(0, -90, cherry) + at(-38, -80, cherry, 0.7) + at(38, -80, cherry, 0.7) +
    solid('M-82-44Q0-18 82-44 74-8 0-8T-82-44z', material('#e8fbff', '#a8e0f6', '#62b0dc', '#2a74a8'), 2.6) + gleam('M-66-34q12 14 30 17', 4.5, 0.95) + oval(0, -4, 34, 7, '#a8e0f6', edge('#2a74a8', 2.2));

export const candyFloss = (sugar = pink, cone = ivory) => {
    const puffs = [[-26, -86, 28], [26, -88, 28], [0, -116, 30], [-18, -62, 24], [20, -62, 24], [0, -84, 32]];
    return solid('M-20-52H20L3 0h-6z', cone, 2.4, sideOf) + line('M-14-40 10-26M-10-24 6-14', red.base, 5) +
        each(puffs, ([x, y, radius]) => disc(x, y, radius + 2.6, sugar.dark)) + each(puffs, ([x, y, radius]) => disc(x, y, radius, ballOf(sugar))) +
        line('M-34-92q14-18 32-8M2-122q16 0 20 14M-16-60q18 8 34-4', '#fff', 4, faint(0.6));
};

// A jug of lemonade.
export const pitcher = () => {
    const glass = 'M-38-108H34L42-112 36-92 40-12Q40 0 28 0h-62Q-46 0-46-12z';
    const slice = disc(0, 0, 15, '#fffbe0', edge(yellow.dark, 3)) + times(6, index => at(0, 0, path('M0-2-5-11h10z', yellow.base), 1, index * 60));
    return rod('M40-84c34-2 34 54 2 54', '#cfeafc', glassEdge, 8) + path(glass, '#eaf8ff', faint(0.75)) +
        group(rect(-50, -84, 100, 90, 0, radial('#fff7a0, #ffd84a', 0.35, 0.3, 0.9)) + rect(-50, -88, 100, 9, 0, '#fffbd0') +
            placed(slice, [[-18, -62], [16, -40, 0.9], [-20, -20, 0.8]]) + placed(rect(-9, -9, 18, 18, 4, '#ffffffb0'), [[18, -72, 1, 14], [22, -14, 0.9, -12]]), clip(path(glass, '#000'))) +
        line(glass, glassEdge, 2.8) + gleam('M-32-96v60', 6, 0.8) + at(-36, -106, slice, 1.1) + at(8, -108, path('M0 0Q-14-22 0-30 14-22 0 0z', '#58b83c', edge('#27661f', 1.8)), 1, 24);
};

// ---- vans; they are 170 wide

const wheelOf = x => at(x, -14, disc(0, 0, 17, '#3c3e54', edge('#20212c', 2.4)) + disc(0, 0, 8.5, '#dfe6f0', edge('#8c9db6', 2)));
export const van = ({ paint = pink, stripe = ivory, colours = ['#ff6f94', '#fffaf0'], wares = '', sign = '' }) => {
    const body = 'M-82-18v-80q0-12 12-12H30q22 0 32 20l14 26q8 4 8 14v32q0 6-6 6h-154q-6 0-6-6z';
    return round(path(body, faceOf(paint), edge(paint.outline, 2.6)), 6, '#5a0c3a') + rect(-81, -44, 163, 12, 0, stripe.light) +
        path('M36-96q14 2 20 14l11 22H36z', faceOf(material('#eafaff', '#a8e2fa', '#5ab0e0', '#2a74a8')), edge(paint.outline, 2.4)) + gleam('M42-86v18', 3, 0.9) +
        rect(-70, -92, 92, 42, 4, '#5a2a4a', edge(paint.outline, 2.4)) + group(at(-24, -50, wares), clip(rect(-70, -92, 92, 42, 4, '#000'))) +
        rect(-76, -52, 104, 8, 3, faceOf(pine), edge(pine.outline, 2)) +
        times(6, index => path(`M${-78 + index * 18}-100h18v12a9 8 0 0 1-18 0z`, colours[index % 2], edge(paint.outline, 1.6))) +
        at(-24, -110, sign) + disc(80, -34, 5, '#fff3a6', edge(gold.outline, 1.8)) + wheelOf(-46) + wheelOf(48);
};

// On a silver stand, around its middle and 100 wide.
export const cherryCake =
    solid('M-7 26h14l5 20h-24z', materials.steel, 2.2) + oval(0, 46, 20, 5, materials.steel.base, edge(materials.steel.outline, 2.2)) + oval(0, 26, 50, 10, materials.steel.light, edge(materials.steel.outline, 2.4)) +
    solid('M-38-18V20Q0 32 38 20V-18z', material('#ffe8b0', '#f0b860', '#c88430', '#7a4414'), 2.6) + line('M-38 2q38 11 76 0', '#fff6e4', 6) +
    solid('M-40-20Q0-38 40-20 42-6 34-4 30 8 24-1 16-2 14 12 8 12 4 3-2 0-4 10-10 10-14 2-24 0-28 8-34-2-42-6-40-20z', material('#ffd0dc', '#ff8fae', '#e45a80', '#8c2848'), 2.4) +
    placed(disc(0, 0, 7, ballOf(red), edge(red.outline, 1.8)), [[-22, -28], [0, -33], [22, -28]]) + gleam('M-30-18q12-7 22-8', 3, 0.8);
