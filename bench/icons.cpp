// Many downloaded icons at once: the work on the main thread, and the memory left when they are gone.

#include <fmt/format.h>

#include <algorithm>
#include <cstdint>
#include <cstdlib>
#include <filesystem>
#include <string>
#include <utility>
#include <vector>

#include "base/csv.h"
#include "base/files.h"
#include "base/text.h"
#include "bench/bench.h"
#include "bench/watch.h"
#include "engine/app/app.h"
#include "engine/object/world.h"
#include "game/assets/bundle_sprite.h"
#include "server/server.h"
#include "state/missions/reward.h"
#include "state/reply/server.h"
#include "state/tables/master.h"

namespace bench {
namespace {

using namespace game;

double Megabytes() {
  // Millions of bytes, not units of 2^20.
  return static_cast<double>(Heap()) / 1e6;
}

// Dishes, cards and clothes, sorted by kind.
std::vector<std::pair<state::Wealth, uint64_t>> Things() {
  std::vector<std::pair<state::Wealth, uint64_t>> things;
  const auto add = [&](const char* table, state::Wealth kind, uint64_t first = 0) {
    const std::string text = base::ReadFile(base::ContentFolder() / "tables" / table).value_or("");
    for (const base::CsvRow& row : base::ReadCsv(text)) {
      const auto id = base::ReadNumber<uint64_t>(row.cells[0]);
      // Passes over rows whose first cell isn't a number, and ids below the given first one; that
      // one itself is kept.
      if (id && *id >= first) things.emplace_back(kind, *id);
    }
  };
  add("Dish.csv", state::Wealth::Dishes);
  add("Card.csv", state::Wealth::Cards);
  add("AvatarCostume.csv", state::Wealth::AvatarCostumes, 60'000'000);
  return things;
}

int Run(Arguments arguments) {
  // Without an argument 300 icons are shown. atoi gives 0 for a word, which becomes 1, as do
  // negative numbers.
  const int count = arguments.empty() ? 300 : std::max(1, std::atoi(arguments[0]));
  // Replaces the folder that main set for this run. The name has no process number and nothing
  // here removes the folder, so downloads can stay for the next run.
  setenv("XDG_CACHE_HOME", (std::filesystem::temp_directory_path() / "brammelden-bench").c_str(), 1);
  server::Server server{{}};
  App app({.unlimited = true});
  Object::Make("_GlobalData").KeepAcrossScenes();
  state::Server::SetDownloadsUrl(server.Url());
  AssetBundles& manager = TheAssetBundles();
  const auto changed = manager.FindChanges(Extent::WholeGame);
  while (!changed.IsThere()) app.Step();
  // Everything is downloaded before the first measurement, so the network has no part in the
  // times.
  const Outcome downloaded = manager.Download(changed.Value().value());
  while (!downloaded.IsThere()) app.Step();

  double longest = 0;
  int frames = 0;
  // Takes the CPU time of a whole step, so waiting doesn't count but all the app's work on this
  // thread does.
  const auto step = [&] {
    const double before = CpuTime();
    app.Step();
    longest = std::max(longest, CpuTime() - before);
    ++frames;
  };
  const auto things = Things();
  const auto show = [&] {
    Object& screen = Object::Make("screen");
    std::vector<BundleSprite*> icons;
    const double before = CpuTime();
    for (int i = 0; i < count; ++i) {
      Object& icon = Object::Make("icon", &screen);
      // A grid of 15 columns and 26 rows, 42 apart and centred on 0: icon 0 is at (-294, 525),
      // icon 16 at (-252, 483). From icon 390 on, they lie over the first ones again.
      icon.SetPosition({static_cast<float>(i % 15) * 42 - 294, static_cast<float>(i / 15 % 26) * -42 + 525});
      icons.push_back(&icon.Add<BundleSprite>());
      icons.back()->SetSize({40, 40});
      // Starts over when there are more icons than things, so the list mustn't be empty.
      const auto& [kind, id] = things[static_cast<size_t>(i) % things.size()];
      icons.back()->SetSpriteItem(kind, id);
    }
    // Making the icons happens outside a step, but would hold up a frame in the game, so it
    // competes for the longest time too.
    longest = std::max(longest, CpuTime() - before);
    // An icon without a picture counts as shown, so the loop below also asks the manager whether
    // anything is still loading.
    const auto is_shown = [](const BundleSprite* icon) {
      return !icon->picture() || icon->picture()->IsReady();
    };
    while (manager.IsLoading() || !std::ranges::all_of(icons, is_shown)) step();
    screen.Destroy();
    // One more frame after the destruction, so that memory is read when the app has run without
    // the screen.
    step();
  };
  show();  // fills the caches
  const double before = Megabytes();
  // Forgets the first showing, whose times include filling the caches. The memory before was read
  // after it, so left_mb is what the second showing alone leaves.
  longest = frames = 0;
  show();
  fmt::print("frames {}\nlongest_ms {:.1f}\nleft_mb {:.1f}\n", frames, longest, Megabytes() - before);
  return 0;
}

const Entry icons("icons",
                  "shows N downloaded icons: the main thread's \"longest_ms\" in a frame, and memory left",
                  Run);

}  // namespace
}  // namespace bench
