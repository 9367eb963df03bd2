#pragma once

#include <cstdint>
#include <span>
#include <string>
#include <string_view>
#include <vector>

// A store's bytes in memory. It notes what changes, so that only this has to be saved.
class StoreBytes
{
public:
    StoreBytes() = default;
    explicit StoreBytes(std::span<const std::uint8_t> bytes) : m_bytes(bytes.begin(), bytes.end()) {}

    std::span<const std::uint8_t> All() const { return m_bytes; }
    void Write(std::int64_t address, std::span<const std::uint8_t> bytes);
    void Resize(std::int64_t length); // new bytes are 0

    // ---- for the journal

    bool HasChanged() const { return m_hasNewLength || !m_changes.empty(); }
    void ForgetChanges();
    // Appends them to an entry.
    void PutChanges(std::string& entry) const;
    // Takes them from the front of an entry, and makes them here. Repeating some of the last entries in their order
    // changes nothing. Throws std::out_of_range when the entry is too short.
    void TakeChanges(std::string_view& entry);

private:
    struct Range
    {
        std::int64_t begin, end;
    };
    std::vector<Range> ChangedRanges() const; // in order, without overlaps

    std::vector<std::uint8_t> m_bytes;
    std::vector<Range> m_changes;
    bool m_hasNewLength = false;
    std::int64_t m_shortest = 0; // its length in between, if that is new
};

// Numbers and texts in an entry, for this machine only.
namespace EntryText
{
template <class T>
void Put(std::string& entry, T number)
{
    entry.append(reinterpret_cast<const char*>(&number), sizeof number);
}
std::string_view TakeText(std::string_view& entry, std::size_t length);
template <class T>
T Take(std::string_view& entry)
{
    T number;
    TakeText(entry, sizeof number).copy(reinterpret_cast<char*>(&number), sizeof number);
    return number;
}
} // namespace EntryText
