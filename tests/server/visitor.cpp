/*
 * Plays the café through requests alone, as a loop of looking, trying one action and letting the
 * town's clock run for as long as it took. Look and GreetGuests fetch the state that the actions
 * decide from, so both come before them in each round. The actions are tried in order of
 * preference until one reports some seconds, and a refusal by the server just leads to the next
 * choice. Deliver also fills wanted_, which serving and cooking read later in the same round, so
 * it has to come before them. Note collects presents and titles along the way, for the statistics
 * in visit_.
 */
#include "tests/server/visitor.h"

#include <algorithm>
#include <cmath>
#include <utility>

#include "server/rules/guest_kinds.h"
#include "wire/api/clerk.h"
#include "wire/api/cooking.h"
#include "wire/api/gacha.h"
#include "wire/api/login_bonus.h"
#include "wire/api/other.h"
#include "wire/api/reward.h"
#include "wire/api/tray_service.h"
#include "wire/api/tutorial.h"
#include "wire/api/user.h"

namespace server {
namespace {

using wire::CustomerStatus;

constexpr uint64_t kFirstStaff = 100;           // TutorialGacha
constexpr uint64_t kNeighbour = 201;            // becomes a friend
constexpr uint64_t kForTickets[] = {7, 9, 11};  // GachaDetail

}  // namespace

Visitor::Visitor(Town& town, Manner manner)
    : town_(town), is_casual_(Manner::Casual == manner), phone_(town.NewPlayer()) {
  TakeFirstSteps();
  EXPECT_TRUE(Works(wire::RequestUserProfileUpdate{"", "ぽかぽか", ""}));
  EXPECT_TRUE(Works(wire::RequestOtherFriendRequest{kNeighbour}));
  // Come and Gems read user_ at once, and it is null until the first look.
  Look();
}

void Visitor::TakeFirstSteps() {
  // Unlike the tries during a visit, these steps must all be accepted. Where two are joined by &&,
  // the second isn't sent if the first was refused.
  const wire::RequestTutorialNextFirst next;
  EXPECT_TRUE(Works(next));  // the opening
  EXPECT_TRUE(Works(wire::RequestUserProfileUpdate{"てんちょう", "", ""}) && Works(next));
  EXPECT_TRUE(Works(wire::RequestTutorialNextAvatar{"[]"}) && Works(next));  // the avatar, the chair
  EXPECT_TRUE(Works(wire::RequestTutorialFirstGacha{kFirstStaff}));
  EXPECT_TRUE(Works(next) && Works(next) && Works(next));  // the bread, the missions, the ending
  EXPECT_TRUE(Works(wire::RequestTutorialFirstFinished{}));
}

Visit Visitor::Come(int64_t minutes, int64_t minutes_away) {
  // Starts the statistics afresh. Gifts noted during the first steps are dropped here, but
  // presents_ and known_ keep what they have collected since the beginning.
  visit_ = {.begin = town_.now, .planned = minutes, .level_before = user_->_lv};
  leaves_ = town_.now + base::Duration::WholeSeconds(60 * minutes);
  // Counted from the planned end: 10 minutes of play and 60 away mean a return 70 minutes from
  // now. If the visit ends early, this stays as it is and the absence becomes longer.
  returns_ = leaves_ + base::Duration::WholeSeconds(60 * minutes_away);
  treats_ = 0;
  // Read before the login and the next look, so it is still the amount from the last look, and the
  // difference afterwards is what came in meanwhile.
  const int32_t coins = user_->_coin;
  phone_.LogIn();
  Note();
  Look();
  visit_.while_away = user_->_coin - coins;
  Works(wire::RequestLoginBonusGetList{});
  // visits_ counts finished visits, so a casual player skips the staff on the first visit, greets
  // them on the second, and so on.
  if (!is_casual_ || visits_ % 2) GreetStaff();
  std::vector acts = {&Visitor::OpenPresents, &Visitor::Collect, &Visitor::Deliver, &Visitor::Serve,
                      &Visitor::Shop,         &Visitor::Cook,    &Visitor::Gather,  &Visitor::Hurry};
  // A casual player never hurries a dish, and cooks only when nothing else is possible.
  if (is_casual_) {
    acts = {&Visitor::OpenPresents, &Visitor::Collect, &Visitor::Deliver,      &Visitor::Serve,
            &Visitor::Shop,         &Visitor::Gather,  &Visitor::CookWhatIsNew};
  }
  for (int idle = 0; town_.now < leaves_;) {
    GreetGuests();
    Look();
    int64_t took = 0;
    for (const auto act : acts) {
      // Once an action has taken time, the others wait for the next round, because what was seen
      // before it may no longer be true.
      if (!took) took = (this->*act)();
    }
    // Counts the rounds in a row without any action. At the fourth, after 100 seconds of waiting,
    // at most 120 seconds remain. Stays is then false, so Cook starts to plan for the return
    // instead of for this visit.
    idle = took ? 0 : idle + 1;
    town_.Wait(took ? took : 25);
    // After some idle time the visit ends, with a last check of the stoves.
    if (idle == 4) leaves_ = std::min(leaves_, town_.now + base::Duration::WholeSeconds(120));
  }
  Look();
  LearnLevels();
  visit_.minutes = std::lround((town_.now - visit_.begin).TotalSeconds() / 60);
  visit_.level = user_->_lv;
  visit_.coins = user_->_coin;
  // What was spent has to be added back: going from 100 to 150 coins after spending 30 means that
  // 80 were earned.
  visit_.earned = user_->_coin - coins + visit_.spent;
  visit_.wish = PriceOfNextWish();
  visit_.stoves = static_cast<int32_t>(Pieces(Category::Stove).size());
  visit_.cold_stoves = ColdStoves();
  // Nothing after the return counts, so trays that last 90 minutes in an absence of 60 give 60.
  const auto minutes_until = [&](base::DateTime time) {
    return std::lround((std::min(time, returns_) - town_.now).TotalSeconds() / 60);
  };
  visit_.away = minutes_until(returns_);
  const auto counters = phone_.Ask<wire::ResponseTrayServiceGetList>(wire::RequestTrayServiceGetList{});
  for (const auto& counter : counters->_user_tray_service_list) {
    if (counter->_num > 0)
      visit_.open = std::max<int64_t>(visit_.open, minutes_until(counter->_tray_services_end_time));
  }
  ++visits_;
  // The last action can end after leaves_, and with a short absence even after returns_. The clock
  // must not go back then.
  town_.now = std::max(town_.now, returns_);
  return visit_;
}

std::shared_ptr<wire::ResponseMissionGetMissionList> Visitor::Missions() {
  const auto missions = phone_.Ask<wire::ResponseMissionGetMissionList>(wire::RequestMissionGetMissionList{});
  Note();
  return missions;
}

// --- looking ---

void Visitor::Note() {
  if (const auto news = phone_.Last<wire::ResponseRewardAddPresentboxList>()) {
    // Remembered until OpenPresents takes them.
    has_presents_ = true;
    for (const auto& present : news->_user_presentbox_list) {
      const wire::PresentRewardable why{present->_present_rewardable_type};
      ++presents_[{present->_present_rewardable_type, present->_present_rewardable_id}];
      // The reasons from Reward to MvpReward are thanks for fulfilled orders, so their coins count
      // as earned with dishes and not as gifts.
      const bool is_thanks = why >= SpecialGuests::Reward && why <= VipGuests::MvpReward;
      if (wire::Wealth::Coins == present->_wealth_type && !is_thanks) visit_.gifts += present->_wealth_count;
    }
  }
  if (const auto news = phone_.Last<wire::ResponseMissionClearFameMissionList>()) {
    for (const auto& title : news->_user_fame_mission_list)
      Learn("『" + tables_.titles.Get(title->_fame_mission_id)._name + "』");
  }
}

void Visitor::Look() {
  cafe_ = phone_.Ask<wire::ResponseCafeLoad>(wire::RequestCafeLoad{});
  Note();
  user_ = phone_.Ask<wire::ResponseUserSync>(wire::RequestUserSync{})->_user_data;
  Note();
}

void Visitor::Learn(const std::string& name) {
  // insert reports whether the name was new, so a thing is news only once in the visitor's life.
  if (known_.insert(name).second) visit_.news.push_back(name);
}

void Visitor::LearnLevels() {
  for (const auto& level : tables_.levels) {
    // Relies on the levels being in ascending order. It starts from the first one each time, and
    // Learn drops what is already known.
    if (level->_level > user_->_lv) return;
    if (level->_adventure_id) Learn("「" + tables_.stories.Get(level->_adventure_id)._title_name + "」");
    for (const auto* dish : tables_.dishes.Where(&wire::Dish::_need_lv, level->_level)) Learn(dish->_name);
    for (const auto* place : tables_.stages.Where(&wire::Stage::_release_lv, level->_level))
      Learn(place->_name);
  }
}

// --- people ---

// New clerks start working if there is a place.
void Visitor::GreetStaff() {
  const auto staff = phone_.Ask<wire::ResponseClerkGetList>(wire::RequestClerkGetList{});
  for (const auto& card : staff->_user_card_list) {
    Learn(tables_.cards.Get(card->_card_id)._card_name);
    const wire::UserCafeDeckMember place{._user_card_id = card->_id};
    // Sent for every card, also for clerks who already work. A refusal has no consequences.
    Works(
        wire::RequestClerkSetCafeDeck{user_->_main_user_cafe_deck_id, "みんな",
                                      wire::WriteJson({std::make_shared<wire::UserCafeDeckMember>(place)})});
    Works(wire::RequestClerkTouch{card->_card_id});
  }
  Works(wire::RequestCookingTouchNpcCooking{});
}

void Visitor::GreetGuests() {
  // The arrivals are requested before the list, so that it already contains whoever has just come.
  Works(wire::RequestCustomerComingTakeout{});
  Works(wire::RequestCustomerComingSpecial{});
  Works(wire::RequestCustomerComingVip{});
  guests_ = phone_.Ask<wire::ResponseCustomerGetList>(wire::RequestCustomerGetList{});
  Note();
  TakeOrders<SpecialGuests, wire::RequestCustomerTouchSpecial>(guests_->_arrival_special_customer_list,
                                                               guests_->_closed_special_customer_list);
  TakeOrders<VipGuests, wire::RequestCustomerTouchVip>(guests_->_arrival_vip_customer_list,
                                                       guests_->_closed_vip_customer_list);
}

// The details of their orders are read in the next look.
template <typename Kind, typename Touch>
void Visitor::TakeOrders(const wire::List<typename Kind::Guest>& here,
                         const wire::List<typename Kind::Guest>& gone) {
  const auto name = [&](const auto& guest) {
    return Kind::Customers(tables_).Get(Kind::CustomerOf(guest))._name;
  };
  for (const auto& guest : here) {
    // Guests whose order was taken earlier have another status by now, and aren't counted again.
    if (CustomerStatus::Coming != guest->_customer_status) continue;
    Works(Touch{guest->_id});
    Learn(name(*guest));
    ++visit_.heard;
    const uint64_t order{Kind::CustomerOf(*guest)};
    // exchange stores the new order and returns the one before. Orders 5, 5, 8 from the same guest
    // count once, at the second 5; a first order is compared with 0.
    if (std::exchange(last_orders_[name(*guest)], order) == order) ++visit_.heard_again;
  }
  for (const auto& guest : gone) {
    if (CustomerStatus::Timeup == guest->_customer_status) visit_.hungry.push_back(name(*guest));
  }
}

int64_t Visitor::Deliver() {
  wanted_.clear();
  for (const auto& guest : guests_->_arrival_takeout_customer_list) {
    if (CustomerStatus::Received != guest->_customer_status) continue;
    // Returns after one delivery, so wanted_ is complete only if nothing could be delivered. That
    // is enough, because only then do later actions of this round read it.
    if (Works(wire::RequestCustomerDeliveryTakeout{guest->_id})) return ++visit_.takeouts, 5;
    wanted_[guest->_dish_id] += guest->_dish_count;
  }
  // VIP guests get their turn only if no special guest could be served.
  const bool brought =
      Bring<SpecialGuests, wire::RequestCustomerDeliverySpecial>(
          guests_->_arrival_special_customer_list, guests_->_arrival_special_customer_order_list,
          &wire::ResponseCustomerDeliverySpecial::_user_arrival_special_customer) ||
      Bring<VipGuests, wire::RequestCustomerDeliveryVip>(
          guests_->_arrival_vip_customer_list, guests_->_arrival_vip_customer_order_list,
          &wire::ResponseCustomerDeliveryVip::_user_arrival_vip_customer);
  if (is_casual_) wanted_.clear();  // puts no dishes aside
  return brought ? 4 : 0;
}

// Tries the open steps of each order, and returns at the first one accepted. `served` points to
// the guest in the reply, because the two kinds of replies name that field differently.
template <typename Kind, typename Delivery, typename Reply>
bool Visitor::Bring(const wire::List<typename Kind::Guest>& guests,
                    const wire::List<typename Kind::Order>& orders,
                    std::shared_ptr<typename Kind::Guest> Reply::*served) {
  for (const auto& order : orders) {
    const bool is_here = std::ranges::any_of(guests, [&](const auto& guest) {
      return guest->_id == Kind::GuestOf(*order) && CustomerStatus::Received == guest->_customer_status;
    });
    if (!is_here) continue;
    const auto& wish = Kind::Wishes(tables_).Get(Kind::WishOf(*order));
    const std::pair<bool, int32_t> steps[] = {{order->_clear_flag_by_step_1, wish._dish_count_by_step_1},
                                              {order->_clear_flag_by_step_2, wish._dish_count_by_step_2},
                                              {order->_clear_flag_by_step_3, wish._dish_count_by_step_3}};
    for (int32_t step = 1; const auto& [is_done, count] : steps) {
      if (!is_done && Works(Delivery{order->_id, step})) {
        // Adds 1 only if this step completed the whole order, otherwise 0.
        visit_.orders += CustomerStatus::Clear == ((*phone_.Last<Reply>()).*served)->_customer_status;
        return true;
      }
      // A refused step stays wanted, and the next one is still tried. With counts of 2, 3 and 4,
      // the first step done and the others refused, 7 dishes are added.
      if (!is_done) wanted_[wish._dish_id] += count;
      ++step;
    }
  }
  return false;
}

// --- presents and draws ---

int64_t Visitor::OpenPresents() {
  // The flag is cleared before the requests, because Works calls Note, which may set it again for
  // new presents. Clearing it afterwards would leave those unopened.
  if (!std::exchange(has_presents_, false)) return 0;
  Works(wire::RequestRewardReceiveAll{});
  for (const uint64_t draw : kForTickets) {
    // Draws until the server refuses.
    while (Works(wire::RequestGachaDraw{draw})) {
    }
  }
  // Gems adds the price back, so that its result doesn't drop because of these draws.
  if (Works(wire::RequestGachaDraw{kTenForGems}))
    gems_spent_ += tables_.gacha_draws.Get(kTenForGems)._consumable_cost;
  return 5;
}

}  // namespace server
