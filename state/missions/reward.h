#pragma once
// The names, numbers and rarities of things that the player receives.

#include <cstdint>
#include <string>

#include "wire/id.h"
#include "wire/symbols.h"

namespace wire {
struct Reward;
}

namespace state {

using wire::Wealth;

// One reward.
class Reward {
 public:
  Reward(wire::AnyId id, Wealth type, int count);
  explicit Reward(const wire::Reward& reward);

  uint64_t id;  // the row of the kind's master table; means nothing for coins, gems and experience
  Wealth type;
  int count;
  std::string name;  // without the number

  // Neither coins nor gems.
  bool IsItem() const { return type != Wealth::Coins && type != Wealth::Gems; }
  // "1,500リル", "にんじん ×3".
  std::string NameWithCount() const;
  // Adds it to the player's state without asking the server.
  void GiveToPlayer() const;
};

// Empty or 0 for unknown ids.
std::string GetItemName(Wealth kind, wire::AnyId id);
std::string GetItemCount(Wealth kind, int count);  // "×3", "1,500"; empty for cards
int GetItemRarity(Wealth kind, wire::AnyId id);

}  // namespace state
