/*
 * Maps keys to typed values kept in the slots of one image: m_stream holds the bytes, m_core hands
 * out and deletes slots, and m_keys leads from a key to its head record. Opening notes damage,
 * then repairs the header and builds the index. Reads look the key up and follow its record into
 * the stream. A new value goes into untagged slots first; Commit then tags them, points m_keys at
 * them and deletes the old value last, so a failed write changes nothing that readers see.
 */
#include "framework/database/ZQKVDataBase.h"

#include "engine/base/Utf8.h"
#include "framework/database/SaveJournal.h"
#include "framework/database/ZQKVDatabaseDebug.h"

#include <algorithm>

namespace
{
// The length of an image without an incomplete last block.
std::size_t WholeLength(std::span<const std::uint8_t> image)
{
    // The index of the block that would start at the image's end equals the number of whole blocks
    // before it, so that block's address is the length wanted. A negative index gives 0.
    const std::int64_t blocks = ZQKVBlock::IndexOf(std::ssize(image));
    return blocks < 0 ? 0 : static_cast<std::size_t>(ZQKVBlock::AddressOf(blocks));
}

bool ShowsDamage(const ZQKVDataStream& stream)
{
    const std::span<const std::uint8_t> image = stream.Bytes();
    // A power cut can leave a file without its bytes, or with zeros in their place.
    if (std::ranges::all_of(image, std::logical_not())) return !stream.IsNew();
    if (!ZQKVDatabaseInfo::HasHeader(image) || WholeLength(image) != image.size()) return true;
    // A block whose stored state differs from the one GetBlockState reports is damaged;
    // ReadBlockIndex goes on with the reported one.
    for (std::int64_t block = 0; block < ZQKVBlock::IndexOf(stream.Length()); block++)
        if (stream.Read<ZQKVBlockState>(ZQKVBlock::AddressOf(block)) != ZQKVBlock::GetBlockState(stream, block))
            return true;
    return false;
}

// All stores with a file. The list is never destroyed, because some stores outlive static destructors.
std::vector<ZQKVDataBase*>& Stores()
{
    // Created on first use, so a store constructed during static initialization can already
    // register.
    static auto& stores = *new std::vector<ZQKVDataBase*>;
    return stores;
}
} // namespace

ZQKVDataBase::ZQKVDataBase(std::string fileName) : m_stream(std::move(fileName))
{
    // Registered even if the file couldn't be opened, which is why FindOpen and OpenFiles check
    // IsOpen.
    Stores().push_back(this);
    ReadIndex();
}

ZQKVDataBase::ZQKVDataBase(std::span<const std::uint8_t> data) : m_stream("_memory_temp_db.mdb", data)
{
    // Empty data makes a new store, to which ReadIndex gives a header. An image cut off inside a
    // block is read as far as its whole blocks go.
    if (data.empty() || ZQKVDatabaseInfo::HasHeader(data))
        ReadIndex();
    else
    {
        ZQKVDatabaseDebug::LogError("创建内存KV数据库失败, Exception:" + std::to_string(data.size()) +
                                    " bytes are no complete store");
        // The index is still empty, so with a closed stream reads give their defaults and
        // CreateNewRecord refuses every write.
        m_stream.Close();
    }
}

// An in-memory store was never registered, and for it this erases nothing.
ZQKVDataBase::~ZQKVDataBase() { std::erase(Stores(), this); }

bool ZQKVDataBase::SaveAll() { return SaveJournal::TryAgain(); }

ZQKVDataBase* ZQKVDataBase::FindOpen(std::string_view fileName)
{
    // The first match in order of construction wins. The comparison ignores path separators, so
    // "b.db" also finds "ab.db".
    const auto found = std::ranges::find_if(Stores(), [&](const ZQKVDataBase* store) {
        return store->m_stream.IsOpen() && store->m_stream.Name().ends_with(fileName);
    });
    return found == Stores().end() ? nullptr : *found;
}

std::vector<std::string> ZQKVDataBase::OpenFiles()
{
    std::vector<std::string> names;
    for (const ZQKVDataBase* store : Stores())
        if (store->m_stream.IsOpen()) names.push_back(store->m_stream.Name());
    return names;
}

void ZQKVDataBase::ReadIndex()
{
    if (!m_stream.IsOpen()) return;
    const SaveStep step;
    // Must come before the next two calls: they rewrite a bad header and repair the blocks, after
    // which the damage would no longer show.
    m_wasDamaged = ShowsDamage(m_stream);
    m_info.ReadInfo(m_stream);
    m_keys = m_core.ReadBlockIndex();
}

void ZQKVDataBase::Close()
{
    ZQKVDatabaseDebug::LogWarning("数据库关闭:" + m_stream.Name());
    // A record left in the index would read through the closed stream, which has no bytes.
    m_keys.clear();
    m_core.Clear();
    m_stream.Close();
}

