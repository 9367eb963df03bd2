#pragma once

#include "framework/database/ZQKVDatabaseCore.h"

#include <map>

// A notebook of the player that can't be lost: values under keys, in one file. What is written is in the file at once, so
// the game may be killed at any moment. A read answers with its default when the key is missing or has another type; a
// write answers whether the value is kept, and the old one stays when it isn't.
class ZQKVDataBase
{
public:
    // Opens or creates the file. While it is open, nobody else can open it.
    explicit ZQKVDataBase(std::string fileName);
    // A store of its own over a copy of a file's bytes.
    explicit ZQKVDataBase(std::span<const std::uint8_t> data);
    ~ZQKVDataBase();
    ZQKVDataBase(const ZQKVDataBase&) = delete;
    ZQKVDataBase& operator=(const ZQKVDataBase&) = delete;

    bool ReadBool(std::string_view id, bool defaultValue = false) const { return Read(id, defaultValue); }
    std::uint8_t ReadByte(std::string_view id, std::uint8_t defaultValue = 0) const { return Read(id, defaultValue); }
    std::int8_t ReadSByte(std::string_view id, std::int8_t defaultValue = 0) const { return Read(id, defaultValue); }
    std::int16_t ReadShort(std::string_view id, std::int16_t defaultValue = 0) const { return Read(id, defaultValue); }
    std::uint16_t ReadUShort(std::string_view id, std::uint16_t defaultValue = 0) const
    {
        return Read(id, defaultValue);
    }
    std::int32_t ReadInt(std::string_view id, std::int32_t defaultValue = 0) const { return Read(id, defaultValue); }
    std::uint32_t ReadUInt(std::string_view id, std::uint32_t defaultValue = 0) const { return Read(id, defaultValue); }
    std::int64_t ReadLong(std::string_view id, std::int64_t defaultValue = 0) const { return Read(id, defaultValue); }
    std::uint64_t ReadULong(std::string_view id, std::uint64_t defaultValue = 0) const
    {
        return Read(id, defaultValue);
    }
    float ReadFloat(std::string_view id, float defaultValue = 0) const { return Read(id, defaultValue); }
    double ReadDouble(std::string_view id, double defaultValue = 0) const { return Read(id, defaultValue); }
    ZQKVDecimal ReadDecimal(std::string_view id, ZQKVDecimal defaultValue) const { return Read(id, defaultValue); }
    // An empty text, and empty bytes, read as the default.
    std::string ReadString(std::string_view id, std::string_view defaultValue = {}) const;
    std::vector<std::uint8_t> ReadBytes(std::string_view id, std::vector<std::uint8_t> defaultValue = {}) const;

    bool WriteBool(std::string_view id, bool value) { return Write(id, value); }
    bool WriteByte(std::string_view id, std::uint8_t value) { return Write(id, value); }
    bool WriteSByte(std::string_view id, std::int8_t value) { return Write(id, value); }
    bool WriteShort(std::string_view id, std::int16_t value) { return Write(id, value); }
    bool WriteUShort(std::string_view id, std::uint16_t value) { return Write(id, value); }
    bool WriteInt(std::string_view id, std::int32_t value) { return Write(id, value); }
    bool WriteUInt(std::string_view id, std::uint32_t value) { return Write(id, value); }
    bool WriteLong(std::string_view id, std::int64_t value) { return Write(id, value); }
    bool WriteULong(std::string_view id, std::uint64_t value) { return Write(id, value); }
    bool WriteFloat(std::string_view id, float value) { return Write(id, value); }
    bool WriteDouble(std::string_view id, double value) { return Write(id, value); }
    bool WriteDecimal(std::string_view id, ZQKVDecimal value) { return Write(id, value); }
    bool WriteString(std::string_view id, std::string_view text);
    bool WriteBytes(std::string_view id, std::span<const std::uint8_t> bytes);

    // The value's own type decides how it is kept.
    template <ZQKVScalar T>
    bool Write(std::string_view id, T value)
    {
        const std::int64_t record = Find(id, ScalarType<T>);
        if (!record) return WriteAnew(id, ScalarType<T>, {reinterpret_cast<const std::uint8_t*>(&value), sizeof value});
        m_stream.Write(ZQKVDatabaseCore::ValueAddress(record), value);
        return true;
    }
    bool Write(std::string_view id, std::string_view text) { return WriteString(id, text); }
    bool Write(std::string_view id, std::span<const std::uint8_t> bytes) { return WriteBytes(id, bytes); }

    bool HasKey(std::string_view key) const { return m_keys.contains(key); }
    std::size_t DataCount() const { return m_keys.size(); }
    void Delete(std::string_view id);
    void DeleteAll(std::string_view idStart); // every key that begins so
    void Clear();

    // For those who look at stores from outside. An open one is found by the end of its path.
    static ZQKVDataBase* FindOpen(std::string_view fileName);
    std::optional<ZQKVValue> ReadValue(std::string_view id) const;
    bool WriteValue(std::string_view id, const ZQKVValue& value)
    {
        return std::visit([&](const auto& inside) { return Write(id, inside); }, value);
    }
    std::map<std::string, ZQKVValue> ReadAllData() const;
    void DebugAllData() const; // into the log

    // The whole file, for the cloud.
    std::vector<std::uint8_t> GetBytes() const { return {m_stream.Bytes().begin(), m_stream.Bytes().end()}; }
    // Puts such bytes in the place of a file that isn't open. What is no store never replaces one.
    static bool WriteToFile(const std::string& fileName, std::span<const std::uint8_t> data);

    void Close();

private:
    template <ZQKVScalar T>
    T Read(std::string_view id, T defaultValue) const
    {
        using Stored = std::conditional_t<std::is_same_v<T, bool>, std::uint8_t, T>; // others write a true as any byte
        const std::int64_t record = Find(id, ScalarType<T>);
        return record ? static_cast<T>(m_stream.Read<Stored>(ZQKVDatabaseCore::ValueAddress(record))) : defaultValue;
    }
    std::int64_t Find(std::string_view id, ZQKVDataType type) const; // 0 for none
    std::optional<std::string> ReadChain(std::string_view id, ZQKVDataType type) const;

    bool WriteAnew(std::string_view id, ZQKVDataType type, std::span<const std::uint8_t> value);
    void ReadIndex();

    ZQKVDataStream m_stream;
    ZQKVDatabaseCore m_core{m_stream};
    ZQKVDatabaseCore::Keys m_keys;
};
