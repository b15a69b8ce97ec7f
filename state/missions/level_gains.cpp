/*
 * Collects what a level brings by comparing its master row with that of the level before, and by
 * picking the dishes and stages that name this level. All of it happens in the constructor, which
 * also reads the player's present state.
 */
#include "state/missions/level_gains.h"

#include "state/player/player.h"
#include "state/player/user.h"
#include "state/puzzle/puzzle_stages.h"
#include "state/tables/master.h"
#include "wire/structures/master_cafe.h"
#include "wire/structures/master_dishes.h"

namespace state {

LevelGains::LevelGains(int level) : new_dishes(master::Where(&wire::Dish::_need_lv, level)) {
  // Stages of an event are on the map only while it runs.
  for (const PuzzleStage& stage : ThePlayer().stages->All()) {
    if (stage.cafe_level == level && stage.IsViewOk()) new_places.push_back(stage);
  }

  const auto* before = master::Find<wire::Level>(level - 1);
  const auto* now = master::Find<wire::Level>(level);
  // Level 1 has no predecessor unless the table holds a level 0; without both rows, limits, story
  // and customers keep their defaults.
  if (before && now) {
    const auto add_limit = [&](int wire::Level::*limit, const char* text) {
      // A limit of 20 that becomes 25 is listed with 5; one that stays or falls isn't listed.
      const int more = now->*limit - before->*limit;
      if (more > 0) new_limits.push_back({text, more});
    };
    add_limit(&wire::Level::_add_cafe_space_limit, "店舗拡張の上限回数");
    add_limit(&wire::Level::_friend_limit, "フレンド上限数");
    add_limit(&wire::Level::_dish_stock_limit, "料理所持上限数");
    add_limit(&wire::Level::_cafe_deck_clerk_limit, "カフェに配置できる店員の数");
    add_limit(&wire::Level::_cafe_table_limit, "カフェに配置できるテーブル数");
    add_limit(&wire::Level::_cafe_stove_limit, "カフェに配置できるコンロの数");
    add_limit(&wire::Level::_cafe_tray_service_limit, "カフェに配置できる配膳台の数");
    adventure_id = now->_adventure_id;
    takeout_customers = now->_takeout_customer_limit - before->_takeout_customer_limit;
    special_customers = now->_special_customer_limit - before->_special_customer_limit;
  }
  // The level-up filled the hearts, but the player may have used some since.
  if (ThePlayer().user->puzzle_stamina.IsMax()) new_limits.push_back({"ハートが全回復しました"});
}

}  // namespace state
