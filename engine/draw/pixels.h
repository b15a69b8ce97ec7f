#pragma once
// Pictures in memory.

#include <cstdint>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

namespace engine {

// A block of pixels, in rows from the top. The bytes of a pixel are red, green, blue and alpha, with
// premultiplied alpha. Plain data: may be used on any thread.
class Pixels {
 public:
  Pixels() = default;
  // Starts transparent.
  Pixels(int width, int height);
  // Decodes a PNG, JPEG or WebP file. Returns nothing if the bytes are no such file.
  static std::optional<Pixels> Decode(std::string_view file);

  int width() const { return width_; }
  int height() const { return height_; }
  bool IsEmpty() const { return data_.empty(); }
  uint32_t* Row(int y) { return data_.data() + static_cast<size_t>(y) * static_cast<size_t>(width_); }
  const uint32_t* Row(int y) const { return const_cast<Pixels*>(this)->Row(y); }
  // The pixel as 0xRRGGBBAA, premultiplied; (0, 0) is the upper left.
  uint32_t At(int x, int y) const;

  bool IsOpaque() const;
  void Clear();
  // Replaces the pixels under `part`, whose upper left is placed at (x, y). Parts outside are cut off.
  void Paste(const Pixels& part, int x, int y);
  Pixels Cut(int x, int y, int width, int height) const;
  // At half the size; each pixel is the mean of four.
  Pixels Halved() const;

  // The bytes of a file. JPEG has no alpha, so transparent areas become black.
  std::string ToPng() const;
  std::string ToJpeg(int quality) const;

 private:
  int width_ = 0, height_ = 0;
  std::vector<uint32_t> data_;
};

}  // namespace engine
