#pragma once

#include "framework/database/ZQKVDatabaseInfo.h"
#include "framework/database/ZQKVRecord.h"

#include <bitset>
#include <unordered_map>

enum class ZQKVBlockState : std::uint8_t {
    Empty = 0,
    BasicData = 1,   // small slots, for scalars
    DynamicData = 2, // large slots, for strings and byte arrays
};

struct ZQKVKeyHash : std::hash<std::string_view>
{
    using is_transparent = void;
};
// The head record of each key.
using ZQKVKeyIndex = std::unordered_map<std::string, ZQKVRecord, ZQKVKeyHash, std::equal_to<>>;

// One block of a store file: a state byte, then slots of one size. It tracks which of its slots are occupied.
class ZQKVBlock
{
public:
    static constexpr std::int64_t BLOCK_START_ADDRESS = ZQKVDatabaseInfo::HeaderSize, BLOCK_SIZE = 16384,
                                  DATA_START_ADDR = 64;
    static constexpr std::size_t DATA_BLOCK_BASIC_COUNT = 204, DATA_BLOCK_BYTES_COUNT = 51;

    static constexpr std::int64_t AddressOf(std::int64_t index) { return BLOCK_START_ADDRESS + BLOCK_SIZE * index; }
    // The block that holds an address; -1 for those before the first block.
    static constexpr std::int64_t IndexOf(std::int64_t address)
    {
        return address < BLOCK_START_ADDRESS ? -1 : (address - BLOCK_START_ADDRESS) / BLOCK_SIZE;
    }
    // The state of a block in the file. An unknown value reads as Empty.
    static ZQKVBlockState GetBlockState(const ZQKVDataStream& stream, std::int64_t index);
    static std::int64_t SlotSizeAt(const ZQKVDataStream& stream, std::int64_t address);

    ZQKVBlock(ZQKVDataStream& stream, std::int64_t index, ZQKVBlockState state);

    ZQKVBlockState State() const { return m_state; }
    bool Full() const { return m_occupied.count() == SlotCount(); }

    // Writes the block into the file as a new, empty one.
    void Init();
    void ClearBlock(); // frees all its slots

    // Adds the block's valid heads to the index. Continuations stay free until their chain claims them.
    void ReadBlock(ZQKVKeyIndex& keys);
    // Occupies a slot for a chain: none unless a free large slot with this tag starts at the address.
    std::optional<ZQKVRecord> ClaimContinuation(std::int64_t address, ZQKVDataType type);
    void Release(std::int64_t address) { m_occupied.reset(*SlotAt(address)); } // undoes a claim
    // Zeroes records that are in the file but occupy no slot: the remains of damage or of an interrupted write.
    void DeleteOrphans();

    // Occupies the free slot with the lowest address; none when the block is full.
    std::optional<ZQKVRecord> GetFreeRecord();

    // Where a chain continues in another block.
    struct Link
    {
        std::int64_t blockIndex = -1, nxtAddress = 0;
    };
    // Deletes a record, and its chain as far as that stays within this block.
    Link DeleteRecord(std::int64_t recordAddress);

    // asleep
    void DeleteBlock(); // frees the block itself

private:
    std::size_t SlotCount() const;
    std::int64_t SlotAddress(std::size_t slot) const;
    std::optional<std::size_t> SlotAt(std::int64_t address) const; // none unless a slot starts there

    ZQKVDataStream* m_stream;
    std::int64_t m_index;
    ZQKVBlockState m_state;
    std::bitset<DATA_BLOCK_BASIC_COUNT> m_occupied;
};
