#include "engine/draw/device.h"

#include <SDL.h>

#include <cstdlib>
#include <stdexcept>

namespace engine {

void Device::Open(SDL_Window* window, bool wait_for_screen, bool decode) {
  // Mesa's shader cache crashes the program if the disk is full, and SDL has too few shaders to need it.
  setenv("MESA_SHADER_CACHE_DISABLE", "true", 0);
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
