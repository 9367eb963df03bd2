import assert from 'node:assert/strict';
import { test } from 'node:test';
import { checkEventLists, checkLayers, checkTextIds, checkVersion } from './structure.mjs';

const layers = '# lowest first\nengine\nmap/progress\nlevel\nmap\nevents/*\n';
const headers = ['engine/a.h', 'map/progress/a.h', 'level/a.h', 'map/a.h', 'events/race/a.h', 'events/hunt/a.h'];

for (const [name, includes, fault] of [
    ['downwards', { 'level/b.cpp': 'map/progress/a.h', 'events/race/b.cpp': 'events/hunt/a.h' }],
    ['upwards', { 'level/b.cpp': 'map/a.h' }, /level\/b.cpp includes map\/a.h, of a higher layer/],
    ['by a relative path', { 'level/b.cpp': '../map/a.h' }, /no path below source/],
    ['from nowhere', { 'misc/b.cpp': 'engine/a.h' }, /in no layer/],
    ['in a circle', { 'events/race/b.cpp': 'events/hunt/a.h', 'events/hunt/b.cpp': 'events/race/a.h' }, /each other/],
])
    test(`an include ${name}`, () => {
        const sources = Object.entries(includes).map(([file, header]) => [file, `#include "${header}"\n`]);
        const faults = checkLayers(new Map([...headers.map(header => [header, '']), ...sources]), layers);
        assert.match(faults.join('\n'), fault ?? /^$/);
    });

test('angle brackets hide no include', () => {
    const files = new Map([['map/a.h', ''], ['level/b.cpp', '#include <vector>\n#include <map/a.h>\n']]);
    assert.deepEqual(checkLayers(files, layers), ['source/level/b.cpp includes map/a.h, of a higher layer']);
});

test('a text that nobody has written is reported', () => {
    const files = new Map([['a.cpp', 'Show(9100001); Show(9303190 + phase);'], ['b.cpp', 'constexpr int Ok = 9100022;']]);
    assert.deepEqual(checkTextIds(files, new Set([9100001, 9303191])), [
        'source/b.cpp names the text 9100022, which no *.texts file has',
    ]);
});

test('an event that a list lacks is reported', () => {
    const rows = [['Race', 107], ['Season_Fair', 105], ['Seasonal', 109], ['Pack', 106]].map(([resourceName, PopupType]) => ({ resourceName, PopupType }));
    assert.deepEqual(checkEventLists(rows, new Map([['list.md', '| `Race` | `Season_…` |']])), [
        'list.md has no row for the event Seasonal',
    ]);
});

test('each place that names another version is reported, and a version that is no newer than the last', () => {
    const faultsOf = (latest, version, versionCode) => checkVersion(new Map([
        ['CMakeLists.txt', 'cmake_minimum_required(VERSION 3.25)\nproject(Game VERSION 1.2.0 LANGUAGES CXX)\n'],
        ['package/changelog', `velkomarun (${latest}) stable\n  * News.\n\nvelkomarun (1.1.10) stable\n`],
        ['Assets/GameCfg/Resources/gcfg.json', JSON.stringify({ version, versionCode })],
    ]));
    assert.deepEqual(faultsOf('1.2.0', 'v1.2.0', 10200), []);
    assert.deepEqual(faultsOf('1.1.9', 'v1.1.0', 10110), [
        'package/changelog begins with version 1.1.9, not 1.2.0',
        'Assets/GameCfg/Resources/gcfg.json has the version v1.1.0, not v1.2.0',
        'Assets/GameCfg/Resources/gcfg.json has the versionCode 10110, not 10200',
        'package/changelog has version 1.1.9 after 1.1.10',
    ]);
});
