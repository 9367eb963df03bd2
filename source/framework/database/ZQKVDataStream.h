#pragma once

#include "framework/database/StoreBytes.h"

#include <array>
#include <cstring>
#include <memory>

class SaveJournal;

// The bytes of one store, in a file or only in memory. What is written to a file is saved at the end of the SaveStep.
class ZQKVDataStream
{
public:
    // Opens or creates the file. It stays closed while it is open elsewhere, or can't be read.
    explicit ZQKVDataStream(std::string fileName);
    ZQKVDataStream(std::string name, std::span<const std::uint8_t> bytes);
    ~ZQKVDataStream() { Close(); }
    ZQKVDataStream(const ZQKVDataStream&) = delete;
    ZQKVDataStream& operator=(const ZQKVDataStream&) = delete;

    bool IsOpen() const { return m_bytes != nullptr; }
    bool IsFile() const { return m_journal != nullptr; }
    bool IsNew() const { return m_isNew; } // there was no such file before
    const std::string& Name() const { return m_name; }
    std::int64_t Length() const { return std::ssize(Bytes()); }
    std::span<const std::uint8_t> Bytes() const { return IsOpen() ? m_bytes->All() : std::span<const std::uint8_t>(); }

    template <class T>
    T Read(std::int64_t address) const
    {
        T value;
        std::memcpy(&value, Bytes().data() + address, sizeof value);
        return value;
    }
    std::string_view ReadText(std::int64_t address, std::size_t length) const
    {
        return {reinterpret_cast<const char*>(Bytes().data()) + address, length};
    }
    static std::span<const std::uint8_t> BytesOf(std::string_view text)
    {
        return {reinterpret_cast<const std::uint8_t*>(text.data()), text.size()};
    }

    template <class T>
    void Write(std::int64_t address, T value)
    {
        WriteBytes(address, {reinterpret_cast<const std::uint8_t*>(&value), sizeof value});
    }
    void WriteBytes(std::int64_t address, std::span<const std::uint8_t> bytes) { m_bytes->Write(address, bytes); }
    void WriteZeros(std::int64_t address, std::size_t count) { WriteBytes(address, std::span(Zeros).first(count)); }
    void Resize(std::int64_t length) { m_bytes->Resize(length); } // new bytes are 0

    bool Close(); // whether all is saved

    // Replaces a whole file, or nothing of it. Fails while the file is open.
    static bool Replace(const std::string& fileName, std::span<const std::uint8_t> bytes);

private:
    static constexpr std::array<std::uint8_t, 320> Zeros{}; // as many as a slot has

    std::string m_name;
    bool m_isNew = true;
    std::shared_ptr<SaveJournal> m_journal; // none for a buffer
    StoreBytes m_buffer;
    StoreBytes* m_bytes = nullptr; // the journal's or the buffer's; null when it is closed
};
