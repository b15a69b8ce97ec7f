/*
 * Passes each line to the listener if there is one, or else to standard error. One lock covers the
 * whole output, so lines of several threads don't mix, while the two flags are atomic and need no
 * lock.
 */
#include "base/log.h"

#include <fmt/chrono.h>

#include <atomic>
#include <cstdio>
#include <ctime>
#include <mutex>
#include <string>

#include "base/text.h"

namespace base {
namespace {

std::atomic<bool> debug_lines{false}, times{false};
std::mutex listener_lock;
std::function<void(LogLevel, std::string_view)> log_listener;

}  // namespace

void Log(LogLevel level, std::string_view line) {
  if (level == LogLevel::Debug && !debug_lines) return;
  std::lock_guard lock(listener_lock);
  // The listener gets the line unaltered. It runs under the lock, so it must not log anything
  // itself: that would lock the mutex twice in one thread.
  if (log_listener) return log_listener(level, line);
  // Indexed by LogLevel, so the order must match the enum.
  constexpr std::string_view names[] = {"debug", "info", "warning", "error"};
  const std::string time = times ? fmt::format("{:%F %T} ", fmt::localtime(std::time(nullptr))) : "";
  std::string text = fmt::format("{}{}: ", time, names[static_cast<int>(level)]);
  // Some texts come from outside. They must not look like more lines, nor command the terminal.
  while (!line.empty()) {
    const char32_t letter = TakeLetter(line);
    // Control characters, including DEL and 0x80 to 0x9F, become spaces: "a\nb" is written as "a
    // b".
    const bool is_command = letter < U' ' || (letter >= 0x7F && letter < 0xA0);
    AppendLetter(text, is_command ? U' ' : letter);
  }
  text += '\n';
  std::fwrite(text.data(), 1, text.size(), stderr);
}

void ShowDebugLines(bool show) {
  debug_lines = show;
}

void ShowTimes() {
  times = true;
}

LogListener::LogListener(std::function<void(LogLevel, std::string_view)> listener) {
  std::lock_guard lock(listener_lock);
  log_listener = std::move(listener);
}

LogListener::~LogListener() {
  std::lock_guard lock(listener_lock);
  log_listener = nullptr;
}

}  // namespace base
