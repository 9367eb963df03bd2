#include "framework/database/ZQKVDatabaseCore.h"

#include "engine/base/Utf8.h"
#include "framework/database/ZQKVDatabaseDebug.h"

#include <algorithm>
#include <array>
#include <bit>

static_assert(std::endian::native == std::endian::little, "as the files are");

namespace
{
constexpr std::int64_t BLOCK_START_ADDRESS = ZQKVDatabaseCore::HeaderSize, BLOCK_SIZE = 16384, DATA_START_ADDR = 64;
constexpr std::size_t DATA_BLOCK_BASIC_COUNT = 204, DATA_BLOCK_BYTES_COUNT = 51;
constexpr std::size_t MostBlocks = 131072; // the address of a block has 32 bits

// The three kinds of slots, byte for byte.
#pragma pack(push, 1)
struct Head
{
    ZQKVDataType type;
    std::uint8_t keyLength;
    char key[62];
};
struct ScalarRecord
{
    Head head;
    std::uint8_t value[16];
};
struct ChainHead
{
    Head head;
    std::int32_t length;
    std::int64_t next; // the first ChainPiece, or 0
    char value[244];
};
struct ChainPiece
{
    ZQKVDataType type;
    std::int64_t next;
    char value[311];
};
#pragma pack(pop)
static_assert(sizeof(ScalarRecord) == 80 && sizeof(ChainHead) == 320 && sizeof(ChainPiece) == 320);
static_assert(offsetof(ScalarRecord, value) == ZQKVDatabaseCore::ValueAddress(0));

bool IsChain(ZQKVDataType type) { return type == ZQKVDataType::t_Bytes || type == ZQKVDataType::t_String; }
bool IsPiece(ZQKVDataType type) { return type == ZQKVDataType::t_BytesData || type == ZQKVDataType::t_StringData; }
ZQKVDataType PieceOf(ZQKVDataType type)
{
    return type == ZQKVDataType::t_Bytes ? ZQKVDataType::t_BytesData : ZQKVDataType::t_StringData;
}

std::size_t SlotSize(ZQKVBlockState state)
{
    return state == ZQKVBlockState::BasicData ? sizeof(ScalarRecord) : sizeof(ChainHead);
}
std::int64_t BlockAddress(std::size_t block)
{
    return BLOCK_START_ADDRESS + BLOCK_SIZE * static_cast<std::int64_t>(block);
}

// How many pieces a value of that many bytes needs behind its head.
std::size_t CountPieces(std::int64_t length)
{
    constexpr std::int64_t First = sizeof ChainHead::value, Others = sizeof ChainPiece::value;
    return length <= First ? 0 : static_cast<std::size_t>((length - First + Others - 1) / Others);
}

template <class T>
std::span<const std::uint8_t> BytesOf(const T& value)
{
    return {reinterpret_cast<const std::uint8_t*>(&value), sizeof value};
}

// Fills the room with the first bytes, and answers with the rest.
template <class Room>
std::span<const std::uint8_t> Fill(Room& room, std::span<const std::uint8_t> bytes)
{
    const std::size_t count = std::min(std::size(room), bytes.size());
    std::ranges::copy(bytes.first(count), std::begin(room));
    return bytes.subspan(count);
}
} // namespace

ZQKVDatabaseCore::Keys ZQKVDatabaseCore::ReadBlockIndex()
{
    Clear();
    const std::int64_t count = std::max<std::int64_t>(0, m_stream.Length() - BLOCK_START_ADDRESS) / BLOCK_SIZE;
    m_blocks.resize(std::min(static_cast<std::size_t>(count), MostBlocks));
    for (std::size_t block = 0; block < m_blocks.size(); block++)
    {
        const auto state = m_stream.Read<ZQKVBlockState>(BlockAddress(block));
        if (state == ZQKVBlockState::BasicData || state == ZQKVBlockState::DynamicData) Register(block, state);
    }

    Keys keys;
    ForEachSlot([&](std::int64_t slot, ZQKVBlockState state) { ReadKey(slot, state, keys); });
    ForEachSlot([&](std::int64_t slot, ZQKVBlockState) {
        if (LeaderOf(slot) == Itself && IsChain(TypeAt(slot))) FollowLinks(slot);
    });
    // What is left over comes from damage or a sudden end. A key's second record would come back to life as soon as the
    // first one is deleted.
    ForEachSlot([&](std::int64_t slot, ZQKVBlockState) {
        if (LeaderOf(slot) == Nobody && TypeAt(slot) != ZQKVDataType::None) Free(slot);
    });
    return keys;
}

