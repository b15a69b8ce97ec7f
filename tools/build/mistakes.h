#pragma once
// Mistakes in the content.

#include <mutex>
#include <set>
#include <stdexcept>
#include <string>
#include <string_view>
#include <tuple>

namespace tools {

// A mistake that prevents a file from being made.
struct Mistake : std::runtime_error {
  Mistake(std::string file, int line, const std::string& text);

  std::string file;
  int line;
  std::string text;
};

// Collects mistakes, each with its file (relative to content/) and line. Any thread.
class Mistakes {
 public:
  void Add(std::string_view file, int line, std::string text);
  void Add(const Mistake& mistake) { Add(mistake.file, mistake.line, mistake.text); }
  bool None() const;
  // One mistake on each line, in the format of compilers, sorted and without duplicates.
  std::string Text() const;

 private:
  mutable std::mutex lock_;
  std::set<std::tuple<std::string, int, std::string>> all_;
};

}  // namespace tools
