#pragma once
// Records the actions, the messages of game and server, and the faults.

#include <deque>
#include <filesystem>
#include <fstream>
#include <mutex>
#include <set>
#include <string>
#include <string_view>

namespace restless {

// The journal of one seed. Its folder is kept when the game restarts, and the journal continues there. Any
// thread.
class Journal {
 public:
  explicit Journal(std::filesystem::path folder);

  // Sets the seconds played so far, which are written before each line.
  void SetTime(double seconds);
  void Write(std::string_view line);
  // Writes a fault to the journal and prints it with the actions that led to it. Each fault is reported once;
  // returns true if it is new.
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
