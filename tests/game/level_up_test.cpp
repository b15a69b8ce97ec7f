#include "state/missions/ui_level_up_model.h"
#include "state/puzzle/game_data_puzzle_stage_info.h"
#include "tests/game/things.h"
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
  GameDataInfo::Inst().StageInfo->SetStageDataListFromMaster();

  const UILevelUpModel news(5);
  std::vector<std::pair<std::string, int>> lines;
  for (const auto& line : news.LevelUpElementList) lines.emplace_back(line.text, line.count);
  EXPECT_THAT(lines, ElementsAre(Pair("ひつじの丘が新しく開放されました", 0), Pair("フレンド上限数", 2),
                                 Pair("ハートが全回復しました", 0)));
  ASSERT_EQ(news.NewCuisineDataList.size(), 1u);
  EXPECT_EQ(news.NewCuisineDataList[0]->_id, 2u);
  EXPECT_EQ(news.AdventureId, 9u);
}

}  // namespace
}  // namespace game
