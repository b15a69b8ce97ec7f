#include "engine/app/reach.h"
#include "game/menu/ui_level_up_controller.h"
#include "state/missions/ui_level_up_model.h"
#include "state/player/user_info.h"
#include "state/puzzle/puzzle_stage_info.h"
#include "tests/game/kit_test.h"
#include "tests/state/things.h"
#include "wire/records.h"

namespace game {
namespace {

using testing::ElementsAre;
using testing::Pair;

class LevelUpTest : public ThingsTest {};

TEST_F(LevelUpTest, TellsWhatHasRisenAndWhatIsNew) {
  master::Set<wire::Level>({{._id = 4, ._friend_limit = 12, ._cafe_table_limit = 3},
                            {._id = 5, ._adventure_id = 9, ._friend_limit = 14, ._cafe_table_limit = 3}});
  master::Set<wire::Dish>({{._id = 1, ._need_lv = 4}, {._id = 2, ._need_lv = 5}});
  master::Set<wire::Stage>(
      {{._id = 1, ._name = "ひつじの丘", ._release_lv = 5}, {._id = 2, ._release_lv = 6}});
  GameDataInfo::Inst().stage_info->SetStageDataListFromMaster();

  GameDataInfo::Inst().user->puzzle_stamina.value = 5;
  const UILevelUpModel news(5);
  std::vector<std::pair<std::string, int>> lines;
  for (const auto& line : news.level_up_element_list) lines.emplace_back(line.text, line.count);
  EXPECT_THAT(lines, ElementsAre(Pair("ひつじの丘が新しく開放されました", 0), Pair("フレンド上限数", 2),
                                 Pair("ハートが全回復しました", 0)));
  ASSERT_EQ(news.new_dish_data_list.size(), 1u);
  EXPECT_EQ(news.new_dish_data_list[0]->_id, 2u);
  EXPECT_EQ(news.adventure_id, 9u);

  GameDataInfo::Inst().user->puzzle_stamina.value = 3;  // it was reached somewhere else, a few puzzles ago
  EXPECT_EQ(UILevelUpModel(5).level_up_element_list.size(), 2u);
}

class LevelUpScreenTest : public KitTest {
 protected:
  // Arrows fade in and out.
  bool IsSeen(std::string_view name) {
    Wait(40);
    return engine::CanBeSeen(name);
  }
};

TEST_F(LevelUpScreenTest, ArrowsPointToDishesThatAreOutOfSight) {
  master::Set<wire::Dish>({{._id = 1, ._need_lv = 5},
                           {._id = 2, ._need_lv = 5},
                           {._id = 3, ._need_lv = 5},
                           {._id = 4, ._need_lv = 5},
                           {._id = 5, ._need_lv = 5}});
  bool is_over = false;
  UILevelUpController::Create(5, [&] { is_over = true; }).OnTouchPanel();  // skips the fanfare
  Wait(60);
  TapOn("Button_Log");
  Wait(60);
  EXPECT_FALSE(IsSeen("Arrow_Left"));
  EXPECT_TRUE(IsSeen("Arrow_Right"));
  Scroll& dishes = *World::Inst().Find("DishList")->Get<Scroll>();
  dishes.SetValue(0.5f);
  EXPECT_TRUE(IsSeen("Arrow_Left"));
  EXPECT_TRUE(IsSeen("Arrow_Right"));
  dishes.SetValue(1);
  EXPECT_TRUE(IsSeen("Arrow_Left"));
  EXPECT_FALSE(IsSeen("Arrow_Right"));
  TapOn("Button_Menu");
  Wait(60);
  EXPECT_TRUE(is_over);
}

}  // namespace
}  // namespace game
