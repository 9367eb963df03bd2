// Collects the licences of the third-party work that is built into the game.
import { existsSync, readFileSync } from 'node:fs';
import { report } from './files.mjs';

const works = {
    'Baloo 2': 'node_modules/@fontsource/baloo-2/LICENSE',
    'Noto Sans Thai': 'node_modules/@fontsource/noto-sans-thai/LICENSE',
    'M PLUS Rounded 1c': 'node_modules/@fontsource/m-plus-rounded-1c/LICENSE',
    'Jua': 'node_modules/@fontsource/jua/LICENSE',
    'Noto Sans CJK': '/usr/share/doc/fonts-noto-cjk/copyright',
    'Instruments': '/usr/share/doc/fluid-soundfont-gm/copyright',
    'JSON for C++': '/usr/share/doc/nlohmann-json3-dev/copyright',
    'VP9 decoder': '/usr/share/doc/libvpx-dev/copyright',
};

export function collectLicences(output) {
    let text = 'These works of others are built into VelkoMarun, each under its own licence.\n\n\n';
    for (const [work, file] of Object.entries(works)) {
        if (existsSync(file)) text += `=== ${work} ===\n\n${readFileSync(file, 'utf8').trim()}\n\n\n`;
        else report(file, `expected the licence of "${work}"`);
    }
    output.write('licences.txt', text);
}
