/*
 * Runs the clerks. Think loops for as long as the worker exists: it serves a customer if there is
 * one, shows or clears the bubble for lacking dishes, then looks round or strolls. customer_ holds
 * the customer from NextToServe until PutBack, which Serve and OnDestroy call. CafeClerk adds the
 * touch: the body's tap is filtered by OnTouch and goes out as the clerk's own did_tap, and
 * PlayTouchReaction plays the answer under a Pause, which holds up the work meanwhile.
 */
#include "game/characters/cafe_clerk.h"

#include <algorithm>
#include <optional>
#include <utility>
#include <vector>

#include "engine/object/clock.h"
#include "engine/object/description.h"
#include "engine/routine/called.h"
#include "game/characters/cafe_character_emotion.h"
#include "game/characters/friendship_hearts.h"
#include "game/sound/cue_sounds.h"
#include "state/cafe/floor_plan.h"
#include "state/cards/decks.h"
#include "state/common/random.h"
#include "state/friends/visited_cafe.h"
#include "state/player/player.h"
#include "state/player/user.h"
#include "state/story/tutorial_progress.h"

namespace game {
namespace {

using enum CharacterActions::ActionName;

bool IsHome() {
  return state::ThePlayer().visit->IsHome();
}

}  // namespace

// --- work ---

COMPONENT(CafeWorker)

void CafeWorker::Init(const state::FloorPlan& map, std::shared_ptr<state::CafeVisits> visits) {
  map_ = &map;
  visits_ = std::move(visits);
}

// Clearing customer_ means that a second call does nothing, even if another clerk attends to the
// customer by then.
void CafeWorker::PutBack() {
  if (customer_) customer_->is_attended = false;
  customer_ = nullptr;
}

Routine CafeWorker::Think() {
  co_await body().Wait(1);
  for (;;) {
    if (visits_->HasDishes()) customer_ = visits_->NextToServe();
    if (customer_) co_await Serve();
    CafeCharacterEmotion& emotion = body().Emotion();
    const bool is_trouble = visits_->LacksDishes();
    if (is_trouble) {
      // A paused clerk shows the bubble of a touch reaction, which must not be replaced.
      if (!emotion.IsTroubled() && !body().IsPaused()) emotion.Keep(Feeling::Troubled);
    } else if (emotion.IsTroubled()) {
      emotion.Hide();
    }
    co_await LookRound(is_trouble ? 2 : 3);
    // Half the time there is no stroll. One that finds nowhere to go is replaced by a second look
    // as well.
    if (state::TheRandom().Below(2) == 0 || !co_await Stroll()) co_await LookRound(is_trouble ? 1 : 2);
  }
}

Routine CafeWorker::LookRound(float longest) {
  co_await Until([this] { return !body().IsPaused(); });
  body().FaceFront();
  body().Looks().PlayAction(Stand);
  co_await body().Wait(longest * static_cast<float>(state::TheRandom().Fraction()));
}

// Lower values of Stand are better. Compares the clerk's square with its free neighbours and walks
// to one of the best at random; false if the clerk stays.
RoutineOf<bool> CafeWorker::Stroll() {
  using Stand = state::FloorPlan::Stand;
  const auto free_beside = [this](state::Point square) {
    std::vector<state::Point> free = map_->GetFreeNeighbours(square);
    std::erase_if(free, [this](state::Point next) { return !body().IsFree(next); });
    return free;
  };
  const auto stand = [this](state::Point square) { return map_->GetStand(square); };
  const auto any_of = [](const std::vector<state::Point>& squares) {
    return squares[state::TheRandom().Below(squares.size())];
  };
  const state::Point from = body().Square();
  std::vector<state::Point> free = free_beside(from);
  if (free.empty()) co_return false;
  const Stand here = stand(from), best = stand(*std::ranges::min_element(free, {}, stand));
  if (best > here && best == Stand::BeforeTable) {  // only pass there, don't stop
    const state::Point between = any_of(free);
    free = free_beside(between);
    // Past the square before the table, neither the way back nor another square before a table
    // will do.
    std::erase_if(free, [&](state::Point square) { return square == from || stand(square) == best; });
    if (free.empty()) co_return false;
    co_await body().Walk({between, any_of(free)});
    co_return true;
  }
  // Rarely leave a square that is better than those beside it.
  constexpr int kSeldom = 4;
  // Below gives 0 to 3 here, so the clerk stays three times out of four.
  if (best > here && state::TheRandom().Below(kSeldom) != 0) co_return false;
  std::erase_if(free, [&](state::Point square) { return stand(square) != best; });
  co_await body().Walk({any_of(free)});
  co_return true;
}

Routine CafeWorker::Serve() {
  const auto is_wanted = [this] { return customer_->is_waiting; };
  // With more customers, each waits longer.
  co_await body().Wait(static_cast<float>(7 * std::min(visits_->GetSittingCount(), 2) + 1));
  const auto place = is_wanted() ? visits_->FindServingPoint(*customer_) : std::nullopt;
  const state::Point before = body().Square();
  // If there is no place or no way, the dish is served from where the clerk stands. The customer
  // may stop waiting during the walk, so is_wanted is asked again after it.
  if (place) co_await body().WalkTo(*place);
  if (is_wanted()) {
    const auto chair = map_->FindPiece(customer_->order->chair_id);
    if (chair) body().Face(chair->place_point - body().Square());
    body().Looks().PlayAction(Waiting);
    co_await body().Wait(1);
    visits_->PlaceDish(*customer_);
  }
  PutBack();
  if (body().Square() != before) co_await body().WalkTo(before);
}

// --- being touched ---

COMPONENT(CafeClerk)

void CafeClerk::Employ(wire::Id<wire::Card> card, wire::Id<wire::UserCard> owners_card) {
  // Both ids are set before the routine starts, since IsTouchable reads them.
  card_ = card;
  owners_card_ = owners_card;
  body().EnableTouch(true);
  body().did_tap.Add(Bind(this, &CafeClerk::OnTouch));
  Start(ShowWhenTouchable());
}

bool CafeClerk::IsTouchable() const {
  const state::Player& player = state::ThePlayer();
  if (player.tutorial->AreFirstStepsLeft()) return false;
  if (IsHome()) return player.decks->IsTouchable(card_);
  using wire::Assistable;
  return !is_helped_ && !player.user->status.IsHelpedToday(owners_card_, Assistable::UserCardsClerkTouch);
}

Routine CafeClerk::ShowWhenTouchable() {
  for (;;) {
    CafeCharacterEmotion& emotion = body().Emotion();
    if (!body().IsPaused() && !emotion.IsTroubled() && IsTouchable()) emotion.Keep(Feeling::Inviting);
    co_await Seconds(5);
  }
}

void CafeClerk::OnTouch() {
  constexpr double kPause = 1;  // seconds in which further touches are ignored
  const double now = TheClock().Time();
  // At home a tap goes through even when IsTouchable says no; in a visited café it must agree.
  // Ignored taps leave asked_ alone, so after a tap at 12 s the next one counts from 13 s on.
  if (body().IsPaused() || (!IsHome() && !IsTouchable()) || now < asked_ + kPause) return;
  asked_ = now;
  did_tap();
}

void CafeClerk::PlayTouchReaction(ClerkApi::Friendship friendship) {
  if (body().IsPaused()) return;
  CharacterVoices::PlayCafeTouchVoice(card_);
  TheCueSounds().PlaySe(SeCafe::TapClerk);
  if (!friendship.is_grown) {
    body().Emotion().Keep(Feeling::Pleased);
  } else {
    body().Emotion().Keep(Feeling::Fond);
    IsHome() ? void(Start(TellOfFriendship(friendship.new_level))) : ShowThanks(object());
  }
  Start(BeHappy());
}

Routine CafeClerk::TellOfFriendship(int level) {
  co_await ShowFriendship(object(), level);
  if (level > 0) did_befriend(card_, level);
}

Routine CafeClerk::BeHappy() {
  // Lives until the routine ends, so the bubble is hidden before the clerk goes on working.
  // PlayTouchReaction returns early meanwhile, so two reactions don't overlap.
  const CafeCharacter::Pause stands(body());
  co_await body().Looks().Perform(Happy);
  body().Emotion().Hide();
}

}  // namespace game
