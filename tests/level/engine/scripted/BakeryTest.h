/*
 * Sets up a small kitchen on disk and gives tests short notations for its script and its foods.
 * The constructor copies the bakery's tables and prefab into the level's folder; WriteScript and
 * EditLooks then overwrite single files there, so a test calls them before the level opens. Put
 * fills slots of the open level, so it comes after.
 */
#pragma once

#include "engine/base/Format.h"
#include "engine/base/ReadWhole.h"
#include "level/CookingTest.h"

// The scripted test kitchen. bakery/script.mjs names its devices and foods, and has its script. Level 1 has no customers.
class BakeryTest : public CookingTest
{
protected:
    BakeryTest()
    {
        const std::string bakery = Folders::Game("/tests/level/engine/scripted/bakery/") + Folder;
        for (const std::string& table : Files::List(bakery + "CD"))
            Write(Folder + "CD/" + table, *Files::Read(bakery + "CD/" + table));
        m_looks = *Files::Read(bakery + "GameLv.prefab");
        Write(Folder + "GameLv.prefab", m_looks);
    }

    // The edit changes m_looks itself, so successive edits add up. A text that isn't in it makes
    // find return npos, and replace then throws std::out_of_range.
    void EditLooks(std::string_view text, std::string_view replacement)
    {
        Write(Folder + "GameLv.prefab", m_looks.replace(m_looks.find(text), text.size(), replacement));
    }

    // Replaces CF9 by rows such as "11: 502 20 101 500 >12", with semicolons between them: id, kind, parameters and `oa`.
    void WriteScript(const std::string& script)
    {
        std::string rows = R"({"id":9,"op":9006})";
        for (const std::string_view row : SplitList(script, ';'))
        {
            const std::vector<std::string_view> words = SplitList(row, ' ');
            rows += ",\n{\"e\":1" + Format(R"(,"id":{0},"op":{1})", words[0].substr(0, words[0].size() - 1), words[1]);
            // The parameter number is the word's place, so `>12` goes last: "11: 502 30 >12"
            // becomes id 11, op 502, p1 30 and oa 12.
            for (std::size_t i = 2; i < words.size(); i++)
                rows += words[i].starts_with('>') ? Format(R"(,"oa":{0})", words[i].substr(1))
                                                  : Format(R"(,"p{0}":{1})", i - 1, words[i]);
            rows += "}";
        }
        WriteRows("CF9", "\n" + rows + "\n");
    }

    // The reverse of On: "104 - 110x3".
    void Put(int device, std::string_view foods)
    {
        int order = 0;
        for (const std::string_view word : SplitList(foods, ' '))
        {
            // A word that is no number still uses up its slot, so "104 - 110x3" fills slots 1 and
            // 3 and leaves 2 as it was.
            ZQ_DeviceTool& slot = Slot(device, ++order);
            const std::vector<std::string_view> numbers = SplitList(word, 'x');
            int id = 0;
            if (!ReadWhole(numbers[0], id)) continue;
            slot.OnStorageFood(std::make_unique<ZQ_Food>(id, device));
            if (numbers.size() > 1) ReadWhole(numbers[1], slot.GetFood()->FoodObject()->StackCount);
        }
        Run(0.05);
    }

    template <class T>
    std::vector<T*> All() const
    {
        return level.FightMono()->GetNode().AllBelow<T>();
    }

private:
    std::string m_looks;
};
