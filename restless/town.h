#pragma once
// The game's server, in the same program and by the same clock, and what it and the game may say.

#include <atomic>
#include <filesystem>
#include <memory>

#include "base/log.h"
#include "restless/journal.h"
#include "server/server.h"

namespace restless {

// Its cafés lie in `folder`, so that it can be gone for a while. All that game and server log goes into the
// journal, and is a fault unless it had to be expected. New players take their first steps, or have done so
// with even seeds.
class Town {
 public:
  Town(std::filesystem::path folder, uint64_t seed, Journal& journal);

  std::string Url() const;
  // Between frames only.
  void Open();
  void Close();

 private:
  void Hear(base::LogLevel level, std::string_view line);

  const std::filesystem::path folder_;
  const uint64_t seed_;
  uint64_t opened_ = 0;  // how often
  int port_ = 0;
  Journal& journal_;
  std::atomic<bool> is_open_ = false;
  base::LogListener listener_;
  std::unique_ptr<server::Server> server_;
};

}  // namespace restless
