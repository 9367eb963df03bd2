import assert from 'node:assert/strict';
import { test } from 'node:test';
import { faultsOfSpelling, goneBeforeRead, readGlossary, wrongWords } from './text_rules.mjs';

test('marks and spaces that a speaker would not write are refused', () => {
    for (const [lines, fault] of [
        [{ fr: 'Froid !' }, /fr needs \\u00a0/],
        [{ fr: 'Froid\u00a0!' }],
        [{ en: "It's cold" }, /en needs ’/],
        [{ jp: '寒い!' }, /jp needs full-width/],
        [{ zhcn: '通过 3.5 关，VelkoMarun！' }],
        [{ th: 'หนาว!\u200bปิดประตู' }, /th .* after a mark/],
        [{ en: 'Cold. Shut it', th: 'หนาว\u200bปิดประตู' }, /th .* between two sentences/],
        [{ en: 'Take 3 coats. Shut it', th: 'ใส่ 3 ตัว\u200bปิดประตู' }, /th .* between two sentences/],
        [{ en: 'Cold. Shut it', th: 'หนาว ปิด\u200bประตู' }],
    ])
        assert.match(faultsOfSpelling(lines).join(), fault ?? /^$/, JSON.stringify(lines));
});

test('what goes by itself has no more words than can be read', () => {
    const lines = { en: '{0} coats!', fr: '{0} manteaux\u00a0!', jp: 'コートが{0}着！' };
    assert.deepEqual(goneBeforeRead({ ...lines, seconds: '1.22' }), []);
    assert.match(goneBeforeRead({ ...lines, seconds: '1.2' }).join(), /^in jp takes 1.22 s to read, and is gone after 1.2 s$/);
    assert.equal(goneBeforeRead({ ...lines, seconds: '1' }).length, 3);
    assert.deepEqual(goneBeforeRead(lines), [], 'this one waits for the player');
});

test('a word that the glossary calls wrong counts where the thing is meant', () => {
    const bad = [];
    const glossary = readGlossary('# Thumbs\n[like]\nen: like, not thumb\nger: Like, not Herz*\njp: いいね, not ハート\noops', line => bad.push(line));
    assert.deepEqual(bad, [6]);
    assert.match(wrongWords({ en: 'Three likes', ger: 'Drei Herzen', jp: '3ハート' }, glossary).join(), /ger says "Herzen".*"Like",in jp/);
    assert.deepEqual(wrongWords({ en: 'A heart', ger: 'Ein Herz', jp: 'ハート' }, glossary), []);
});
