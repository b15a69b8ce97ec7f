/*
 * Loads the pictures of a Figure and drives its body and eyes. ShowClerk and ShowAvatar request
 * front and rear bundles, and Load hands on each picture as it arrives, so parts can appear in any
 * order. Stand starts the blinking that OnFrame keeps up through eye_timer_. PlayHappy stops it,
 * and it stays off until Stand is called again.
 */
#include "game/characters/part_anim_anim_mng.h"

#include <fmt/format.h>

#include <array>

#include "engine/object/description.h"

namespace game {
namespace {

constexpr float kEyesOpen = 3.5f, kEyesClosed = 0.15f;  // seconds

constexpr std::string_view NameOf(Figure::View view) {
  return view == Figure::Front ? "front" : "rear";
}

// What an avatar consists of, by the keys of FigureParts: from 1 on.
struct Part {
  std::string_view cell, folder, file;
};
constexpr std::array<Part, 6> kParts = {{
    {"Base", "face/nude", "tex_ssfacepartsbase"},
    {"EyeBrow", "face/eyebrows", "tex_ssfacepartseyebrows"},
    {"Eye", "face/eye", "tex_ssfacepartseye"},
    {"Mouth", "face/mouth", "tex_ssfacepartsmouth"},
    {"Hair", "face/hair", "tex_ssfacepartshair"},
    {"Clothes", "clothes", "tex_ssclothes"},
}};

// Only the last seven digits of the id count, padded to eight. Hair 20000123 seen from the front
// gives character/front/face/hair/tex_ssfacepartshairfront00000123.
std::string BundleOf(const Part& part, Figure::View view, uint64_t costumeId) {
  uint64_t number = costumeId % 10'000'000;
  // From behind all skins of one colour look the same.
  if (view == Figure::Rear && part.cell == "Base") number = number % 100 + 100;
  return fmt::format("character/{0}/{1}/{2}{0}{3:08}", NameOf(view), part.folder, part.file, number);
}

}  // namespace

COMPONENT(PartAnimAnimMng)

void PartAnimAnimMng::Load(const std::string& bundle, std::function<void(PicturePtr)> show) {
  AssetBundleManager::Inst()->GetAssetBundle(bundle, AssetBundleDefine::AssetType::charamodel,
                                             Guard(this, [this, show](const AssetRef& asset) {
                                               // A failed load or an empty bundle is passed over,
                                               // and the figure keeps what it had.
                                               if (!asset || asset->pictures().empty()) return;
                                               // Holds the asset for as long as this component
                                               // lives, since the figure goes on using its picture.
                                               bundles_.push_back(asset);
                                               show(asset->pictures().begin()->second);
                                             }));
}

void PartAnimAnimMng::ShowClerk(uint64_t charaId) {
  for (const View view : {Figure::Front, Figure::Rear}) {
    Load(fmt::format("clerk/{0}/base/nude_clerk{1:07}_{0}", NameOf(view), charaId),
         [this, view](PicturePtr sheet) { figure().SetSheet(view, std::move(sheet)); });
  }
}

void PartAnimAnimMng::ShowAvatar(const GameDataAvatarInfo::FigureParts& parts) {
  for (const View view : {Figure::Front, Figure::Rear}) {
    for (const auto& [key, costume] : parts) {
      // Keys start at 1 and the array at 0, so key 3 is kParts[2], the eye. Keys outside 1 to 6
      // are skipped.
      if (key < 1 || key > static_cast<int>(kParts.size())) continue;
      const Part& part = kParts[key - 1];
      Load(BundleOf(part, view, costume), [this, view, cell = part.cell](PicturePtr picture) {
        figure().PaintPart(view, cell, std::move(picture));
      });
    }
  }
}

void PartAnimAnimMng::SetAngle(ECharaAngle angle) {
  using enum ECharaAngle;
  // Two views serve four directions: Down is the front, Right the front mirrored, Left the rear
  // and Up the rear mirrored.
  figure().SetView(angle == Down || angle == Right ? Figure::Front : Figure::Rear);
  figure().SetMirrored(angle == Right || angle == Up);
}

void PartAnimAnimMng::Stand() {
  figure().body().Play("stand", Figure::Mover::kForever);
  figure().eyes().Play("base");
  are_eyes_closed_ = false;
  eye_timer_ = kEyesOpen;
}

void PartAnimAnimMng::PlayHappy(std::function<void()> didEnd) {
  // Zero keeps OnFrame from blinking, which would replace the happy eyes.
  eye_timer_ = 0;
  figure().SetView(Figure::Front);
  figure().eyes().Play("happy", 1);
  figure().body().Play("happy", 1, 1, std::move(didEnd));
}

void PartAnimAnimMng::OnFrame(float delta) {
  // A timer at zero means no blinking. Otherwise it is reduced within this condition, and the
  // frame that uses it up swaps the eyes and starts the next span, 3.5 seconds open or 0.15
  // closed.
  if (eye_timer_ <= 0 || (eye_timer_ -= delta) > 0) return;
  are_eyes_closed_ = !are_eyes_closed_;
  eye_timer_ = are_eyes_closed_ ? kEyesClosed : kEyesOpen;
  figure().eyes().Play(are_eyes_closed_ ? "closed eyes" : "base");
}

}  // namespace game
