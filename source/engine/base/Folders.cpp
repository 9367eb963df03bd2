#include "engine/base/Folders.h"

#include <filesystem>
#include <utility>

namespace
{
std::string player = ".", sharedCloud;

struct Places
{
    std::string game, art;
};

// The program knows no fixed path, so that its folder can be moved: an installed one lies beside share/, and one of a
// checkout in build/PRESET/.
Places FindPlaces()
{
    std::error_code error;
    const std::filesystem::path program = std::filesystem::read_symlink("/proc/self/exe", error).parent_path();
    const std::filesystem::path installed = program.parent_path() / "share/velkomarun";
    if (std::filesystem::exists(installed, error)) return {installed, installed};
    const std::filesystem::path checkout = program.parent_path().parent_path();
    return {checkout, checkout / "build/art"};
}

const Places& Found()
{
    static const Places places = FindPlaces();
    return places;
}
} // namespace

std::string Folders::Game(const char* file) { return Found().game + file; }
std::string Folders::Art(const char* file) { return Found().art + file; }
std::string Folders::Player(const char* file) { return player + file; }
void Folders::SetPlayer(std::string folder) { player = std::move(folder); }
std::string Folders::Cloud() { return sharedCloud.empty() ? Player("/phone/cloud") : sharedCloud; }
void Folders::SetCloud(std::string folder) { sharedCloud = std::move(folder); }
