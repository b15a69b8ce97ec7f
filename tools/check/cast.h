#pragma once
// The people, backgrounds, music and sounds that stories can use (content/scripts/stage.csv).

#include <map>
#include <set>
#include <string>
#include <utility>

#include "tools/build/products.h"

namespace tools {

struct Cast {
  explicit Cast(const Sources& sources);

  std::map<int, std::string> people;  // by number
  std::set<std::string> staff;        // people with a card
  std::set<std::string> backgrounds, music;
  std::set<std::string> early;                           // people and backgrounds in the first download
  std::set<std::pair<std::string, std::string>> sounds;  // sheet and cue
  std::map<std::pair<std::string, std::string>, std::string> voices;  // speaker by sheet and cue

  bool IsPerson(const std::string& name) const;
};

}  // namespace tools
