#pragma once
// What the restless player did, what game and server said to it, and the faults that he found.

#include <deque>
#include <filesystem>
#include <fstream>
#include <mutex>
#include <set>
#include <string>

namespace restless {

// The journal of one seed, in a folder that outlives the game: whoever starts the game anew goes on writing
// there. Any thread.
class Journal {
 public:
  explicit Journal(std::filesystem::path folder);

  // `seconds` played until now, written before each line.
  void SetTime(double seconds);
  void Write(std::string_view line);
  // Writes it down and says it on the screen, with what led to it. Each fault is told once; true if it was
  // new.
  bool Fault(std::string_view what);
  size_t Faults() const { return faults_.size(); }
  // The last lines, oldest first.
  std::string Last() const;

 private:
  std::string Tell(std::string_view line);

  mutable std::mutex mutex_;
  std::filesystem::path faults_file_;
  std::ofstream file_;
  std::deque<std::string> last_;
  std::set<std::string> faults_;
  double seconds_ = 0;
};

}  // namespace restless
