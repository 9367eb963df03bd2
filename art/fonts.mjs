// Unpacks the fonts of the packages for the game to read, and lists their fallback order.
import { readFileSync } from 'node:fs';
import { inflateSync } from 'node:zlib';

const baloo = (letters, weight) => `baloo-2/files/baloo-2-${letters}-${weight}-normal.woff`;
const notoThai = weight => `noto-sans-thai/files/noto-sans-thai-thai-${weight}-normal.woff`;
const unpacked = {
    'Baloo2-Bold-letters.ttf': { file: baloo('latin', 700), first: 0x20, last: 0x7e },
    'Baloo2-Bold-latin.ttf': { file: baloo('latin', 700) },
    'Baloo2-Bold-latin-ext.ttf': { file: baloo('latin-ext', 700) },
    'Baloo2-Heavy-letters.ttf': { file: baloo('latin', 800), first: 0x20, last: 0x7e },
    'Baloo2-Heavy-latin.ttf': { file: baloo('latin', 800) },
    'Baloo2-Heavy-latin-ext.ttf': { file: baloo('latin-ext', 800) },
    'NotoThai-Bold.ttf': { file: notoThai(700) },
    'NotoThai-Heavy.ttf': { file: notoThai(900) },
};

const cjk = index => ({ file: '/usr/share/fonts/opentype/noto/NotoSansCJK-Bold.ttc', index });
const japanese = cjk(0);
const korean = cjk(1);
const simplified = cjk(2);
const traditional = cjk(3);

// A family "…-Heavy" is the same language in titles and on buttons.
const families = { ...familiesOf('Bold', ''), ...familiesOf('Heavy', '-Heavy') };

function familiesOf(weight, suffix) {
    const latin = [`Baloo2-${weight}-latin.ttf`, `Baloo2-${weight}-latin-ext.ttf`];
    const thai = `NotoThai-${weight}.ttf`;
    // In Chinese, Japanese and Korean, quotes, dots and dashes are as wide as the signs around them: they come from there.
    const letters = `Baloo2-${weight}-letters.ttf`;
    return {
        [`Baloo2${suffix}`]: [...latin, simplified, thai],
        [`NotoSC${suffix}`]: [letters, simplified, ...latin, thai],
        [`NotoTC${suffix}`]: [letters, traditional, ...latin, thai],
        [`NotoJP${suffix}`]: [letters, japanese, ...latin, thai],
        [`NotoKR${suffix}`]: [letters, korean, ...latin, thai],
        [`NotoThai${suffix}`]: [...latin, thai, simplified],
    };
}

export function makeFonts(output) {
    for (const [name, { file, first, last }] of Object.entries(unpacked)) {
        const font = readWoff(readFileSync(`node_modules/@fontsource/${file}`));
        if (first) font.tables.set('cmap', keepLetters(font.tables.get('cmap'), first, last));
        output.write(`fonts/${name}`, writeTtf(font));
    }
    output.write('fonts/fonts.json', JSON.stringify(families, null, 1));
}

function readWoff(woff) {
    const tables = new Map();
    for (let i = 0, at = 44; i < woff.readUInt16BE(12); i++, at += 20) {
        const [start, packedLength, length] = [4, 8, 12].map(field => woff.readUInt32BE(at + field));
        const data = woff.subarray(start, start + packedLength);
        tables.set(woff.toString('latin1', at, at + 4), packedLength < length ? inflateSync(data) : data);
    }
    return { kind: woff.readUInt32BE(4), tables };
}

function writeTtf({ kind, tables }) {
    const step = Math.floor(Math.log2(tables.size));
    const range = 16 << step;
    const head = Buffer.alloc(12 + 16 * tables.size);
    head.writeUInt32BE(kind, 0);
    [tables.size, range, step, 16 * tables.size - range].forEach((value, i) => head.writeUInt16BE(value, 4 + 2 * i));

    const parts = [head];
    let at = 12;
    let start = head.length;
    for (const [tag, data] of tables) {
        const padded = Buffer.concat([data, Buffer.alloc(-data.length & 3)]);
        let sum = 0;
        for (let i = 0; i < padded.length; i += 4) sum = (sum + padded.readUInt32BE(i)) >>> 0;
        head.write(tag, at, 'latin1');
        [sum, start, data.length].forEach((value, i) => head.writeUInt32BE(value, at + 4 + 4 * i));
        parts.push(padded);
        at += 16;
        start += padded.length;
    }
    return Buffer.concat(parts);
}

// A font's cmap table, with only the code points from `first` to `last` left in it.
function keepLetters(cmap, first, last) {
    const glyphs = Array.from({ length: last - first + 1 }, (_, i) => glyphOf(cmap, first + i));
    // One table for Unicode (platform 3, encoding 1) at byte 12, in the plainest format: a glyph for each letter.
    const words = [0, 1, 3, 1, 0, 12, 6, 10 + 2 * glyphs.length, 0, first, glyphs.length, ...glyphs];
    const table = Buffer.alloc(words.length * 2);
    words.forEach((word, i) => table.writeUInt16BE(word, i * 2));
    return table;
}

function glyphOf(cmap, letter) {
    const word = at => cmap.readUInt16BE(at);
    for (let i = 0; i < word(2); i++) {
        const table = cmap.readUInt32BE(8 + 8 * i);
        if (word(table) !== 4) continue; // the format of all letters that two bytes can hold: ranges of them
        const size = word(table + 6);
        for (let end = table + 14; end < table + 14 + size; end += 2) {
            const start = end + size + 2;
            const delta = start + size;
            const offset = delta + size;
            if (letter > word(end)) continue;
            if (letter < word(start)) return 0;
            if (!word(offset)) return (letter + word(delta)) & 0xffff;
            const glyph = word(offset + word(offset) + 2 * (letter - word(start)));
            return glyph && (glyph + word(delta)) & 0xffff;
        }
    }
    return 0;
}
