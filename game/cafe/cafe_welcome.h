#pragma once
// The stories and news that the player is offered on entering the café.

#include <memory>

#include "engine/object/component.h"
#include "game/names.h"

namespace game {

// First the opening story, then those of the running event, then the news. They wait for their turn like all
// café events. Only when it is the news' turn are touches blocked, so that windows before it can be answered.
class CafeWelcome : public Component {
 public:
  // `has_news`: the player comes from the title, and also sees the news.
  Routine Greet(bool has_news);

 private:
  Routine OpenFirstAdventure();
  Routine ShowNews();
  // Offers the stories that the points of the running event have unlocked.
  void OfferPointStories();

  std::shared_ptr<void> hears_;
};

}  // namespace game
