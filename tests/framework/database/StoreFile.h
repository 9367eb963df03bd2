/*
 * Lays out a store's image in memory: a header of 1024 bytes, then blocks of 16384, whose slots
 * begin after 64 bytes. A test sets a block's kind at BlockAt(), takes an address from SmallSlot()
 * or LargeSlot(), puts records there and compares bytes or writes them to a file. Nothing checks
 * that a text fits its slot or the image, so the caller must.
 */
#pragma once

#include <cstdint>
#include <cstring>
#include <fstream>
#include <iterator>
#include <string>
#include <string_view>
#include <vector>

// Builds a store file byte by byte, independently of the code under test.
struct StoreFile
{
    using Bytes = std::vector<std::uint8_t>;

    explicit StoreFile(std::size_t blocks = 0) : bytes(1024 + 16384 * blocks) { bytes[0] = 1; }

    static std::size_t BlockAt(std::size_t block) { return 1024 + 16384 * block; }
    // Slot 2 of block 0 is at 1024 + 64 + 160 = 1248. A block has room for 16320 / 80 = 204 small
    // slots or 16320 / 320 = 51 large ones.
    static std::size_t SmallSlot(std::size_t block, std::size_t slot) { return BlockAt(block) + 64 + 80 * slot; }
    static std::size_t LargeSlot(std::size_t block, std::size_t slot) { return BlockAt(block) + 64 + 320 * slot; }

    template <class T>
    requires std::is_arithmetic_v<T>
    void Put(std::size_t address, T number)
    {
        // Copied, since addresses such as slot + 68 aren't aligned for the number.
        std::memcpy(bytes.data() + address, &number, sizeof number);
    }
    void Put(std::size_t address, std::string_view text)
    {
        text.copy(reinterpret_cast<char*>(bytes.data()) + address, text.size());
    }

    // The value starts at 64, so a key may have 62 bytes; the last byte of a longer one is
    // overwritten by it.
    void PutKey(std::size_t slot, std::uint8_t type, std::string_view key)
    {
        Put(slot, type);
        Put(slot + 1, static_cast<std::uint8_t>(key.size()));
        Put(slot + 2, key);
    }
    template <class T>
    void PutNumber(std::size_t slot, std::uint8_t type, std::string_view key, T number)
    {
        PutKey(slot, type, key);
        Put(slot + 64, number);
    }
    // length is that of the whole text, of which 320 - 76 = 244 bytes fit here. next is the
    // address of the following piece, or 0.
    void PutText(std::size_t slot, std::string_view key, std::int32_t length, std::int64_t next, std::string_view start)
    {
        PutKey(slot, 30, key);
        Put(slot + 64, length);
        Put(slot + 68, next);
        Put(slot + 76, start);
    }
    // Holds up to 320 - 9 = 311 bytes.
    void PutContinuation(std::size_t slot, std::int64_t next, std::string_view text)
    {
        Put(slot, std::uint8_t{31});
        Put(slot + 1, next);
        Put(slot + 9, text);
    }

    static Bytes Read(const std::string& fileName)
    {
        std::ifstream file(fileName, std::ios::binary);
        return {std::istreambuf_iterator<char>(file), {}};
    }
    void WriteTo(const std::string& fileName) const
    {
        std::ofstream(fileName, std::ios::binary)
            .write(reinterpret_cast<const char*>(bytes.data()), static_cast<std::streamsize>(bytes.size()));
    }

    Bytes bytes;
};
