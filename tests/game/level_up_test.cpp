/*
 * Checks what a player is told on reaching a new level, first as the data that LevelGains works
 * out and then as the screen opened with ShowNewLevel. The tests fill the master tables with a few
 * rows for levels 4 and 5, and the news is the difference between the two. Tables and player are
 * shared state, so they must be filled before LevelGains is built or the screen is opened. The
 * screen tests then let its opening play before they look for arrows and bars.
 */
#include <string>
#include <string_view>
#include <utility>
#include <vector>

#include "engine/app/reach.h"
#include "engine/ui/scroll.h"
#include "game/menu/screens.h"
#include "game/names.h"
#include "state/missions/level_gains.h"
#include "state/player/user.h"
#include "state/puzzle/puzzle_stages.h"
#include "tests/game/kit_test.h"
#include "tests/state/things.h"
#include "wire/records.h"

namespace game {
namespace {

using testing::ElementsAre;
using testing::Pair;

class LevelUpTest : public state::ThingsTest {};

TEST_F(LevelUpTest, TellsWhatHasRisenAndWhatIsNew) {
  state::master::Set<wire::Level>(
      {{._id = 4, ._friend_limit = 12, ._cafe_table_limit = 3},
       {._id = 5, ._adventure_id = 9, ._friend_limit = 14, ._cafe_table_limit = 3}});
  // Dish 1 was already there at level 4, so dish 2 alone counts as new at level 5.
  state::master::Set<wire::Dish>({{._id = 1, ._need_lv = 4}, {._id = 2, ._need_lv = 5}});
  // Stage 2 needs level 6. Stage 3 has the right level, but the EventStage row below ties it to
  // event 9, which leaves stage 1 as the one new place.
  state::master::Set<wire::Stage>({{._id = 1, ._name = "ひつじの丘", ._release_lv = 5},
                                   {._id = 2, ._release_lv = 6},
                                   {._id = 3, ._release_lv = 5}});
  state::master::Set<wire::EventStage>({{._id = 1, ._event_id = 9, ._stage_id = 3}});
  // The stages are built from the master rows, so this has to come after the tables are set.
  state::ThePlayer().stages->Load();

  state::ThePlayer().user->puzzle_stamina.value = 5;
  const state::LevelGains news(5);
  ASSERT_EQ(news.new_places.size(), 1u) << "the place of a festival that isn't running is left out";
  EXPECT_EQ(news.new_places[0].stage_name, "ひつじの丘");
  std::vector<std::pair<std::string, int>> limits;
  for (const auto& [text, more] : news.new_limits) limits.emplace_back(text, more);
  // The friend limit rises from 12 to 14, hence 2. The table limit is 3 at both levels and gets no
  // line. The refilled hearts are a line without an amount, shown by 0.
  EXPECT_THAT(limits, ElementsAre(Pair("フレンド上限数", 2), Pair("ハートが全回復しました", 0)));
  ASSERT_EQ(news.new_dishes.size(), 1u);
  EXPECT_EQ(news.new_dishes[0]->_id, 2u);
  EXPECT_EQ(news.adventure_id, 9u);

  // The player has used some of the hearts since.
  state::ThePlayer().user->puzzle_stamina.value = 3;
  // With 3 hearts the line about the refill is gone, and the friend limit is what remains.
  EXPECT_EQ(state::LevelGains(5).new_limits.size(), 1u);
}

class LevelUpScreenTest : public KitTest {
 protected:
  // Waits, because arrows fade in and out.
  bool IsSeen(std::string_view name) {
    Wait(40);
    return engine::CanBeSeen(name);
  }
};

TEST_F(LevelUpScreenTest, ArrowsPointToDishesThatAreOutOfSight) {
  state::master::Set<wire::Level>({{._id = 4, ._friend_limit = 12}, {._id = 5, ._friend_limit = 14}});
  // Five dishes are more than the list can show at once, so there is something to scroll to.
  state::master::Set<wire::Dish>({{._id = 1, ._need_lv = 5},
                                  {._id = 2, ._need_lv = 5},
                                  {._id = 3, ._need_lv = 5},
                                  {._id = 4, ._need_lv = 5},
                                  {._id = 5, ._need_lv = 5}});
  const Ref<Component> screen = Open(ShowNewLevel{5});
  Wait(4 * 60);
  TapOn("Button_Log");
  Wait(60);
  EXPECT_FALSE(IsSeen("Arrow_Left"));
  EXPECT_TRUE(IsSeen("Arrow_Right"));
  Scroll& dishes = *TheWorld().Find("DishList")->Get<Scroll>();
  // Halfway along, dishes are hidden on both sides; at 0 and 1 one arrow has nothing to point to.
  dishes.SetValue(0.5f);
  EXPECT_TRUE(IsSeen("Arrow_Left"));
  EXPECT_TRUE(IsSeen("Arrow_Right"));
  dishes.SetValue(1);
  EXPECT_TRUE(IsSeen("Arrow_Left"));
  EXPECT_FALSE(IsSeen("Arrow_Right"));
  TapOn("Button_Menu");
  Wait(60);
  EXPECT_FALSE(screen);
}

TEST_F(LevelUpScreenTest, ABarShowsThatThereAreMoreThanSevenLines) {
  state::ThePlayer().user->puzzle_stamina.value = 5;                // refilled hearts add a line
  state::master::Set<wire::Stage>({{._id = 1, ._release_lv = 5}});  // a new place adds two
  state::ThePlayer().stages->Load();
  // The screen is destroyed at once, so that the next call can't find the bar of the screen before
  // it.
  const auto is_bar_seen_after = [this](const wire::Level& gains) {
    state::master::Set<wire::Level>({{._id = 4}, gains});
    const Ref<Component> screen = Open(ShowNewLevel{5});
    Wait(4 * 60);
    const bool is_seen = IsSeen("ScrollBar");
    screen->object().DestroyNow();
    return is_seen;
  };
  // Level 4 has no limits set, so each 1 here is a rise and a line. These four, one for the hearts
  // and two for the place make seven, which still fit; the tray service below makes eight.
  wire::Level gains{._id = 5,
                    ._add_cafe_space_limit = 1,
                    ._friend_limit = 1,
                    ._cafe_stove_limit = 1,
                    ._cafe_table_limit = 1};
  EXPECT_FALSE(is_bar_seen_after(gains));
  gains._cafe_tray_service_limit = 1;
  EXPECT_TRUE(is_bar_seen_after(gains));
}

}  // namespace
}  // namespace game
