#include "engine/phone/other_programs.h"

#include <SDL.h>
#include <spawn.h>
#include <sys/wait.h>
#include <unistd.h>

#include <chrono>
#include <thread>

#include "base/log.h"
#include "base/text.h"
#include "engine/phone/manner.h"

namespace engine {

namespace {

// Runs the desktop's opener. It ends at once with an error where nothing opens such addresses, and otherwise
// when it likes.
bool HandOver(std::string address) {
  std::string opener = "xdg-open";
  char* const words[] = {opener.data(), address.data(), nullptr};
  pid_t process = 0;
  if (posix_spawnp(&process, words[0], nullptr, nullptr, words, environ) != 0) return false;
  for (int tries = 0; tries < 40; ++tries) {
    std::this_thread::sleep_for(std::chrono::milliseconds(50));
    int status = 0;
    if (waitpid(process, &status, WNOHANG) == process) return WIFEXITED(status) && WEXITSTATUS(status) == 0;
  }
  return true;
}

}  // namespace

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
  return !has_window || HandOver(address);
}

std::vector<std::string>& OpenedLinks() {
  static std::vector<std::string> links;
  return links;
}

}  // namespace engine
