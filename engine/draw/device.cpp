/*
 * Creates and destroys the SDL renderer and holds the state of the one device. The shader cache
 * and the hints are set first, because the driver and SDL read them while the renderer is being
 * set up.
 */
#include "engine/draw/device.h"

#include <SDL.h>
#include <unistd.h>

#include <cstdlib>
#include <filesystem>
#include <stdexcept>

#include "engine/files/places.h"

namespace engine {
namespace {

// Mesa stores translated shaders in files, which brings the first picture some 80 ms earlier. On a full disk
// that crashes the program.
void SetUpShaderCache() {
  constexpr uintmax_t kNeeded = 10 << 20;  // bytes
  const std::filesystem::path folder = CacheFolder();
  std::error_code fault;
  std::filesystem::create_directories(folder, fault);
  const auto disk = std::filesystem::space(folder, fault);
  // `space` resets the error of the call before it, but fails itself if the folder doesn't exist.
  // An existing folder may still be read-only, hence `access`.
  const bool is_usable = !fault && disk.available >= kNeeded && access(folder.c_str(), W_OK | X_OK) == 0;
  // The final 0 keeps a value that the user has already set.
  setenv(is_usable ? "MESA_SHADER_CACHE_DIR" : "MESA_SHADER_CACHE_DISABLE",
         is_usable ? folder.c_str() : "true", 0);
}

}  // namespace

void Device::Open(SDL_Window* window, bool wait_for_screen, bool decode) {
  SetUpShaderCache();
  SDL_SetHint(SDL_HINT_RENDER_BATCHING, "1");
  SDL_SetHint(SDL_HINT_RENDER_SCALE_QUALITY, "linear");
  const Uint32 flags = SDL_RENDERER_ACCELERATED | SDL_RENDERER_TARGETTEXTURE |
                       (wait_for_screen ? SDL_RENDERER_PRESENTVSYNC : 0u);
  renderer = SDL_CreateRenderer(window, -1, flags);
  if (!renderer) throw std::runtime_error(SDL_GetError());
  decode_at_once = decode;
  uploads_left = kUploads;
  white = nullptr;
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
