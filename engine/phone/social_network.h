#pragma once
// Telling friends about the café.

#include <filesystem>
#include <functional>
#include <string>

#include "engine/object/component.h"

namespace engine {

// An account at a network. Nothing leaves the machine: posts lie in the folder "outbox" among the player's
// data, a text and its picture each. All answers come in a later frame.
class SocialNetwork : public Component {
 public:
  using DidEnd = std::function<void(bool)>;

  // "twitter"; part of the files' names.
  void SetName(std::string name) { name_ = std::move(name); }

  bool IsLoggedIn() const { return logged_in_; }
  void LogIn(DidEnd didEnd);
  void LogOut() { logged_in_ = false; }
  // `picture` is a JPEG file, or empty.
  void Post(std::string text, std::filesystem::path picture, DidEnd didEnd);

 private:
  Routine Answer(bool fine, DidEnd didEnd);

  std::string name_;
  bool logged_in_ = false;
};

}  // namespace engine
