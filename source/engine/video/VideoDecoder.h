#pragma once

#include "engine/drawing/Texture.h"

#include <memory>
#include <string>
#include <string_view>
#include <vector>

struct vpx_codec_ctx;
struct vpx_image;

// A film without sound: VP9 frames in an IVF file. Nothing is decoded until a picture is asked for.
class VideoDecoder
{
public:
    // None, and one line in the log, when the asset is missing or is no such film.
    static std::unique_ptr<VideoDecoder> Load(const std::string& address);

    double Seconds() const { return static_cast<double>(m_frames.size()) / m_framesPerSecond; }
    // Only goes forwards: an earlier time gives the last picture again. None, and one line in the log, for a damaged frame.
    const Texture* PictureAt(double seconds);

private:
    struct CloseCodec
    {
        void operator()(vpx_codec_ctx* codec) const;
    };

    bool ReadContainer();
    const vpx_image* Decode(std::string_view frame);
    bool Convert(const vpx_image& image);

    std::string m_address, m_bytes;
    std::vector<std::string_view> m_frames; // in m_bytes
    double m_framesPerSecond = 1;

    std::unique_ptr<vpx_codec_ctx, CloseCodec> m_codec;
    std::size_t m_decoded = 0; // frames
    std::vector<std::uint8_t> m_planes;
    std::vector<std::uint32_t> m_pixels;
    std::unique_ptr<Texture> m_picture;
};
