#pragma once

#include "framework/database/ZQKVDataStream.h"

// The header of a store file: the file version, followed by reserved zeros. Any version is accepted and preserved.
class ZQKVDatabaseInfo
{
public:
    static constexpr std::int64_t HeaderSize = 1024;

    // Whether an image starts with a complete header, rather than being some other data.
    static bool HasHeader(std::span<const std::uint8_t> image);

    // Reads the version; a file too short for a header gets a new one.
    void ReadInfo(ZQKVDataStream& stream);
    // Truncates the file to its header.
    static void Clear(ZQKVDataStream& stream) { stream.Resize(HeaderSize); }

    // asleep
    int Version() const { return m_DBFileVersion; }

private:
    std::int32_t m_DBFileVersion = 1;
};
