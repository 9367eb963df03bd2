/*
 * Reads and writes a single slot in place, given a stream and an address. The tag at offset 0
 * decides how the other bytes are understood, and None marks a free slot. A long value starts in a
 * head with key, total length, link and first bytes, and goes on in continuations that hold just a
 * link and bytes. Data and links are written while a slot is untagged; WriteKey sets the tag last.
 */
#include "framework/database/ZQKVRecord.h"

#include "engine/base/Utf8.h"
#include "framework/database/ZQKVBlock.h"
#include "framework/database/ZQKVDatabaseDebug.h"

#include <algorithm>
#include <bit>

// The stream copies numbers as raw memory, without converting their byte order.
static_assert(std::endian::native == std::endian::little, "store files are little-endian");

namespace
{
// Offsets within a slot.
constexpr std::int64_t KeyLengthOffset = 1, KeyOffset = 2;
// The fields adjoin: a key of up to 62 bytes from 2 ends at 64, the 4-byte length at 68 and the
// 8-byte link at 76.
constexpr std::int64_t LengthOffset = 64, HeadLinkOffset = 68, HeadDataOffset = 76;
// The link follows the tag directly, 1 + 8 = 9. It is unaligned, which the stream's memcpy allows.
constexpr std::int64_t ContinuationLinkOffset = 1, ContinuationDataOffset = 9;
} // namespace

std::optional<ZQKVRecord> ZQKVRecord::Read(ZQKVDataStream& stream, std::int64_t addr)
{
    const ZQKVRecord record(stream, addr);
    return record.DataType() == ZQKVDataType::None ? std::nullopt : std::optional(record);
}

std::optional<std::string> ZQKVRecord::ReadKey() const
{
    const std::size_t keyLen = m_stream->Read<std::uint8_t>(m_address + KeyLengthOffset);
    if (keyLen > MaxKeyLength)
        ZQKVDatabaseDebug::LogError("KV数据库,KeyLen长度超过62,File:" + m_stream->Name() +
                                    ",addr:" + std::to_string(m_address));
    if (keyLen == 0 || keyLen > MaxKeyLength) return std::nullopt;
    return Utf8::Readable(m_stream->ReadText(m_address + KeyOffset, keyLen));
}

bool ZQKVRecord::WriteKey(std::string_view id, ZQKVDataType type)
{
    // In a continuation, the key length's place belongs to the link, which WriteBytesData has
    // already filled.
    if (!IsContinuation(type))
    {
        // Checked before anything is written, so the slot stays untagged and Commit can discard
        // it. The limit counts bytes, not characters.
        if (id.empty() || id.size() > MaxKeyLength)
        {
            ZQKVDatabaseDebug::LogError("KV数据库,写入新的KeyLen长度超过62,Id:" + std::string(id) +
                                        ",File:" + m_stream->Name() + ",addr:" + std::to_string(m_address));
            return false;
        }
        m_stream->Write(m_address + KeyLengthOffset, static_cast<std::uint8_t>(id.size()));
        WritePadded(KeyOffset, MaxKeyLength, ZQKVDataStream::BytesOf(id));
    }
    m_stream->Write(m_address, type);
    return true;
}

std::int64_t ZQKVRecord::Delete()
{
    // The block decides the size, not the tag: a damaged tag must not wipe the neighbouring slots.
    const std::int64_t size = ZQKVBlock::SlotSizeAt(*m_stream, m_address);
    // Read before the slot is wiped. Slots of another size hold no link, whatever a damaged tag
    // says.
    const std::int64_t next = size == RECORD_SIZE_BYTES ? NextAddress() : 0;
    m_stream->Write(m_address, ZQKVDataType::None);
    m_stream->WriteZeros(m_address, static_cast<std::size_t>(size));
    return next;
}

// ---- chains

