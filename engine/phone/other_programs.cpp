#include "engine/phone/other_programs.h"

#include <SDL.h>

#include "base/log.h"
#include "base/text.h"
#include "engine/phone/manner.h"

namespace engine {

bool CopyText(const std::string& text) {
  return MannerOf(Service::Clipboard) == Manner::Works && SDL_SetClipboardText(text.c_str()) == 0;
}

std::string PastedText() {
  if (MannerOf(Service::Clipboard) != Manner::Works) return "";
  const std::unique_ptr<char, void (*)(void*)> text(SDL_GetClipboardText(), SDL_free);
  return text ? text.get() : "";
}

bool OpenLink(const std::string& address) {
  const std::string start = base::LowerCase(address.substr(0, address.find(':') + 1));
  if (start != "https:" && start != "http:" && start != "mailto:") {
    base::LogWarning("no link that can be opened: {}", address);
    return false;
  }
  if (MannerOf(Service::Links) != Manner::Works) return false;
  OpenedLinks().push_back(address);
  const char* screen = SDL_GetCurrentVideoDriver();
  const bool has_window =
      screen && std::string_view(screen) != "offscreen" && std::string_view(screen) != "dummy";
  return !has_window || SDL_OpenURL(address.c_str()) == 0;
}

std::vector<std::string>& OpenedLinks() {
  static std::vector<std::string> links;
  return links;
}

}  // namespace engine
