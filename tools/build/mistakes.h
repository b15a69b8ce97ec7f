#pragma once
// What is wrong with the content.

#include <mutex>
#include <set>
#include <string>
#include <tuple>

namespace tools {

// Collects mistakes, each with its file (below content/) and line. Any thread may add.
class Mistakes {
 public:
  void Add(std::string_view file, int line, std::string text);
  bool None() const;
  // One a line, as compilers write them, sorted; a mistake that was found twice stands there once.
  std::string Text() const;

 private:
  mutable std::mutex lock_;
  std::set<std::tuple<std::string, int, std::string>> all_;
};

}  // namespace tools
