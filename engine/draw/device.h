#pragma once
// The graphics card. Only engine/draw and the window know it.

#include <cstdint>

struct SDL_Renderer;
struct SDL_Window;

namespace engine {

struct Device {
  // Throws std::runtime_error if nothing can draw there.
  void Open(SDL_Window* window, bool wait_for_screen, bool decode_at_once);
  // Forgets all textures; sheets that are still held stay empty.
  void Close();

  SDL_Renderer* renderer = nullptr;
  int number = 0;               // counts the openings
  bool decode_at_once = false;  // instead of on a worker
  // Pixels of decoded sheets that may still go to the card in this frame; the first may be larger. Each
  // million costs up to 10 ms where the processor does the card's work.
  static constexpr int kUploads = 1 << 20;
  int uploads_left = kUploads;
  // Pixels that decoded sheets may keep there: 256 MB.
  static constexpr int64_t kRoom = 1 << 26;
  int64_t frame = 0;
  bool is_lacking = false;  // a sheet was wanted in this frame that isn't there yet
};
Device& TheDevice();

}  // namespace engine
