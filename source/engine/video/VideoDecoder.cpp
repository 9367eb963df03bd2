/*
 * Plays a film from memory: Load reads the whole asset and notes where each frame lies, and
 * PictureAt decodes up to the frame due at a given time. Decode yields an image that belongs to
 * the codec, and Convert copies it into the one texture that is handed out. The frames are views
 * into m_bytes, so that string must not change once ReadContainer has run.
 */
#include "engine/video/VideoDecoder.h"

#include "engine/assets/Assets.h"
#include "engine/base/Log.h"

#include <SDL.h>
#include <vpx/vp8dx.h>
#include <vpx/vpx_decoder.h>

#include <algorithm>
#include <cstring>

namespace
{
// The container: a file header, then a header and the data for each frame. Numbers are little-endian.
constexpr std::size_t FileHeaderSize = 32, FrameHeaderSize = 12;
constexpr std::size_t CodecAt = 8, RateAt = 16, RateDivisorAt = 20;

std::uint32_t NumberAt(std::string_view bytes, std::size_t at)
{
    std::uint32_t number = 0;
    // Copied because a frame's header may begin at an odd address. The caller has checked that
    // four bytes are there.
    std::memcpy(&number, bytes.data() + at, sizeof number);
    return SDL_SwapLE32(number);
}
} // namespace

void VideoDecoder::CloseCodec::operator()(vpx_codec_ctx* codec) const
{
    // This frees what the codec holds inside; the context itself came from new in Decode.
    vpx_codec_destroy(codec);
    delete codec;
}

std::unique_ptr<VideoDecoder> VideoDecoder::Load(const std::string& address)
{
    std::optional<std::string> bytes = Assets::LoadText(address);
    if (!bytes) return nullptr;
    auto film = std::make_unique<VideoDecoder>();
    film->m_address = address;
    film->m_bytes = std::move(*bytes);
    if (film->ReadContainer()) return film;
    Log::Error("No film: " + address);
    return nullptr;
}

// A file that is cut off plays up to its last whole frame.
bool VideoDecoder::ReadContainer()
{
    std::string_view rest = m_bytes;
    if (rest.size() < FileHeaderSize || !rest.starts_with("DKIF") || !rest.substr(CodecAt).starts_with("VP90"))
        return false;
    const std::uint32_t rate = NumberAt(rest, RateAt), divisor = NumberAt(rest, RateDivisorAt);
    // This also rejects a rate of 0, by which Seconds would divide.
    if (divisor == 0 || rate < divisor) return false;
    m_framesPerSecond = static_cast<double>(rate) / divisor;

    for (rest.remove_prefix(FileHeaderSize); rest.size() >= FrameHeaderSize;)
    {
        const std::size_t size = NumberAt(rest, 0);
        // Subtracted rather than added, so that a huge size can't wrap around; the loop's
        // condition keeps the difference from going below 0.
        if (size > rest.size() - FrameHeaderSize) break;
        m_frames.push_back(rest.substr(FrameHeaderSize, size));
        rest.remove_prefix(FrameHeaderSize + size);
    }
    return !m_frames.empty();
}

const Texture* VideoDecoder::PictureAt(double seconds)
{
    // The first frame is due at 0 seconds, hence the 1: at 30 frames a second, 0.5 seconds make 16
    // frames due. Past the end, the last picture stays.
    const std::size_t due = std::min(m_frames.size(), static_cast<std::size_t>(seconds * m_framesPerSecond) + 1);
    // Each frame builds on those before it, so the ones that are skipped are decoded too.
    while (m_decoded < due)
    {
        const vpx_image* image = Decode(m_frames[m_decoded++]);
        // Only the last frame due is converted, as the others are never seen.
        if (image && (m_decoded < due || Convert(*image))) continue;
        Log::Error("The film " + m_address + " is damaged at frame " + std::to_string(m_decoded));
        // This ends the loop, and later calls return none without logging again.
        m_decoded = m_frames.size();
        m_picture.reset();
    }
    return m_picture.get();
}

const vpx_image* VideoDecoder::Decode(std::string_view frame)
{
    if (!m_codec)
    {
        m_codec.reset(new vpx_codec_ctx{});
        if (vpx_codec_dec_init(m_codec.get(), vpx_codec_vp9_dx(), nullptr, 0) != VPX_CODEC_OK) return nullptr;
    }
    const auto* data = reinterpret_cast<const std::uint8_t*>(frame.data());
    if (vpx_codec_decode(m_codec.get(), data, static_cast<unsigned>(frame.size()), nullptr, 0) != VPX_CODEC_OK)
        return nullptr;
    vpx_codec_iter_t first = nullptr;
    // The image is valid only until the next call to the codec.
    return vpx_codec_get_frame(m_codec.get(), &first);
}

bool VideoDecoder::Convert(const vpx_image& image)
{
    if (image.fmt != VPX_IMG_FMT_I420) return false;
    const int width = static_cast<int>(image.d_w), height = static_cast<int>(image.d_h);

    // SDL wants the three planes in one block, without padding. The two colour planes have half the size.
    m_planes.clear();
    for (const int plane : {VPX_PLANE_Y, VPX_PLANE_U, VPX_PLANE_V})
    {
        // Halves are rounded up: a width of 5 has 3 colour samples.
        const auto sized = [plane](int length) { return plane == VPX_PLANE_Y ? length : (length + 1) / 2; };
        for (int y = 0; y < sized(height); y++)
        {
            const std::uint8_t* row = image.planes[plane] + y * image.stride[plane];
            m_planes.insert(m_planes.end(), row, row + sized(width));
        }
    }
    m_pixels.resize(static_cast<std::size_t>(width) * height);
    if (SDL_ConvertPixels(width, height, SDL_PIXELFORMAT_IYUV, m_planes.data(), width, SDL_PIXELFORMAT_RGBA32,
                          m_pixels.data(), width * static_cast<int>(sizeof m_pixels[0])) != 0)
        return false;

    // A change of size replaces the texture, so pointers from earlier calls to PictureAt then
    // dangle.
    if (!m_picture || m_picture->Width() != width || m_picture->Height() != height)
        m_picture = std::make_unique<Texture>(width, height);
    m_picture->Put(0, 0, width, height, m_pixels);
    return true;
}
