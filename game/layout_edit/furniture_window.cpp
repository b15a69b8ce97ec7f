// The facts about a kind of furniture.

#include <fmt/format.h>

#include <algorithm>
#include <string>

#include "engine/draw/atlas.h"
#include "engine/draw/label.h"
#include "game/assets/picture_bundle.h"
#include "game/layout_edit/screens.h"
#include "game/uikit/rarity_stars.h"
#include "state/cafe/furniture.h"
#include "wire/structures/master_furniture.h"

namespace game {
namespace {

// Floors and walls fill the room, so words replace the numbers. For others the result is the
// base's width along x and y, such as "1 x 2".
std::string SizeOf(const state::FurnitureKind& kind) {
  using state::FurnitureCategory;
  if (kind.category == FurnitureCategory::Floor) return "床全体";
  if (kind.category == FurnitureCategory::Wall) return "壁全体";
  return fmt::format("{} x {}", kind.base_width_x, kind.base_width_y);
}

}  // namespace

// Sets the texts straight from the master data and adds the picture when its bundle has loaded, so
// the facts don't wait for the art.
class FurnitureWindow : public WindowFor<ShowFurniture> {
 public:
  void Show(ShowFurniture what) override {
    const state::FurnitureKind kind(what.furniture);
    // Null if this kind has no effect; the label then says so in a word.
    const wire::FurnitureEffect* effect = state::FurnitureKind::FindEventEffect(what.furniture);
    RarityStars_->SetRarity(kind.rarity);
    LabelName_->SetText(kind.name);
    LabelText_->SetText(kind.flavor_text);
    LabelSize_->SetText(SizeOf(kind));
    LabelEffect_->SetText(effect ? effect->_detail : "なし");
    bundle_.Load(*this, ArtKinds::AssetType::Furniture, kind.AssetName(), [this](Atlas& atlas) {
      ShowPicture(atlas);
      return true;
    });
  }

 private:
  // Both parts belong to one picture, so they are scaled together.
  void ShowPicture(Atlas& atlas) {
    // Must be read first: SetSize below overwrites the size that the layout gave the box.
    const Vec2 box = Picture_->size();
    Picture_->SetPicture(atlas.Find("Front"));
    OverParts_->SetPicture(atlas.Find("FrontOver"));
    const Vec2 natural = Picture_->NaturalSize();
    // Shrinks to the tighter side but never enlarges. For a box of 300 x 200 and a picture of 600
    // x 300, the smallest of 1, 0.5 and 0.67 is 0.5.
    const float scale = std::min({1.f, box.x / natural.x, box.y / natural.y});
    // Each part starts from its own natural size, since the two may differ; the shared factor
    // keeps them matching.
    for (const Ref<Sprite>& part : {Picture_, OverParts_}) part->SetSize(part->NaturalSize() * scale);
  }

  FIELDS(Ref<Sprite>, Picture_, OverParts_);  // fitted into the picture's box
  FIELDS(Ref<RarityStars>, RarityStars_);
  FIELDS(Ref<Label>, LabelName_, LabelText_, LabelSize_, LabelEffect_);
  PictureBundle bundle_;
};
COMPONENT(FurnitureWindow)

class NoRoomWindow : public WindowFor<ShowNoRoom> {
 public:
  // Needs no tap from the player. The wait runs as a routine of its own, so Show returns at once.
  void Show(ShowNoRoom) override {
    Start([this]() -> Routine {
      // The wait begins with the opening, which leaves about 0.2 seconds to read the message.
      co_await Seconds(0.4f);  // it takes 0.2 of them to open
      Close();
    });
  }
};
COMPONENT(NoRoomWindow)

}  // namespace game
