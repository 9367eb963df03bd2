#include "engine/base/Folders.h"

#include <gtest/gtest.h>

#include <cstdlib>
#include <filesystem>

int main(int count, char** words)
{
    testing::InitGoogleTest(&count, words);

    // testing::TempDir() is this run's alone: several may go on at the same time.
    std::string folder = std::filesystem::temp_directory_path() / "velkomarun-tests-XXXXXX";
    if (!mkdtemp(folder.data())) return EXIT_FAILURE;
    setenv("TEST_TMPDIR", (folder + "/").c_str(), 1);
    Folders::SetPlayer(folder);
    const int result = RUN_ALL_TESTS();
    std::filesystem::remove_all(folder);
    return result;
}
