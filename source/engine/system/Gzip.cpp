/*
 * Packs and unpacks whole texts in memory with zlib. Both directions read straight from the
 * caller's bytes, and give a result only when zlib has reached the end of the stream.
 */
#include "engine/system/Gzip.h"

#include <zlib.h>

namespace
{
// Adding 16 makes zlib use the gzip header and trailer instead of its own.
constexpr int GzipFormat = 16 + MAX_WBITS;

z_stream From(std::string_view bytes)
{
    z_stream stream{};
    stream.next_in = reinterpret_cast<Bytef*>(const_cast<char*>(bytes.data()));
    stream.avail_in = static_cast<uInt>(bytes.size());
    return stream;
}
} // namespace

std::optional<std::string> Gzip::Compress(std::string_view bytes)
{
    z_stream stream = From(bytes);
    if (deflateInit2(&stream, Z_DEFAULT_COMPRESSION, Z_DEFLATED, GzipFormat, 8, Z_DEFAULT_STRATEGY) != Z_OK)
        return std::nullopt;
    // The bound covers the worst case, so one call of deflate with Z_FINISH is enough.
    std::string packed(deflateBound(&stream, stream.avail_in), '\0');
    stream.next_out = reinterpret_cast<Bytef*>(packed.data());
    stream.avail_out = static_cast<uInt>(packed.size());
    const bool isWhole = deflate(&stream, Z_FINISH) == Z_STREAM_END;
    packed.resize(stream.total_out);
    deflateEnd(&stream);
    return isWhole ? std::optional(std::move(packed)) : std::nullopt;
}

std::optional<std::string> Gzip::Uncompress(std::string_view bytes, std::size_t most)
{
    z_stream stream = From(bytes);
    inflateInit2(&stream, GzipFormat);
    std::string unpacked;
    int result = Z_OK;
    // The limit is tested between blocks, so at most 65536 bytes too many are unpacked. Truncated
    // input ends the loop too, because inflate stops returning Z_OK when it can't go on.
    while (result == Z_OK && unpacked.size() <= most)
    {
        std::array<char, 65536> block;
        stream.next_out = reinterpret_cast<Bytef*>(block.data());
        stream.avail_out = block.size();
        result = inflate(&stream, Z_NO_FLUSH);
        unpacked.append(block.data(), block.size() - stream.avail_out);
    }
    inflateEnd(&stream);
    // Bytes after the end of the stream, even a second gzip member, make the input invalid.
    const bool isWhole = result == Z_STREAM_END && stream.avail_in == 0;
    return isWhole && unpacked.size() <= most ? std::optional(std::move(unpacked)) : std::nullopt;
}
