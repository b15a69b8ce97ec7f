#pragma once
// The scene of the login bonuses.

#include <memory>

#include "game/frame/scene_change.h"

namespace wire {
struct ResponseLoginBonusGetList;
}

namespace game {

// The first scene of a day: the stamps that the server has given, and then the café.
struct ShowLoginBonuses {
  static constexpr state::Scene kLayout = state::Scene::LoginBonuses;
  std::shared_ptr<wire::ResponseLoginBonusGetList> reply;
};

}  // namespace game