std::optional<std::vector<std::uint8_t>> ZQKVRecord::ReadBytes() const
{
    const std::optional<std::string> bytes = ReadChain();
    if (!bytes) return std::nullopt;
    return std::vector<std::uint8_t>(bytes->begin(), bytes->end());
}

std::optional<std::string> ZQKVRecord::ReadString() const
{
    const std::optional<std::string> text = ReadChain();
    if (!text) return std::nullopt;
    return Utf8::Readable(*text);
}

// Links need no range check: opening a store cuts every chain that isn't sound.
std::optional<std::string> ZQKVRecord::ReadChain() const
{
    // A negative length reads as an empty value.
    const auto length = static_cast<std::size_t>(std::max(Length(), 0));
    std::string value(m_stream->ReadText(m_address + HeadDataOffset, std::min(length, HeadCapacity)));
    for (std::int64_t next = NextAddress(); value.size() < length; next = ZQKVRecord(*m_stream, next).NextAddress())
    {
        // The chain ends before the length is reached. The whole value is given up rather than
        // returned shortened.
        if (next == 0)
        {
            const char* const what = DataType() == ZQKVDataType::t_Bytes ? "读入Bytes出错,ID:" : "读入String出错,ID:";
            ZQKVDatabaseDebug::LogError(what + ReadKey().value_or("") + "，数据块不正确，文件:" + m_stream->Name());
            return std::nullopt;
        }
        const std::size_t count = std::min(length - value.size(), ContinuationCapacity);
        value += m_stream->ReadText(next + ContinuationDataOffset, count);
    }
    return value;
}

ZQKVRecord::Bytes ZQKVRecord::WriteBytes(Bytes data, std::int32_t len, std::int64_t nextAddr)
{
    // The length of the whole value, not of the part in this slot; ReadChain counts up to it.
    m_stream->Write(m_address + LengthOffset, len);
    m_stream->Write(m_address + HeadLinkOffset, nextAddr);
    return WritePadded(HeadDataOffset, HeadCapacity, data);
}

ZQKVRecord::Bytes ZQKVRecord::WriteBytesData(Bytes data, std::int64_t nextAddr)
{
    // LinkAddress can't be used yet, because it goes by the tag, which is still missing.
    m_stream->Write(m_address + ContinuationLinkOffset, nextAddr);
    return WritePadded(ContinuationDataOffset, ContinuationCapacity, data);
}

ZQKVRecord::Bytes ZQKVRecord::WritePadded(std::int64_t offset, std::size_t capacity, Bytes data)
{
    const std::size_t count = std::min(capacity, data.size());
    // Clears the whole field first, so a shorter value leaves no old bytes behind it. A 5-byte key
    // in a 62-byte field is followed by 57 zeros.
    m_stream->WriteZeros(m_address + offset, capacity);
    if (count > 0) m_stream->WriteBytes(m_address + offset, data.first(count));
    return data.subspan(count);
}

std::int32_t ZQKVRecord::Length() const { return m_stream->Read<std::int32_t>(m_address + LengthOffset); }

std::int64_t ZQKVRecord::NextAddress() const
{
    // Scalars and untagged slots have no link, and their bytes must not be taken for one.
    return IsChainHead(DataType()) || IsContinuation(DataType()) ? m_stream->Read<std::int64_t>(LinkAddress()) : 0;
}

void ZQKVRecord::WriteNextAddress(std::int64_t nextAddr) { m_stream->Write(LinkAddress(), nextAddr); }

std::int64_t ZQKVRecord::LinkAddress() const
{
    return m_address + (IsContinuation(DataType()) ? ContinuationLinkOffset : HeadLinkOffset);
}

std::size_t ZQKVRecord::CountContinuations(std::int64_t length)
{
    constexpr std::int64_t First = HeadCapacity, Others = ContinuationCapacity;
    // Rounds up: First + 1 bytes need one continuation, First + Others still one, and First +
    // Others + 1 two.
    return length <= First ? 0 : static_cast<std::size_t>((length - First + Others - 1) / Others);
}
