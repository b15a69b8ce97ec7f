// Plays the longest story automatically.

#include <fmt/format.h>

#include <algorithm>
#include <cstdint>
#include <cstdlib>
#include <filesystem>
#include <stdexcept>
#include <string>
#include <utility>
#include <vector>

#include "bench/bench.h"
#include "bench/watch.h"
#include "engine/app/app.h"
#include "engine/draw/atlas.h"
#include "engine/draw/device.h"
#include "engine/draw/renderer.h"
#include "engine/object/world.h"
#include "engine/routine/worker.h"
#include "engine/ui/button.h"
#include "game/assets/asset_bundles.h"
#include "game/story/adventure_answers.h"
#include "game/story/adventure_message.h"
#include "game/story/adventure_screen.h"
#include "game/story/adventure_teller.h"
#include "server/server.h"
#include "state/player/player.h"
#include "state/player/user.h"
#include "state/reply/server.h"
#include "state/story/adventure_reader.h"
#include "tests/state/full_cafe.h"
#include "wire/structures/master_cards.h"
#include "wire/structures/master_stories.h"

namespace bench {
namespace {

using namespace game;

// Nothing advances by itself here, so the app has to be stepped until each result is there. The
// list of changes must be known before the download can begin.
void Download(App& app) {
  AssetBundles& bundles = TheAssetBundles();
  const auto changed = bundles.FindChanges(Extent::WholeGame);
  while (!changed.IsThere()) app.Step();
  const Outcome downloaded = bundles.Download(changed.Value().value());
  while (!downloaded.IsThere()) app.Step();
}

// Plays the story and always chooses the first answer. Writes a picture of each message into `shots`, unless
// that is empty. Returns the milliseconds of each frame that showed something new.
std::vector<double> Read(App& app, const std::string& script, const std::string& shots) {
  std::vector<double> frames;
  bool has_ended = false, was_whole = false;
  int pictures = 0;
  // The coroutine reaches its captures through this lambda object. That is why the lambda has a
  // name and lives until the end of Read, rather than being called as a temporary.
  const auto read = [&]() -> engine::Outcome {
    has_ended = co_await AdventureScreen::Play(script);
    co_return has_ended;
  };
  // Nobody waits for the result; the loop below steps the app until has_ended is set.
  read();
  while (!has_ended) {
    FinishWork();  // a player's game does this in parallel
    // Step finishes the workers' jobs itself when offscreen. As they are already done, it has
    // little left to wait for within the measured time.
    const double start = CpuTime();
    if (!app.Step()) break;  // the program was ended
    auto* view = TheWorld().FindComponent<AdventureTeller>();
    // Frames before the story's view exists, or after it is gone, aren't counted.
    if (!view) continue;
    frames.push_back(CpuTime() - start);
    // Checked in each frame, so that automatic reading is switched on again whenever it has
    // stopped.
    if (!view->IsAuto()) view->OnAuto();
    if (auto* question = TheWorld().FindComponent<AdventureAnswers>()) {
      question->object().GetBelow<Grid>()->Cells().front()->Get<Button>()->click();
    }
    const auto* message = TheWorld().FindComponent<AdventureMessage>();
    const bool is_whole = message && message->IsWhole();
    // True only in the frame in which a message becomes whole, so each gets one picture. The
    // exchange stands first because it has to happen in every frame, even if the rest of the
    // condition is false.
    if (!std::exchange(was_whole, is_whole) && is_whole && !shots.empty()) {
      // Run turns drawing off when pictures are wanted, so it is turned on for this one additional
      // frame, which the picture then shows.
      TheRenderer().is_watched = true;
      app.Step();
      app.SavePicture(fmt::format("{}/{:03}.png", shots, ++pictures));
      TheRenderer().is_watched = false;
    }
  }
  // At a sixtieth of a second per step, this is two and a half seconds of game time.
  for (int frame = 0; frame < 150; ++frame) app.Step();  // until the curtain has closed
  return frames;
}

// Takes a script and a folder, both optional. With a folder it only writes pictures; without one
// it measures the frames of the first reading and the memory of ten later ones.
int Run(Arguments arguments) {
  setenv("XDG_CACHE_HOME", (base::ContentFolder() / "../bench").c_str(), 1);
  const std::string script = arguments.empty() ? "Lv/10" : arguments[0];
  const std::string shots = arguments.size() > 1 ? arguments[1] : "";
  // Has to happen before App opens the window, and only without pictures, which need real drawing.
  if (shots.empty()) SkipGraphicsCard();
  // Created before the app and therefore destroyed after it, so the app never outlives the server
  // it downloads from.
  server::Server server({});
  App app({.offscreen = true});
  TheDevice().decode_at_once = false;  // on a worker, as for a player
  AddPictures(base::ContentFolder() / "share/pictures");
  state::ReadTable<wire::Card>("Card");
  const std::filesystem::path file = base::ContentFolder() / "../../content/scripts" / (script + ".txt");
  // Makes this script the only one in the table, so a story can be played straight from its file.
  state::master::Set<wire::AdventureScript>(
      {{._id = 1, ._script_name = script, ._script = base::ReadFile(file).value_or("")}});
  if (!state::AdventureReader::Exists(script))
    throw std::runtime_error("there is no script " + file.string());
  Object::Make("_GlobalData").KeepAcrossScenes();
  state::ThePlayer().user->status.user_name = "あいうえおかきくけこさしすせそ";  // the longest allowed name
  // Must be set before Download, which gets the assets from this server.
  state::Server::SetDownloadsUrl(server.Url());
  Download(app);

  TheRenderer().is_watched = shots.empty();  // with pictures, the other frames needn't be drawn
  std::vector<double> frames = Read(app, script, shots);
  if (!shots.empty()) return 0;
  TheRenderer().is_watched = false;  // GALLIUM_NOOP never frees memory
  // An extra reading under the same conditions as the ten that follow. What it allocates and keeps
  // is already part of the starting value of the heap.
  Read(app, script, shots);
  const size_t heap = Heap();
  constexpr int kStories = 10;
  for (int i = 0; i < kStories; ++i) Read(app, script, shots);
  // Sorting puts the median in the middle and the longest frame at the end.
  std::ranges::sort(frames);
  fmt::print("frame_ms {:.2f}\nlongest_ms {:.2f}\nheap_growth {}\n", frames[frames.size() / 2], frames.back(),
             static_cast<int64_t>(Heap() - heap));
  return 0;
}

const Entry story("story",
                  "the longest story, or another [SCRIPT], read by itself; writes pictures to a [FOLDER]",
                  Run);

}  // namespace
}  // namespace bench
