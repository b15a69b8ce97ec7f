#pragma once
// What furniture, the avatar's clothes and the clerks' specialties do for the café.

#include <cstdint>
#include <string>
#include <utility>
#include <vector>

#include "base/ticks.h"
#include "wire/id.h"

namespace wire {
struct CardSpecialtyFood;
struct Food;
struct FurnitureEffect;
namespace rules {
struct Growth;
}
}  // namespace wire

namespace state {

// A bundle of effects. Bundles add up: the avatar's and all furniture's to the café's, those of the clerks
// who know a dish's foods to what its cooking gains. A new one does nothing.
struct SpecialEfficacy {
  // To the cooking of a dish.
  base::Span cooking_speed_up;  // taken off its time
  int add_creation_count = 0;   // extra dishes

  // To the café, in percent.
  int cafe_factor_customer_speed = 0;
  int cafe_factor_currency = 0;  // coins of a dish
  float cafe_factor_exp_review = 0;
  int cafe_up_exp_friendship = 0;
  int cafe_uptension_mode_enter = 0;
  int event_point_up = 0;

  // It works only for dishes that need this food; 0: always.
  wire::Id<wire::Food> need_food;

  SpecialEfficacy() = default;
  // A card's specialty, as strong as the card is now; works for dishes that need its food.
  SpecialEfficacy(const wire::CardSpecialtyFood& specialty, const wire::rules::Growth& card);

  // The sum of both, which always works.
  SpecialEfficacy operator+(const SpecialEfficacy& other) const;
  SpecialEfficacy operator+(const std::vector<SpecialEfficacy>& others) const;

  // Whether it works for a dish that needs these foods.
  bool WorksFor(const std::vector<wire::Id<wire::Food>>& foods) const;

  // What one effect of a furniture kind gives.
  static SpecialEfficacy OfFurniture(const wire::FurnitureEffect& effect);
  // What the clerks of the café's deck give to a dish that needs these foods.
  static SpecialEfficacy OfClerks(const std::vector<wire::Id<wire::Food>>& foods);

  // Its description: pairs of title and text, with the labels' colour codes.
  std::vector<std::pair<std::string, std::string>> GetSkillCommentDetail() const;
  // "1時間2分3秒"; whole hours without the rest.
  static std::string TimeText(base::Span time);
};

}  // namespace state
