// Plays the game at random to find faults. Each start of the game is a separate process, so that a crash can
// be reported like any other fault, and the next start continues with the same player.

#include <fmt/format.h>
#include <sys/prctl.h>
#include <sys/wait.h>
#include <unistd.h>

#include <csignal>
#include <cstdint>
#include <cstdlib>
#include <cstring>
#include <exception>
#include <filesystem>
#include <fstream>
#include <memory>
#include <optional>
#include <random>
#include <span>
#include <string>
#include <string_view>

#include "base/content.h"
#include "base/files.h"
#include "base/text.h"
#include "engine/app/app.h"
#include "engine/draw/atlas.h"
#include "engine/draw/renderer.h"
#include "engine/object/clock.h"
#include "engine/routine/worker.h"
#include "game/net/server_line.h"
#include "game/startup/screens.h"
#include "restless/album.h"
#include "restless/hand.h"
#include "restless/journal.h"
#include "restless/town.h"
#include "state/common/random.h"
#include "state/reply/server.h"

namespace restless {
namespace {

constexpr std::string_view kHelp = R"(Plays Brammelden at random and reports faults.

  ./play --restless SEED    the same seed plays the same way
    --minutes M             of game time, which is less in reality (default: 10)
    --slow                  on a slow phone with a slow connection: replies take up to 2.5 seconds
    --shots FOLDER          keeps the journal, and pictures of the last actions before each fault

Prints each fault with the actions before it, and continues. To run it all night:

