#pragma once
// Presents that wait for the player.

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

class PresentBox {
 public:
  // In the server's order.
  const std::vector<wire::UserPresentbox>& Presents() const { return presents_; }
  // Removes a present that the player has received.
  void Delete(wire::Id<wire::UserPresentbox> present);
  // Fires after every reply that changed the box.
  base::Event<> did_change;

  // The reason for a present, as a heading and in full.
  std::string TitleOf(const wire::UserPresentbox& present) const;
  std::string DetailOf(const wire::UserPresentbox& present) const;

  // --- replies ---
  void Replace(const wire::List<wire::UserPresentbox>& presents);
  void Add(const wire::List<wire::UserPresentbox>& presents);
  // Sets the players who have sent presents.
  void Update(const wire::List<wire::Other>& senders);

 private:
  // The values for {1}, {2} … in its texts.
  std::vector<std::string> ParamsOf(const wire::UserPresentbox& present) const;

  std::vector<wire::UserPresentbox> presents_;
  std::vector<std::shared_ptr<wire::Other>> senders_;
};

}  // namespace state
