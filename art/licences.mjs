// Collects the licences of the third-party work that is built into the game.
import { existsSync, readFileSync } from 'node:fs';
import { report } from './files.mjs';

const works = {
    'Icons': 'node_modules/@iconify-json/fluent-emoji/info.json',
    'Baloo 2': 'node_modules/@fontsource/baloo-2/LICENSE',
    'Noto Sans Thai': 'node_modules/@fontsource/noto-sans-thai/LICENSE',
    'Noto Sans CJK': '/usr/share/doc/fonts-noto-cjk/copyright',
    'Instruments': '/usr/share/doc/fluid-soundfont-gm/copyright',
    'JSON for C++': '/usr/share/doc/nlohmann-json3-dev/copyright',
};

export function collectLicences(output) {
    let text = 'These works of others are built into VelkoMarun, each under its own licence.\n\n\n';
    for (const [work, file] of Object.entries(works)) {
        if (existsSync(file)) text += `=== ${work} ===\n\n${readLicence(file)}\n\n\n`;
        else report(file, `expected the licence of "${work}"`);
    }
    output.write('licences.txt', text);
}

function readLicence(file) {
    const text = readFileSync(file, 'utf8').trim();
    if (!file.endsWith('info.json')) return text;
    // The icon package names its licence, but doesn't include its text.
    const { name, author, license } = JSON.parse(text);
    if (license.spdx !== 'MIT') report(file, `expected the MIT licence, found ${license.spdx}`);
    return `${name}\nCopyright ${author.name}\n\n${readFileSync('art/mit.txt', 'utf8').trim()}`;
}
