// Puts pictures of screens side by side on contact sheets:  node tools/gallery/sheets.mjs FOLDER SUFFIX NAME…
// It reads FOLDER/NAME+SUFFIX.png, and writes FOLDER/sheet+SUFFIX-01.png and so on.
import { renderAsync } from '@resvg/resvg-js';
import { existsSync, readFileSync, readdirSync, rmSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';

const columns = 3, rows = 4, cellWidth = 640, gap = 12, captionHeight = 34;
const font = { loadSystemFonts: false, fontFiles: ['build/art/fonts/Baloo2-Bold-latin.ttf'] };

const [folder, suffix, ...names] = process.argv.slice(2);
const pictureOf = name => join(folder, `${name}${suffix}.png`);

function sheet(screens) {
    const pictures = screens.map(name => readFileSync(pictureOf(name)));
    const [width, height] = [16, 20].map(offset => pictures[0].readUInt32BE(offset)); // in the PNG's header
    const cellHeight = Math.round((cellWidth * height) / width);
    const left = column => gap + column * (cellWidth + gap);
    const top = row => gap + row * (cellHeight + captionHeight + gap);
    const cells = screens.map(
        (name, i) => `<g transform="translate(${left(i % columns)} ${top(Math.floor(i / columns))})">
            <image width="${cellWidth}" height="${cellHeight}" href="data:image/png;base64,${pictures[i].toString('base64')}"/>
            <text y="${cellHeight + 26}" font-size="22" fill="#eee">${name}</text></g>`,
    );
    const size = `width="${left(Math.min(columns, screens.length))}" height="${top(Math.ceil(screens.length / columns))}"`;
    return renderAsync(`<svg xmlns="http://www.w3.org/2000/svg" ${size}>${cells.join('')}</svg>`, { font, background: '#2b2b2b' });
}

for (const file of readdirSync(folder)) if (file.replace(/-\d+\.png$/, '') === `sheet${suffix}`) rmSync(join(folder, file));

const drawn = names.filter(name => existsSync(pictureOf(name)));
const perSheet = columns * rows;
const sheets = Array.from({ length: Math.ceil(drawn.length / perSheet) }, async (_, i) => {
    const file = join(folder, `sheet${suffix}-${String(i + 1).padStart(2, '0')}.png`);
    writeFileSync(file, (await sheet(drawn.slice(i * perSheet, (i + 1) * perSheet))).asPng());
    return file;
});
console.log([...(drawn.length <= columns ? drawn.map(pictureOf) : []), ...(await Promise.all(sheets))].join('\n'));