void ZQKVDatabaseCore::ReadKey(std::int64_t slot, ZQKVBlockState state, Keys& keys)
{
    const auto head = m_stream.Read<Head>(slot);
    const bool fits = state == ZQKVBlockState::DynamicData || !IsChain(head.type);
    if (head.type == ZQKVDataType::None || IsPiece(head.type) || !fits || head.keyLength == 0) return;
    if (head.keyLength > sizeof head.key)
    {
        ZQKVDatabaseDebug::LogError("KV数据库,KeyLen长度超过62,File:" + m_stream.Name() +
                                    ",addr:" + std::to_string(slot));
        return;
    }
    const auto [key, isNew] = keys.try_emplace(Utf8::Readable({head.key, head.keyLength}), slot);
    if (isNew)
        SetLeader(slot, Itself);
    else
        ZQKVDatabaseDebug::LogError("KV数据库,数据Key重复！File:" + m_stream.Name() + ",Key:" + key->first);
}

void ZQKVDatabaseCore::FollowLinks(std::int64_t record)
{
    const ZQKVDataType type = PieceOf(TypeAt(record));
    const std::size_t count = CountPieces(m_stream.Read<ChainHead>(record).length);
    std::vector<std::int64_t> pieces;
    for (std::int64_t slot = record; pieces.size() < count; slot = pieces.back())
    {
        const std::int64_t next = LinkAt(slot);
        const std::optional<Place> place = PlaceOf(next);
        if (!place || m_blocks[place->block].state != ZQKVBlockState::DynamicData || LeaderOf(next) != Nobody ||
            TypeAt(next) != type)
        {
            // A broken chain is cut off at its head, or it would some day lead into a value that is whole.
            for (const std::int64_t piece : pieces) SetLeader(piece, Nobody);
            m_stream.Write(record + offsetof(ChainHead, next), std::int64_t{0});
            return;
        }
        SetLeader(next, slot);
        pieces.push_back(next);
    }
}

void ZQKVDatabaseCore::Clear()
{
    m_blocks.clear();
    m_order.clear();
}

// ---- records

std::int64_t ZQKVDatabaseCore::Add(std::string_view key, ZQKVDataType type, std::span<const std::uint8_t> value)
{
    const std::vector<std::int64_t> slots = Take(type, value.size());
    if (slots.empty())
    {
        ZQKVDatabaseDebug::LogError("数据:" + std::string(key) + ",DataType:" + NameOf(type) +
                                    ",写入错误，无法分配数据区！文件:" + m_stream.Name());
        return 0;
    }
    Head head{type, static_cast<std::uint8_t>(key.size()), {}};
    if (key.empty() || key.size() > sizeof head.key)
    {
        ZQKVDatabaseDebug::LogError("KV数据库,写入新的KeyLen长度超过62,Id:" + std::string(key) +
                                    ",File:" + m_stream.Name() + ",addr:" + std::to_string(slots.front()));
        for (const std::int64_t slot : slots) SetLeader(slot, Nobody);
        return 0;
    }
    std::ranges::copy(key, head.key);
    if (IsChain(type))
    {
        const std::int64_t next = slots.size() > 1 ? slots[1] : 0;
        ChainHead record{head, static_cast<std::int32_t>(value.size()), next, {}};
        WritePieces(PieceOf(type), std::span(slots).subspan(1), Fill(record.value, value));
        WriteSlot(slots.front(), record);
    }
    else
    {
        ScalarRecord record{head, {}};
        Fill(record.value, value);
        WriteSlot(slots.front(), record);
    }
    return slots.front();
}

