#pragma once
// How friends elsewhere hear of the café.

#include <array>
#include <filesystem>
#include <limits>
#include <string>

#include "engine/phone/social_network.h"
#include "game/sharing/screens.h"

namespace game {

// The player's accounts at the networks. Lives as long as the game.
class SnsController : public Component {
 public:
  static SnsController& Inst();

  // Logs in if need be, posts, and tells the player how it went; true if it is posted. `picture` is a JPEG
  // file, or empty.
  RoutineOf<bool> LoginAndPost(SnsType type, std::string text, std::filesystem::path picture);

  void OnCreate() override;
  void OnPause(bool paused) override;

 private:
  RoutineOf<bool> InTime(Outcome answer);

  std::array<Ref<SocialNetwork>, 2> networks_;
  double give_up_ = std::numeric_limits<double>::infinity();  // at this time of the clock
};

}  // namespace game
