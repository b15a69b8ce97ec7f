#pragma once
// Pictures in memory.

#include <cstdint>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

namespace engine {

// A block of pixels, rows from the top; a pixel's bytes are red, green, blue and alpha, the colours already
// multiplied with the alpha. Plain data: may be used on any thread.
class Pixels {
 public:
  Pixels() = default;
  // All transparent.
  Pixels(int width, int height);
  // Reads a PNG, JPEG or WebP file; nothing if the bytes are none.
  static std::optional<Pixels> Decode(std::string_view file);

  int width() const { return width_; }
  int height() const { return height_; }
  bool IsEmpty() const { return data_.empty(); }
  uint32_t* Row(int y) { return data_.data() + static_cast<size_t>(y) * static_cast<size_t>(width_); }
  const uint32_t* Row(int y) const { return const_cast<Pixels*>(this)->Row(y); }
  // Red, green, blue, alpha as 0xRRGGBBAA, still multiplied; (0, 0) is the upper left.
  uint32_t At(int x, int y) const;

  bool IsOpaque() const;
  void Clear();
  // Replaces what lies below `part`, whose upper left comes to (x, y); what stands out is cut off.
  void Paste(const Pixels& part, int x, int y);
  Pixels Cut(int x, int y, int width, int height) const;
  // At half the size, each pixel the mean of four.
  Pixels Halved() const;

  // File bytes. JPEG has no alpha: there the picture lies on black.
  std::string ToPng() const;
  std::string ToJpeg(int quality) const;

 private:
  int width_ = 0, height_ = 0;
  std::vector<uint32_t> data_;
};

}  // namespace engine
