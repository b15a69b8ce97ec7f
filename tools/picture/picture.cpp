/*
 * Shrinks pictures and converts them to and from file formats. Pixels in memory have premultiplied
 * alpha, as cairo wants them, but WebP stores straight alpha, so ToWebp divides the colours by
 * alpha and FromWebp multiplies them again. Both round, so faint pixels may come back slightly
 * changed.
 */
#include "tools/picture/picture.h"

#include <webp/decode.h>
#include <webp/encode.h>

#include <algorithm>
#include <stdexcept>

#include "tools/picture/pen.h"

namespace tools {

Picture Halved(const Picture& picture) {
  Picture half(picture.width / 2, picture.height / 2);
  for (int y = 0; y < half.height; ++y) {
    for (int x = 0; x < half.width; ++x) {
      // Adds two channels at a time, with 16 bits for each.
      uint32_t even = 0x0002'0002, odd = 0x0002'0002;
      // Premultiplied colours can be averaged directly, since transparent pixels add nothing to
      // them.
      for (const uint32_t pixel : {picture.At(2 * x, 2 * y), picture.At(2 * x + 1, 2 * y),
                                   picture.At(2 * x, 2 * y + 1), picture.At(2 * x + 1, 2 * y + 1)}) {
        // A sum is at most 4 * 255 + 2 = 1022 and can't reach the neighbouring channel. The 2 from
        // the start rounds the mean: 10, 10, 11 and 11 give 44 / 4 = 11.
        even += pixel & 0x00FF'00FF;
        odd += pixel >> 8 & 0x00FF'00FF;
      }
      // Shifting by 6 to the left is a division by 4 and the way back by 8 bits. The masks drop
      // the remainders.
      half.At(x, y) = (even >> 2 & 0x00FF'00FF) | (odd << 6 & 0xFF00'FF00);
    }
  }
  return half;
}

std::string ToWebp(const Picture& picture) {
  WebPConfig config;
  WebPPicture out;
  if (!WebPConfigPreset(&config, WEBP_PRESET_DRAWING, 90) || !WebPPictureInit(&out)) {
    throw std::runtime_error("this libwebp is another version");
  }
  std::vector<uint32_t> straight(picture.pixels.size());
  std::ranges::transform(picture.pixels, straight.begin(), [](uint32_t pixel) -> uint32_t {
    const uint32_t alpha = pixel >> 24;
    // Avoids a division by zero; opaque pixels are the same in both forms.
    if (alpha == 0 || alpha == 255) return pixel;
    const auto channel = [&](int shift) {
      // With alpha 128, a channel of 64 becomes (16320 + 64) / 128 = 128. The limit keeps a colour
      // above its alpha from spilling into the next channel.
      return std::min(255u, ((pixel >> shift & 255) * 255 + alpha / 2) / alpha) << shift;
    };
    return alpha << 24 | channel(16) | channel(8) | channel(0);
  });
  out.use_argb = 1;
  out.width = picture.width;
  out.height = picture.height;
  // Lent to libwebp, which doesn't free it, so `straight` has to live until the encoding is done.
  out.argb = straight.data();
  out.argb_stride = picture.width;
  WebPMemoryWriter memory;
  WebPMemoryWriterInit(&memory);
  out.writer = WebPMemoryWrite;
  out.custom_ptr = &memory;
  const bool fine = WebPEncode(&config, &out);
  std::string bytes(reinterpret_cast<const char*>(memory.mem), memory.size);
  WebPMemoryWriterClear(&memory);
  WebPPictureFree(&out);
  // Checked after the cleanup, so that a failure doesn't leak the buffer.
  if (!fine) throw std::runtime_error("WebP can't hold this picture");
  return bytes;
}

std::string ToPng(const Picture& picture) {
  std::string bytes;
  const auto write = [](void* to, const unsigned char* data, unsigned length) {
    static_cast<std::string*>(to)->append(reinterpret_cast<const char*>(data), length);
    return CAIRO_STATUS_SUCCESS;
  };
  // The temporary source lives until the call returns, which is long enough.
  cairo_surface_write_to_png_stream(Source(picture), write, &bytes);
  return bytes;
}

Picture FromWebp(std::string_view bytes) {
  const auto* data = reinterpret_cast<const uint8_t*>(bytes.data());
  int width = 0, height = 0;
  if (!WebPGetInfo(data, bytes.size(), &width, &height)) throw std::runtime_error("no WebP picture");
  Picture picture(width, height);
  auto* pixels = reinterpret_cast<uint8_t*>(picture.pixels.data());
  // Bytes in the order B, G, R, A form 0xAARRGGBB on a little-endian machine.
  if (!WebPDecodeBGRAInto(data, bytes.size(), pixels, picture.pixels.size() * 4, width * 4)) {
    throw std::runtime_error("broken WebP picture");
  }
  for (uint32_t& pixel : picture.pixels) {
    const uint32_t alpha = pixel >> 24;
    // The reverse of ToWebp: with alpha 128, a channel of 128 becomes (16384 + 127) / 255 = 64.
    const auto channel = [&](int shift) { return ((pixel >> shift & 255) * alpha + 127) / 255 << shift; };
    pixel = alpha << 24 | channel(16) | channel(8) | channel(0);
  }
  return picture;
}

}  // namespace tools
