/*
 * Measures what the main menu costs in each frame by running the same café with and without it,
 * then hands a table of pages to MeasurePages.
 */
#include <fmt/format.h>

#include "bench/bench.h"
#include "bench/pages.h"
#include "bench/watch.h"
#include "bench/whole_game.h"
#include "engine/object/world.h"
#include "game/cooking/screens.h"
#include "game/menu/main_menu.h"

namespace bench {
namespace {

using namespace game;

constexpr int kFrames = 300;

// Each page is a name and a function without captures that opens it, so a new page needs just
// another entry.
const Page kPages[] = {{"recipes", [] { Open(ShowRecipes{}); }}, {"menu", [] { Open(ShowInfoMenu{}); }},
                       {"items", [] { Open(ShowItems{}); }},     {"profile", OpenProfile},
                       {"options", [] { Open(ShowOptions{}); }}, {"credits", [] { Open(ShowCredits{}); }}};

int Run(Arguments) {
  WholeGame game;
  App& app = game.app();

  auto& menu = *TheWorld().FindComponent<MainMenu>();
  // The median of 300 frames, so that single slow ones hardly matter.
  const auto middle = [&] { return FrameTimes(app, kFrames)[kFrames / 2]; };
  const double with = middle();
  menu.Active(false);
  const double without = middle();
  // Shown again before the pages are measured, so that they open with the menu in place as usual.
  menu.Active(true);
  fmt::print("menu_ms {:.2f}\n", with - without);

  MeasurePages(app, kPages);
  return 0;
}

const Entry menu(
    "menu",
    "the main menu in the café: milliseconds that it adds to a frame, each page's longest frame while it "
    "opens, and what 20 visits leave behind",
    Run);

}  // namespace
}  // namespace bench
