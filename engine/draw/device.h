#pragma once
// The graphics device. Used only by engine/draw and the window.

#include <cstdint>

struct SDL_Renderer;
struct SDL_Window;
struct SDL_Texture;

namespace engine {

struct Device {
  // Throws std::runtime_error if drawing isn't possible.
  void Open(SDL_Window* window, bool wait_for_screen, bool decode_at_once);
  // Releases all textures. Sheets that still exist stay empty.
  void Close();

  SDL_Renderer* renderer = nullptr;
  int number = 0;               // counts the calls of Open
  bool decode_at_once = false;  // instead of on a worker thread
  // How many pixels of decoded sheets may be uploaded in a frame; the first sheet may exceed it. A million
  // pixels take up to 10 ms if the processor emulates the graphics card.
  static constexpr int kUploads = 1 << 20;
  int uploads_left = kUploads;
  // How many pixels decoded sheets may occupy on the graphics card: 256 MB.
  static constexpr int64_t kRoom = 1 << 26;
  int64_t frame = 0;
  // The plain white picture. Shapes of it are drawn in their colour, without a texture: that takes half the
  // time if the processor emulates the graphics card.
  const SDL_Texture* white = nullptr;
  bool is_lacking = false;  // true if this frame needed a sheet that isn't loaded yet
};
Device& TheDevice();

}  // namespace engine
