#pragma once
// Telling friends about the café.

#include <filesystem>
#include <functional>
#include <string>

#include "engine/object/component.h"

namespace engine {

// An account at a network. Nothing leaves the machine: posts lie in an album among the player's pictures, a
// text and its picture each. All answers come in a later frame.
class SocialNetwork : public Component {
 public:
  using DidEnd = std::function<void(bool)>;

  // Where the posts of all accounts lie.
  static std::filesystem::path Album();

  bool IsLoggedIn() const { return logged_in_; }
  void LogIn(DidEnd didEnd);
  void LogOut() { logged_in_ = false; }
  // One post at a time. Text or picture, a JPEG file, may be empty.
  void Post(std::string text, std::filesystem::path picture, DidEnd didEnd);

 private:
  Routine Do(std::function<bool()> deed, DidEnd didEnd);

  bool logged_in_ = false;
};

}  // namespace engine
