#pragma once
// What is wrong with the content.

#include <mutex>
#include <set>
#include <stdexcept>
#include <string>
#include <tuple>

namespace tools {

// A mistake that is found while something is being made, and keeps it from being made.
struct Mistake : std::runtime_error {
  Mistake(std::string file, int line, const std::string& text);

  std::string file;
  int line;
  std::string text;
};

// Collects mistakes, each with its file (below content/) and line. Any thread may add.
class Mistakes {
 public:
  void Add(std::string_view file, int line, std::string text);
  void Add(const Mistake& mistake) { Add(mistake.file, mistake.line, mistake.text); }
  bool None() const;
  // One a line, as compilers write them, sorted; a mistake that was found twice stands there once.
  std::string Text() const;

 private:
  mutable std::mutex lock_;
  std::set<std::tuple<std::string, int, std::string>> all_;
};

}  // namespace tools
