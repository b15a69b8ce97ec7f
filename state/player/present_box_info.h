#pragma once
// Presents that wait for the player.

#include <cstdint>
#include <memory>
#include <string>
#include <vector>

#include "base/event.h"
#include "wire/list.h"
#include "wire/structures/user_progress.h"

namespace wire {
struct Other;
}

namespace state {

class PresentBoxInfo {
 public:
  // In the server's order.
  const std::vector<wire::UserPresentbox>& Presents() const { return presents_; }
  // The player has received it: it leaves the box.
  void Delete(wire::Id<wire::UserPresentbox> present);
  // After every reply that changed the box.
  base::Event<> did_change;

  // Why it was sent: as a heading, and at length.
  std::string TitleOf(const wire::UserPresentbox& present) const;
  std::string DetailOf(const wire::UserPresentbox& present) const;

  // --- replies ---
  void ReplaceData(const wire::List<wire::UserPresentbox>& presents);
  void AddData(const wire::List<wire::UserPresentbox>& presents);
  // Who has sent them.
  void UpdateData(const wire::List<wire::Other>& senders);

 private:
  // What stands for {1}, {2} … in its texts.
  std::vector<std::string> ParamsOf(const wire::UserPresentbox& present) const;

  std::vector<wire::UserPresentbox> presents_;
  std::vector<std::shared_ptr<wire::Other>> senders_;
};

}  // namespace state
