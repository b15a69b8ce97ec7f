#include "game/story/adventure_character.h"

#include <fmt/format.h>

#include "engine/app/input.h"
#include "engine/object/clock.h"
#include "engine/object/description.h"
#include "engine/ui/layouts.h"
#include "game/assets/asset_names.h"
#include "game/assets/asset_template.h"
#include "game/uikit/motion.h"

namespace game {
namespace {

using AssetBundleDefine::AssetType::CharacterStand;

constexpr uint64_t kAnybody = 100;
constexpr auto kBody = "CharaTexture";

// A person's number is a multiple of a hundred; their costumes follow it. The first of both that has such a
// bundle, else 0.
uint64_t WhoHas(std::string (*bundle)(uint64_t), uint64_t id) {
  for (const uint64_t owner : {id, id - id % 100}) {
    if (AssetBundleManager::Inst()->IsDownloaded(bundle(owner), CharacterStand)) return owner;
  }
  return 0;
}

}  // namespace

COMPONENT(AdventureCharacter)

void AdventureCharacter::CreateAsync(Object& parent, uint64_t id,
                                     std::function<void(Ref<AdventureCharacter>)> did_finish) {
  const uint64_t owner = WhoHas(CharacterStandAssetInfo::GetStandLayoutName, id);
  const std::string name = CharacterStandAssetInfo::GetStandLayoutName(owner ? owner : kAnybody);
  AssetBundleManager::Inst()->GetAssetBundle(
      name, CharacterStand, Guard(&parent, [&parent, id, name, did_finish](const AssetRef& asset) {
        Object& object = asset ? InstantiateAsset(asset, name, &parent) : Object::Make(name, &parent);
        auto& person = object.Add<AdventureCharacter>();
        person.body_ = PartOf<Texture>(object, kBody);
        person.face_ = PartOf<UISpriteAssetBundle>(object, "CharaFaceSprite");
        if (asset && asset->pictures().contains(kBody)) person.body_->SetPicture(asset->pictures().at(kBody));
        person.LoadFace(id, Bind(&person, &AdventureCharacter::WhenReady, did_finish));
      }));
}

void AdventureCharacter::LoadFace(uint64_t id, std::function<void()> did_finish) {
  object().SetActive(false);
  face_id_ = WhoHas(CharacterStandAssetInfo::GetFaceLayoutName, id);
  face_->object().SetActive(face_id_ != 0);
  if (face_id_ == 0) return did_finish();
  face_->SetAtlasCharacterFace(face_id_, [did_finish](bool) { did_finish(); });
}

void AdventureCharacter::WhenReady(std::function<void(Ref<AdventureCharacter>)> did_finish) {
  object().SetActive(true);
  did_finish(this);
}

void AdventureCharacter::ChangeFace(state::Symbol::Face face) {
  if (face_id_)
    face_->SetSpriteName(fmt::format("Tex_CharaFace{:08}_{:02}", face_id_, static_cast<int>(face)));
}

Routine AdventureCharacter::Move(Vec3 start, Vec3 end) {
  object().SetPosition(start);
  RoutineHandle way = Start(Motion(1, MoveTo(object(), end, ease::QuadOut)));
  co_await Until([&way] {
    const auto& touches = TheInput().touches();
    return !way.IsRunning() || std::ranges::count(touches, Touch::Phase::Began, &Touch::phase) > 0;
  });
  way.Stop();
  object().SetPosition(end);
}

void AdventureCharacter::Focus(bool on) {
  constexpr float kBack = 200 / 255.f;
  colour_ = on ? Colour() : Colour{kBack, kBack, kBack};
  Light(colour_);
}

void AdventureCharacter::Light(Colour colour) {
  body_->SetColour(colour);
  face_->SetColour(colour);
}

void AdventureCharacter::SetDepth(int depth) {
  body_->SetDepth(depth);
  face_->SetDepth(depth + 1);
}

}  // namespace game
