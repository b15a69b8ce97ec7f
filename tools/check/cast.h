#pragma once
// What stories can use: people, backgrounds, music and sounds (content/scripts/stage.csv).

#include <map>
#include <set>
#include <string>

#include "tools/build/products.h"

namespace tools {

struct Cast {
  explicit Cast(const Sources& sources);

  std::map<int, std::string> people;  // by number
  std::set<std::string> staff;        // who has a card
  std::set<std::string> backgrounds, music;
  std::set<std::string> early;  // people and backgrounds that the first download brings
  std::set<std::pair<std::string, std::string>> sounds;               // sheet and cue
  std::map<std::pair<std::string, std::string>, std::string> voices;  // sheet and cue: who speaks

  bool IsPerson(const std::string& name) const;
};

}  // namespace tools
