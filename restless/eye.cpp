/*
 * Compares the game's possessions with the saved ones after each reply, and searches for doubled
 * windows before each action. The constructor wraps the server line's reply handler, through which
 * CompareWithServer fills `faults_`. Look reads that set later and counts for how many looks in a
 * row each thing has been wrong; the sixth puts it in the journal.
 */
#include "restless/eye.h"

#include <string_view>
#include <utility>

#include "engine/object/world.h"
#include "game/frame/the_game.h"
#include "game/net/server_line.h"
#include "game/uikit/windows/window_panel.h"
#include "state/cafe/cafe.h"
#include "state/cafe/cafe_trays.h"
#include "state/cafe/furnishings.h"
#include "state/cards/cafe_cards.h"
#include "state/cards/card.h"
#include "state/cooking/cafe_dishes.h"
#include "state/cooking/dish.h"
#include "state/cooking/food.h"
#include "state/cooking/food_stock.h"
#include "state/cooking/stove.h"
#include "state/player/avatar.h"
#include "state/player/inventory.h"
#include "state/player/player.h"
#include "state/player/user.h"
#include "state/reply/reply.h"
#include "state/story/tutorial_progress.h"
#include "wire/api/login_bonus.h"

namespace restless {
namespace {

// Gathers the game's view in the form of Town::Saved. Things are compared by key, so a kind that
// is spelled differently here would count as forgotten.
Possessions KnownToGame() {
  const state::Player& player = state::ThePlayer();
  const state::Cafe& cafe = *player.cafe;
  Possessions known{.coins = player.user->status.coin};
  const auto add = [&](std::string_view kind, wire::AnyId id, int count) { known.Add(kind, id, count); };
  for (const auto& owned : cafe.furniture->stock) add("furniture", owned.furniture_id, owned.count);
  for (const auto& card : cafe.cards->Cards()) add("card", card->card_id, 1);
  for (const auto& costume : player.avatar->owned_parts) add("costume", costume->_avatar_costume_id, 1);
  for (const auto& food : player.foods->All()) add("food", food->cafe_food_id, food->count);
  for (const auto& dish : cafe.dishes->All()) add("dish", dish->DishId(), dish->StockCount());
  for (const auto& stove : cafe.Stoves()) {
    for (const auto& cooking : stove->Cookings()) add("dishes on stove", stove->saved_id, cooking->count);
  }
  // Between replies, the game estimates what customers eat. It may be ahead by one unit of each tray.
  for (const auto& tray : cafe.trays->all) {
    // Undoes the estimate: its coins go out and the eaten units go back in. A tray with 7 left and
    // 3 eaten counts as 10.
    known.coins -= tray->Coin();
    for (const auto& piece : cafe.furniture->pieces) {
      if (piece->piece_id == tray->counter_id)
        add("dishes on counter", piece->saved_id, tray->Count() + tray->ConsumeCount());
    }
  }
  const auto add_items = [&](const auto& items) {
    for (const auto& owned : items) add("item", owned.item._id, owned.count);
  };
  add_items(player.inventory->break_limit_items);
  add_items(player.inventory->gacha_tickets);
  add_items(player.inventory->puzzle_items);
  add_items(player.inventory->cafe_items);
  return known;
}

}  // namespace

Eye::Eye(const Town& town, Journal& journal) : town_(town), journal_(journal) {
  auto& take_in = game::TheServerLine().surroundings.apply_reply;
  // The previous handler moves into the new one and runs first, so that the comparison sees the
  // reply already applied. The handler keeps `this`, so the Eye must stay where it is.
  take_in = [this, next = std::move(take_in)](const state::Reply& reply) {
    next(reply);
    for (const wire::AnyRecord& record : reply.records)
      has_loaded_ |= record.Is<wire::ResponseLoginBonusGetList>();  // the last one of a start
    CompareWithServer();
  };
}

// The game may lag behind: customers eat and pay while it shows another scene.
void Eye::CompareWithServer() {
  // Cleared before the early return, so that no old finding outlives a reply that isn't compared.
  faults_.clear();
  // The first steps take place in another café.
  if (!has_loaded_ || state::ThePlayer().tutorial->AreFirstStepsLeft()) return;
  const Possessions saved = town_.Saved(), known = KnownToGame();
  // Only one direction counts for each, because a game that lags behind shows too few coins and
  // too many dishes. With 500 coins and 3 dishes saved, 480 and 5 pass.
  if (known.coins > saved.coins) faults_.insert("the game shows coins that the player doesn't have");
  for (const auto& [thing, count] : saved.things) {
    const auto found = known.things.find(thing);
    if (count > (found == known.things.end() ? 0 : found->second))
      faults_.insert("the game has forgotten " + thing);
  }
}

void Eye::Look() {
  constexpr int kPatience = 6;
  std::set<std::string> wrong, names;
  // In other scenes these findings are left out, which also erases their doubts below, so the
  // count starts again in the café.
  if (game::TheGame::CurrentScene() == state::Scene::Cafe) wrong = faults_;
  for (const auto* panel : engine::TheWorld().FindComponents<game::WindowPanel>()) {
    const std::string& name = panel->object().name();
    const bool is_question = name == "YesNoWindow(Clone)" || name == "OkWindow(Clone)";
    // The insertion comes last in the condition, so the names of inactive windows and questions
    // never enter the set.
    if (panel->object().IsActive() && !is_question && !names.insert(name).second)
      wrong.insert(name + " is open twice");
  }
  // Five wrong looks and then a good one lead back to zero.
  std::erase_if(doubts_, [&](const auto& doubt) { return !wrong.contains(doubt.first); });
  for (const std::string& what : wrong) {
    // Equality reports a lasting fault once, not at every further look.
    if (++doubts_[what] == kPatience) journal_.Fault(what);
  }
}

}  // namespace restless
