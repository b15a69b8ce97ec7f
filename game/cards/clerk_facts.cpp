/*
 * Writes a card's facts into the labels and plates of its detail pages and shows one page at a
 * time. Show fills the foods, the puzzle part and the profile at once, so turning a page later
 * only switches objects on and off. The swipe view keeps the page number, and ShowPage reads it
 * from there, both at the start and after each turn. Labels are looked up by name below this
 * object, so the names here must match those in the layout.
 */
#include "game/cards/clerk_facts.h"

#include <fmt/format.h>

#include <cstdint>
#include <string>

#include "engine/draw/label.h"
#include "engine/ui/layouts.h"
#include "game/assets/bundle_sprite.h"
#include "game/uikit/lists/swipe_view.h"
#include "state/cards/card.h"
#include "state/tables/master_lookups.h"
#include "wire/structures/master_dishes.h"

namespace game {
namespace {

// The effects of a card's specialties on dishes that need a food.
std::string EffectOf(const state::Card& card, wire::Id<wire::Food> food) {
  // Adds up the bundles that work with this food alone; the sum starts from a default value, which
  // stays as it is if none matches.
  const state::SpecialEfficacy sum = [&] {
    state::SpecialEfficacy all;
    for (const state::SpecialEfficacy& bundle : card.efficacy) {
      if (bundle.WorksFor({food})) all = all + bundle;
    }
    return all;
  }();
  // The division drops fractions, so a gain of less than a second counts as none.
  const int64_t seconds = sum.cooking_speed_up.ticks / base::Duration::kPerSecond;
  const int more = sum.add_creation_count;
  if (seconds <= 0 && more < 1) return "[3B2E22]なし";

  std::string text =
      fmt::format("[F02E00]{}[3B2E22]を使用する料理の", state::master::NameOf<wire::Food>(food));
  if (seconds > 0) {
    // Hours are not wrapped into days: 5400 seconds give 1, 30 and 0, and 90000 give 25, 0 and 0.
    text += fmt::format("作成時間が\n[F02E00]{}時間{}分{}秒[3B2E22]短縮", seconds / 3600, seconds / 60 % 60,
                        seconds % 60);
    if (more > 0) text += fmt::format("・作成数[F02E00]{}[3B2E22]個増加", more);
  } else {
    // The early return took the case without any gain, so the count is at least 1 here.
    text += fmt::format("作成数\n[F02E00]{}[3B2E22]個増加", more);
  }
  return text;
}

// The specialty at an index; 0 after the last one.
wire::Id<wire::Food> FoodAt(const state::Card& card, size_t place) {
  // The bounds check lets callers ask for more places than the card has foods.
  return place < card.specialty_foods_id.size() ? card.specialty_foods_id[place] : wire::Id<wire::Food>();
}

// Shows a food on its plate. Without a food, hides the plate, too.
void ShowFood(BundleSprite& icon, wire::Id<wire::Food> food) {
  icon.object().parent()->SetActive(food != 0);
  if (food != 0) icon.SetSpriteCafeFood(food);
}

}  // namespace

COMPONENT(ClerkFacts)

void ClerkFacts::Write(std::string_view label, std::string_view text) const {
  PartOf<Label>(object(), label).SetText(text);
}

void ClerkFacts::Show(const state::Card& card) {
  ShowFoods(card);
  ShowPuzzle(card);
  ShowProfile(card);

  const int pages = static_cast<int>(Pages_.size());
  auto& swipe = PartOf<SwipeView>(object());
  swipe.when_turned = [this]() -> Routine {
    ShowPage();
    co_return;
  };
  swipe.Init(pages, 0);
  ShowPage();
}

void ClerkFacts::ShowPage() {
  const int page = Get<SwipeView>()->page();
  for (size_t i = 0; i < Pages_.size(); ++i) Pages_[i]->SetActive(static_cast<int>(i) == page);
}

void ClerkFacts::ShowFoods(const state::Card& card) {
  // Runs over the plates of the layout, not over the card's foods: a card with one food clears the
  // other plates and their texts.
  for (size_t i = 0; i < SpecialtyFood_.size(); ++i) {
    const auto food = FoodAt(card, i);
    ShowFood(*SpecialtyFood_[i], food);
    Write(fmt::format("Label_FoodCafe{}", i), food != 0 ? EffectOf(card, food) : "");
  }
}

void ClerkFacts::ShowPuzzle(const state::Card& card) {
  Write("Text_BaseScore", fmt::to_string(card.PuzzleBaseScore()));
  Write("Text_SkillName", card.skill.name);
  Write("Text_SkillDetail", card.skill.text);
  // Repeats the first two foods as icons, without their effects.
  for (size_t i = 0; i < 2; ++i) {
    const auto food = FoodAt(card, i);
    ShowFood(PartOf<BundleSprite>(object(), fmt::format("Sprite_Food{}", i)), food);
  }
}

void ClerkFacts::ShowProfile(const state::Card& card) {
  const state::CardProfile profile = card.Profile();
  Write("Label_Name", profile.full_name);
  Write("Label_Profile", profile.profile);
  Write("Label_Height", profile.height);
  Write("Label_Birthday", profile.birthday);
  Write("Label_FavoriteFood", profile.favorite_food);
}

}  // namespace game