// ---- reading

std::optional<ZQKVRecord> ZQKVDataBase::Find(std::string_view id, ZQKVDataType type) const
{
    // A key of another type counts as missing. Write relies on this: it then takes a new slot, and
    // Commit replaces the old value instead of overwriting it in place.
    const auto found = m_keys.find(id);
    if (found == m_keys.end() || found->second.DataType() != type) return std::nullopt;
    return found->second;
}

std::string ZQKVDataBase::ReadString(std::string_view id, std::string_view defaultValue) const
{
    const std::optional<ZQKVRecord> record = Find(id, ZQKVDataType::t_String);
    // No record, a broken chain and an empty text all end in the default.
    auto text = record ? record->ReadString() : std::nullopt;
    return text && !text->empty() ? std::move(*text) : std::string(defaultValue);
}

std::optional<ZQKVValue> ZQKVDataBase::ReadValue(std::string_view id) const
{
    const auto found = m_keys.find(id);
    if (found == m_keys.end()) return std::nullopt;
    // Each typed reader looks the key up again with the very type found here, so its own default
    // can't be mistaken for a stored value.
    switch (found->second.DataType())
    {
    case ZQKVDataType::t_Bool: return ReadBool(id);
    case ZQKVDataType::t_Byte: return ReadByte(id);
    case ZQKVDataType::t_SByte: return ReadSByte(id);
    case ZQKVDataType::t_Short: return ReadShort(id);
    case ZQKVDataType::t_UShort: return ReadUShort(id);
    case ZQKVDataType::t_Int: return ReadInt(id);
    case ZQKVDataType::t_UInt: return ReadUInt(id);
    case ZQKVDataType::t_Long: return ReadLong(id);
    case ZQKVDataType::t_ULong: return ReadULong(id);
    case ZQKVDataType::t_Float: return ReadFloat(id);
    case ZQKVDataType::t_Double: return ReadDouble(id);
    case ZQKVDataType::t_Decimal: return ReadDecimal(id, {});
    // Taken from the record itself, so that an empty value stays distinct from a broken chain,
    // which gives none.
    case ZQKVDataType::t_Bytes: return found->second.ReadBytes();
    case ZQKVDataType::t_String: return found->second.ReadString();
    default: return std::nullopt; // an unknown tag
    }
}

std::map<std::string, ZQKVValue> ZQKVDataBase::ReadAllData() const
{
    std::map<std::string, ZQKVValue> values;
    // Keys with an unknown tag or a broken chain are left out.
    for (const auto& [key, record] : m_keys)
        if (const std::optional<ZQKVValue> value = ReadValue(key)) values.emplace(key, *value);
    return values;
}

void ZQKVDataBase::DebugAllData() const
{
    std::string text = m_stream.Name() + ":\n";
    for (const auto& [key, value] : ReadAllData()) text += key + "->" + ToText(value) + "\n";
    Log::Info(text);
}

// ---- writing

bool ZQKVDataBase::WriteString(std::string_view id, std::string_view text)
{
    // BytesOf only views the text, so the result of Readable must live until WriteChain returns;
    // as a temporary of this call it does.
    return WriteChain(id, ZQKVDataType::t_String, ZQKVDataStream::BytesOf(Utf8::Readable(text)));
}

bool ZQKVDataBase::WriteBytes(std::string_view id, std::span<const std::uint8_t> bytes)
{
    return WriteChain(id, ZQKVDataType::t_Bytes, bytes);
}

// Occupies a slot that suits the type. It stays untagged, and so free in the file, until Commit.
std::optional<ZQKVRecord> ZQKVDataBase::CreateNewRecord(std::string_view id, ZQKVDataType type)
{
    if (!m_stream.IsOpen()) return std::nullopt;
    const ZQKVBlockState state = IsChainHead(type) ? ZQKVBlockState::DynamicData : ZQKVBlockState::BasicData;
    if (ZQKVBlock* block = m_core.GetOrCreateBlock(state)) return block->GetFreeRecord();
    ZQKVDatabaseDebug::LogError("数据:" + std::string(id) + ",DataType:" + NameOf(type) +
                                ",写入错误，无法分配数据区！文件:" + m_stream.Name());
    return std::nullopt;
}