  for seed in $(seq 100 999); do ./play --restless $seed --minutes 60; done | tee found
)";

constexpr int kFramesASecond = 60;
constexpr int64_t kFirstDay = 1'775'000'000;  // in April 2026
// The alarm is set again only at every 60th frame, so this time has to be enough for all frames in
// between.
constexpr unsigned kLongestFrame = 120;       // seconds
constexpr uint32_t kLongestReply = 150;       // frames, on a slow connection
constexpr uint32_t kLongestWork = 12;         // frames, on a slow phone
// Play counts this status as a proper end and starts the game again without reporting a fault.
constexpr int kStuck = 3;                     // exit status if nothing in the game reacts any more

struct Options {
  uint32_t seed = 0;
  int64_t minutes = 10;
  bool is_slow = false;
  std::filesystem::path shots;
};

// The state that one start of the game passes on to the next.
struct Past {
  // Counts the frames of all starts together, so that the time limit holds for the whole run and
  // not for one process.
  int64_t frames = 0;  // played
  int64_t now = 0;     // date and time
};

// If there is no such file, both numbers stay 0.
Past ReadPast(const std::filesystem::path& folder) {
  Past past;
  std::ifstream(folder / "past") >> past.frames >> past.now;
  return past;
}

void WritePast(const std::filesystem::path& folder, int64_t frames) {
  std::ofstream(folder / "past") << frames << " " << engine::TheClock().WallClock().ToUnix();
}

// Makes replies and the work of other threads late, by the seed. Only after the game has been created.
void SlowDown(uint32_t seed) {
  // The generator is shared, because the lambda is copied into both callbacks below. They draw
  // from one sequence, whereas a generator held by value would be copied and give both the same
  // numbers.
  const auto below = [chance = std::make_shared<std::mt19937>(seed)](uint32_t count) {
    return static_cast<int64_t>((*chance)() % count);
  };
  engine::DelayResults([below] { return below(kLongestWork); });
  // Waits 0 to 149 frames, which at 60 frames a second is just under 2.5 seconds. The coroutine
  // reads its capture through the lambda object, so that object must live as long as any wait that
  // is under way.
  game::TheServerLine().surroundings.travel = [below]() -> engine::Routine {
    for (int64_t frames = below(kLongestReply); frames > 0; --frames) co_await engine::NextFrame();
  };
}

// Runs the game from its start until the player quits or the time is over.
int Live(const Options& options, const std::filesystem::path& folder, int number) {
  // Must come before the app is created, so that whatever follows these variables is kept in the
  // folder of this run instead of the user's home. All starts share it, which lets the next one
  // continue with the same player.
  for (const char* home : {"XDG_CONFIG_HOME", "XDG_DATA_HOME", "XDG_CACHE_HOME"})
    setenv(home, (folder / "home").c_str(), 1);
  const Past past = ReadPast(folder);
  // Each start gets its own sequence, or it would repeat the choices of the start before: with
  // seed 7, the first start uses 7000 and the third 7002.
  const uint32_t seed = options.seed * 1000 + static_cast<uint32_t>(number);

  Journal journal(folder);
  journal.SetTime(static_cast<double>(past.frames) / kFramesASecond);
  journal.Write("the game starts");
  engine::TheClock().StepBy(0);
  engine::TheClock().SetWallClock(base::DateTime::FromUnix(past.now));
  state::TheRandom().Seed(seed);
  // Gets the seed of the run and not of this start. Town treats even and odd seeds differently,
  // and the start's seed changes between them each time.
  Town town(folder / "cafes", options.seed, journal);
  engine::App app({.offscreen = true});
  engine::AddPictures(base::ContentFolder() / "share/pictures");
  state::Server::SetLocalUrl(town.Url());
  game::OpenFirst(game::ShowTitle{});
  if (options.is_slow) SlowDown(seed);

  Hand hand(seed, app, town, journal);
  Album album(app, journal, options.shots);
  hand.on_action = [&] { album.Ask(); };
  engine::TheRenderer().is_watched = false;
  int64_t frames = past.frames;
  const int64_t end = options.minutes * 60 * kFramesASecond;
  bool works = true;
  // The order of the conditions matters: `works` becomes false only if the hand gives up, and then
  // the app takes no further step here. It stays true if the time is over or the app ends by
  // itself.
  while (frames < end && (works = hand.Step()) && app.Step()) {
    album.AddIfAsked();
    journal.SetTime(static_cast<double>(++frames) / kFramesASecond);
    // Each call of alarm replaces the one before, so the signal comes only if the next 60 frames
    // take too long. The progress is saved just as often, so a crash loses less than 60 frames of
    // the count.
    if (frames % kFramesASecond == 0) {
      alarm(kLongestFrame);
      WritePast(folder, frames);
    }
  }
  // The loop ended before the app's step, so one more frame is run to get a picture of the state
  // in which nothing reacts.
  if (!works) {
    album.Ask();
    app.Step();
    album.AddIfAsked();
  }
  album.KeepFault();
  WritePast(folder, frames);
  journal.Write("the game ends");
  return works ? 0 : kStuck;
}

// Expects a status from waitpid. The exit status has a meaning only if no signal ended the
// process, so signals are told apart first. SIGALRM comes from the alarm in Live, which nothing
// here handles, so it ends the process.
std::string Cause(int status) {
  if (!WIFSIGNALED(status)) return fmt::format("the game ended with status {}", WEXITSTATUS(status));
  if (WTERMSIG(status) == SIGALRM) return "the game hangs";
  return fmt::format("the game crashed: {}", strsignal(WTERMSIG(status)));
}

// Starts one process after another until the frames of all together reach the limit. This process
// only waits, reads the files that the game leaves behind and reports, so a crash of the game
// can't take it down.
int Play(const Options& options) {
  // Needs a string that can be changed, because mkdtemp replaces the six X in place.
  std::string pattern =
      std::filesystem::temp_directory_path() / fmt::format("restless-{}-XXXXXX", options.seed);
  const std::filesystem::path folder = mkdtemp(pattern.data());
  const int64_t end = options.minutes * 60 * kFramesASecond;
  // Spreads the seeds over the days of a year, so that different seasons are played. Seed 100
  // gives 791900 % 365 = 215, so it begins 215 days after the first day.
  std::ofstream(folder / "past") << 0 << " " << kFirstDay + options.seed * 7919 % 365 * 86'400;

  for (int number = 0; ReadPast(folder).frames < end; ++number) {
    const int64_t before = ReadPast(folder).frames;
    const pid_t game = fork();
    if (game == 0) {
      // The kernel ends the game when this program ends, so that stopping a run leaves no game
      // behind.
      prctl(PR_SET_PDEATHSIG, SIGKILL);
      // The child must exit here, or it would go on with the loop and start games of its own. If
      // Live throws a standard exception, the child leaves through the handler in main with status
      // 2, which is then reported as a fault.
      std::exit(Live(options, folder, number));
    }
    int status = 0;
    waitpid(game, &status, 0);
    const bool ended_well = WIFEXITED(status) && (WEXITSTATUS(status) == 0 || WEXITSTATUS(status) == kStuck);
    // The journal is opened only now, after the child has ended, so that it reads the child's last
    // lines and can print them with the fault.
    if (!ended_well) Journal(folder).Fault(Cause(status));
    // Without this, a game that fails before it saves any progress would be started forever.
    if (!ended_well && ReadPast(folder).frames == before) break;  // it crashes at its start
  }

  if (!options.shots.empty()) {
    std::filesystem::create_directories(options.shots);
    std::filesystem::copy(folder / "journal", options.shots / "journal",
                          std::filesystem::copy_options::overwrite_existing);
  }
  // Read from the file again, so it counts the different faults of all starts.
  const size_t faults = Journal(folder).Faults();
  if (faults == 0) {
    std::filesystem::remove_all(folder);
    fmt::print("seed {}: {} min without a fault\n", options.seed, options.minutes);
    return 0;
  }
  fmt::print("\nseed {}: {} faults; every action is listed in {}\n", options.seed, faults,
             (folder / "journal").string());
  return 1;
}

// Returns nothing if a word can't be understood, and main then prints the help. This is also how a
// lone "--help" gets there. Without a seed, it stays 0.
std::optional<Options> Read(std::span<char*> words) {
  Options options;
  for (size_t i = 0; i < words.size(); ++i) {
    const std::string_view word = words[i];
    if (word == "--slow") {
      options.is_slow = true;
      continue;
    }
    const bool is_named = word.starts_with("--");
    // Options other than "--slow" take the next word as their value, so one at the end has none to
    // read.
    if (is_named && i + 1 == words.size()) return {};
    const std::string_view value = is_named ? words[++i] : word;
    if (word == "--shots") {
      options.shots = value;
      continue;
    }
    const auto number = base::ReadNumber<uint32_t>(value);
    if (!number || (is_named && word != "--minutes")) return {};
    if (is_named) {
      options.minutes = *number;
    } else {
      options.seed = *number;
    }
  }
  return options;
}

}  // namespace
}  // namespace restless

// The exit status is 0 without faults or if help was asked for, 1 if faults were found, and 2 for
// wrong words or an exception.
int main(int count, char** words) try {
  const auto options = restless::Read({words + 1, static_cast<size_t>(count - 1)});
  if (count > 1 && options) return restless::Play(*options);
  const bool asked = count > 1 && words[1] == std::string_view("--help");
  fmt::print(asked ? stdout : stderr, "{}", restless::kHelp);
  return asked ? 0 : 2;
} catch (const std::exception& error) {
  fmt::print(stderr, "brammelden-restless: {}\n", error.what());
  return 2;
}
