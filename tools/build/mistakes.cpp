/*
 * Formats mistakes and gathers them under a lock. The set orders them by file, then line, then
 * text.
 */
#include "tools/build/mistakes.h"

#include <fmt/format.h>

#include <utility>

namespace tools {

// The base class is initialised first, so it uses the file's name before the member takes it.
Mistake::Mistake(std::string file, int line, const std::string& text)
    : std::runtime_error(fmt::format("{}:{}: {}", file, line, text)),
      file(std::move(file)),
      line(line),
      text(text) {}

void Mistakes::Add(std::string_view file, int line, std::string text) {
  const std::scoped_lock hold(lock_);
  all_.emplace(file, line, std::move(text));
}

bool Mistakes::None() const {
  const std::scoped_lock hold(lock_);
  return all_.empty();
}

std::string Mistakes::Text() const {
  const std::scoped_lock hold(lock_);
  std::string text;
  for (const auto& [file, line, what] : all_) text += fmt::format("{}:{}: {}\n", file, line, what);
  return text;
}

}  // namespace tools
