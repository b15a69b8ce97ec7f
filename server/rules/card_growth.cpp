/*
 * Pays for level after level from a card's points until they no longer suffice. Both ways to grow
 * pick the highest level and the costs by the card's rarity, let Grow change the card in place,
 * and then report the gained levels, even if there are none, to the missions.
 */
#include "server/rules/card_growth.h"

#include <algorithm>
#include <vector>

#include "server/rules/missions.h"

namespace server {
namespace {

// `curve` contains the points needed for each next level.
template <typename Step>
void Grow(int32_t& level, int32_t& points, int32_t gained, int32_t highest,
          const std::vector<const Step*>& curve) {
  points += gained;
  while (level < highest) {
    const auto step = std::ranges::find(curve, level, &Step::_lv);
    // Without a row for this level the card stays there and keeps its points. With costs of 60 and
    // 80, 150 points at level 1 leave 90 at level 2, then 10 at level 3.
    if (step == curve.end() || points < (*step)->_next_exp) return;
    points -= (*step)->_next_exp;
    ++level;
  }
  points = 0;
}

}  // namespace

void GainExp(Player& player, wire::UserCard& card, int32_t points) {
  const Tables& tables = player.tables;
  const int32_t rarity = tables.cards.Get(card._card_id)._rarity;
  const auto caps = tables.card_break_limits.Where(&wire::CardBreakLimit::_rarity, rarity);
  const auto cap = std::ranges::find(caps, card._break_limit_count, &wire::CardBreakLimit::_count);
  const int32_t before = card._lv;
  // Without a row for this count of limit breaks the highest level is 0: the level stays and the
  // points are lost.
  Grow(card._lv, card._exp, points, cap == caps.end() ? 0 : (*cap)->_after_lv,
       tables.card_levels.Where(&wire::CardLevel::_rarity, rarity));
  Did(player, Deed::RaiseCard, card._card_id, card._lv - before, card._lv);
}

void GainFriendship(Player& player, wire::UserCard& card, int32_t points) {
  const Tables& tables = player.tables;
  const int32_t rarity = tables.cards.Get(card._card_id)._rarity;
  const auto* cap = tables.card_rarities.Find(&wire::CardRarity::_rarity, rarity);
  const int32_t before = card._friendship_lv;
  Grow(card._friendship_lv, card._friendship_exp, points, cap ? cap->_max_friendship_lv : 0,
       tables.card_friendships.Where(&wire::CardFriendship::_rarity, rarity));
  Did(player, Deed::RaiseIntimacy, card._card_id, card._friendship_lv - before, card._friendship_lv);
}

}  // namespace server
