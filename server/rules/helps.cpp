/*
 * Handles both sides of helping: the helper's daily points and lists, and the effects in the
 * owner's café. HelpSomebody spends a point, while NoteHelped only remembers who was helped.
 * SpeedUp and GreetAsVisitor change the owner, take the time of the help from the caller, and
 * leave a footprint only if the help had an effect.
 */
#include "server/rules/helps.h"

#include <algorithm>
#include <cstdint>

#include "server/rules/card_growth.h"
#include "wire/rules/game_day.h"
#include "wire/values.h"

namespace server {

using wire::Assistable;

void RefillHelps(Player& player) {
  wire::UserAssist& assist = player.assist.Change();
  assist._user_id = player.id;
  assist._daily_assist_count = wire::values::Help::MaxHelpPoint;
}

void RenewHelps(Player& player) {
  // The time of the last help also tells whether today's points were given, so it is set right
  // after refilling.
  if (!wire::rules::IsNewDay(player.assist->_last_assist_datetime, player.now)) return;
  RefillHelps(player);
  player.assist.Change()._last_assist_datetime = player.now;
  for (const auto* today : player.assisted_today.Everything()) {
    player.assisted_today.Change(*today)._daily_assistable_id_list.clear();
  }
}

void HelpSomebody(Player& player) {
  // Renewing comes first, or a player who used up all points yesterday would be refused today.
  RenewHelps(player);
  RefuseIf(player.assist->_daily_assist_count <= 0, ResponseCode::BaseNotHelpPoint);
  wire::UserAssist& assist = player.assist.Change();
  --assist._daily_assist_count;
  // The time never moves back, even if the clock is slightly behind the last help.
  assist._last_assist_datetime = std::max(assist._last_assist_datetime, player.now);
  player.user.Change()._friend_point += player.tables.help_friend_points;
}

bool NoteHelped(Player& player, Assistable kind, wire::AnyId id) {
  RenewHelps(player);
  bool fresh = false;
  for (const Assistable each : {Assistable::UserCardsClerkTouch, Assistable::UserCookingsCookingHelp}) {
    auto& today = player.assisted_today.GetOrAdd(&wire::UserAssistableDetail::_assistable_type,
                                                 static_cast<int32_t>(each));
    today._user_id = player.id;
    // The game keeps one time for both lists, so both rows get the same.
    today._last_assist_datetime = player.now;
    if (!today._daily_assistable_id_list) today._daily_assistable_id_list.clear();
    if (each != kind) continue;
    // Only the list of the given kind is searched, so the same id can still be new in the other
    // one.
    fresh = std::ranges::count(today._daily_assistable_id_list, uint64_t{id}) == 0;
    if (fresh) today._daily_assistable_id_list.push_back(id);
  }
  return fresh;
}

bool SpeedUp(Player& owner, wire::Id<wire::UserCooking> id, wire::Id<wire::User> helper,
             base::DateTime when) {
  const wire::UserCooking* cooking = owner.cookings.Find(id);
  if (!cooking || cooking->_cooking_start_time > when) return false;
  const double whole = (cooking->_cooking_end_time - cooking->_cooking_start_time).TotalSeconds();
  // The cut is a share of the whole duration, not of the time left. At 10 percent, a dish of 600
  // seconds loses 60; the next help takes 54, because the whole is then 540.
  const auto cut =
      base::Duration::WholeSeconds(static_cast<int64_t>(whole * owner.tables.help_cooking / 100));
  // Help must leave some time: with a cut of 60 seconds, it is refused at 60 seconds left and
  // accepted at 61.
  if (cooking->_cooking_end_time - when <= cut) return false;
  for (const wire::UserCooking* each :
       owner.cookings.Where(&wire::UserCooking::_user_cafe_furniture_id, cooking->_user_cafe_furniture_id)) {
    wire::UserCooking& sooner = owner.cookings.Change(*each);
    // Dishes that wait for the same piece of furniture move forward as a whole. One that has begun
    // keeps its start and only ends sooner.
    if (sooner._cooking_start_time > when) sooner._cooking_start_time = sooner._cooking_start_time - cut;
    sooner._cooking_end_time = sooner._cooking_end_time - cut;
  }
  owner.tells_cookings = true;
  LeaveFootprint(owner, wire::FootprintKind::CookingHelp, helper, when);
  return true;
}

std::vector<const wire::UserCafeDeckMember*> Staff(const Player& player) {
  // Empty places in the deck have no card and are left out, and so are all decks but the main one.
  return player.deck_members.Where([&](const wire::UserCafeDeckMember& member) {
    return member._user_card_id && member._user_cafe_deck_id == player.user->_main_user_cafe_deck_id;
  });
}

bool WorksInCafe(const Player& player, wire::Id<wire::UserCard> card) {
  return std::ranges::any_of(Staff(player),
                             [&](const auto* member) { return member->_user_card_id == card; });
}

bool GreetAsVisitor(Player& owner, wire::Id<wire::UserCard> id, wire::Id<wire::User> helper,
                    base::DateTime when) {
  const wire::UserCard* card = owner.cards.Find(id);
  // A card that has left the main deck since the visitor saw it can't be greeted any more.
  if (!card || !WorksInCafe(owner, id)) return false;
  GainFriendship(owner, owner.cards.Change(*card), owner.tables.touch_intimacy);
  LeaveFootprint(owner, wire::FootprintKind::ClerkTouch, helper, when);
  return true;
}

void LeaveFootprint(Player& owner, wire::FootprintKind deed, wire::Id<wire::User> visitor,
                    base::DateTime when) {
  owner.footprints.Add({._user_id = owner.id,
                        ._target_user_id = visitor,
                        ._footprint_type = static_cast<int32_t>(deed),
                        ._visit_datetime = when});
  const auto all = owner.footprints.Everything();
  if (all.size() <= wire::values::Footprint::DisplayNum) return;
  // One is added and at most one removed, so the number stays at the limit once it is reached. The
  // oldest visit goes, which can be the new one if its time is before all others.
  owner.footprints.Remove(**std::ranges::min_element(
      all, {}, [](const wire::UserFootprint* footprint) { return footprint->_visit_datetime; }));
}

}  // namespace server
