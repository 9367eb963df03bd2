// Draws the entries of a folder's pictures.mjs side by side, at twice their size:
//     node art/preview_pictures.mjs FOLDER OUT.png
import { writeFileSync } from 'node:fs';
import { renderAsync } from '@resvg/resvg-js';
import { findFiles } from './files.mjs';
import { readPictures } from './pictures.mjs';
import { readSvg } from './svg.mjs';

const [folder, out] = process.argv.slice(2);
const [zoom, sheetWidth, gap] = [2, 900, 10];

const pictures = (await readPictures(`${folder}/pictures.mjs`)).map(({ svg }) => readSvg(svg));
const [cellWidth, cellHeight] = ['width', 'height'].map(side => Math.max(...pictures.map(picture => picture[side])) + gap);
const columns = Math.max(1, Math.floor(sheetWidth / cellWidth));
const cells = pictures.map(
    ({ text }, index) => `<g transform="translate(${(index % columns) * cellWidth} ${Math.floor(index / columns) * cellHeight})">${text}</g>`,
);
const size = `width="${columns * cellWidth}" height="${Math.ceil(pictures.length / columns) * cellHeight}"`;
const sheet = await renderAsync(`<svg xmlns="http://www.w3.org/2000/svg" ${size}>${cells.join('')}</svg>`, {
    background: '#8a8098',
    fitTo: { mode: 'zoom', value: zoom },
    font: { loadSystemFonts: false, fontFiles: findFiles('build/art/fonts', /Baloo2.*latin\.ttf$/) },
});
writeFileSync(out, sheet.asPng());
