#pragma once

#include "framework/database/SaveStep.h"
#include "framework/database/ZQKVDatabaseCore.h"

#include <map>

// A typed key-value store in one file. A write is saved at the end of the running SaveStep, or else at once, so the game may
// be killed at any moment. A read returns its default when the key is missing or has another type. A write returns whether
// it succeeded; a failed one keeps the old value.
class ZQKVDataBase
{
public:
    // Opens or creates the file. It stays locked until Close. One that can't be read now stays closed, and as it is.
    explicit ZQKVDataBase(std::string fileName);
    // An in-memory store over a copy of a file image. Bytes that are no image give a closed store.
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
    // An empty string or byte array reads as the default.
    std::string ReadString(std::string_view id, std::string_view defaultValue = {}) const;

    bool WriteBool(std::string_view id, bool value) { return Write(id, value); }
    bool WriteByte(std::string_view id, std::uint8_t value) { return Write(id, value); }
    bool WriteInt(std::string_view id, std::int32_t value) { return Write(id, value); }
    bool WriteLong(std::string_view id, std::int64_t value) { return Write(id, value); }
    bool WriteFloat(std::string_view id, float value) { return Write(id, value); }
    bool WriteString(std::string_view id, std::string_view text);
    bool WriteBytes(std::string_view id, std::span<const std::uint8_t> bytes);

    // Stores the value under the tag of its own type.
    template <ZQKVScalar T>
    bool Write(std::string_view id, T value)
    {
        const SaveStep step;
        std::optional<ZQKVRecord> record = Find(id, ScalarType<T>);
        const bool isNew = !record;
        if (isNew) record = CreateNewRecord(id, ScalarType<T>);
        if (!record) return false;
        record->Write(value);
        return !isNew || Commit(id, ScalarType<T>, {&*record, 1});
    }
    bool Write(std::string_view id, std::string_view text) { return WriteString(id, text); }
    bool Write(std::string_view id, std::span<const std::uint8_t> bytes) { return WriteBytes(id, bytes); }

    // Stores that can't be written, because the disk is full or read-only, go on in memory. This tries again, and returns
    // whether all is saved.
    static bool SaveAll();

    bool IsOpen() const { return m_stream.IsOpen(); }
    // The file is open, and was new or showed no damage. Otherwise a missing key proves nothing.
    bool OpenedCleanly() const { return IsOpen() && !m_wasDamaged; }

    bool HasKey(std::string_view key) const { return m_keys.contains(key); }
    void Delete(std::string_view id);
    void DeleteAll(std::string_view idStart); // all keys with this prefix
    void Clear();

    // ---- untyped access, for tools

    static ZQKVDataBase* FindOpen(std::string_view fileName); // by the end of its path
    static std::vector<std::string> OpenFiles();              // a new one is only written as it closes
    std::optional<ZQKVValue> ReadValue(std::string_view id) const;
    bool WriteValue(std::string_view id, const ZQKVValue& value)
    {
        return std::visit([&](const auto& inside) { return Write(id, inside); }, value);
    }
    std::map<std::string, ZQKVValue> ReadAllData() const;
    void DebugAllData() const; // logs every key and value

    // ---- whole images, for the cloud save

    std::vector<std::uint8_t> GetBytes() const;
    std::span<const std::uint8_t> Image() const; // the same without a copy; valid until the store is next changed
    static bool IsWholeImage(std::span<const std::uint8_t> data); // a header and whole blocks
    // Replaces a file that isn't open. Refuses anything but a whole image.
    static bool WriteToFile(const std::string& fileName, std::span<const std::uint8_t> data);

    void Close();

    // asleep
    bool WriteSByte(std::string_view id, std::int8_t value) { return Write(id, value); }
    bool WriteShort(std::string_view id, std::int16_t value) { return Write(id, value); }
    bool WriteUShort(std::string_view id, std::uint16_t value) { return Write(id, value); }
    bool WriteUInt(std::string_view id, std::uint32_t value) { return Write(id, value); }
    bool WriteULong(std::string_view id, std::uint64_t value) { return Write(id, value); }
    bool WriteDouble(std::string_view id, double value) { return Write(id, value); }
    bool WriteDecimal(std::string_view id, ZQKVDecimal value) { return Write(id, value); }
    std::size_t DataCount() const { return m_keys.size(); }
    // The head records, in file order. They are valid until the store is next changed.
    std::vector<ZQKVRecord> GetRecordsList() const;
    // Copies a record of `dataBase` into this store under `key`.
    void WriteRecord(std::string_view key, const ZQKVDataBase& dataBase, const ZQKVRecord& rc);
    void Dispose() { Close(); }
    std::vector<std::uint8_t> ReadBytes(std::string_view id, std::vector<std::uint8_t> defaultValue = {}) const;

private:
    template <ZQKVScalar T>
    T Read(std::string_view id, T defaultValue) const
    {
        const std::optional<ZQKVRecord> record = Find(id, ScalarType<T>);
        return record ? record->ReadScalar<T>() : defaultValue;
    }
    std::optional<ZQKVRecord> Find(std::string_view id, ZQKVDataType type) const;

    void ReadIndex();
    std::optional<ZQKVRecord> CreateNewRecord(std::string_view id, ZQKVDataType type);
    bool WriteChain(std::string_view id, ZQKVDataType type, std::span<const std::uint8_t> value);
    bool Commit(std::string_view id, ZQKVDataType type, std::span<ZQKVRecord> records);
    void Discard(std::span<const ZQKVRecord> records);

    ZQKVDataStream m_stream;
    ZQKVDatabaseInfo m_info;
    ZQKVDatabaseCore m_core{m_stream};
    ZQKVKeyIndex m_keys;
    bool m_wasDamaged = false;
};
