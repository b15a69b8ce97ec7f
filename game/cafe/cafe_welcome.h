#pragma once
// What the player is offered when he comes into the café.

#include <memory>

#include "engine/object/component.h"
#include "game/names.h"

namespace game {

// First the story with which everything begins, then those of the running event, then the news. These
// queue with everything else that waits for the player, and hold the game's buttons from their turn on until
// they are read: whatever is shown before them can be answered.
class CafeWelcome : public Component {
 public:
  // The news are for who comes from the title.
  Routine Greet(bool has_news);

 private:
  Routine OpenFirstAdventure();
  Routine ShowNews();
  // Those that the points of the running festival have opened.
  void OfferPointStories();

  std::shared_ptr<void> hears_;
};

}  // namespace game
