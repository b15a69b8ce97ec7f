#pragma once
// Simulated posts to social networks.

#include <filesystem>
#include <functional>
#include <string>

#include "engine/object/component.h"

namespace engine {

// An account at a social network. Nothing leaves the machine: posts are saved in an album in the player's
// pictures folder, each as a text and its picture. All answers arrive in a later frame; a network set to
// `silent` never answers.
class SocialNetwork : public Component {
 public:
  // The folder for the posts of all accounts.
  static std::filesystem::path Album();

  bool IsLoggedIn() const { return logged_in_; }
  Outcome LogIn();
  void LogOut() { logged_in_ = false; }
  // Only one post at a time. The text or the picture (a JPEG file) may be empty.
  Outcome Post(std::string text, std::filesystem::path picture);

 private:
  RoutineOf<bool> Do(std::function<bool()> deed);

  bool logged_in_ = false;
};

}  // namespace engine
