#pragma once
// The game as a player knows it, with a server of its own.

#include <filesystem>
#include <functional>

#include "engine/app/app.h"
#include "engine/object/matrix.h"
#include "server/api.h"
#include "server/server.h"

namespace bench {

// Plays a new player from the title into his café; then it is the measurement's turn. Throws if he doesn't
// get there.
class WholeGame {
 public:
  using Adjust = std::function<void(server::Api&)>;
  // `adjust` is done to the server's requests, and may answer some that no game sends. A small window keeps
  // frames cheap where they aren't what is measured.
  explicit WholeGame(
      Adjust adjust = [](server::Api&) {}, engine::Vec2 window = {160, 284});

  engine::App& app() { return app_; }
  // A picture for whoever looks for a fault.
  void SavePicture(const std::string& name) { app_.SavePicture(home_ / "shots" / (name + ".png")); }

 private:
  std::filesystem::path home_;
  server::Server server_;
  engine::App app_;
};

}  // namespace bench
