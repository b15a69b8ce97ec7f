// However a player acts, the data stays consistent.

#include <fmt/format.h>
#include <gtest/gtest.h>

#include <cstdint>
#include <map>
#include <memory>
#include <random>
#include <set>

#include "tests/server/world.h"
#include "wire/records.h"

namespace server {
namespace {

// Makes valid requests at the wrong time, for the wrong piece, or too often.
class ClumsyPlayer {
 public:
  // Coins, gems, points and level are set directly, so that fewer requests fail merely because the
  // player is poor or a beginner. The seed fixes the sequence of random numbers, so a failure can
  // be repeated.
  ClumsyPlayer(World& world, uint32_t seed) : phone_(world.NewPlayer()), random_(seed) {
    world.Change(phone_, [](Player& player) {
      wire::User& user = player.user.Change();
      user._coin = user._free_gem = user._friend_point = 100'000;
      user._lv = 30;
    });
  }

  // Returns true if the server accepted it.
  bool DoSomething() {
    // Loads the café anew before each action, because the last one may have removed pieces or
    // dishes. The ids are drawn before an action is chosen, so a stove's request may well get the
    // id of a chair.
    cafe_ = phone_.Ask<wire::ResponseCafeLoad>(wire::RequestCafeLoad{});
    const auto piece = AnyOf(cafe_->_user_cafe_furniture_list)._id;
    const auto cooking = AnyOf(cafe_->_user_cooking_list)._id;
    const auto dish = AnyOf(cafe_->_user_dish_list)._dish_id;
    const auto card =
        AnyOf(phone_.Ask<wire::ResponseClerkGetList>(wire::RequestClerkGetList{})->_user_card_list);
    // 0 to 14 have their own cases; 15 to 19, a quarter of the draws, fall through to
    // Redecorate().
    switch (Upto(20)) {
      case 0:
        return Try(wire::RequestCookingSet{piece, 1001 + Upto(8)});
      case 1:
        return Try(wire::RequestCookingGet{cooking});
      case 2:
        return Try(wire::RequestCookingDiscard{cooking});
      case 3:
        return Try(wire::RequestCookingPromptlyComplete{piece});
      case 4:
        return Try(wire::RequestTrayServiceSetFromCooking{piece, cooking, Small()});
      case 5:
        return Try(wire::RequestTrayServiceSetFromStock{piece, dish, Small()});
      case 6:
        return Try(wire::RequestTrayServiceDiscard{piece});
      case 7:
        return Try(wire::RequestCookingStockDiscard{dish});
      case 8:
        return Try(wire::RequestCafeAddCafeSpace{});
      case 9:
        return Try(wire::RequestPuzzleStart{1 + Upto(4), "[1]"});
      case 10:
        return Try(wire::RequestPuzzleResult{
            ._stage_id = 1 + Upto(4), ._score = Small() * 10'000, ._user_card_id = card._id});
      case 11:
        return Try(wire::RequestPuzzleRecoverPuzzleStamina{});
      case 12:
        return Try(wire::RequestClerkTouch{card._card_id});
      case 13:
        return Try(wire::RequestFurnitureExchange{AnyOf(cafe_->_user_furniture_list)._furniture_id, 1});
      case 14:
        return Try(wire::RequestRewardReceiveAll{});
      default:
        return Redecorate();
    }
  }

  // Compares what the server reports in different lists, so it holds after any sequence of
  // accepted and refused requests. It expects at least a floor, a wall and the placed pieces to be
  // counted as in use.
  void ExpectConsistentData() {
    const auto counters = phone_.Ask<wire::ResponseTrayServiceGetList>(wire::RequestTrayServiceGetList{});
    const wire::User& user = *counters->_user_data;
    for (int32_t purse : {user._coin, user._free_gem, user._android_gem, user._friend_point, user._exp}) {
      EXPECT_GE(purse, 0);
    }
    EXPECT_TRUE(user._puzzle_stamina >= 0 && user._puzzle_stamina <= 5) << user._puzzle_stamina;
    cafe_ = phone_.Ask<wire::ResponseCafeLoad>(wire::RequestCafeLoad{});
    for (const auto& food : cafe_->_user_food_list) EXPECT_GE(food->_num, 0);
    for (const auto& dish : cafe_->_user_dish_list) EXPECT_GE(dish->_num, 0);

    std::map<wire::Id<wire::Furniture>, int32_t> in_use;
    std::set<wire::Id<wire::UserCafeFurniture>> pieces;
    ++in_use[cafe_->_user_cafe_data->_floor_furniture_id];
    ++in_use[cafe_->_user_cafe_data->_wall_furniture_id];
    for (const auto& piece : cafe_->_user_cafe_furniture_list) {
      ++in_use[piece->_furniture_id];
      pieces.insert(piece->_id);
    }
    for (const auto& owned : cafe_->_user_furniture_list) {
      // For furniture that isn't placed, in_use[] yields 0, so _set_sum must be 0 as well. With
      // two chairs of a kind in the café, _set_sum must be 2 and _get_sum at least 2.
      EXPECT_EQ(owned->_set_sum, in_use[owned->_furniture_id]) << uint64_t{owned->_furniture_id};
      EXPECT_GE(owned->_get_sum, owned->_set_sum) << uint64_t{owned->_furniture_id};
      in_use.erase(owned->_furniture_id);
    }
    // Each owned kind has been erased above, so whatever is left is in the café without being
    // owned.
    EXPECT_TRUE(in_use.empty());
    for (const auto& cooking : cafe_->_user_cooking_list) {
      EXPECT_TRUE(pieces.contains(cooking->_user_cafe_furniture_id));
    }
    for (const auto& tray : counters->_user_tray_service_list) {
      EXPECT_TRUE(pieces.contains(tray->_user_cafe_furniture_id));
    }
  }

 private:
  uint32_t Upto(uint32_t end) { return static_cast<uint32_t>(random_() % end); }
  // From -1 to 7, so that zero and negative counts are tried too.
  int32_t Small() { return static_cast<int32_t>(Upto(9)) - 1; }
  template <typename Record>
  Record AnyOf(const wire::List<Record>& list) {
    // An empty list gives a default record. Upto(0) would divide by zero.
    return list.empty() ? Record() : *list[Upto(static_cast<uint32_t>(list.size()))];
  }
  template <typename Request>
  bool Try(const Request& request) {
    return phone_.Try(request) == ResponseCode::BaseSuccess;
  }

  // Buys, moves or removes a piece, or changes the floor.
  bool Redecorate() {
    // Draws from the first sixty entries, so the table must have at least that many. Some of them
    // may not be for sale, or may not be pieces at all.
    const auto kind = TestTables().furniture.List()[Upto(60)];
    const auto piece = AnyOf(cafe_->_user_cafe_furniture_list);
    const auto list = [&](wire::Id<wire::UserCafeFurniture> id, wire::Id<wire::Furniture> furniture) {
      return fmt::format(R"([{{"id":{},"furniture_id":{},"position_x":{},"position_y":{},"direction":{}}}])",
                         id, furniture, Upto(8), Upto(8), Upto(4));
    };
    wire::RequestCafeSave save{cafe_->_user_cafe_data->_floor_furniture_id,
                               cafe_->_user_cafe_data->_wall_furniture_id, "[]", "[]", "[]"};
    // Of eight equally likely numbers, 0 changes the floor, 1 removes a piece, 2 and 3 move one,
    // and 4 to 7 add one. Adding is the most frequent so that the café fills up despite refusals.
    if (const uint32_t what = Upto(8); what == 0) {
      save._floor_furniture_id = 4'000'001 + Upto(8);
    } else if (what == 1) {
      save._cafe_delete_data = list(piece._id, 0);
    } else if (what < 4) {
      save._cafe_move_data = list(piece._id, 0);
    } else {
      save._cafe_add_data = list(piece._id, kind->_id);
    }
    return Try(save);
  }

  Phone phone_;
  std::mt19937 random_;
  // The café as last loaded. Redecorate() reads it, so DoSomething() has to load it first.
  std::shared_ptr<wire::ResponseCafeLoad> cafe_;
};

TEST(Books, StayConsistentWhateverThePlayerDoes) {
  World world;
  int done = 0;
  // The four players share one world, whose clock runs on from one to the next.
  for (uint32_t seed = 1; seed <= 4; ++seed) {
    ClumsyPlayer player(world, seed);
    for (int i = 0; i < 250; ++i) {
      done += player.DoSomething();
      // The pauses vary from 0 to 299: i = 42 waits 294, and i = 43 waits 301 % 300 = 1. Stoves
      // and trays are thus met both unfinished and finished.
      world.Wait(i * 7 % 300);
    }
    player.ExpectConsistentData();
  }
  // Of the 1000 requests, more than a fifth must succeed. Otherwise the data would be consistent
  // merely because nearly everything was refused.
  EXPECT_GT(done, 200);
}

}  // namespace
}  // namespace server
