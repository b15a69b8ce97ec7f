/*
 * Counts the living holders, so that only the first and the last switch the screen saver.
 */
#include "engine/phone/awake.h"

#include <SDL.h>

namespace engine {
namespace {

int holders = 0;

}  // namespace

Awake::Awake() {
  if (holders++ == 0) SDL_DisableScreenSaver();
}

Awake::~Awake() {
  if (--holders == 0) SDL_EnableScreenSaver();
}

}  // namespace engine
