#pragma once
// Telling friends about the café.

#include <filesystem>
#include <functional>
#include <string>

#include "engine/object/component.h"

namespace engine {

// An account at a network. Nothing leaves the machine: posts lie in an album among the player's pictures, a
// text and its picture each. All answers come in a later frame; a network that is silent never gives any.
class SocialNetwork : public Component {
 public:
  // Where the posts of all accounts lie.
  static std::filesystem::path Album();

  bool IsLoggedIn() const { return logged_in_; }
  Outcome LogIn();
  void LogOut() { logged_in_ = false; }
  // One post at a time. Text or picture, a JPEG file, may be empty.
  Outcome Post(std::string text, std::filesystem::path picture);

 private:
  RoutineOf<bool> Do(std::function<bool()> deed);

  bool logged_in_ = false;
};

}  // namespace engine
