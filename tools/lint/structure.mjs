// The rules for the shape of the code: no include goes up a layer, features form no circle, no folder outgrows its
// compilation unit, each text that is named exists, each event is in the lists of events, and all files name one version. Each
// function takes the files as a Map from path to text, and returns its complaints.
import { dirname } from 'node:path';

const mostLinesInAUnit = 2500;

// The folders of layers.txt, each with its rank.
function readLayers(text) {
    const lines = text.split('\n').filter(line => line && !line.startsWith('#'));
    return lines.flatMap((line, rank) =>
        line.split(' ').map(folder => ({ rank, pattern: new RegExp(`^${folder.replaceAll('*', '[^/]+')}(?=/|$)`), folder })),
    );
}

function layerOf(file, layers) {
    const specific = ({ folder }) => folder.replaceAll('*', '').length;
    const [layer] = layers.filter(({ pattern }) => pattern.test(file)).sort((a, b) => specific(b) - specific(a));
    return layer && { rank: layer.rank, name: file.match(layer.pattern)[0] };
}

// `files` are those below source/, by the paths that includes use.
export function checkLayers(files, layersText) {
    const layers = readLayers(layersText);
    const faults = [];
    const peers = new Map(); // the layers of its own rank that each one includes
    for (const [file, text] of files) {
        const own = layerOf(file, layers);
        if (!own) faults.push(`source/${file} is in no layer of source/layers.txt`);
        for (const [, bracket, header] of own ? text.matchAll(/^\s*#\s*include\s*(["<])([^">]*)/gm) : []) {
            if (bracket === '<' && !files.has(header)) continue; // a library's
            const other = files.has(header) && layerOf(header, layers);
            if (!other) faults.push(`source/${file} includes ${header}, which is no path below source/`);
            else if (other.rank > own.rank) faults.push(`source/${file} includes ${header}, of a higher layer`);
            else if (other.rank === own.rank && other.name !== own.name)
                peers.set(own.name, new Set(peers.get(own.name)).add(other.name));
        }
    }
    const circle = findCircle(peers);
    return circle ? [...faults, `These features include each other: ${circle.join(' -> ')}`] : faults;
}

function findCircle(edges) {
    const cleared = new Set();
    const visit = (node, path) => {
        if (path.includes(node)) return [...path.slice(path.indexOf(node)), node];
        if (cleared.has(node)) return undefined;
        for (const next of edges.get(node) ?? []) {
            const circle = visit(next, [...path, node]);
            if (circle) return circle;
        }
        cleared.add(node);
    };
    return [...edges.keys()].map(node => visit(node, [])).find(Boolean);
}

export function checkUnitSizes(files) {
    const lines = new Map();
    for (const [file, text] of files)
        if (file.endsWith('.cpp')) lines.set(dirname(file), (lines.get(dirname(file)) ?? 0) + text.split('\n').length);
    return [...lines]
        .filter(([, count]) => count > mostLinesInAUnit)
        .map(([folder, count]) => `${folder} has ${count} lines in .cpp files, over ${mostLinesInAUnit}: split it by subject`);
}

// For a feature's new texts. Ids above 9400000 are free to choose.
export function nextFreeHundred(ids) {
    const last = Math.max(9400000, ...[...ids].filter(id => id < 9500000));
    return (Math.floor(last / 100) + 1) * 100;
}

// `ids` are those of the *.texts files. Headers aren't checked: Seasons.h names seasons that have no content yet.
export function checkTextIds(files, ids) {
    const faults = [];
    for (const [file, text] of files)
        for (const [, id] of file.endsWith('.cpp') ? text.matchAll(/(?<![\w.])(9[1-4]\d{5})(?![\w.])/g) : []) {
            const isBase = ids.has(Number(id) + 1); // "plus the phase", counted from 1
            if (!ids.has(Number(id)) && !isBase) faults.push(`source/${file} names the text ${id}, which no *.texts file has`);
        }
    return faults;
}

// `rows` are the schedule's, and `lists` the documents that name each event among them. There, "Season_…" is all that begin so.
export function checkEventLists(rows, lists) {
    const eventTypes = [105, 107, 109]; // those of PopupDataConfig.h
    const events = rows.filter(row => eventTypes.includes(row.PopupType)).map(row => row.resourceName);
    return [...lists].flatMap(([file, text]) => {
        const names = [...text.matchAll(/`(\w+)(…?)`/g)];
        const isNamed = event => names.some(([, name, more]) => (more ? event.startsWith(name) : event === name));
        return events.filter(event => !isNamed(event)).map(event => `${file} has no row for the event ${event}`);
    });
}

// The version that CMakeLists.txt gives is also the changelog's latest, and the build record's. That one repeats it as a number, by
// which stores tell a newer version: 1.4.6 has the `versionCode` 10406.
export const versionFiles = ['CMakeLists.txt', 'package/changelog', 'Assets/GameCfg/Resources/gcfg.json'];
export function checkVersion(files) {
    const [project, changelog, record] = versionFiles;
    const codeOf = version => version.split('.').reduce((code, part) => code * 100 + Number(part), 0);
    const [, version] = files.get(project).match(/^project\(.* VERSION ([\d.]+)/m);
    const [latest, before] = Array.from(files.get(changelog).matchAll(/^velkomarun \((.*)\)/gm), ([, released]) => released);
    const build = JSON.parse(files.get(record));
    const faults = [
        [changelog, 'begins with version', latest, version],
        [record, 'has the version', build.version, `v${version}`],
        [record, 'has the versionCode', build.versionCode, codeOf(version)],
    ].flatMap(([file, says, found, wanted]) => (found === wanted ? [] : `${file} ${says} ${found}, not ${wanted}`));
    return codeOf(latest) > codeOf(before) ? faults : [...faults, `${changelog} has version ${latest} after ${before}`];
}
