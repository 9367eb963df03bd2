#pragma once

#include "framework/database/ZQKVDataStream.h"
#include "framework/database/ZQKVValue.h"

// A handle to one slot of a store file; all its data is read from the file. A slot holds one of three layouts:
//
//     scalar        tag, key length, key[62] | value[16]                         80 bytes
//     chain head    tag, key length, key[62] | length, next address, data[244]  320 bytes
//     continuation  tag | next address, data[311]                               320 bytes
//
// A string or byte array is a chain: a head and as many continuations as it needs. A slot counts as free until its tag
// is set, so a writer stores the payload first and commits it with WriteKey.
class ZQKVRecord
{
public:
    using Bytes = std::span<const std::uint8_t>;

    static constexpr std::int64_t HEADER_SIZE = 64, RECORD_SIZE_BASIC = 80, RECORD_SIZE_BYTES = 320;
    static constexpr std::size_t MaxKeyLength = 62, HeadCapacity = 244, ContinuationCapacity = 311;

    ZQKVRecord(ZQKVDataStream& stream, std::int64_t address) : m_stream(&stream), m_address(address) {}
    // None when the slot is free.
    static std::optional<ZQKVRecord> Read(ZQKVDataStream& stream, std::int64_t addr);

    std::int64_t Address() const { return m_address; }
    ZQKVDataType DataType() const { return m_stream->Read<ZQKVDataType>(m_address); }

    // Of a head. None when the stored key length is invalid.
    std::optional<std::string> ReadKey() const;
    // Writes the key (continuations have none), then the tag. False when the key is empty or too long.
    bool WriteKey(std::string_view id, ZQKVDataType type);
    // Zeroes the slot and returns the next address of its chain, or 0.
    std::int64_t Delete();

    // ---- scalars

    template <ZQKVScalar T>
    T ReadScalar() const
    {
        using Stored = std::conditional_t<std::is_same_v<T, bool>, std::uint8_t, T>; // any byte but 0 is true
        return static_cast<T>(m_stream->Read<Stored>(m_address + HEADER_SIZE));
    }
    template <ZQKVScalar T>
    void Write(T value)
    {
        m_stream->Write(m_address + HEADER_SIZE, value);
    }

    // ---- chains

    // The whole value, from its head. None, and an error in the log, when the chain is broken.
    std::optional<std::vector<std::uint8_t>> ReadBytes() const;
    std::optional<std::string> ReadString() const;

    // The payload of a head, and of a continuation. Each takes as much of `data` as fits and returns the rest.
    Bytes WriteBytes(Bytes data, std::int32_t len, std::int64_t nextAddr);
    Bytes WriteBytesData(Bytes data, std::int64_t nextAddr);

    std::int32_t Length() const; // of a head: the size of the whole value
    std::int64_t NextAddress() const;
    void WriteNextAddress(std::int64_t nextAddr);
    // How many continuations a value of this size needs.
    static std::size_t CountContinuations(std::int64_t length);

private:
    std::optional<std::string> ReadChain() const;
    std::int64_t LinkAddress() const;
    Bytes WritePadded(std::int64_t offset, std::size_t capacity, Bytes data);

    ZQKVDataStream* m_stream;
    std::int64_t m_address;
};
