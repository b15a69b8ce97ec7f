#pragma once
// Sharing on social networks.

#include <array>
#include <filesystem>
#include <limits>
#include <string>

#include "engine/phone/social_network.h"
#include "game/sharing/screens.h"

namespace game {

// The player's accounts on the networks. Outlives all scenes.
class SocialNetworks : public Component {
 public:
  // Logs in if needed, posts, and tells the player the result. True if it was posted. `picture` is a JPEG
  // file, or empty.
  RoutineOf<bool> LoginAndPost(NetworkName type, std::string text, std::filesystem::path picture);

  void OnCreate() override;
  void OnPause(bool paused) override;

 private:
  RoutineOf<bool> InTime(Outcome answer);

  std::array<Ref<SocialNetwork>, 2> networks_;
  double give_up_ = std::numeric_limits<double>::infinity();  // at this time of the clock
};

SocialNetworks& TheSocialNetworks();

}  // namespace game
