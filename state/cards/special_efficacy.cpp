/*
 * Makes bundles of effects from specialties and furniture, adds them up and describes them in
 * coloured text. For a cooking, OfClerks() goes through the cards of the main deck, keeps the
 * bundles that suit the dish's foods and sums them. A sum no longer knows a food, so any choice by
 * food has to come before the adding.
 */
#include "state/cards/special_efficacy.h"

#include <fmt/format.h>

#include <algorithm>
#include <cstdint>
#include <string_view>

#include "state/cards/card.h"
#include "state/cards/decks.h"
#include "state/player/player.h"
#include "state/tables/master.h"
#include "wire/rules/growth.h"
#include "wire/structures/master_cards.h"
#include "wire/structures/master_dishes.h"
#include "wire/structures/master_furniture.h"
#include "wire/symbols.h"

namespace state {

SpecialEfficacy::SpecialEfficacy(const wire::CardSpecialtyFood& specialty, const wire::rules::Growth& card)
    : cooking_speed_up(card.CookingTimeCut(specialty)),
      add_creation_count(card.ExtraDishes(specialty)),
      need_food(specialty._food_id) {}

// Adds field by field into a fresh bundle, whose need_food stays unset. A new effect field must be
// added here as well, or it is lost in each sum.
SpecialEfficacy SpecialEfficacy::operator+(const SpecialEfficacy& other) const {
  SpecialEfficacy sum;
  sum.cooking_speed_up = cooking_speed_up + other.cooking_speed_up;
  sum.add_creation_count = add_creation_count + other.add_creation_count;
  sum.cafe_factor_customer_speed = cafe_factor_customer_speed + other.cafe_factor_customer_speed;
  sum.cafe_factor_currency = cafe_factor_currency + other.cafe_factor_currency;
  sum.cafe_factor_exp_review = cafe_factor_exp_review + other.cafe_factor_exp_review;
  sum.cafe_up_exp_friendship = cafe_up_exp_friendship + other.cafe_up_exp_friendship;
  sum.cafe_uptension_mode_enter = cafe_uptension_mode_enter + other.cafe_uptension_mode_enter;
  sum.event_point_up = event_point_up + other.event_point_up;
  return sum;
}

SpecialEfficacy SpecialEfficacy::operator+(const std::vector<SpecialEfficacy>& others) const {
  // Adding to an empty bundle first drops this one's food even if the list is empty, so the result
  // applies to all dishes in either case.
  SpecialEfficacy sum = SpecialEfficacy() + *this;
  for (const SpecialEfficacy& other : others) sum = sum + other;
  return sum;
}

bool SpecialEfficacy::WorksFor(const std::vector<wire::Id<wire::Food>>& foods) const {
  // A bundle without a food passes even when the dish's list is empty.
  return need_food == 0 || std::ranges::find(foods, need_food) != foods.end();
}

// --- where bundles come from ---

SpecialEfficacy SpecialEfficacy::OfFurniture(const wire::FurnitureEffect& effect) {
  using wire::CafeEffectable;
  SpecialEfficacy bundle;
  // The whole-number fields drop the fraction, so 7.9 becomes 7; the review experience below takes
  // the unrounded value.
  const int value = static_cast<int>(effect._effect_value);
  switch (CafeEffectable{effect._effect_type}) {
    case CafeEffectable::ExpUp:
      bundle.cafe_factor_exp_review = effect._effect_value;
      break;
    case CafeEffectable::CoinUp:
      bundle.cafe_factor_currency = value;
      break;
    case CafeEffectable::EventPoints:
      bundle.event_point_up = value;
      break;
    case CafeEffectable::Uptension:
      bundle.cafe_uptension_mode_enter = value;
      break;
    case CafeEffectable::FriendshipExpUp:
      bundle.cafe_up_exp_friendship = value;
      break;
    // Other effect types leave the bundle empty, and it then adds nothing to a sum.
    default:
      break;
  }
  return bundle;
}

SpecialEfficacy SpecialEfficacy::OfClerks(const std::vector<wire::Id<wire::Food>>& foods) {
  SpecialEfficacy sum;
  for (const auto& card : ThePlayer().decks->GetCafeDeckCards()) {
    // Empty places of the deck come as null.
    if (!card) continue;
    for (const SpecialEfficacy& bundle : card->efficacy) {
      // For foods 3 and 5, a bundle for food 5 and one without a food are added, while one for
      // food 9 is skipped.
      if (bundle.WorksFor(foods)) sum = sum + bundle;
    }
  }
  return sum;
}

// --- description ---

std::vector<std::pair<std::string, std::string>> SpecialEfficacy::GetSkillCommentDetail() const {
  std::vector<std::pair<std::string, std::string>> lines;
  const auto add = [&](std::string_view title, std::string text) {
    lines.emplace_back(fmt::format("[3B2E22]{}", title), std::move(text));
  };
  const auto add_factor = [&](std::string_view title, int percent) {
    // Effects of 0 percent get no line. The second colour code returns to the text colour after
    // the highlighted number.
    if (percent > 0) add(title, fmt::format("[F02E00]{}[3B2E22]%上昇", percent));
  };

  // The general wording for dishes stays if the bundle has no food or the food isn't in the master
  // table.
  std::string dishes = "[3B2E22]料理";
  if (const auto* food = need_food == 0 ? nullptr : master::Find<wire::Food>(need_food)) {
    dishes = fmt::format("[F02E00]{}[3B2E22]を使用した料理", food->_name);
  }
  if (cooking_speed_up > base::Duration{}) {
    add("料理作成", fmt::format("{}の作製時間を[F02E00]{}[3B2E22]短縮", dishes, TimeText(cooking_speed_up)));
  }
  if (add_creation_count > 0) {
    add("料理作成", fmt::format("{}の作製個数を[F02E00]{}個[3B2E22]追加", dishes, add_creation_count));
  }
  // The effects on review experience, friendship and uptension mode have no text here, so a bundle
  // with nothing else gives an empty list.
  add_factor("顧客来店速度", cafe_factor_customer_speed);
  add_factor("リル獲得時", cafe_factor_currency);
  add_factor("イベントポイント獲得時", event_point_up);
  return lines;
}

std::string SpecialEfficacy::TimeText(base::Duration time) {
  // Whole seconds; a fraction is dropped.
  const int64_t seconds = time.ticks / base::Duration::kPerSecond;
  const int64_t h = seconds / 3600 % 24, m = seconds / 60 % 60, s = seconds % 60;
  // Once a larger unit shows, the smaller ones follow even at zero, except after full hours: 7200
  // seconds give "2時間", 5400 give "1時間30分0秒" and 60 give "1分0秒".
  if (h != 0 && m == 0 && s == 0) return fmt::format("{}時間", h);
  if (h != 0) return fmt::format("{}時間{}分{}秒", h, m, s);
  if (m != 0) return fmt::format("{}分{}秒", m, s);
  return fmt::format("{}秒", s);
}

}  // namespace state
