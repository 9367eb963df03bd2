/*
 * Manages the slots of one block: where they start, which are occupied, and how records take and
 * free them. Occupancy is kept in memory only and is worked out from the records. For that,
 * ReadBlock must come first and occupy the heads, then ClaimContinuation the rest of their chains,
 * and DeleteOrphans last, because it zeroes whatever record is still unclaimed. From then on
 * GetFreeRecord and DeleteRecord keep the occupancy up to date.
 */
#include "framework/database/ZQKVBlock.h"

#include "framework/database/ZQKVDatabaseDebug.h"

#include <array>

namespace
{
// Covers a block from its first slot to its end: 16384 - 64 = 16320 bytes.
constexpr std::array<std::uint8_t, ZQKVBlock::BLOCK_SIZE - ZQKVBlock::DATA_START_ADDR> EMPTY_BLOCK_DATA{};

std::int64_t SlotSize(ZQKVBlockState state)
{
    return state == ZQKVBlockState::DynamicData ? ZQKVRecord::RECORD_SIZE_BYTES : ZQKVRecord::RECORD_SIZE_BASIC;
}
} // namespace

ZQKVBlockState ZQKVBlock::GetBlockState(const ZQKVDataStream& stream, std::int64_t index)
{
    const auto state = stream.Read<ZQKVBlockState>(AddressOf(index));
    return state == ZQKVBlockState::BasicData || state == ZQKVBlockState::DynamicData ? state : ZQKVBlockState::Empty;
}

std::int64_t ZQKVBlock::SlotSizeAt(const ZQKVDataStream& stream, std::int64_t address)
{
    return SlotSize(GetBlockState(stream, IndexOf(address)));
}

ZQKVBlock::ZQKVBlock(ZQKVDataStream& stream, std::int64_t index, ZQKVBlockState state)
    : m_stream(&stream), m_index(index), m_state(state)
{
}

void ZQKVBlock::Init()
{
    // The block ends where the next one begins. The stream must reach that far before anything is
    // written into it.
    if (AddressOf(m_index + 1) > m_stream->Length()) m_stream->Resize(AddressOf(m_index + 1));
    ClearBlock(); // the file may have ended with a part of a block
    m_stream->Write(AddressOf(m_index), m_state);
}

void ZQKVBlock::ClearBlock()
{
    // Slot 0 has the same address for both slot sizes. The state byte in front of it stays, so the
    // block keeps its kind.
    m_stream->WriteBytes(SlotAddress(0), EMPTY_BLOCK_DATA);
    m_occupied.reset();
}

// ---- opening

void ZQKVBlock::ReadBlock(ZQKVKeyIndex& keys)
{
    m_occupied.reset();
    for (std::size_t slot = 0; slot < SlotCount(); slot++)
    {
        const std::optional<ZQKVRecord> record = ZQKVRecord::Read(*m_stream, SlotAddress(slot));
        if (!record || IsContinuation(record->DataType())) continue;
        // A chain needs large slots. A head in a small one stays unoccupied, so DeleteOrphans
        // removes it.
        if (IsChainHead(record->DataType()) && m_state != ZQKVBlockState::DynamicData) continue;
        const std::optional<std::string> key = record->ReadKey();
        if (!key) continue;
        // The first record read with a key wins. A later one gets no slot, and is thus an orphan
        // as well.
        if (keys.try_emplace(*key, *record).second)
            m_occupied.set(slot);
        else
            ZQKVDatabaseDebug::LogError("KV数据库,数据Key重复！File:" + m_stream->Name() + ",Key:" + *key);
    }
}

std::optional<ZQKVRecord> ZQKVBlock::ClaimContinuation(std::int64_t address, ZQKVDataType type)
{
    const std::optional<std::size_t> slot = SlotAt(address);
    // A slot can be claimed once, so a chain that runs into itself or into another chain stops
    // here.
    if (m_state != ZQKVBlockState::DynamicData || !slot || m_occupied[*slot]) return std::nullopt;
    const ZQKVRecord record(*m_stream, address);
    if (record.DataType() != type) return std::nullopt;
    m_occupied.set(*slot);
    return record;
}

void ZQKVBlock::DeleteOrphans()
{
    for (std::size_t slot = 0; slot < SlotCount(); slot++)
        if (auto record = ZQKVRecord::Read(*m_stream, SlotAddress(slot)); record && !m_occupied[slot]) record->Delete();
}

// ---- slots

std::optional<ZQKVRecord> ZQKVBlock::GetFreeRecord()
{
    for (std::size_t slot = 0; slot < SlotCount(); slot++)
    {
        if (m_occupied[slot]) continue;
        // Occupied before the caller has written anything, so that a second call gets another
        // slot.
        m_occupied.set(slot);
        return ZQKVRecord(*m_stream, SlotAddress(slot));
    }
    ZQKVDatabaseDebug::LogError("KV数据库,无法获取可用的记录！File:" + m_stream->Name() + ",区块索引：" +
                                std::to_string(m_index));
    return std::nullopt;
}

ZQKVBlock::Link ZQKVBlock::DeleteRecord(std::int64_t recordAddress)
{
    std::int64_t address = recordAddress;
    do {
        const std::optional<std::size_t> slot = SlotAt(address);
        if (!slot || !m_occupied[*slot])
        {
            ZQKVDatabaseDebug::LogError("KV数据库,删除数据出现错误,无法找到区块:" + std::to_string(m_index) +
                                        ",地址对应的数据记录，File:" + m_stream->Name() +
                                        ",addr:" + std::to_string(address));
            return {};
        }
        // Freed before going on, so a chain that leads back to a deleted slot ends with the error
        // above instead of running in circles.
        m_occupied.reset(*slot);
        address = ZQKVRecord(*m_stream, address).Delete();
    } while (IndexOf(address) == m_index);
    // For a chain through blocks 3, 3 and 5, block 3 frees two slots and returns 5 with the
    // address there. An address before the first block gives -1, the same index as after an error.
    return {IndexOf(address), address};
}

std::size_t ZQKVBlock::SlotCount() const
{
    // Without slots, an Empty block counts as full, and SlotAt finds nothing in it.
    if (m_state == ZQKVBlockState::Empty) return 0;
    return m_state == ZQKVBlockState::BasicData ? DATA_BLOCK_BASIC_COUNT : DATA_BLOCK_BYTES_COUNT;
}

std::int64_t ZQKVBlock::SlotAddress(std::size_t slot) const
{
    return AddressOf(m_index) + DATA_START_ADDR + static_cast<std::int64_t>(slot) * SlotSize(m_state);
}

std::optional<std::size_t> ZQKVBlock::SlotAt(std::int64_t address) const
{
    if (address < SlotAddress(0) || address >= SlotAddress(SlotCount())) return std::nullopt;
    const std::int64_t offset = address - SlotAddress(0);
    // An address in the middle of a slot is refused, since a record read from there would be made
    // of parts of others.
    if (offset % SlotSize(m_state) != 0) return std::nullopt;
    return static_cast<std::size_t>(offset / SlotSize(m_state));
}
