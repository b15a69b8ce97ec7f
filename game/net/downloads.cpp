/*
 * Downloads a list of files on a worker thread while a routine on the game's side reports progress
 * and handles failures. Fetch packs the call into a Run, and Work waits for its turn, since only
 * one call downloads at a time. Work then starts TakeTurn on a worker again and again until the
 * files are done. After a failure it asks the player, and a refusal also ends the calls that are
 * still waiting.
 */
#include "game/net/downloads.h"

#include <fmt/format.h>

#include <algorithm>
#include <atomic>
#include <exception>
#include <utility>

#include "base/log.h"
#include "engine/net/http.h"
#include "engine/object/global_data.h"
#include "engine/routine/worker.h"
#include "game/net/server_line.h"
#include "state/player/player.h"
#include "state/player/user.h"
#include "state/reply/server.h"

namespace game {
namespace {

// After this many bytes or files, the worker lets other work run.
constexpr size_t kTurnBytes = 1 << 20, kTurnFiles = 32;
// Counts the repetitions only, so a file is fetched up to four times.
constexpr int kRetryCount = 3;

}  // namespace

// The state of one call. Worker and frames share it, but only the worker uses connection and files.
struct Downloads::Run {
  // Working is just the start value of a turn, by which Work sees that the worker is still busy;
  // TakeTurn returns one of the others.
  enum class State { Working, Fine, NoAnswer, Useless };

  std::vector<File> files;
  std::string base, query;
  Progress progress;

  HttpConnection connection;
  // Also the index of the next file. It isn't advanced after a failure, so a new turn begins with
  // the file that failed.
  std::atomic<size_t> done = 0;
  std::atomic<float> part = 0;

  // Fetches files until its turn is over.
  State TakeTurn() try {
    size_t bytes = 0;
    // The size is checked between files: with files of 300 KiB a turn ends after the fourth, at
    // 1200 KiB.
    for (size_t last = std::min(done + kTurnFiles, files.size()); done < last && bytes < kTurnBytes; ++done) {
      part = 0;
      if (const State state = Fetch(files[done], bytes); state != State::Fine) return state;
    }
    return State::Fine;
  } catch (const std::exception& error) {
    // An exception skips the increment, so `done` still points to the file that caused it.
    base::LogError("{}: {}", files[done].path, error.what());
    return State::Useless;
  }

 private:
  State Fetch(const File& file, size_t& bytes) {
    const bool is_whole = file.path.find("://") != std::string::npos;
    const std::string url = is_whole ? file.path : base + file.path + query;
    for (int tries = 0; tries <= kRetryCount; ++tries) {
      HttpReply reply = connection.Get(url, [this](float share) {
        part = share;
        return true;
      });
      if (!reply.IsOk()) {
        base::LogWarning("{}: {}", file.path, reply.error);
        return State::NoAnswer;
      }
      // Must come before the bytes are moved into `keep`. Rejected replies count towards the turn
      // as well.
      bytes += reply.bytes.size();
      if (file.keep(std::move(reply.bytes))) return State::Fine;
      base::LogWarning("{} has come damaged, or there is no room for it", file.path);
    }
    return State::Useless;
  }
};

Downloads& TheDownloads() {
  return GlobalData<Downloads>();
}

Outcome Downloads::Fetch(std::vector<File> files, Progress progress) {
  auto run = std::make_shared<Run>();
  run->files = std::move(files);
  run->progress = std::move(progress);
  return Start(Work(std::move(run)));
}

RoutineOf<bool> Downloads::Work(std::shared_ptr<Run> run) {
  // Remembered before the wait: if the player gives up on another call meanwhile, the numbers
  // differ and this call returns false without fetching.
  const int given_up = given_up_;
  co_await Until([this] { return !fetching_; });
  fetching_ = true;
  bool goes_on = given_up == given_up_;
  while (goes_on && run->done < run->files.size()) {
    // Read anew for each turn, so a retry uses the current address and revision. No worker is
    // running at this point, so the strings can be changed.
    run->base = state::Server::DownloadsUrl();
    if (!run->base.ends_with('/')) run->base += '/';
    run->query = fmt::format("?_resource_revision={}", state::ThePlayer().user->last_revision);
    using enum Run::State;
    const auto turn = std::make_shared<std::atomic<Run::State>>(Working);
    // The worker shares ownership of both objects, so they stay valid even if this routine is
    // stopped.
    StartWork([run, turn] { *turn = run->TakeTurn(); });
    for (bool is_working = true; is_working;) {
      co_await NextFrame();
      is_working = *turn == Working;  // read it before the count, which is then complete
      if (run->progress) run->progress(run->done, run->part);
    }
    if (*turn == Fine) continue;
    using Trouble = ServerLine::Trouble;
    goes_on =
        co_await TheServerLine().AskToRetry(*turn == Useless ? Trouble::UselessAnswer : Trouble::NoAnswer);
    if (!goes_on) ++given_up_;
  }
  fetching_ = false;
  co_return goes_on;
}

}  // namespace game
