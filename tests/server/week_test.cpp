#include <map>
#include <set>

#include "tests/server/world.h"
#include "wire/api/cafe.h"
#include "wire/api/clerk.h"
#include "wire/api/cooking.h"
#include "wire/api/customer.h"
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
    NotePresents();
    if (!std::exchange(has_settled_, true)) Settle();
    Greet();
    for (const base::DateTime end = world_.now + base::Span::WholeSeconds(60 * minutes); world_.now < end;) {
      cafe_ = phone_.Ask<wire::ResponseCafeLoad>(wire::RequestCafeLoad{});
      NotePresents();
      const int64_t took = Collect() ? 4 : Deliver() ? 5 : Serve() ? 4 : Cook() ? 9 : Gather() ? 110 : 25;
      world_.Wait(took);
    }
  }
  wire::User Status() {
    phone_.LogIn();
    NotePresents();
    const auto user = phone_.Ask<wire::ResponseUserSync>(wire::RequestUserSync{})->_user_data;
    NotePresents();
    return *user;
  }
  std::shared_ptr<wire::ResponseMissionGetMissionList> Missions() {
    return phone_.Ask<wire::ResponseMissionGetMissionList>(wire::RequestMissionGetMissionList{});
  }
  int cooked = 0, plays = 0, delivered = 0;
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
      return cooking->_cooking_end_time <= world_.now && Works(wire::RequestCookingGet{cooking->_id}) &&
             (has_news_ = true);
    });
  }
  // Lets in who waits outside, asks what they would like, and says goodbye to who has waited too long.
  void Greet() {
    Works(wire::RequestCustomerComingTakeout{});
    Works(wire::RequestCustomerComingSpecial{});
    Works(wire::RequestCustomerComingVip{});
    const auto guests = phone_.Ask<wire::ResponseCustomerGetList>(wire::RequestCustomerGetList{});
    NotePresents();
    for (const auto& guest : guests->_arrival_special_customer_list)
      Works(wire::RequestCustomerTouchSpecial{guest->_id}) ||
          Works(wire::RequestCustomerForceClosedSpecial{guest->_id});
    for (const auto& guest : guests->_arrival_vip_customer_list)
      Works(wire::RequestCustomerTouchVip{guest->_id}) ||
          Works(wire::RequestCustomerForceClosedVip{guest->_id});
    has_news_ = true;
  }
  bool Deliver() {
    if (!has_news_) return false;  // nothing has been cooked since the last try
    const auto guests = phone_.Ask<wire::ResponseCustomerGetList>(wire::RequestCustomerGetList{});
    NotePresents();
    const auto step_of = [](const auto& order) {
      return !order->_clear_flag_by_step_1 ? 1 : !order->_clear_flag_by_step_2 ? 2 : 3;
    };
    has_news_ =
        std::ranges::any_of(
            guests->_arrival_takeout_customer_list,
            [&](const auto& guest) { return Works(wire::RequestCustomerDeliveryTakeout{guest->_id}); }) ||
        std::ranges::any_of(guests->_arrival_special_customer_order_list,
                            [&](const auto& order) {
                              return !order->_clear_flag &&
                                     Works(wire::RequestCustomerDeliverySpecial{order->_id, step_of(order)});
                            }) ||
        std::ranges::any_of(guests->_arrival_vip_customer_order_list, [&](const auto& order) {
          return !order->_clear_flag && Works(wire::RequestCustomerDeliveryVip{order->_id, step_of(order)});
        });
    delivered += has_news_;
    wanted_.clear();
    for (const auto& guest : guests->_arrival_takeout_customer_list) {
      if (wire::SymbolDefine::CustomerStatus::Received == guest->_customer_status)
        wanted_.insert(guest->_dish_id);
    }
    return has_news_;
  }
  bool AnyPiece(auto what) {
    return std::ranges::any_of(cafe_->_user_cafe_furniture_list,
                               [&](const auto& piece) { return what(piece->_id); });
  }
  bool Serve() {
    return std::ranges::any_of(cafe_->_user_dish_list, [&](const auto& dish) {
      return dish->_num > 0 && !wanted_.contains(dish->_dish_id) && AnyPiece([&](uint64_t counter) {
               return Works(wire::RequestTrayServiceSetFromStock{counter, dish->_dish_id, dish->_num});
             });
    });
  }
  bool Cook() {
    for (const uint64_t dish : wanted_) {
      if (AnyPiece([&](uint64_t stove) { return Works(wire::RequestCookingSet{stove, dish}); }))
        return ++cooked;
    }
    for (auto dish = TestTables().dishes.end(); dish != TestTables().dishes.begin();) {
      const uint64_t id = (*--dish)->_id;
      if (AnyPiece([&](uint64_t stove) { return Works(wire::RequestCookingSet{stove, id}); }))
        return ++cooked;
    }
    return false;
  }
  // In one place after the other, so that there is something of everything.
  bool Gather() {
    for (size_t tries = 0; tries < kPlaces; ++tries) {
      place_ = place_ % kPlaces + 1;
      const ResponseCode code = phone_.Try(wire::RequestPuzzleStart{place_, "[]"});
      if (code == ResponseCode::PuzzleNotStaminaNum) return false;
      if (code == ResponseCode::BaseSuccess)
        return Works(wire::RequestPuzzleResult{place_, 100'000, 1001, 3, card_, "[]", "[]"}) && ++plays;
    }
    return false;
  }

  static constexpr uint64_t kPlaces = 20;
  World& world_;
  Phone phone_;
  uint64_t card_, place_ = 0;
  std::set<uint64_t> wanted_;  // dishes
  bool has_settled_ = false, has_news_ = false;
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
    printf("day %d: level %d, %lld coins, %d cookings, %d puzzles, %d orders\n", day + 1, user._lv,
           static_cast<long long>(user._coin), visitor.cooked, visitor.plays, visitor.delivered);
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
