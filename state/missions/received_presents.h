#pragma once
// What has become of the presents that the player wanted to receive.

#include <cstdint>
#include <set>
#include <string>
#include <vector>

#include "wire/structures/user_progress.h"

namespace state {

using Presents = std::vector<wire::UserPresentbox>;

// The staff, clothes and furniture that are new to the player only once.
class OwnedOnce {
 public:
  // What the player has now.
  static OwnedOnce Now();

  // Says whether it was there already, and is from now on.
  bool Add(int32_t kind, uint64_t id);

 private:
  std::set<std::pair<int32_t, uint64_t>> things_;  // kind and id
};

struct ReceivedPresents {
  // `asked` is what the player asked for, `received` what the server says was handed over, `box` what lies in
  // the box now, `owned` what the player had before.
  ReceivedPresents(const Presents& asked, const Presents& received, const Presents& box, OwnedOnce owned);

  Presents received;   // each thing once, with the sum of its numbers
  Presents left;       // still in the box: there is no room for them
  Presents converted;  // of those received: they became crystals
  Presents deleted;    // gone, since they lay there too long
  bool is_single;      // one present was received and nothing else
};

// "受取期限:あと2日", "受取期限:あと05:07"; empty while there is still plenty of time, or no limit.
std::string GetPresentLimitText(base::DateTime limit, base::DateTime now);

}  // namespace state
