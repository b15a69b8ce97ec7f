#pragma once
// The outcome of receiving presents.

#include <cstdint>
#include <set>
#include <string>
#include <utility>
#include <vector>

#include "wire/structures/user_progress.h"

namespace state {

using Presents = std::vector<wire::UserPresentbox>;

// The cards, clothes and furniture that the player owns, to find out whether a present is new.
class OwnedOnce {
 public:
  // Everything that the player has now.
  static OwnedOnce Now();

  // Adds a thing. Returns whether it was there already.
  bool Add(int32_t kind, uint64_t id);

 private:
  std::set<std::pair<int32_t, uint64_t>> things_;  // kind and id
};

struct ReceivedPresents {
  // `asked`: what the player wanted to receive. `received`: what the server has handed over. `box`: what is
  // in the box now. `owned`: what the player had before.
  ReceivedPresents(const Presents& asked, const Presents& received, const Presents& box, OwnedOnce owned);

  Presents received;   // each thing once, with its total number
  Presents left;       // still in the box with this number: there is no room for them
  Presents converted;  // of those received: they became crystals
  Presents deleted;    // gone, since they lay there too long
  bool is_single;      // one present was received and nothing else
};

// "受取期限:あと2日", "受取期限:あと05:07"; empty while there is still plenty of time, or no limit.
std::string GetPresentLimitText(base::DateTime limit, base::DateTime now);

}  // namespace state
