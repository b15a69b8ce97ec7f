#pragma once
// Rendered pixels and their file formats.

#include <cstdint>
#include <string>
#include <string_view>
#include <vector>

namespace tools {

// Rows from the top. A pixel is 0xAARRGGBB with premultiplied alpha.
struct Picture {
  int width = 0, height = 0;
  std::vector<uint32_t> pixels;

  Picture() = default;
  Picture(int width, int height)
      : width(width), height(height), pixels(static_cast<size_t>(width) * height) {}
  uint32_t& At(int x, int y) { return pixels[static_cast<size_t>(y) * width + x]; }
  uint32_t At(int x, int y) const { return pixels[static_cast<size_t>(y) * width + x]; }
};

// Each pixel is the mean of four. Width and height must be even.
Picture Halved(const Picture& picture);
// Quality 90, straight alpha.
std::string ToWebp(const Picture& picture);
std::string ToPng(const Picture& picture);
// Throws std::runtime_error if the bytes are no picture.
Picture FromWebp(std::string_view bytes);

}  // namespace tools
