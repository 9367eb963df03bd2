/*
 * Keeps a store's bytes in memory with the ranges written since the last save, and turns these
 * into journal entries and back. Write and Resize note what changes, PutChanges copies it into an
 * entry, and ForgetChanges starts anew once that is written. TakeChanges replays an entry, so it
 * must read the fields in the order in which PutChanges puts them.
 */
#include "framework/database/StoreBytes.h"

#include <algorithm>
#include <cstring>
#include <stdexcept>

using EntryText::Put, EntryText::Take, EntryText::TakeText;

std::string_view EntryText::TakeText(std::string_view& entry, std::size_t length)
{
    if (length > entry.size()) throw std::out_of_range("the entry is too short");
    const std::string_view text = entry.substr(0, length);
    entry.remove_prefix(length);
    return text;
}

void StoreBytes::Write(std::int64_t address, std::span<const std::uint8_t> bytes)
{
    // The range must lie within the present length. Writing what is there already notes nothing,
    // so it costs no room in the journal.
    if (bytes.empty() || std::memcmp(m_bytes.data() + address, bytes.data(), bytes.size()) == 0) return;
    std::memcpy(m_bytes.data() + address, bytes.data(), bytes.size());
    const std::int64_t end = address + std::ssize(bytes);
    // Writes that follow each other grow one range: 0 to 4 and then 4 to 8 become 0 to 8.
    if (!m_changes.empty() && m_changes.back().end == address)
        m_changes.back().end = end;
    else
        m_changes.push_back({address, end});
}

void StoreBytes::Resize(std::int64_t length)
{
    const std::int64_t before = std::ssize(m_bytes);
    if (length == before) return;
    // 100 bytes cut to 40 and grown to 80 note 40. The replay cuts to 40 as well before it grows,
    // so the bytes from 40 on become 0 there too, instead of keeping their old values.
    m_shortest = std::min(m_hasNewLength ? m_shortest : before, length);
    m_hasNewLength = true;
    m_bytes.resize(static_cast<std::size_t>(length));
}

void StoreBytes::ForgetChanges()
{
    m_changes.clear();
    m_hasNewLength = false;
}

std::vector<StoreBytes::Range> StoreBytes::ChangedRanges() const
{
    std::vector<Range> all = m_changes, merged;
    std::ranges::sort(all, {}, &Range::begin);
    for (Range range : all)
    {
        range.end = std::min(range.end, std::ssize(m_bytes)); // it may have been cut off since
        // Sorted by their begin, ranges that overlap or touch are joined: 0 to 8 and 4 to 12 give
        // 0 to 12. One that was cut off completely is dropped.
        if (!merged.empty() && range.begin <= merged.back().end)
            merged.back().end = std::max(merged.back().end, range.end);
        else if (range.begin < range.end)
            merged.push_back(range);
    }
    return merged;
}

void StoreBytes::PutChanges(std::string& entry) const
{
    const std::int64_t length = std::ssize(m_bytes);
    const std::vector<Range> ranges = ChangedRanges();
    Put(entry, m_hasNewLength ? m_shortest : length);
    Put(entry, length);
    Put(entry, static_cast<std::uint32_t>(ranges.size()));
    for (const auto& [begin, end] : ranges)
    {
        Put(entry, begin);
        Put(entry, end);
        entry.append(reinterpret_cast<const char*>(m_bytes.data()) + begin, static_cast<std::size_t>(end - begin));
    }
}

void StoreBytes::TakeChanges(std::string_view& entry)
{
    for (int i = 0; i < 2; i++) m_bytes.resize(Take<std::uint64_t>(entry)); // the shortest length, then the last one
    for (auto ranges = Take<std::uint32_t>(entry); ranges > 0; ranges--)
    {
        const auto begin = Take<std::uint64_t>(entry), end = Take<std::uint64_t>(entry);
        const std::string_view bytes = TakeText(entry, end - begin);
        if (end > m_bytes.size()) throw std::out_of_range("the entry writes past the store's end");
        bytes.copy(reinterpret_cast<char*>(m_bytes.data()) + begin, bytes.size());
    }
}
