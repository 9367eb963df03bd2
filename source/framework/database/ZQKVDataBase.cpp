#include "framework/database/ZQKVDataBase.h"

#include "engine/base/Utf8.h"
#include "framework/database/ZQKVDatabaseDebug.h"

#include <array>

namespace
{
// The version, and nothing behind it.
constexpr std::array<std::uint8_t, ZQKVDatabaseCore::HeaderSize> Header{1};

bool BeginsAsStore(std::span<const std::uint8_t> data)
{
    return std::equal(data.begin(), data.begin() + std::min(data.size(), Header.size()), Header.begin());
}

std::span<const std::uint8_t> BytesOf(std::string_view text)
{
    return {reinterpret_cast<const std::uint8_t*>(text.data()), text.size()};
}

// All stores with a file. The list is never destroyed, because some of them go at the very end of the program.
std::vector<ZQKVDataBase*>& Stores()
{
    static auto& stores = *new std::vector<ZQKVDataBase*>;
    return stores;
}
} // namespace

ZQKVDataBase::ZQKVDataBase(std::string fileName) : m_stream(std::move(fileName))
{
    Stores().push_back(this);
    ReadIndex();
}

ZQKVDataBase::ZQKVDataBase(std::span<const std::uint8_t> data) : m_stream("_memory_temp_db.mdb", data)
{
    if (BeginsAsStore(data))
        ReadIndex();
    else
    {
        ZQKVDatabaseDebug::LogError("创建内存KV数据库失败, Exception:" + std::to_string(data.size()) +
                                    " bytes are no store");
        m_stream.Close();
    }
}

ZQKVDataBase::~ZQKVDataBase() { std::erase(Stores(), this); }

ZQKVDataBase* ZQKVDataBase::FindOpen(std::string_view fileName)
{
    const auto found = std::ranges::find_if(Stores(), [&](const ZQKVDataBase* store) {
        return store->m_stream.IsOpen() && store->m_stream.Name().ends_with(fileName);
    });
    return found == Stores().end() ? nullptr : *found;
}

void ZQKVDataBase::ReadIndex()
{
    if (!m_stream.IsOpen()) return;
    if (m_stream.Length() < ZQKVDatabaseCore::HeaderSize && !m_stream.Append(0, Header)) return m_stream.Close();
    // Nobody needs the header of an open file, but a copy with a damaged one would be refused.
    if (!BeginsAsStore(m_stream.Bytes())) m_stream.WriteBytes(0, Header);
    m_keys = m_core.ReadBlockIndex();
}

void ZQKVDataBase::Close()
{
    ZQKVDatabaseDebug::LogWarning("数据库关闭:" + m_stream.Name());
    m_keys.clear();
    m_core.Clear();
    m_stream.Close();
}

// ---- reading

std::int64_t ZQKVDataBase::Find(std::string_view id, ZQKVDataType type) const
{
    const auto found = m_keys.find(id);
    return found != m_keys.end() && m_core.TypeAt(found->second) == type ? found->second : 0;
}

std::optional<std::string> ZQKVDataBase::ReadChain(std::string_view id, ZQKVDataType type) const
{
    const std::int64_t record = Find(id, type);
    return record ? m_core.ReadChain(id, record) : std::nullopt;
}

std::string ZQKVDataBase::ReadString(std::string_view id, std::string_view defaultValue) const
{
    const std::string text = ReadChain(id, ZQKVDataType::t_String).value_or("");
    return text.empty() ? std::string(defaultValue) : Utf8::Readable(text);
}

std::vector<std::uint8_t> ZQKVDataBase::ReadBytes(std::string_view id, std::vector<std::uint8_t> defaultValue) const
{
    const std::string bytes = ReadChain(id, ZQKVDataType::t_Bytes).value_or("");
    return bytes.empty() ? std::move(defaultValue) : std::vector<std::uint8_t>(bytes.begin(), bytes.end());
}

std::optional<ZQKVValue> ZQKVDataBase::ReadValue(std::string_view id) const
{
    const auto found = m_keys.find(id);
    if (found == m_keys.end()) return std::nullopt;
    switch (m_core.TypeAt(found->second))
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
    case ZQKVDataType::t_Bytes:
        if (const auto bytes = ReadChain(id, ZQKVDataType::t_Bytes))
            return std::vector<std::uint8_t>(bytes->begin(), bytes->end());
        return std::nullopt;
    case ZQKVDataType::t_String:
        if (const auto text = ReadChain(id, ZQKVDataType::t_String)) return Utf8::Readable(*text);
        return std::nullopt;
    default: return std::nullopt; // a type that we don't know
    }
}

std::map<std::string, ZQKVValue> ZQKVDataBase::ReadAllData() const
{
    std::map<std::string, ZQKVValue> values;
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
    return WriteAnew(id, ZQKVDataType::t_String, BytesOf(Utf8::Readable(text)));
}

bool ZQKVDataBase::WriteBytes(std::string_view id, std::span<const std::uint8_t> bytes)
{
    return WriteAnew(id, ZQKVDataType::t_Bytes, bytes);
}

// The new record is there before the old one goes. Between the two the key has both, and whoever opens the file takes one.
bool ZQKVDataBase::WriteAnew(std::string_view id, ZQKVDataType type, std::span<const std::uint8_t> value)
{
    if (!m_stream.IsOpen()) return false;
    const auto old = m_keys.find(id);
    if (old != m_keys.end() && m_core.TypeAt(old->second) != type)
        ZQKVDatabaseDebug::LogWarning("数据:" + old->first + "，切换类型:" + NameOf(m_core.TypeAt(old->second)) + "->" +
                                      NameOf(type));

    const std::int64_t record = m_core.Add(id, type, value);
    if (record == 0) return false;
    if (old == m_keys.end())
        m_keys.emplace(id, record);
    else
        m_core.Remove(std::exchange(old->second, record));
    return true;
}

void ZQKVDataBase::Delete(std::string_view id)
{
    const auto found = m_keys.find(id);
    if (found == m_keys.end()) return;
    m_core.Remove(found->second);
    m_keys.erase(found);
}

void ZQKVDataBase::DeleteAll(std::string_view idStart)
{
    std::erase_if(m_keys, [&](const auto& key) {
        const bool isMeant = key.first.starts_with(idStart);
        if (isMeant) m_core.Remove(key.second);
        return isMeant;
    });
}

void ZQKVDataBase::Clear()
{
    if (!m_stream.IsOpen()) return;
    m_keys.clear();
    m_core.Clear();
    if (m_stream.Shorten(ZQKVDatabaseCore::HeaderSize))
        ZQKVDatabaseDebug::LogWarning("KV数据库清理完成,File:" + m_stream.Name());
}

bool ZQKVDataBase::WriteToFile(const std::string& fileName, std::span<const std::uint8_t> data)
{
    if (data.size() < Header.size() || !BeginsAsStore(data))
    {
        ZQKVDatabaseDebug::LogError("写入KV数据库文件失败,File:" + fileName +
                                    ", Exception:" + std::to_string(data.size()) + " bytes are no store");
        return false;
    }
    if (!ZQKVDataStream::Replace(fileName, data)) return false;
    Log::Warning("ZQKVDatabase.WriteToFile:" + fileName + "," + std::to_string(data.size()) + "bytes");
    return true;
}