// They are nothing until the head of their chain is there.
void ZQKVDatabaseCore::WritePieces(ZQKVDataType type, std::span<const std::int64_t> slots,
                                   std::span<const std::uint8_t> value)
{
    for (std::size_t i = 0; i < slots.size(); i++)
    {
        ChainPiece piece{type, i + 1 < slots.size() ? slots[i + 1] : 0, {}};
        value = Fill(piece.value, value);
        WriteSlot(slots[i], piece);
    }
}

// The type comes last: until it is there, the slot is free for whoever opens the file.
template <class Slot>
void ZQKVDatabaseCore::WriteSlot(std::int64_t address, const Slot& slot)
{
    const std::span<const std::uint8_t> bytes = BytesOf(slot);
    m_stream.WriteBytes(address + 1, bytes.subspan(1));
    m_stream.Write(address, bytes.front());
}

void ZQKVDatabaseCore::Remove(std::int64_t record)
{
    for (std::int64_t slot = record, next; slot != 0; slot = next)
    {
        next = NextOf(slot);
        Free(slot);
    }
}

std::optional<std::string> ZQKVDatabaseCore::ReadChain(std::string_view key, std::int64_t record) const
{
    const auto head = m_stream.Read<ChainHead>(record);
    const auto length = static_cast<std::size_t>(std::max(head.length, 0));
    std::string value(head.value, std::min(length, sizeof head.value));
    for (std::int64_t slot = NextOf(record); value.size() < length; slot = NextOf(slot))
    {
        if (slot == 0)
        {
            const char* const what =
                head.head.type == ZQKVDataType::t_Bytes ? "读入Bytes出错,ID:" : "读入String出错,ID:";
            ZQKVDatabaseDebug::LogError(what + std::string(key) + "，数据块不正确，文件:" + m_stream.Name());
            return std::nullopt;
        }
        const auto piece = m_stream.Read<ChainPiece>(slot);
        value.append(piece.value, std::min(length - value.size(), sizeof piece.value));
    }
    return value;
}

// Where the file says that a value goes on, which can be anywhere.
std::int64_t ZQKVDatabaseCore::LinkAt(std::int64_t slot) const
{
    const ZQKVDataType type = TypeAt(slot);
    if (IsChain(type)) return m_stream.Read<std::int64_t>(slot + offsetof(ChainHead, next));
    return IsPiece(type) ? m_stream.Read<std::int64_t>(slot + offsetof(ChainPiece, next)) : 0;
}

// Where it does go on; 0 at its end.
std::int64_t ZQKVDatabaseCore::NextOf(std::int64_t slot) const
{
    const std::int64_t link = LinkAt(slot);
    return LeaderOf(link) == slot ? link : 0;
}

// ---- room

// All the slots that a value needs, or none.
std::vector<std::int64_t> ZQKVDatabaseCore::Take(ZQKVDataType type, std::size_t length)
{
    const ZQKVBlockState state = IsChain(type) ? ZQKVBlockState::DynamicData : ZQKVBlockState::BasicData;
    std::vector<std::int64_t> slots;
    while (slots.size() < 1 + CountPieces(static_cast<std::int64_t>(length)))
    {
        const std::optional<std::size_t> block = GetOrCreateBlock(state);
        if (!block)
        {
            for (const std::int64_t slot : slots) SetLeader(slot, Nobody);
            return {};
        }
        const std::vector<Leader>& leaders = m_blocks[*block].leaders;
        const auto free = static_cast<std::size_t>(std::ranges::find(leaders, Nobody) - leaders.begin());
        const Leader leader = slots.empty() ? Itself : slots.back();
        slots.push_back(AddressOf({*block, free}));
        SetLeader(slots.back(), leader);
    }
    return slots;
}

void ZQKVDatabaseCore::Free(std::int64_t slot)
{
    static constexpr std::array<std::uint8_t, sizeof(ChainHead)> EMPTY_RECORD_DATA{};
    const std::size_t size = SlotSize(m_blocks[PlaceOf(slot)->block].state);
    m_stream.Write(slot, ZQKVDataType::None);
    m_stream.WriteBytes(slot, std::span(EMPTY_RECORD_DATA).first(size));
    SetLeader(slot, Nobody);
}

