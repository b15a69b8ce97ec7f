#pragma once
// The game's server, for players on this machine. In a test:
//
//   server::Server server({.adjust = server::StartEarly, .now = [] { return clock; }});
//   game.Connect(server.Url());
//
// gives every test a server of its own on a free port, with nothing but memory behind it.

#include <filesystem>
#include <functional>
#include <memory>
#include <string>
#include <string_view>

#include "base/content.h"
#include "base/ticks.h"

namespace server {

class Api;

// Where a server can be reached, as it stands in addresses of the web: "127.0.0.1:41234", "[::1]:41234".
std::string HostAndPort(std::string_view address, int port);
// Whether who listens on this address hears everybody. He has none of his own that a game could use.
bool IsEverywhere(std::string_view address);

// Date and time in Japan, by which the game counts its days.
base::DateTime JapanTime();

struct Settings {
  // Where the players' cafés are kept; empty: nowhere, they end with the server.
  std::filesystem::path data = {};
  std::filesystem::path content = base::ContentFolder();
  std::string address = "127.0.0.1";
  int port = 0;  // 0: any free one
  // Done to the requests before the first one comes.
  std::function<void(Api&)> adjust = {};
  // Called on any thread.
  std::function<base::DateTime()> now = JapanTime;
};

class Server {
 public:
  // Answers as soon as it is made. Throws if it can't: the port is taken, a table has a mistake.
  explicit Server(Settings settings);
  // Finishes the requests that are being answered.
  ~Server();

  // "http://127.0.0.1:41234/"
  std::string Url() const;
  int Port() const;

  // While it is closed, nobody can log in.
  void CloseForMaintenance(bool closed);

 private:
  struct Parts;
  std::unique_ptr<Parts> parts_;
};

}  // namespace server
