#include <fmt/format.h>

#include <algorithm>

#include "base/content.h"
#include "bench/bench.h"
#include "bench/watch.h"
#include "engine/app/input.h"
#include "engine/app/rehearsal.h"
#include "engine/draw/atlas.h"
#include "engine/object/clock.h"
#include "engine/object/world.h"
#include "game/cafe/cafe_dialog_manager.h"
#include "game/frame/scene_fade_manager.h"
#include "game/menu/credit_controller.h"
#include "game/menu/item_list_controller.h"
#include "game/menu/option_controller.h"
#include "game/menu/player_info_controller.h"
#include "game/menu/ui_main_menu_controller.h"
#include "game/menu/ui_sub_menu_info_controller.h"
#include "game/tours.h"
#include "server/early.h"
#include "server/server.h"
#include "state/player/player_profile.h"
#include "state/reply/server.h"

namespace bench {
namespace {

using namespace game;

constexpr int kFrames = 300, kOpening = 40, kTimes = 20;

struct Page {
  std::string_view name;
  void (*open)();
};
constexpr Page kPages[] = {{"recipes", [] { CafeDialogManager::Open(CafeDefine::DialogView::RecipeList); }},
                           {"menu", [] { UISubMenuInfoController::Open(UIMainMenuModel::Button::Cafe, {}); }},
                           {"items", ItemListController::Create},
                           {"profile", PlayerInfoController::Create},
                           {"options", OptionController::Create},
                           {"credits", CreditController::Create}};

// Into the café.
void Start(App& app) {
  std::optional<std::string> fault;
  Rehearsal::Begin(app, std::string(tours::kStart), base::ContentFolder() / "../bench/shots",
                   [&](const std::string& why) { fault = why; });
  SceneFadeManager::StartScene(Scene::Title);
  while (!fault) app.Step();
  if (!fault->empty()) throw std::runtime_error(*fault);
}

// The longest frame while it opens.
double Visit(App& app, const Page& page) {
  const double longest = FrameTimes(app, kOpening, [&](int frame) {
                           if (frame == 0) page.open();
                         }).back();
  while (UIDialogViewBase::OpenCount() > 0) {
    TheInput().Feed(Typed{.key = Key::Back});
    FrameTimes(app, kOpening);
  }
  return longest;
}

int Run(Arguments) {
  setenv("XDG_CACHE_HOME", (base::ContentFolder() / "../bench").c_str(), 1);
  server::Server server({.adjust = server::StartEarly, .now = [] { return TheClock().WallClock(); }});
  App app({.width = 160, .height = 284, .offscreen = true});  // only this thread counts
  AddPictures(base::ContentFolder() / "share/pictures");
  game::Server::SetLocalUrl(server.Url());
  PlayerProfile::ClearAll();
  Start(app);

  auto& menu = *World::Inst().FindComponent<UIMainMenuController>();
  const auto middle = [&] { return FrameTimes(app, kFrames)[kFrames / 2]; };
  const double with = middle();
  menu.Active(false);
  const double without = middle();
  menu.Active(true);
  fmt::print("menu_ms {:.2f}\n", with - without);

  for (const Page& page : kPages) {
    Visit(app, page);  // reads what it needs from the disk
    const double longest = Visit(app, page);
    for (int i = 0; i < kTimes; ++i) Visit(app, page);  // until all that is kept for later is there
    const size_t heap = Heap();
    for (int i = 0; i < kTimes; ++i) Visit(app, page);
    fmt::print("{:<8} longest_ms {:.1f}  heap_growth {}\n", page.name, longest,
               static_cast<int64_t>(Heap() - heap));
    std::fflush(stdout);
  }
  return 0;
}

const Entry menu(
    "menu",
    "the main menu in the café: milliseconds that it adds to a frame, each page's longest frame while it "
    "opens, and what 20 visits leave behind",
    Run);

}  // namespace
}  // namespace bench