std::optional<std::size_t> ZQKVDatabaseCore::GetOrCreateBlock(ZQKVBlockState state)
{
    for (const std::size_t i : m_order)
        if (m_blocks[i].state == state && m_blocks[i].taken < m_blocks[i].leaders.size()) return i;

    const auto empty = std::ranges::find(m_blocks, ZQKVBlockState::Empty, &Block::state);
    const auto block = static_cast<std::size_t>(empty - m_blocks.begin());
    if (block == MostBlocks)
    {
        ZQKVDatabaseDebug::LogError("KV数据库,ReadBlockIndex 数据库满,File:" + m_stream.Name() + ",无法创建新数据区");
        return std::nullopt;
    }
    // The state comes last, or what lay there before would pass for records.
    static constexpr std::array<std::uint8_t, BLOCK_SIZE - DATA_START_ADDR> EMPTY_BLOCK_DATA{};
    const std::int64_t address = BlockAddress(block);
    if (empty != m_blocks.end())
        m_stream.WriteBytes(address + DATA_START_ADDR, EMPTY_BLOCK_DATA);
    else if (m_stream.Append(address + DATA_START_ADDR, EMPTY_BLOCK_DATA))
        m_blocks.emplace_back();
    else
        return std::nullopt;
    m_stream.Write(address, state);

    Register(block, state);
    ZQKVDatabaseDebug::LogWarning("数据库创建新的数据区块，index:" + std::to_string(block) +
                                  ",State:" + (state == ZQKVBlockState::BasicData ? "BasicData" : "DynamicData") +
                                  ",file:" + m_stream.Name());
    return block;
}

void ZQKVDatabaseCore::Register(std::size_t block, ZQKVBlockState state)
{
    const std::size_t slots = state == ZQKVBlockState::BasicData ? DATA_BLOCK_BASIC_COUNT : DATA_BLOCK_BYTES_COUNT;
    m_blocks[block] = {state, std::vector<Leader>(slots, Nobody)};
    m_order.push_back(block);
}

template <class Use>
void ZQKVDatabaseCore::ForEachSlot(const Use& use)
{
    for (std::size_t block = 0; block < m_blocks.size(); block++)
        for (std::size_t slot = 0; slot < m_blocks[block].leaders.size(); slot++)
            use(AddressOf({block, slot}), m_blocks[block].state);
}

std::int64_t ZQKVDatabaseCore::AddressOf(Place place) const
{
    return BlockAddress(place.block) + DATA_START_ADDR +
           static_cast<std::int64_t>(place.slot * SlotSize(m_blocks[place.block].state));
}

std::optional<ZQKVDatabaseCore::Place> ZQKVDatabaseCore::PlaceOf(std::int64_t slot) const
{
    if (slot < BLOCK_START_ADDRESS) return std::nullopt;
    const auto block = static_cast<std::size_t>((slot - BLOCK_START_ADDRESS) / BLOCK_SIZE);
    const std::int64_t offset = (slot - BLOCK_START_ADDRESS) % BLOCK_SIZE - DATA_START_ADDR;
    if (block >= m_blocks.size() || offset < 0) return std::nullopt;
    const std::size_t size = SlotSize(m_blocks[block].state), i = static_cast<std::size_t>(offset) / size;
    if (i * size != static_cast<std::size_t>(offset) || i >= m_blocks[block].leaders.size()) return std::nullopt;
    return Place{block, i};
}

ZQKVDatabaseCore::Leader ZQKVDatabaseCore::LeaderOf(std::int64_t slot) const
{
    const std::optional<Place> place = PlaceOf(slot);
    return place ? m_blocks[place->block].leaders[place->slot] : Nobody;
}

void ZQKVDatabaseCore::SetLeader(std::int64_t slot, Leader leader)
{
    const Place place = *PlaceOf(slot);
    Block& block = m_blocks[place.block];
    Leader& old = block.leaders[place.slot];
    block.taken += static_cast<std::size_t>(leader != Nobody) - static_cast<std::size_t>(old != Nobody);
    old = leader;
}
