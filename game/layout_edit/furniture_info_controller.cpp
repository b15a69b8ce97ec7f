/*
 * Fills the card that describes one kind of furniture, and opens the short notice that closes
 * itself. The card's texts come from the master data and are set at once, while the picture is
 * fetched from an asset bundle and handed to the second Show when it is loaded. That one fits the
 * two picture parts into the box given by the layout. The notice needs no answer: its timer starts
 * once it has opened.
 */
#include "game/layout_edit/furniture_info_controller.h"

#include <fmt/format.h>

#include "engine/draw/atlas.h"
#include "game/frame/coroutine.h"
#include "state/cafe/furniture_data.h"
#include "wire/structures/master_furniture.h"

namespace game {
namespace {

using CafeDefine::FurnitureCategory;

// Counted from the end of opening, so the time the notice takes to appear isn't part of it.
constexpr float kReadSeconds = 0.2f;

// Floors and walls cover the whole room, so they get words instead of a size. Other kinds give
// their base, such as "2 x 3".
std::string SizeOf(const FurnitureBaseData& kind) {
  if (kind.category == FurnitureCategory::Floor) return "床全体";
  if (kind.category == FurnitureCategory::Wall) return "壁全体";
  return fmt::format("{} x {}", kind.base_width_x, kind.base_width_y);
}

}  // namespace

COMPONENT(FurnitureInfoController)
void FurnitureInfoController::Describe(Description& d) {
  UIDialogBase::Describe(d);
  d.Fields<&FurnitureInfoController::Picture_, &FurnitureInfoController::OverParts_,
           &FurnitureInfoController::RarityStar_, &FurnitureInfoController::LabelName_,
           &FurnitureInfoController::LabelText_, &FurnitureInfoController::LabelSize_,
           &FurnitureInfoController::LabelEffect_>();
  d.Handlers<&FurnitureInfoController::OnCloseFurnitureInfo>();
}

void FurnitureInfoController::Show(uint64_t furniture_id) {
  const FurnitureBaseData kind(furniture_id);
  const wire::FurnitureEffect* effect = FurnitureBaseData::GetEventEffect(furniture_id);
  RarityStar_->SetRarity(kind.rarity);
  LabelName_->SetText(kind.name);
  LabelText_->SetText(kind.flavor_text);
  LabelSize_->SetText(SizeOf(kind));
  // Not every kind has an effect; without one the label says that there is none.
  LabelEffect_->SetText(effect ? effect->_detail : "なし");
  bundle_.Load(*this, AssetBundleDefine::AssetType::Furniture, kind.AssetName(),
               [this](Atlas& atlas) {
                 Show(atlas);
                 return true;
               },
               {});
}

// Both parts are drawn on the same ground, so they are made smaller together.
void FurnitureInfoController::Show(Atlas& atlas) {
  // Read before SetSize below replaces it, as this size is the limit for the picture.
  const Vec2 box = Picture_->size();
  Picture_->SetPicture(atlas.Find("Front"));
  OverParts_->SetPicture(atlas.Find("FrontOver"));
  const Vec2 natural = Picture_->NaturalSize();
  // The tighter side decides, and the 1 prevents enlarging. A 400 x 300 picture in a 200 x 200 box
  // gets min(1, 0.5, 0.67) = 0.5; a 100 x 80 one keeps its size.
  const float scale = std::min({1.f, box.x / natural.x, box.y / natural.y});
  for (const Ref<Sprite>& part : {Picture_, OverParts_}) part->SetSize(part->NaturalSize() * scale);
}

COMPONENT(FurnitureSetUnableController)
void FurnitureSetUnableController::Open() {
  auto& message = *InstantiateAs<FurnitureSetUnableController>("layout_edit/FurnitureSetUnable");
  message.Init();
  message.SetOverlay();
  message.on_opened =
      Guard(&message, [ref = &message] { WaitFunc(*ref, kReadSeconds, [ref] { ref->Close({}); }); });
}

}  // namespace game
