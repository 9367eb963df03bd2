#pragma once

#include <cstdint>
#include <functional>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

// File access. A failure is false or none, and one line in the log; for a write that goes on failing, only the first time.
//
// "It isn't there" and "it can't be read now", as on a network folder that sleeps, or after a backup was copied back by another
// user, are two answers. What can't be read is never taken for missing, nor written over until it could be read.
namespace Files
{
std::optional<std::string> Read(const std::string& file);
std::optional<std::string> ReadIfThere(const std::string& file); // a missing one isn't logged
// Atomic: after a crash the file holds either the old bytes or the new ones. Surviving a power cut as well costs some
// milliseconds for the sync; data that is written often and kept elsewhere too need only survive the process.
enum class Outlives { Phone, Game };
bool Write(const std::string& file, std::string_view bytes, Outlives what = Outlives::Phone);
// For a small text on a full disk, where no new file finds room: it takes the place of the old one, and blanks that of the rest. A
// kill can't leave half of it, but a power cut can.
bool WriteOver(const std::string& file, std::string text);
bool WritePrivate(const std::string& file, std::string_view bytes); // for the owner's eyes only

bool Exists(const std::string& path);                        // surely
bool IsMissing(const std::string& path);                     // surely
bool IsLink(const std::string& path);                        // surely
std::vector<std::string> List(const std::string& folder);    // names, sorted; a missing folder is an empty one
bool MakeFolder(const std::string& folder);                  // and those above it
std::uintmax_t RoomIn(const std::string& folder);            // free bytes; without a limit when that isn't known
bool Rename(const std::string& from, const std::string& to); // atomic, also for a folder
bool Remove(const std::string& path);                        // recursive; a missing path counts as removed

// For the headless driver, which lets the game die after each change: whoever changes the player's files calls it then.
inline std::function<void()> afterChange;
inline void NoteChange()
{
    if (afterChange) afterChange();
}
} // namespace Files
