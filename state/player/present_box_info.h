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
  const std::vector<wire::UserPresentbox>& PresentArray() const { return presents_; }
  // Takes one out that the player has received.
  void Delete(wire::Id<wire::UserPresentbox> present);
  // After every reply that changed the box.
  base::Event<> did_present_box_badge_update;

  // What it is for, as a heading and at length.
  std::string GetPresentBoxTitle(const wire::UserPresentbox& present) const;
  std::string GetPresentBoxDetailText(const wire::UserPresentbox& present) const;

  // --- replies ---
  void ReplaceData(const wire::List<wire::UserPresentbox>& presents);
  void AddData(const wire::List<wire::UserPresentbox>& presents);
  // Who has sent them.
  void UpdateData(const wire::List<wire::Other>& senders);

 private:
  // What stands for {1}, {2} … in its texts.
  std::vector<std::string> GetPresentBoxParam(const wire::UserPresentbox& present) const;

  std::vector<wire::UserPresentbox> presents_;
  std::vector<std::shared_ptr<wire::Other>> senders_;
};

}  // namespace state
