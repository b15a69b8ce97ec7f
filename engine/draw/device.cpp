#include "engine/draw/device.h"

#include <SDL.h>

#include <stdexcept>

namespace engine {

void Device::Open(SDL_Window* window, bool wait_for_screen, bool decode) {
  SDL_SetHint(SDL_HINT_RENDER_BATCHING, "1");
  SDL_SetHint(SDL_HINT_RENDER_SCALE_QUALITY, "linear");
  const Uint32 flags = SDL_RENDERER_ACCELERATED | SDL_RENDERER_TARGETTEXTURE |
                       (wait_for_screen ? SDL_RENDERER_PRESENTVSYNC : 0u);
  renderer = SDL_CreateRenderer(window, -1, flags);
  if (!renderer) throw std::runtime_error(SDL_GetError());
  decode_at_once = decode;
  uploads_left = kUploads;
  ++number;
}

void Device::Close() {
  SDL_DestroyRenderer(renderer);
  renderer = nullptr;
}

Device& TheDevice() {
  static Device device;
  return device;
}

}  // namespace engine