bool ZQKVDataBase::WriteChain(std::string_view id, ZQKVDataType type, std::span<const std::uint8_t> value)
{
    const SaveStep step;
    std::vector<ZQKVRecord> chain;
    // All slots are taken before a byte is written, so running out of room leaves the old value
    // alone. An empty value still needs its head.
    while (chain.size() < 1 + ZQKVRecord::CountContinuations(std::ssize(value)))
    {
        const std::optional<ZQKVRecord> record = CreateNewRecord(id, type);
        if (!record)
        {
            Discard(chain);
            return false;
        }
        chain.push_back(*record);
    }

    // Address 0 ends the chain.
    const auto addressAfter = [&](std::size_t i) { return i + 1 < chain.size() ? chain[i + 1].Address() : 0; };
    // Each call returns the bytes that didn't fit, and the next slot goes on with them. With three
    // slots, the head links to chain[1], that one to chain[2], and the last to 0.
    auto rest = chain.front().WriteBytes(value, static_cast<std::int32_t>(value.size()), addressAfter(0));
    for (std::size_t i = 1; i < chain.size(); i++) rest = chain[i].WriteBytesData(rest, addressAfter(i));
    return Commit(id, type, chain);
}

// Tags the records of a new value, the head last, and only then deletes the key's old value.
bool ZQKVDataBase::Commit(std::string_view id, ZQKVDataType type, std::span<ZQKVRecord> records)
{
    // This can't fail, because WriteKey checks the key only for other types.
    for (ZQKVRecord& continuation : records.subspan(1)) continuation.WriteKey({}, ContinuationOf(type));
    ZQKVRecord& head = records.front();
    if (!head.WriteKey(id, type))
    {
        // The head is still untagged and reports no link, so deleting it doesn't reach the rest.
        // The continuations are tagged by now, and deleting the first one follows their links to
        // the end.
        Discard(records.first(1));
        if (records.size() > 1) m_core.Delete(records[1].Address());
        return false;
    }

    const auto old = m_keys.find(id);
    if (old == m_keys.end()) return m_keys.emplace(id, head).second;
    if (const ZQKVDataType oldType = old->second.DataType(); oldType != type)
        ZQKVDatabaseDebug::LogWarning("数据:" + old->first + "，切换类型:" + NameOf(oldType) + "->" + NameOf(type));
    // The index gets the new head before the old chain goes. The caller's SaveStep covers both the
    // new tags and this deletion.
    m_core.Delete(std::exchange(old->second, head).Address());
    return true;
}

// Gives untagged slots back.
void ZQKVDataBase::Discard(std::span<const ZQKVRecord> records)
{
    // Untagged records report no link, so each has to be deleted by its own address.
    for (const ZQKVRecord& record : records) m_core.Delete(record.Address());
}

void ZQKVDataBase::Delete(std::string_view id)
{
    // A closed store has an empty index, so it needs no check of its own here.
    const auto found = m_keys.find(id);
    if (found == m_keys.end()) return;
    const SaveStep step;
    m_core.Delete(found->second.Address());
    m_keys.erase(found);
}

void ZQKVDataBase::DeleteAll(std::string_view idStart)
{
    const SaveStep step;
    std::erase_if(m_keys, [&](const auto& key) {
        // An empty prefix matches every key, but unlike Clear it leaves the file at its length.
        const bool hasPrefix = key.first.starts_with(idStart);
        if (hasPrefix) m_core.Delete(key.second.Address());
        return hasPrefix;
    });
}

void ZQKVDataBase::Clear()
{
    if (!m_stream.IsOpen()) return;
    const SaveStep step;
    // The records and blocks refer to addresses beyond the header, so they are dropped before the
    // file is cut there.
    m_keys.clear();
    m_core.Clear();
    ZQKVDatabaseInfo::Clear(m_stream);
    ZQKVDatabaseDebug::LogWarning("KV数据库清理完成,File:" + m_stream.Name());
}

// ---- whole images

bool ZQKVDataBase::IsWholeImage(std::span<const std::uint8_t> data)
{
    // Block states aren't compared here, as they are on opening. The empty image of a closed store
    // has no header and is refused.
    return ZQKVDatabaseInfo::HasHeader(data) && WholeLength(data) == data.size();
}

std::vector<std::uint8_t> ZQKVDataBase::GetBytes() const
{
    const std::span<const std::uint8_t> image = Image();
    return {image.begin(), image.end()};
}

std::span<const std::uint8_t> ZQKVDataBase::Image() const
{
    // In a file, an incomplete last block is an interrupted append and holds no data. In a downloaded image it shows
    // that the download was cut off, and stays so that WriteToFile refuses it.
    const std::span<const std::uint8_t> image = m_stream.Bytes();
    return m_stream.IsFile() ? image.first(WholeLength(image)) : image;
}

bool ZQKVDataBase::WriteToFile(const std::string& fileName, std::span<const std::uint8_t> data)
{
    if (!IsWholeImage(data))
    {
        ZQKVDatabaseDebug::LogError("写入KV数据库文件失败,File:" + fileName +
                                    ", Exception:" + std::to_string(data.size()) + " bytes are no complete store");
        return false;
    }
    if (!ZQKVDataStream::Replace(fileName, data)) return false;
    Log::Warning("ZQKVDatabase.WriteToFile:" + fileName + "," + std::to_string(data.size()) + "bytes");
    return true;
}
