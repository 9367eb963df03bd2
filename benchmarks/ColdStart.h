#pragma once

#include "Driver.h"
#include "engine/assets/AtlasPage.h"
#include "engine/system/Files.h"

#include <optional>
#include <string>

// Replaces the running game by a new player's, with no picture in memory.
inline void ColdStart(std::optional<Driver>& driver, const std::string& playerFolder)
{
    driver.reset();
    Files::Remove(playerFolder);
    for (std::uint64_t frame = 0; frame <= AtlasPage::FramesUntilRelease; frame++) AtlasPage::EndFrame();
    driver.emplace(World{}, playerFolder);
}
