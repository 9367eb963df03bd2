#include "framework/database/ZQKVDatabaseInfo.h"

#include <algorithm>
#include <array>

namespace
{
constexpr std::array<std::uint8_t, ZQKVDatabaseInfo::HeaderSize> NewHeader{1};
constexpr std::size_t ReservedOffset = sizeof(std::int32_t);
constexpr auto Reserved = std::span(NewHeader).subspan<ReservedOffset>();
} // namespace

bool ZQKVDatabaseInfo::HasHeader(std::span<const std::uint8_t> image)
{
    return image.size() >= NewHeader.size() &&
           std::ranges::equal(image.subspan(ReservedOffset, Reserved.size()), Reserved);
}

void ZQKVDatabaseInfo::ReadInfo(ZQKVDataStream& stream)
{
    if (stream.Length() < HeaderSize)
    {
        stream.Resize(HeaderSize);
        stream.WriteBytes(0, NewHeader);
    }
    // Damage here doesn't affect the open file, but its cloud copy would be refused on restore.
    if (!HasHeader(stream.Bytes())) stream.WriteBytes(ReservedOffset, Reserved);
    m_DBFileVersion = stream.Read<std::int32_t>(0);
}
