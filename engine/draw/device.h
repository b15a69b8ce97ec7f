#pragma once
// The graphics card. Only engine/draw and the window know it.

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
  bool may_upload = true;       // one decoded sheet a frame
};
Device& TheDevice();

}  // namespace engine
