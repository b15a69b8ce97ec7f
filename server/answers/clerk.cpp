// Staff cards and decks.

#include "wire/api/clerk.h"

#include <algorithm>
#include <set>
#include <vector>

#include "base/text.h"
#include "server/answers/requests.h"
#include "server/rules/cafe_effects.h"
#include "server/rules/card_growth.h"
#include "server/rules/helps.h"
#include "server/rules/missions.h"
#include "server/rules/names.h"
#include "server/rules/wealth.h"
#include "wire/json.h"
#include "wire/rules/dishes.h"

namespace server {
namespace {

// Measured with base::Utf16Length, not in bytes. Names of 1 to 15 units pass, so an empty name is
// refused.
constexpr size_t kLongestDeckName = 15;
// Limits both the list in one request and the rows a deck has after saving.
constexpr size_t kMostPlaces = 20;

// The player's card with this id in the table Card.
const wire::UserCard& OwnCard(Player& player, wire::Id<wire::Card> card_id) {
  // Looks up by the id of the card's kind, not by the id of the player's own row. A card the
  // player doesn't have is refused, so callers can use the reference without a check.
  const wire::UserCard* card = player.cards.Find(&wire::UserCard::_card_id, card_id);
  RefuseIf(!card, ResponseCode::BaseInvalidRequestParam);
  return *card;
}

wire::ResponseClerkGetList GetList(Player& player, const wire::RequestClerkGetList&) {
  return {player.cards.All()};
}

wire::ResponseClerkGetCafeDeck GetCafeDeck(Player& player, const wire::RequestClerkGetCafeDeck&) {
  return {player.decks.All(), player.deck_members.All(), player.touch_locks.All()};
}

wire::ResponseClerkSetFavorite SetFavorite(Player& player, const wire::RequestClerkSetFavorite& request) {
  const wire::UserCard& card = OwnCard(player, request._card_id);
  player.cards.Change(card)._favorite_flag = request._favorite_flag;
  return {player.cards.Share(card)};
}

wire::ResponseClerkAlreadyRead AlreadyRead(Player& player, const wire::RequestClerkAlreadyRead& request) {
  const wire::UserCard& card = OwnCard(player, request._card_id);
  player.cards.Change(card)._new_badge = false;
  return {player.cards.Share(card)};
}

// Refuses decks in which a person appears twice.
void CheckStaff(const Player& player, const std::vector<const wire::UserCafeDeckMember*>& members) {
  // Holds the person behind each card, not the card. Two different cards of the same person
  // therefore collide, and insert reports it by returning false.
  std::set<wire::Id<wire::Clerk>> people;
  for (const auto* member : members) {
    // A place without a card is empty and may occur many times.
    if (member->_user_card_id == 0) continue;
    const wire::Card* card = player.tables.cards.Find(member->_card_id);
    RefuseIf(!card || !people.insert(card->_clerk_id).second, ResponseCode::BaseInvalidRequestParam);
  }
  const wire::Level* level = player.tables.levels.Find(&wire::Level::_level, player.user->_lv);
  // Since duplicates were refused above, the size of the set equals the number of filled places. A
  // missing level row refuses as well.
  RefuseIf(!level || people.size() > static_cast<size_t>(level->_cafe_deck_clerk_limit),
           ResponseCode::BaseInvalidRequestParam);
}

wire::ResponseClerkSetCafeDeck SetCafeDeck(Player& player, const wire::RequestClerkSetCafeDeck& request) {
  const wire::UserCafeDeck& deck = player.decks.Get(request._user_cafe_deck_id);
  const size_t length = base::Utf16Length(request._user_cafe_deck_name);
  RefuseIf(length < 1 || length > kLongestDeckName, ResponseCode::BaseInvalidRequestParam);
  RefuseUnreadable(request._user_cafe_deck_name);
  player.decks.Change(deck)._name = request._user_cafe_deck_name;

  const auto wanted =
      wire::ReadJson(wire::TypeOf<wire::UserCafeDeckMember>(), request._user_cafe_deck_member_data);
  // An unreadable list and one with more than 20 places are refused alike.
  RefuseIf(!wanted || wanted->size() > kMostPlaces, ResponseCode::BaseInputError);
  for (const wire::AnyRecord& record : *wanted) {
    const auto place = record.As<wire::UserCafeDeckMember>();
    // An id of 0 asks for a new place; another id must belong to an existing one.
    const wire::UserCafeDeckMember* old = place->_id ? &player.deck_members.Get(place->_id) : nullptr;
    // Otherwise a request naming one deck could rewrite the places of another.
    RefuseIf(old && old->_user_cafe_deck_id != deck._id, ResponseCode::BaseInvalidRequestParam);
    auto& member =
        old ? player.deck_members.Change(*old) : player.deck_members.Add({._user_cafe_deck_id = deck._id});
    member._user_card_id = place->_user_card_id;
    // The card's kind comes from the player's own card row, not from the request, so the two ids
    // in a place always match. An empty place gets 0 for both.
    member._card_id = place->_user_card_id ? player.cards.Get(place->_user_card_id)._card_id : 0;
  }
  // Read again after the changes, so that places the request didn't mention are checked along with
  // the new ones.
  const auto members = player.deck_members.Where(&wire::UserCafeDeckMember::_user_cafe_deck_id, deck._id);
  // The size check on the request isn't enough: 15 existing places and 6 new ones pass it, but
  // make 21 here and are refused.
  RefuseIf(members.size() > kMostPlaces, ResponseCode::BaseInvalidRequestParam);
  CheckStaff(player, members);
  return {player.decks.Share(deck), player.deck_members.Changed()};
}

wire::ResponseClerkSetMainDeck SetMainDeck(Player& player, const wire::RequestClerkSetMainDeck& request) {
  // Going through decks.Get ties the stored id to one of this player's decks.
  player.user.Change()._main_user_cafe_deck_id = player.decks.Get(request._user_cafe_deck_id)._id;
  return {player.user.Share()};
}

wire::ResponseClerkTouch Touch(Player& player, const wire::RequestClerkTouch& request) {
  const wire::UserCard& card = OwnCard(player, request._card_id);
  // A lock has the same id as the player's card row, which gives one lock per card.
  const auto* lock = player.touch_locks.Find(&wire::UserCafeCardTouchLock::_id, card._id);
  // A card without a lock row hasn't been touched yet and may be. At the exact moment the lock
  // ends, touching works again.
  RefuseIf(!WorksInCafe(player, card._id) || (lock && lock->_next_clerk_touch_time > player.now),
           ResponseCode::BaseNotClerkTouchTime);

  // The café's current effects raise the basic gain by a percentage before it is added.
  GainFriendship(player, player.cards.Change(card),
                 wire::rules::WithPercent(player.tables.touch_intimacy, EffectsOf(player).friendship));
  // The first touch adds the lock row; later ones reuse it and move its time forward.
  auto& next = lock ? player.touch_locks.Change(*lock)
                    : player.touch_locks.Add({._id = card._id, ._user_id = player.id});
  next._next_clerk_touch_time = player.now + player.tables.touch_lock;
  Did(player, Deed::Touch, card._card_id);
  return {player.user.Share(), player.cards.Share(card), {{player.touch_locks.Share(next)}}};
}

wire::ResponseClerkUpLimit UpLimit(Player& player, const wire::RequestClerkUpLimit& request) {
  const wire::UserCard& card = OwnCard(player, request._card_id);
  const auto steps = player.tables.card_break_limits.Where(&wire::CardBreakLimit::_rarity,
                                                           player.tables.cards.Get(card._card_id)._rarity);
  // Finds the row for the number of raises already done. This row holds the level needed and the
  // price of the next raise.
  const auto step = std::ranges::find(steps, card._break_limit_count, &wire::CardBreakLimit::_count);
  // The last row has no raise after it. With rows for counts 0 to 3, a card at 1 pays the price in
  // row 1, while a card at 3 is refused. This relies on the rows being in order of their count.
  RefuseIf(step == steps.end() || std::next(step) == steps.end(), ResponseCode::ClerkExpireUpLimit);
  // The card must first reach the top level of its present step.
  RefuseIf(card._lv < (*step)->_after_lv, ResponseCode::ClerkNotMaxLevel);
  PayItem(player, wire::Wealth::ItemBreakLimits, (*step)->_item_id, (*step)->_item_num);
  ++player.cards.Change(card)._break_limit_count;
  Did(player, Deed::RaiseTalent, card._card_id);
  return {player.cards.Share(card), player.items.Changed()};
}

wire::ResponseClerkTouchNpcClerk TouchNpcClerk(Player& player, const wire::RequestClerkTouchNpcClerk&) {
  // Shares its helping rule with TouchNpcCooking; the two differ in the deed they report.
  HelpSomebody(player);
  Did(player, Deed::HelpStaff);
  return {player.assist.Share(), player.user.Share()};
}

}  // namespace

// Connects the handlers in this unnamed namespace to the server. One that isn't listed stays
// unreachable.
void AddClerk(Requests& requests) {
  requests.Add(GetList);
  requests.Add(GetCafeDeck);
  requests.Add(SetFavorite);
  requests.Add(AlreadyRead);
  requests.Add(SetCafeDeck);
  requests.Add(SetMainDeck);
  requests.Add(Touch);
  requests.Add(UpLimit);
  requests.Add(TouchNpcClerk);
}

}  // namespace server
