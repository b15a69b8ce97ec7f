#pragma once
// Looks for faults that no message tells of.

#include <map>
#include <set>
#include <string>

#include "restless/journal.h"
#include "restless/town.h"

namespace restless {

// Compares what the game knows with what the server has saved, and looks for windows that were opened twice.
// Only what stays wrong for some actions counts, because much is wrong for a moment.
class Eye {
 public:
  // Only after the game has been created.
  Eye(const Town& town, Journal& journal);

  // Call it before each action.
  void Look();

 private:
  // Call it after each reply.
  void CompareWithServer();

  const Town& town_;
  Journal& journal_;
  bool has_loaded_ = false;            // everything that the café needs
  std::set<std::string> faults_;       // of the game's memory, at the last reply
  std::map<std::string, int> doubts_;  // what is wrong, and for how many actions
};

}  // namespace restless
