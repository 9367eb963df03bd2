#pragma once

#include <atomic>
#include <cstdint>
#include <cstring>
#include <span>
#include <string>
#include <vector>

// The bytes of one store. Those of a file lie in memory as the system's own copy of it, so what is written there is kept
// when the game is killed, up to the last write, and costs no system call.
class ZQKVDataStream
{
public:
    // Opens or creates the file, and keeps everyone else from opening it.
    explicit ZQKVDataStream(std::string fileName);
    ZQKVDataStream(std::string name, std::span<const std::uint8_t> bytes);
    ~ZQKVDataStream() { Close(); }
    ZQKVDataStream(const ZQKVDataStream&) = delete;
    ZQKVDataStream& operator=(const ZQKVDataStream&) = delete;

    bool IsOpen() const { return m_isOpen; }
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
    // A number is written in one step, so it is never half old and half new.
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

    // Writes over the end, which the disk can be too full for.
    bool Append(std::int64_t address, std::span<const std::uint8_t> bytes);
    bool Shorten(std::int64_t length);
    void Close();

    // Puts the bytes in the place of a file that nobody has open. Whenever the phone dies, it is the old or the new one.
    static bool Replace(const std::string& fileName, std::span<const std::uint8_t> bytes);

private:
    bool Map(std::int64_t length);

    // Any write may be the last one, so the compiler must not move it before an earlier one.
    static void KeepOrder() { std::atomic_signal_fence(std::memory_order_seq_cst); }

    std::string m_name;
    int m_file = -1;
    bool m_isOpen = false;
    std::vector<std::uint8_t> m_memory; // when there is no file
    std::span<std::uint8_t> m_bytes;
};
