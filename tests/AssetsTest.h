/*
 * Gives a test its own overlay folder below the temporary directory. The constructor registers it,
 * the helpers write and remove files in it, and the destructor unregisters it before deleting it.
 */
#pragma once

#include "SceneTest.h"
#include "engine/assets/Assets.h"
#include "engine/system/Files.h"

// A scene in which the assets that the test writes override the game's own.
class AssetsTest : public SceneTest
{
protected:
    AssetsTest()
    {
        Assets::ForgetUnused();
        Assets::AddOverlay(m_folder);
    }
    ~AssetsTest() override
    {
        Assets::RemoveOverlay(m_folder);
        Files::Remove(m_folder);
    }

    void Write(const std::string& address, const std::string& text) { WriteFile(m_folder + "/" + address, text); }
    void WriteTable(const std::string& name, const std::string& rows)
    {
        // The rows go between the brackets as they are, so the caller writes the commas between
        // them.
        Write("Assets/Duviriz/CD/Assets/" + name + ".asset", "{\"data\":[\n" + rows + "\n]}\n");
    }
    void Remove(const std::string& address) { Files::Remove(m_folder + "/" + address); }
    void RemoveTable(const std::string& name) { Remove("Assets/Duviriz/CD/Assets/" + name + ".asset"); }
    static void WriteFile(const std::string& file, const std::string& text)
    {
        // The folder is what precedes the last slash: "a/b" for "a/b/c.json".
        Files::MakeFolder(file.substr(0, file.rfind('/')));
        Files::Write(file, text);
    }

private:
    std::string m_folder = testing::TempDir() + "assets";
};
