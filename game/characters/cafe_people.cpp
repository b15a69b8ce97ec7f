/*
 * Fills the café with characters and keeps customers coming with two endless routines.
 * LetPeopleCome takes from the shared visits whoever is ready, while AskServer requests the kinds
 * of customer that are due. The creator builds each figure, and taps on it come back as events of
 * this class. PlaceClerks fills free squares one by one, each chosen by TakeSquare. In edit mode
 * the clock of LetPeopleCome stands still and AskServer makes no request for new customers.
 */
#include "game/characters/cafe_people.h"

#include <algorithm>
#include <cmath>
#include <map>
#include <tuple>
#include <utility>

#include "engine/object/clock.h"
#include "engine/object/description.h"
#include "game/api/cafe_api.h"
#include "game/api/customer_api.h"
#include "game/cafe_map/cafe_map.h"
#include "game/characters/cafe_character_emotion.h"
#include "game/characters/character_creator.h"
#include "game/frame/cafe_events.h"
#include "state/cafe/floor_plan.h"
#include "state/cards/card.h"
#include "state/cards/decks.h"
#include "state/common/random.h"
#include "state/friends/other_player.h"
#include "state/friends/visited_cafe.h"
#include "state/player/player.h"
#include "state/story/tutorial_progress.h"

namespace game {
namespace {

using state::CustomerType;

constexpr float kInterval = 3;  // seconds between two checks for new customers
// Seconds until the server is asked for a kind of customer again, after a reply without one.
constexpr double kUntilNextAsked = 60;

}  // namespace

COMPONENT(CafePeople)

CafePeople::CafePeople() = default;
// Defined here because the header only declares CharacterCreator, and unique_ptr needs the whole
// type to delete it.
CafePeople::~CafePeople() = default;

void CafePeople::Init(CafeMap& map, Object* name_plate) {
  map_ = &map.Plan();
  visits_ = std::make_shared<state::CafeVisits>(map.Plan());
  // Connected before the first customers are added, so that no dish of theirs is missed.
  visits_->did_place_dish.Add(Bind(&map, &CafeMap::SetFurnitureDishByChair));
  creator_ = std::make_unique<CharacterCreator>(object(), *map_, visits_, Ref<Object>(name_plate));
  for (const state::CafeVisitPtr& visit : visits_->GetFirstCustomers()) Add(visit);
  Start(LetPeopleCome());
  Start(AskServer());
}

// --- customers ---

Routine CafePeople::LetPeopleCome() {
  for (;;) {
    // Only time outside edit mode counts. While editing, each frame adds 0, so the wait goes on
    // from where it stopped.
    for (float passed = 0; passed < kInterval; passed += is_edit_mode_ ? 0 : TheClock().Delta())
      co_await NextFrame();
    visits_->TakeClosedOrders();
    if (const state::CafeVisitPtr visit = visits_->NextCustomer()) Add(visit);
    if (auto passer = visits_->NextPasser()) creator_->AddPasser(std::move(*passer));
  }
}

void CafePeople::Add(const state::CafeVisitPtr& visit) {
  creator_->AddCustomer(visit).did_tap.Add(
      Guard(this, [this, order = visit->order] { did_customer_tap(order); }));
}

Routine CafePeople::AskServer() {
  std::map<CustomerType, double> asked;
  for (;;) {
    co_await Seconds(kInterval);
    if (visits_->SendExpiredHome()) co_await CustomerApi::GetList(Cup::Hidden);
    for (const CustomerType type : {CustomerType::Takeout, CustomerType::Special, CustomerType::Vip}) {
      // A function and not a value, because it is checked again after the sync: editing or an
      // event may have begun in the meantime.
      const auto is_due = [&] {
        return !is_edit_mode_ && !TheCafeEvents().IsBusy() && visits_->IsTimeToAskFor(type);
      };
      // A kind that was asked for in vain at second 100 is skipped until second 160. The other
      // kinds have their own times.
      if (!is_due() || (asked.contains(type) && TheClock().Time() < asked[type] + kUntilNextAsked)) continue;
      if (type == CustomerType::Takeout) {
        co_await CustomerApi::ComingTakeout();
      } else if (co_await CafeApi::Sync(Cup::Shown) && is_due()) {
        co_await CustomerApi::Coming(type);
      }
      // If the kind is still due, no customer came of it, whether the reply had none or the
      // request was not made after the sync. Only then does the pause start.
      if (visits_->IsTimeToAskFor(type)) asked[type] = TheClock().Time();
    }
  }
}

void CafePeople::SetEditMode(bool is_edit_mode) {
  // Without this, a second call with false would place all the clerks again.
  if (is_edit_mode_ == is_edit_mode) return;
  is_edit_mode_ = is_edit_mode;
  // The loop for entering edit mode relies on DestroyNow to take the child off the list at once.
  // With a delayed removal it would not end.
  if (!is_edit_mode) return PlaceClerks();
  while (!object().children().empty()) object().children().back()->DestroyNow();
}

void CafePeople::ShowSigns(bool is_shown) {
  for (auto* emotion : object().GetAllBelow<CafeCharacterEmotion>())
    emotion->object().SetAlpha(is_shown ? 1 : 0);
}

// --- clerks ---

void CafePeople::PlaceClerks() {
  const state::Player& player = state::ThePlayer();
  if (player.tutorial->HasNoAvatar()) return;
  // Everybody placed here draws from this one list, so when squares are few the owner comes first,
  // then the avatar, then the clerks.
  std::vector<state::Point> free = map_->GetFreeSquares();
  if (!state::ThePlayer().visit->IsHome() && !free.empty()) {
    CafeCharacter& owner = creator_->AddOwner(TakeSquare(free));
    const bool has_profile = state::ThePlayer().visit->cafe_type != state::CafeType::NpcFriend;
    if (has_profile) owner.did_tap.Add(Guard(this, [this] { did_owner_tap(); }));
  }
  if (!free.empty()) creator_->AddAvatar(TakeSquare(free));
  if (state::ThePlayer().visit->IsHome()) {
    for (const auto& card : player.decks->GetCafeDeckCards()) {
      if (card && !free.empty()) AddClerk(TakeSquare(free), card->card_id, card->user_card_id);
    }
  } else {
    for (const auto& clerk : state::ThePlayer().visit->clerks) {
      if (!free.empty()) AddClerk(TakeSquare(free), clerk.card_id, clerk.server_id);
    }
  }
}

void CafePeople::AddClerk(state::Point square, wire::Id<wire::Card> card,
                          wire::Id<wire::UserCard> owners_card) {
  CafeClerk& clerk = creator_->AddClerk(square, card, owners_card);
  clerk.did_tap.Add(Guard(this, [this, tapped = Ref(clerk)] { did_clerk_tap(tapped); }));
  clerk.did_befriend.Add(
      Guard(this, [this](wire::Id<wire::Card> who, int level) { did_befriend(who, level); }));
}

// Picks at random among the squares with the best rating. `free` must not be empty, which the
// callers check.
state::Point CafePeople::TakeSquare(std::vector<state::Point>& free) const {
  // Characters there would hide each other.
  const auto is_near_somebody = [this](state::Point square) {
    return std::ranges::any_of(object().children(), [&](const auto& child) {
      const auto* body = child->template Get<CafeCharacter>();
      // A child without a body counts as 18 squares away, so it is never near. A body at (1, 1) or
      // (2, 0) from the square is.
      const state::Point way = body ? body->Square() - square : state::Point{9, 9};
      return std::abs(way.x) + std::abs(way.y) <= 2;
    });
  };
  const auto rate = [&](state::Point square) {
    const state::FloorPlan::Stand stand = map_->GetStand(square);
    const bool is_locked_in = map_->GetFreeNeighbours(square).empty();
    // The lowest tuple wins and false comes before true, so an earlier field outweighs all later
    // ones. Closeness to others only decides between squares that are equal in the rest.
    return std::tuple(stand == state::FloorPlan::Stand::BeforeTable, is_locked_in, stand,
                      is_near_somebody(square));
  };
  const auto best = rate(*std::ranges::min_element(free, {}, rate));
  // Moves the best squares to the front and returns the others. With 10 free and 7 others, one of
  // the first 3 is taken. There is at least one, since `best` came from this list.
  const auto rest = std::ranges::partition(free, [&](state::Point square) { return rate(square) == best; });
  const auto chosen =
      free.begin() + static_cast<ptrdiff_t>(state::TheRandom().Below(free.size() - rest.size()));
  const state::Point square = *chosen;
  free.erase(chosen);
  return square;
}

}  // namespace game
