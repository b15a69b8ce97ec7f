#pragma once
// The log of all programs, one line for each event. Never log secrets.

#include <fmt/format.h>

#include <functional>
#include <string_view>
#include <utility>

namespace base {

enum class LogLevel { Debug, Info, Warning, Error };

// Writes one line to standard error. Debug lines are written only after ShowDebugLines(true). Thread-safe.
// Lines that can't be written, because the disk is full, are dropped silently.
void Log(LogLevel level, std::string_view line);
void ShowDebugLines(bool show);
// From now on, each line begins with the local date and time.
void ShowTimes();

template <typename... Args>
void LogInfo(fmt::format_string<Args...> text, Args&&... args) {
  Log(LogLevel::Info, fmt::format(text, std::forward<Args>(args)...));
}
template <typename... Args>
void LogWarning(fmt::format_string<Args...> text, Args&&... args) {
  Log(LogLevel::Warning, fmt::format(text, std::forward<Args>(args)...));
}
template <typename... Args>
void LogError(fmt::format_string<Args...> text, Args&&... args) {
  Log(LogLevel::Error, fmt::format(text, std::forward<Args>(args)...));
}

// While it exists, lines go to `listener` instead of standard error. For tests; only one at a time.
class LogListener {
 public:
  explicit LogListener(std::function<void(LogLevel, std::string_view)> listener);
  ~LogListener();
  LogListener(const LogListener&) = delete;
  LogListener& operator=(const LogListener&) = delete;
};

}  // namespace base
