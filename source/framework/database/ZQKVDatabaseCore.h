#pragma once

#include "framework/database/ZQKVDataStream.h"
#include "framework/database/ZQKVValue.h"

#include <functional>
#include <optional>
#include <string>
#include <string_view>
#include <unordered_map>
#include <vector>

// The file is cut into blocks, and a block into slots of one size.
enum class ZQKVBlockState : std::uint8_t {
    Empty = 0,
    BasicData = 1,   // small slots, for numbers
    DynamicData = 2, // large slots, for texts and bytes, which may need several
};

// Finds room for records, writes them and frees them, in an order that leaves each key with its old or its new value
// wherever the game is killed. A record goes by the address of its first slot.
class ZQKVDatabaseCore
{
public:
    struct KeyHash : std::hash<std::string_view>
    {
        using is_transparent = void;
    };
    using Keys = std::unordered_map<std::string, std::int64_t, KeyHash, std::equal_to<>>;

    static constexpr std::int64_t HeaderSize = 1024;

    explicit ZQKVDatabaseCore(ZQKVDataStream& stream) : m_stream(stream) {}

    // Finds the records, by key, and clears what belongs to none.
    Keys ReadBlockIndex();
    void Clear();

    // The new record; 0 when there is no room for it, or its key is too long.
    std::int64_t Add(std::string_view key, ZQKVDataType type, std::span<const std::uint8_t> value);
    void Remove(std::int64_t record);

    ZQKVDataType TypeAt(std::int64_t slot) const { return m_stream.Read<ZQKVDataType>(slot); }
    static constexpr std::int64_t ValueAddress(std::int64_t record) { return record + 64; } // of a number
    // A text or bytes; none when a part is missing.
    std::optional<std::string> ReadChain(std::string_view key, std::int64_t record) const;

private:
    // Who leads to a slot: for a record's first one itself, for a further one the address of that before it. So no value
    // runs in a circle or through another one, whatever the links in the file say.
    using Leader = std::int64_t;
    static constexpr Leader Nobody = 0, Itself = -1;

    struct Block
    {
        ZQKVBlockState state = ZQKVBlockState::Empty;
        std::vector<Leader> leaders; // one for each slot
        std::size_t taken = 0;
    };
    struct Place
    {
        std::size_t block, slot;
    };

    void ReadKey(std::int64_t slot, ZQKVBlockState state, Keys& keys);
    void FollowLinks(std::int64_t record);
    std::int64_t LinkAt(std::int64_t slot) const;
    std::int64_t NextOf(std::int64_t slot) const;
    void WritePieces(ZQKVDataType type, std::span<const std::int64_t> slots, std::span<const std::uint8_t> value);
    template <class Slot>
    void WriteSlot(std::int64_t address, const Slot& slot);

    std::vector<std::int64_t> Take(ZQKVDataType type, std::size_t length);
    void Free(std::int64_t slot);
    std::optional<std::size_t> GetOrCreateBlock(ZQKVBlockState state);
    void Register(std::size_t block, ZQKVBlockState state);

    template <class Use>
    void ForEachSlot(const Use& use);
    std::int64_t AddressOf(Place place) const;
    std::optional<Place> PlaceOf(std::int64_t slot) const; // none where no slot begins
    Leader LeaderOf(std::int64_t slot) const;
    void SetLeader(std::int64_t slot, Leader leader);

    ZQKVDataStream& m_stream;
    std::vector<Block> m_blocks;      // as they lie in the file
    std::vector<std::size_t> m_order; // in which they are filled
};
