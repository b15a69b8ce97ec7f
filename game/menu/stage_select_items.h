#pragma once
// Rows that lead to the places where a food grows.

#include <functional>

#include "engine/draw/label.h"
#include "game/assets/ui_sprite_asset_bundle.h"

namespace game {

struct PuzzleStageMasterData;

// The food, over its places.
class UICafeStageSelectTitleItem : public Component {
 public:
  static void Describe(Description& d);
  static UICafeStageSelectTitleItem& Create(Object& parent, uint64_t foodId);

 private:
  Ref<Label> LblFoodName_;
  Ref<UISpriteAssetBundle> SpFood_;
};

// One stage of the puzzle.
class UICafeStageSelectStageItem : public Component {
 public:
  static void Describe(Description& d);
  static UICafeStageSelectStageItem& Create(Object& parent, const PuzzleStageMasterData& stage,
                                            std::function<void()> didSelect);

  void OnStageSelect() { didSelect_(); }

 private:
  Ref<Label> LblStageName_;
  std::function<void()> didSelect_;
};

}  // namespace game
