#pragma once
// The effects of furniture, of the avatar's clothes and of the clerks' specialties.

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

// A bundle of effects; a new one has none. Bundles can be added: the café's effects are the sum of the
// avatar's and all furniture's, those of a cooking the sum for all clerks who know one of its foods.
struct SpecialEfficacy {
  // To the cooking of a dish.
  base::Duration cooking_speed_up;  // taken off its time
  int add_creation_count = 0;       // extra dishes

  // To the café, in percent.
  int cafe_factor_customer_speed = 0;
  int cafe_factor_currency = 0;  // coins of a dish
  float cafe_factor_exp_review = 0;
  int cafe_up_exp_friendship = 0;
  int cafe_uptension_mode_enter = 0;
  int event_point_up = 0;

  // It applies only to dishes that need this food; 0 for all dishes.
  wire::Id<wire::Food> need_food;

  SpecialEfficacy() = default;
  // A card's specialty, at the card's current strength. Applies to dishes that need its food.
  SpecialEfficacy(const wire::CardSpecialtyFood& specialty, const wire::rules::Growth& card);

  // The sum of both, which applies to all dishes.
  SpecialEfficacy operator+(const SpecialEfficacy& other) const;
  SpecialEfficacy operator+(const std::vector<SpecialEfficacy>& others) const;

  // Whether it applies to a dish that needs these foods.
  bool WorksFor(const std::vector<wire::Id<wire::Food>>& foods) const;

  // The bundle of one furniture effect.
  static SpecialEfficacy OfFurniture(const wire::FurnitureEffect& effect);
  // The effects of the clerks in the main deck on a dish that needs these foods.
  static SpecialEfficacy OfClerks(const std::vector<wire::Id<wire::Food>>& foods);

  // Its description: pairs of title and text, with the labels' colour codes.
  std::vector<std::pair<std::string, std::string>> GetSkillCommentDetail() const;
  // "1時間2分3秒"; hours alone if there are no minutes and seconds.
  static std::string TimeText(base::Duration time);
};

}  // namespace state
