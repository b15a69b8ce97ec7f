#pragma once
// The complete game with its own server.

#include <filesystem>
#include <functional>
#include <string>

#include "engine/app/app.h"
#include "engine/object/geometry.h"
#include "server/api.h"
#include "server/server.h"

namespace bench {

// Plays a new player from the title into the café, where the measurement begins. Throws if that fails.
class WholeGame {
 public:
  using Adjust = std::function<void(server::Api&)>;
  // `adjust` changes the server's requests, for example to answer some that no game sends. A small window
  // makes frames cheap if they aren't what is measured.
  explicit WholeGame(
      Adjust adjust = [](server::Api&) {}, engine::Vec2 window = {160, 284});

  engine::App& app() { return app_; }
  // Saves a picture, to look for errors.
  void SavePicture(const std::string& name) { app_.SavePicture(home_ / "shots" / (name + ".png")); }

 private:
  std::filesystem::path home_;
  server::Server server_;
  engine::App app_;
};

}  // namespace bench
