#pragma once
// The game's server, in the same process and with the same clock, and the messages that are expected.

#include <fmt/format.h>

#include <atomic>
#include <cstdint>
#include <filesystem>
#include <map>
#include <memory>
#include <mutex>
#include <string>
#include <string_view>

#include "base/log.h"
#include "restless/journal.h"
#include "server/server.h"

namespace restless {

// What a player owns: coins, and the number of each thing: "food 3", "dishes on counter 1775000012".
struct Possessions {
  int64_t coins = 0;
  std::map<std::string, int64_t> things;

  void Add(std::string_view kind, uint64_t id, int64_t count) {
    things[fmt::format("{} {}", kind, id)] += count;
  }
};

// The cafés are saved in `folder`, so that the server can be stopped for a while. Everything that game and
// server log is written to the journal, and counts as a fault unless it is expected. With even seeds, new
// players have already finished the first steps.
class Town {
 public:
  Town(std::filesystem::path folder, uint64_t seed, Journal& journal);

  std::string Url() const;
  // What the player owned after the last request.
  Possessions Saved() const;
  // Only between frames.
  void Open();
  void Close();

 private:
  void Hear(base::LogLevel level, std::string_view line);

  const std::filesystem::path folder_;
  const uint64_t seed_;
  uint64_t opened_ = 0;  // number of times
  int port_ = 0;
  Journal& journal_;
  std::atomic<bool> is_open_ = false;
  base::LogListener listener_;
  mutable std::mutex of_saved_;
  Possessions saved_;
  std::unique_ptr<server::Server> server_;
};

}  // namespace restless
