#pragma once

#include <atomic>
#include <cstdint>
#include <cstring>
#include <span>
#include <string>
#include <string_view>
#include <vector>

// The bytes of one store: a memory-mapped file, or a buffer. A write to the mapping needs no system call and no flush,
// and survives if the process is killed. When the disk is full, or the file can't be written, the file stays as it is and
// the stream goes on in memory, until Save succeeds.
class ZQKVDataStream
{
public:
    // Opens or creates the file, with an exclusive lock. It stays closed if another process has it.
    explicit ZQKVDataStream(std::string fileName);
    ZQKVDataStream(std::string name, std::span<const std::uint8_t> bytes);
    ~ZQKVDataStream() { Close(); }
    ZQKVDataStream(const ZQKVDataStream&) = delete;
    ZQKVDataStream& operator=(const ZQKVDataStream&) = delete;

    bool IsOpen() const { return m_isOpen; }
    bool IsFile() const { return m_isFile; }
    bool IsNew() const { return m_isNew; } // there was no such file before
    const std::string& Name() const { return m_name; }
    std::int64_t Length() const { return static_cast<std::int64_t>(m_bytes.size()); }
    std::span<const std::uint8_t> Bytes() const { return m_bytes; }

    template <class T>
    T Read(std::int64_t address) const
    {
        T value;
        std::memcpy(&value, m_bytes.data() + address, sizeof value);
        return value;
    }
    std::string_view ReadText(std::int64_t address, std::size_t length) const
    {
        return {reinterpret_cast<const char*>(m_bytes.data()) + address, length};
    }
    static std::span<const std::uint8_t> BytesOf(std::string_view text)
    {
        return {reinterpret_cast<const std::uint8_t*>(text.data()), text.size()};
    }

    // A number is written with a single store, so a crash can't tear it.
    template <class T>
    void Write(std::int64_t address, T value)
    {
        std::memcpy(m_bytes.data() + address, &value, sizeof value);
        KeepOrder();
    }
    void WriteBytes(std::int64_t address, std::span<const std::uint8_t> bytes)
    {
        std::memcpy(m_bytes.data() + address, bytes.data(), bytes.size());
        KeepOrder();
    }
    void WriteZeros(std::int64_t address, std::size_t count)
    {
        std::memset(m_bytes.data() + address, 0, count);
        KeepOrder();
    }

    // Writes past the end and grows the stream.
    void Append(std::int64_t address, std::span<const std::uint8_t> bytes);
    bool Shorten(std::int64_t length);
    // Brings what is only in memory back into the file. True if nothing is.
    bool Save();
    void Close();

    // Replaces a file atomically, even across a power cut. Fails while the file is open.
    static bool Replace(const std::string& fileName, std::span<const std::uint8_t> bytes);

private:
    bool IsMapped() const { return m_file >= 0 && !m_isUnsaved; }
    bool Map(std::int64_t length);
    bool MapFile();
    void GoOnInMemory(std::vector<std::uint8_t> bytes);

    // Crash safety depends on the order of writes, so the compiler must not reorder them.
    static void KeepOrder() { std::atomic_signal_fence(std::memory_order_seq_cst); }

    std::string m_name;
    bool m_isFile = false, m_isNew = true;
    int m_file = -1; // open and locked
    bool m_isOpen = false;
    bool m_isUnsaved = false;           // the bytes belong into the file, but are only in memory
    std::vector<std::uint8_t> m_memory; // when no file is mapped
    std::span<std::uint8_t> m_bytes;
};
