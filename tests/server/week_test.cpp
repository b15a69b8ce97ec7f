#include <map>
#include <set>

#include "tests/server/world.h"
#include "wire/api/cafe.h"
#include "wire/api/clerk.h"
#include "wire/api/cooking.h"
#include "wire/api/gacha.h"
#include "wire/api/mission.h"
#include "wire/api/other.h"
#include "wire/api/puzzle.h"
#include "wire/api/reward.h"
#include "wire/api/tray_service.h"
#include "wire/api/user.h"

namespace server {
namespace {

// Somebody who plays by requests alone. He knows no rule: he tries what he would like best, and the server
// says what goes.
class Visitor {
 public:
  explicit Visitor(World& world) : world_(world), phone_(world.NewPlayer()) {
    card_ = phone_.Ask<wire::ResponseClerkGetList>(wire::RequestClerkGetList{})->_user_card_list[0]->_id;
  }

  void Play(int64_t minutes) {
    phone_.LogIn();
    if (!std::exchange(has_settled_, true)) Settle();
    for (const base::DateTime end = world_.now + base::Span::WholeSeconds(60 * minutes); world_.now < end;) {
      cafe_ = phone_.Ask<wire::ResponseCafeLoad>(wire::RequestCafeLoad{});
      NotePresents();
      const int64_t took = Collect() ? 4 : Serve() ? 4 : Cook() ? 9 : Gather() ? 110 : 25;
      world_.Wait(took);
    }
  }
  wire::User Status() {
    phone_.LogIn();
    return *phone_.Ask<wire::ResponseUserSync>(wire::RequestUserSync{})->_user_data;
  }
  std::shared_ptr<wire::ResponseMissionGetMissionList> Missions() {
    return phone_.Ask<wire::ResponseMissionGetMissionList>(wire::RequestMissionGetMissionList{});
  }
  int cooked = 0, plays = 0;
  // How many things came for a reason: its kind and its row.
  std::map<std::pair<int32_t, uint64_t>, size_t> presents;

 private:
  template <typename Request>
  bool Works(const Request& request) {
    const bool works = phone_.Try(request) == ResponseCode::BaseSuccess;
    NotePresents();
    return works;
  }
  void NotePresents() {
    const auto news = phone_.Last<wire::ResponseRewardAddPresentboxList>();
    if (!news) return;
    for (const auto& present : news->_user_presentbox_list)
      ++presents[{present->_present_rewardable_type, present->_present_rewardable_id}];
  }
  // What a player does once.
  void Settle() {
    EXPECT_TRUE(Works(wire::RequestUserProfileUpdate{"", "ぽかぽか", ""}));
    EXPECT_TRUE(Works(wire::RequestOtherFriendRequest{201}));
    EXPECT_TRUE(Works(wire::RequestGachaDraw{1}));
  }
  bool Collect() {
    return std::ranges::any_of(cafe_->_user_cooking_list, [&](const auto& cooking) {
      return cooking->_cooking_end_time <= world_.now && Works(wire::RequestCookingGet{cooking->_id});
    });
  }
  bool AnyPiece(auto what) {
    return std::ranges::any_of(cafe_->_user_cafe_furniture_list,
                               [&](const auto& piece) { return what(piece->_id); });
  }
  bool Serve() {
    return std::ranges::any_of(cafe_->_user_dish_list, [&](const auto& dish) {
      return dish->_num > 0 && AnyPiece([&](uint64_t counter) {
               return Works(wire::RequestTrayServiceSetFromStock{counter, dish->_dish_id, dish->_num});
             });
    });
  }
  bool Cook() {
    for (auto dish = TestTables().dishes.end(); dish != TestTables().dishes.begin();) {
      const uint64_t id = (*--dish)->_id;
      if (AnyPiece([&](uint64_t stove) { return Works(wire::RequestCookingSet{stove, id}); }))
        return ++cooked;
    }
    return false;
  }
  bool Gather() {
    return Works(wire::RequestPuzzleStart{1, "[]"}) &&
           Works(wire::RequestPuzzleResult{1, 100'000, 1001, 3, card_, "[]", "[]"}) && ++plays;
  }

  World& world_;
  Phone phone_;
  uint64_t card_;
  bool has_settled_ = false;
  std::shared_ptr<wire::ResponseCafeLoad> cafe_;
};

TEST(Week, IsPlayedAtTheRealServer) {
  World world;
  Visitor visitor(world);
  for (int day = 0; day < 7; ++day) {
    for (const auto& [minutes, pause] : {std::pair{8, 280}, {10, 420}, {25, 160}, {12, 525}}) {
      visitor.Play(minutes);
      world.Wait(60 * pause);
    }
    const wire::User user = visitor.Status();
    printf("day %d: level %d, %lld coins, %d cookings, %d puzzles\n", day + 1, user._lv,
           static_cast<long long>(user._coin), visitor.cooked, visitor.plays);
  }

  // Everything that was done has brought its rewards, once.
  using wire::SymbolDefine::PresentRewardable;
  const auto missions = visitor.Missions();
  EXPECT_EQ(missions->_user_beginner_mission_page_condition_data->_beginner_mission_page_id, 0u);
  std::set<std::pair<int32_t, uint64_t>> done;
  const auto add = [&](PresentRewardable why, uint64_t row) { done.emplace(static_cast<int32_t>(why), row); };
  for (const auto& page : TestTables().beginner_pages)
    add(PresentRewardable::BeginnerMissionPages, page->_id);
  for (const auto& note : TestTables().beginner_missions) add(PresentRewardable::BeginnerMissions, note->_id);
  for (const auto& title : missions->_user_fame_mission_list)
    add(PresentRewardable::FameMissions, title->_fame_mission_id);
  for (const auto& mission : missions->_user_mission_list) {
    if (mission->_clear_flag && wire::SymbolDefine::Mission::EventMissions == mission->_mission_category_type)
      add(PresentRewardable::EventMissions, mission->_mission_category_id);
  }
  EXPECT_GT(done.size(), 25u);
  for (const auto& reason : done) {
    const auto rewards = TestTables().rewards.Where(&wire::Reward::_rewardable_id, reason.second);
    const auto promised = std::ranges::count(rewards, reason.first, &wire::Reward::_rewardable_type);
    EXPECT_EQ(visitor.presents[reason], static_cast<size_t>(promised))
        << reason.first << " " << reason.second;
  }
}

}  // namespace
}  // namespace server
