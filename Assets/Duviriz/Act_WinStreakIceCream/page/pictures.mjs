// A beach kiosk in summer, turquoise and vanilla: Palette.dark="#0b5a78" .main="#22b4c8" .light="#fff3c8" .accent="#ffb86a"
// The first scoop stands on the cone's rim; each next one 62 pixels higher.
import { arm, cook, hands, left, moods } from '../../../../art/drawing/cook.mjs';
import { bunting, headerScenery } from '../../../../art/drawing/festive.mjs';
import { at, ballOf, down, edge, icon, line, material, materials, path, picture, rect, rimmed, solid } from '../../../../art/drawing/screens.mjs';

const wafer = materials.pine;
const vanilla = material('#fffbe8', '#ffeeb0', '#f2cc6c', '#a8762a');
const berry = material('#ffd0e0', '#ff8cb4', '#e0508a', '#8e2454');
const mint = material('#d8fff0', '#8fe6c8', '#4cbd9c', '#1f7a64');
const scoop = flavour => picture(150, 110, at(75, 64, solid('M-62 22C-72-60-30-60 0-60S72-60 62 22q4 16-10 16t-20-6q-10 12-26 4-14 10-28 0-14 8-24-2-16 6-16-12z', flavour, 2.5, ballOf)));

export default {
    backdrop: headerScenery(rect(0, 180, 1600, 60, 0, down('#5fe0ea, #1fa8c8')) + path('M0 232q400-24 800 0t800 0v40H0z', '#ffe2a0') + icon('beach-with-umbrella', 240, 190, 150) + icon('palm-tree', 1440, 160, 200) + bunting([0, -4], [540, -8], 20, ['#ff8f6a', '#fff', '#ffd23e']) + bunting([1060, -8], [1600, -4], 20, ['#ff8f6a', '#fff', '#ffd23e'])),
    figure: picture(330, 260, at(130, 132, rimmed(cook({ mood: moods.joyful, behind: left(arm([74, 122], [90, 100], hands.open)) + arm([80, 116], [108, 66], hands.fist) }) + icon('soft-ice-cream', 112, 6, 90), '#fff', 3), 0.84), { density: 1.5 }),
    cone: picture(140, 200, at(70, 20, solid('M-58 0h116L8 168q-8 12-16 0z', wafer) + line('M-48 30 30 110M-30 0 40 74M10 0 50 40M48 30-30 110M30 0-40 74M-10 0-50 40', wafer.dark, 3) + rect(-64, -14, 128, 26, 12, down(wafer.light + ', ' + wafer.base), edge(wafer.outline, 2.5)))),
    scoop_1: scoop(vanilla),
    scoop_2: scoop(berry),
    scoop_3: scoop(mint),
    backdrop_full: picture(1600, 720, rect(0, 0, 1600, 720, 0, down('#8fe8f5, #d8fbff .5, #35c4d8 .52, #7fe8e8 .72, #ffe9b0 .74, #ffdc94')), { density: 0.5 }),
};
