/*
 * Decodes picture files into premultiplied pixels, edits them in memory and encodes them again.
 * Decode tries the WebP library first and leaves other formats to SDL_image, whose straight
 * colours it then multiplies by alpha. Both encoders view the pixels through AsSurface, without a
 * copy, and collect the output with WriteToMemory. PNG stores straight colours, so ToPng divides a
 * copy by alpha first.
 */
#include "engine/draw/pixels.h"

#include <SDL_image.h>
#include <webp/decode.h>

#include <algorithm>
#include <array>
#include <bit>
#include <memory>

#include "base/log.h"

namespace engine {
namespace {

// 67,108,864 pixels, or 256 MiB at four bytes each.
constexpr int kLargest = 1 << 26;  // pixels

bool IsSane(int width, int height) {
  // Divides because width * height could overflow: for 65536 by 65536 the limit is 1024 rows, so
  // it is refused. The check of width comes first to prevent a division by zero.
  return width > 0 && height > 0 && height <= kLargest / width;
}

using Surface = std::unique_ptr<SDL_Surface, decltype(&SDL_FreeSurface)>;

uint8_t Times(uint32_t value, uint32_t alpha) {
  // Adding 127 rounds to the nearest: 200 at alpha 128 gives 25727 / 255 = 100. Alpha 255 leaves
  // the value as it is.
  return static_cast<uint8_t>((value * alpha + 127) / 255);
}

// Bytes of one pixel in memory order.
std::array<uint8_t, 4> Bytes(uint32_t pixel) {
  return std::bit_cast<std::array<uint8_t, 4>>(pixel);
}

// Converts premultiplied colours to straight ones, as files need them.
uint32_t Divided(uint32_t pixel) {
  std::array<uint8_t, 4> bytes = Bytes(pixel);
  const uint32_t alpha = bytes[3];
  // Alpha 0 would divide by zero, and opaque pixels are the same in both forms.
  if (alpha == 0 || alpha == 255) return pixel;
  for (int i = 0; i < 3; ++i) {
    // 100 at alpha 128 gives 25564 / 128 = 199, so a trip through Times and back can lose a step.
    // A colour above its alpha would exceed 255 and is capped.
    const uint32_t value = (bytes[static_cast<size_t>(i)] * 255u + alpha / 2) / alpha;
    bytes[static_cast<size_t>(i)] = static_cast<uint8_t>(std::min(value, 255u));
  }
  return std::bit_cast<uint32_t>(bytes);
}

// Calls `save` with a stream that writes into memory.
template <typename Save>
std::string WriteToMemory(Save save) {
  std::string bytes;
  SDL_RWops* stream = SDL_AllocRW();
  stream->type = SDL_RWOPS_UNKNOWN;
  // The callbacks have no captures and reach the string through this pointer, so it must outlive
  // the stream.
  stream->hidden.unknown.data1 = &bytes;
  stream->size = [](SDL_RWops* s) {
    return static_cast<Sint64>(static_cast<std::string*>(s->hidden.unknown.data1)->size());
  };
  // The stream can only append. Seeking moves nothing and reports the size as the position.
  stream->seek = [](SDL_RWops* s, Sint64, int) { return SDL_RWsize(s); };
  stream->read = [](SDL_RWops*, void*, size_t, size_t) -> size_t { return 0; };
  stream->write = [](SDL_RWops* s, const void* data, size_t size, size_t count) {
    static_cast<std::string*>(s->hidden.unknown.data1)->append(static_cast<const char*>(data), size * count);
    // SDL expects the number of items here, not of bytes.
    return count;
  };
  stream->close = [](SDL_RWops* s) {
    SDL_FreeRW(s);
    return 0;
  };
  if (save(stream) != 0) {
    base::LogError("a picture can't be written: {}", IMG_GetError());
    // Drops partial output, so a failure gives an empty string.
    bytes.clear();
  }
  SDL_RWclose(stream);
  return bytes;
}

// The surface borrows the memory of `pixels`, which must outlive it. Writing to the surface
// changes the pixels, which Decode uses to blit into them.
Surface AsSurface(const Pixels& pixels) {
  return {SDL_CreateRGBSurfaceWithFormatFrom(const_cast<uint32_t*>(pixels.Row(0)), pixels.width(),
                                             pixels.height(), 32, pixels.width() * 4, SDL_PIXELFORMAT_RGBA32),
          &SDL_FreeSurface};
}

}  // namespace

// Negative sizes count as 0. The data is sized from the members, which are declared before it and
// so are already set.
Pixels::Pixels(int width, int height)
    : width_(std::max(width, 0)),
      height_(std::max(height, 0)),
      data_(static_cast<size_t>(width_) * static_cast<size_t>(height_)) {}

std::optional<Pixels> Pixels::Decode(std::string_view file) {
  // Our own pictures are WebP: decode them directly into place, and let the decoder premultiply them.
  const auto* bytes = reinterpret_cast<const uint8_t*>(file.data());
  WebPDecoderConfig webp;
  if (WebPInitDecoderConfig(&webp) && WebPGetFeatures(bytes, file.size(), &webp.input) == VP8_STATUS_OK) {
    // Checked before the memory is allocated, as the size comes from the file.
    if (!IsSane(webp.input.width, webp.input.height)) return std::nullopt;
    Pixels pixels(webp.input.width, webp.input.height);
    webp.output.colorspace = MODE_rgbA;
    webp.output.is_external_memory = 1;
    webp.output.u.RGBA = {reinterpret_cast<uint8_t*>(pixels.Row(0)), pixels.width_ * 4,
                          pixels.data_.size() * 4};
    // A damaged WebP file ends here; SDL_image isn't tried after its header was recognised.
    if (WebPDecode(bytes, file.size(), &webp) != VP8_STATUS_OK) return std::nullopt;
    return pixels;
  }

  Surface read(IMG_Load_RW(SDL_RWFromConstMem(file.data(), static_cast<int>(file.size())), 1),
               &SDL_FreeSurface);
  if (!read || !IsSane(read->w, read->h)) return std::nullopt;
  Pixels pixels(read->w, read->h);
  const Surface target = AsSurface(pixels);
  // Copies colours and alpha unchanged. Blending would mix them with the empty target. The blit
  // also converts other formats to RGBA.
  SDL_SetSurfaceBlendMode(read.get(), SDL_BLENDMODE_NONE);
  if (SDL_BlitSurface(read.get(), nullptr, target.get(), nullptr) != 0) return std::nullopt;
  for (uint32_t& pixel : pixels.data_) {
    const auto [r, g, b, a] = Bytes(pixel);
    pixel = std::bit_cast<uint32_t>(std::array<uint8_t, 4>{Times(r, a), Times(g, a), Times(b, a), a});
  }
  return pixels;
}

uint32_t Pixels::At(int x, int y) const {
  const auto [r, g, b, a] = Bytes(Row(y)[x]);
  // Built from bytes in memory order, so the result doesn't depend on the byte order of the
  // machine: 11 22 33 FF gives 0x112233FF.
  return static_cast<uint32_t>(r) << 24 | static_cast<uint32_t>(g) << 16 | static_cast<uint32_t>(b) << 8 | a;
}

bool Pixels::IsOpaque() const {
  // True for an empty block too.
  return std::ranges::all_of(data_, [](uint32_t pixel) { return Bytes(pixel)[3] == 255; });
}

void Pixels::Clear() {
  std::ranges::fill(data_, 0u);
}

void Pixels::Paste(const Pixels& part, int x, int y) {
  // The columns to be written, limited to this picture. With x = -3, a part 10 wide and a picture
  // 5 wide, they are 0 to 5, and reading starts at column 3 of the part.
  const int left = std::max(x, 0), right = std::min(x + part.width_, width_);
  if (left >= right) return;
  for (int row = std::max(y, 0); row < std::min(y + part.height_, height_); ++row) {
    std::copy_n(part.Row(row - y) + left - x, right - left, Row(row) + left);
  }
}

Pixels Pixels::Cut(int x, int y, int width, int height) const {
  Pixels part(width, height);
  // Moves the wanted corner to (0, 0). What lies beyond this picture stays transparent.
  part.Paste(*this, -x, -y);
  return part;
}

Pixels Pixels::Halved() const {
  // Odd sizes round up: a width of 5 gives 3, and the last column uses column 4 twice, since
  // `next` stops at the edge.
  Pixels half((width_ + 1) / 2, (height_ + 1) / 2);
  for (int y = 0; y < half.height_; ++y) {
    const uint32_t* rows[] = {Row(2 * y), Row(std::min(2 * y + 1, height_ - 1))};
    for (int x = 0; x < half.width_; ++x) {
      const int next = std::min(2 * x + 1, width_ - 1);
      // Starting at 2 rounds the division by 4 to the nearest. Because colours are premultiplied,
      // transparent pixels don't tint the mean.
      std::array<uint32_t, 4> sum{2, 2, 2, 2};
      for (const uint32_t* row : rows) {
        for (const uint32_t pixel : {row[2 * x], row[next]}) {
          const auto bytes = Bytes(pixel);
          for (size_t i = 0; i < 4; ++i) sum[i] += bytes[i];
        }
      }
      std::array<uint8_t, 4> mean;
      for (size_t i = 0; i < 4; ++i) mean[i] = static_cast<uint8_t>(sum[i] / 4);
      half.Row(y)[x] = std::bit_cast<uint32_t>(mean);
    }
  }
  return half;
}

std::string Pixels::ToPng() const {
  Pixels divided = *this;
  std::ranges::transform(divided.data_, divided.data_.begin(), Divided);
  // The 0 tells SDL_image not to close the stream, which WriteToMemory does itself.
  return WriteToMemory(
      [&](SDL_RWops* stream) { return IMG_SavePNG_RW(AsSurface(divided).get(), stream, 0); });
}

std::string Pixels::ToJpeg(int quality) const {
  return WriteToMemory(
      [&](SDL_RWops* stream) { return IMG_SaveJPG_RW(AsSurface(*this).get(), stream, 0, quality); });
}

}  // namespace engine
