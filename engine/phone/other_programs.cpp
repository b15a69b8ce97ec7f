/*
 * Reaches the clipboard through SDL and other programs by starting them. OpenLink checks an
 * address on the calling thread, then a worker runs HandOver, which starts xdg-open with
 * StartProgram and watches it for a while. The simulated Manner is asked before anything is done.
 */
#include "engine/phone/other_programs.h"

#include <SDL.h>
#include <spawn.h>
#include <sys/wait.h>
#include <unistd.h>

#include <chrono>
#include <memory>
#include <string_view>
#include <thread>
#include <utility>

#include "base/log.h"
#include "base/text.h"
#include "engine/phone/manner.h"

namespace engine {

namespace {

// xdg-open exits quickly with an error if no program can open the address; otherwise it may take any time.
bool HandOver(std::string address) {
  const std::optional<int> opener = StartProgram({"xdg-open", std::move(address)});
  // 40 tries of 50 milliseconds make the limit of two seconds.
  for (int tries = 0; opener && tries < 40; ++tries) {
    std::this_thread::sleep_for(std::chrono::milliseconds(50));
    int status = 0;
    // With WNOHANG, waitpid returns 0 while the program is still running, so only its end gives an
    // answer here.
    if (waitpid(*opener, &status, WNOHANG) == *opener) return WIFEXITED(status) && WEXITSTATUS(status) == 0;
  }
  // A program that is still running by now counts as having accepted the address.
  return opener.has_value();
}

}  // namespace

bool CopyText(const std::string& text) {
  return MannerOf(Service::Clipboard) == Manner::Works && SDL_SetClipboardText(text.c_str()) == 0;
}

std::string PastedText() {
  if (MannerOf(Service::Clipboard) != Manner::Works) return "";
  // SDL allocates this text, so SDL_free has to release it.
  const std::unique_ptr<char, void (*)(void*)> text(SDL_GetClipboardText(), SDL_free);
  return text ? text.get() : "";
}

WaitForWork<bool> OpenLink(std::string address) {
  // Without a colon, find gives npos, and adding 1 wraps to 0: the start is empty and the address
  // is refused.
  const std::string start = base::LowerCase(address.substr(0, address.find(':') + 1));
  bool opens = start == "https:" || start == "http:" || start == "mailto:";
  if (!opens) base::LogWarning("this kind of link is not opened: {}", address);
  opens = opens && MannerOf(Service::Links) == Manner::Works;
  if (opens) OpenedLinks().push_back(address);
  const char* screen = SDL_GetCurrentVideoDriver();
  const bool has_window =
      screen && std::string_view(screen) != "offscreen" && std::string_view(screen) != "dummy";
  // Captures copies, because the worker may run after this function has returned.
  return OnWorker([=] { return opens && (!has_window || HandOver(address)); });
}

std::vector<std::string>& OpenedLinks() {
  static std::vector<std::string> links;
  return links;
}

std::optional<int> StartProgram(std::vector<std::string> words) {
  std::vector<char*> pointers;
  // The pointers lead into words, which must stay unchanged until the program has been started.
  for (std::string& word : words) pointers.push_back(word.data());
  pointers.push_back(nullptr);
  posix_spawn_file_actions_t files;
  posix_spawn_file_actions_init(&files);
  posix_spawn_file_actions_addclosefrom_np(&files, STDERR_FILENO + 1);
  posix_spawnattr_t attributes;
  posix_spawnattr_init(&attributes);
  posix_spawnattr_setflags(&attributes, POSIX_SPAWN_SETSID);
  pid_t process = 0;
  // Searches PATH for the name, and returns the error number instead of setting errno.
  const int fault = posix_spawnp(&process, pointers[0], &files, &attributes, pointers.data(), environ);
  posix_spawnattr_destroy(&attributes);
  posix_spawn_file_actions_destroy(&files);
  return fault == 0 ? std::optional<int>(process) : std::nullopt;
}

}  // namespace engine
