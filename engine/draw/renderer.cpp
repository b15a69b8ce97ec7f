#include "engine/draw/renderer.h"

#include <SDL.h>

#include "engine/draw/device.h"

namespace engine {

void Renderer::Draw() {
  SDL_Renderer* device = TheDevice().renderer;
  TheDevice().may_upload = true;
  SDL_SetRenderDrawColor(device, 0, 0, 0, 255);
  SDL_RenderClear(device);
}

Pixels Renderer::Photograph() {
  SDL_Renderer* device = TheDevice().renderer;
  int width = 0, height = 0;
  SDL_GetRendererOutputSize(device, &width, &height);
  Pixels pixels(width, height);
  SDL_RenderReadPixels(device, nullptr, SDL_PIXELFORMAT_RGBA32, pixels.Row(0), width * 4);
  return pixels;
}

Renderer& TheRenderer() {
  static Renderer renderer;
  return renderer;
}

}  // namespace engine
