// Opens the windows for missions, presents and new levels repeatedly.

#include <fmt/format.h>

#include <algorithm>
#include <cstdint>
#include <functional>
#include <memory>
#include <string>
#include <utility>
#include <vector>

#include "bench/bench.h"
#include "bench/cafe_stage.h"
#include "engine/draw/renderer.h"
#include "engine/object/world.h"
#include "game/assets/asset_bundles.h"
#include "game/menu/screens.h"
#include "game/missions/screens.h"
#include "game/presents/screens.h"
#include "state/player/player.h"
#include "state/player/present_box.h"
#include "tests/state/full_cafe.h"
#include "wire/records.h"

namespace bench {
namespace {

using namespace game;

// A round lasts at least kFrames frames and goes on for as long as pictures or bundles are
// loading.
constexpr int kTimes = 20, kFrames = 45;
constexpr int kPresents = 20;

// The fold over the comma reads the tables from left to right, each found by the name of its
// record type.
template <typename... Records>
void ReadTables() {
  (state::ReadTable<Records>(std::string(wire::TypeOf<Records>().Name())), ...);
}

// One of each kind of prize.
state::Presents MakePresents() {
  state::Presents presents;
  // Takes every ninth reward, so rows 0, 9, 18 and so on up to 171; the table needs at least 172
  // rows.
  for (int i = 0; i < kPresents; ++i) {
    const auto& reward = state::master::Table<wire::Reward>()[static_cast<size_t>(i * 9)];
    presents.push_back({._id = static_cast<uint64_t>(i + 1),
                        ._present_rewardable_type = reward._rewardable_type,
                        ._present_rewardable_id = reward._rewardable_id,
                        ._wealth_type = reward._wealth_type,
                        ._wealth_id = reward._wealth_id,
                        ._wealth_count = reward._wealth_count});
  }
  return presents;
}

// On this page of the beginner missions, or with the daily missions that follow them.
ChooseMission MakeMissions(uint64_t page) {
  wire::ResponseMissionGetMissionList reply;
  reply._user_daily_mission_group_condition_data = std::make_shared<wire::UserDailyMissionGroupCondition>(
      wire::UserDailyMissionGroupCondition{._daily_mission_group_id = 1});
  // The page goes into the reply unchanged: "notebook" passes 1, while "day" and "titles" pass 0.
  reply._user_beginner_mission_page_condition_data = std::make_shared<wire::UserBeginnerMissionPageCondition>(
      wire::UserBeginnerMissionPageCondition{._beginner_mission_page_id = page});
  return {state::MissionsOf(reply)};
}

bool IsLoading() {
  return TheAssetBundles().IsLoading() || !TheRenderer().IsComplete();
}

int Run(Arguments) {
  CafeStage stage;
  // MakePresents picks rows of the Reward table, so the tables have to be read before it runs.
  ReadTables<wire::BeginnerMission, wire::BeginnerMissionPage, wire::Card, wire::CharacterAsset, wire::Clerk,
             wire::DailyMission, wire::FameMission, wire::FameMissionClearWay,
             wire::FameMissionClearableDetail, wire::Food, wire::ItemBreakLimit, wire::ItemCafe,
             wire::ItemGachaTicket, wire::ItemPuzzle, wire::Level, wire::MissionClearWay, wire::MissionDetail,
             wire::PresentRewardableReward, wire::Reward>();
  const state::Presents presents = MakePresents();
  wire::List<wire::UserPresentbox> box;
  // The box gets copies of its own, because the "received" window still shows the local list in
  // every round.
  for (const auto& present : presents) box.push_back(std::make_shared<wire::UserPresentbox>(present));
  state::ThePlayer().present_box->Replace(box);

  const std::pair<const char*, std::function<void()>> windows[] = {
      {"present_box", [] { Open(ShowPresents{}); }},
      {"received", [&] { Open(ShowTakenPresents{.presents = presents}); }},
      {"notebook", [] { Open(MakeMissions(1)); }},
      {"day", [] { Open(MakeMissions(0)); }},
      {"titles",
       [] {
         // The click follows in the same call, so the first frame pays for both the window and the
         // change to the titles.
         Open(MakeMissions(0));
         TheWorld().Find("Button_Fame")->Get<Button>()->click();
       }},
      {"level", [] { Open(ShowNewLevel{7}); }},
  };
  Object& watcher = Object::Make("watch");
  // Each round ends the scene, and the reference to the Watch has to outlive all of them.
  watcher.KeepAcrossScenes();
  const Watch& watch = watcher.Add<Watch>();
  for (const auto& [name, open] : windows) {
    double longest = 0;
    std::vector<size_t> heap;
    // Rounds -2 and -1 are a warm-up: their longest frame is discarded below and their heap isn't
    // recorded, which leaves exactly 20 values in the list.
    for (int time = -2; time < kTimes; ++time) {
      if (time == 0) longest = 0;  // the first rounds fill the caches
      for (int frame = 0; frame < kFrames || IsLoading(); ++frame) {
        const double start = CpuTime();
        // Opening happens after the clock is read, so building the window counts as part of frame
        // 0.
        if (frame == 0) open();
        stage.app().Step();
        longest = std::max(longest, watch.drawn - start);
      }
      // The heap is read only after the scene has ended and one more frame has run, so that the
      // closed window isn't counted as growth.
      TheWorld().EndScene();
      stage.app().Step();
      if (time >= 0) heap.push_back(Heap());
    }
    // In every other round the pictures of the previous one are still loaded.
    const size_t grown = std::min(heap.back(), heap[kTimes - 2]) - std::min(heap[0], heap[1]);
    // The difference is unsigned and wraps when the heap has shrunk. The cast restores the sign:
    // 900 - 1000 is printed as -100.
    fmt::print("{}_longest_ms {:.1f}\n{}_heap_growth {}\n", name, longest, name, static_cast<int64_t>(grown));
  }
  return 0;
}

const Entry meta(
    "meta",
    "missions, presents, levels: the longest frame while each window opens, and heap growth over 20 "
    "openings",
    Run);

}  // namespace
}  // namespace bench
