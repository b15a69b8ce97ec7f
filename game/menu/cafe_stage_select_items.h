#pragma once
// Rows that lead to the places where a food grows.

#include <functional>

#include "engine/draw/label.h"
#include "game/assets/ui_sprite_asset_bundle.h"

namespace state {
struct PuzzleStageMasterData;
}
namespace game {

// The food, over its places.
class UICafeStageSelectTitleItem : public Component {
 public:
  static void Describe(Description& d);
  static UICafeStageSelectTitleItem& Create(Object& parent, uint64_t food_id);

 private:
  Ref<Label> LabelFoodName_;
  Ref<UISpriteAssetBundle> SpriteFood_;
};

// One stage of the puzzle.
class UICafeStageSelectStageItem : public Component {
 public:
  static void Describe(Description& d);
  static UICafeStageSelectStageItem& Create(Object& parent, const state::PuzzleStageMasterData& stage,
                                            std::function<void()> did_select);

  void OnStageSelect() { did_select_(); }

 private:
  Ref<Label> LabelStageName_;
  std::function<void()> did_select_;
};

}  // namespace game
