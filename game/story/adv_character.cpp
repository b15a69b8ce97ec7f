/*
 * Builds a person of a story from a body bundle and a separate face atlas, then moves, dims and
 * layers the two as one. CreateAsync loads the body, LoadFace hides the whole object while the
 * face loads, and WhenReady shows it and hands it over. face_id_ is 0 for a person without a face
 * bundle, and ChangeFace then does nothing.
 */
#include "game/story/adv_character.h"

#include <fmt/format.h>

#include "engine/app/input.h"
#include "engine/object/clock.h"
#include "engine/object/description.h"
#include "engine/ui/layouts.h"
#include "game/assets/asset_names.h"
#include "game/assets/asset_template.h"
#include "game/uikit/motions/caction.h"

namespace game {
namespace {

using AssetBundleDefine::AssetType::charastand;

constexpr uint64_t kAnybody = 100;
constexpr auto kBody = "CharaTexture";

// A person's number is a multiple of a hundred; their costumes follow it. The first of both that has such a
// bundle, else 0.
uint64_t WhoHas(std::string (*bundle)(uint64_t), uint64_t id) {
  // For 1203 the costume's own bundle is tried first, then that of 1200.
  for (const uint64_t owner : {id, id - id % 100}) {
    if (AssetBundleManager::Inst()->CheckAssetBundleName(bundle(owner), charastand)) return owner;
  }
  return 0;
}

}  // namespace

COMPONENT(AdvCharacter)

void AdvCharacter::CreateAsync(Object& parent, uint64_t id,
                               std::function<void(Ref<AdvCharacter>)> didFinish) {
  const uint64_t owner = WhoHas(CharaStandAssetInfo::CreatePrefabCharaStand, id);
  // With no bundle for the costume or the person, the body of 100 is used. The face is still
  // looked up by the id asked for.
  const std::string name = CharaStandAssetInfo::CreatePrefabCharaStand(owner ? owner : kAnybody);
  AssetBundleManager::Inst()->GetAssetBundle(
      name, charastand, Guard(&parent, [&parent, id, name, didFinish](const AssetRef& asset) {
        Object& object = asset ? InstantiateAsset(asset, name, &parent) : Object::Make(name, &parent);
        auto& person = object.Add<AdvCharacter>();
        person.body_ = PartOf<Texture>(object, kBody);
        person.face_ = PartOf<UISpriteAssetBundle>(object, "CharaFaceSprite");
        if (asset && asset->pictures().contains(kBody)) person.body_->SetPicture(asset->pictures().at(kBody));
        person.LoadFace(id, Bind(&person, &AdvCharacter::WhenReady, didFinish));
      }));
}

void AdvCharacter::LoadFace(uint64_t id, std::function<void()> didFinish) {
  object().SetActive(false);
  face_id_ = WhoHas(CharaStandAssetInfo::CreatePrefabCharaFace, id);
  face_->object().SetActive(face_id_ != 0);
  if (face_id_ == 0) return didFinish();
  // didFinish runs even when the atlas fails, because CreateChara waits for it.
  face_->SetAtlasCharaFace(face_id_, [didFinish](bool) { didFinish(); });
}

void AdvCharacter::WhenReady(std::function<void(Ref<AdvCharacter>)> didFinish) {
  object().SetActive(true);
  didFinish(this);
}

void AdvCharacter::ChangeFace(Symbol::Face face) {
  if (face_id_)
    face_->SetSpriteName(fmt::format("Tex_CharaFace{:08}_{:02}", face_id_, static_cast<int>(face)));
}

Routine AdvCharacter::Move(Vec3 start, Vec3 end) {
  const CAction::ActionPtr way = CAction::MoveLocal::Create(&object(), 1, start, end, Easing::QuadOut);
  object().SetPosition(start);
  while (way->Apply(TheClock().Delta()) < 0) {
    const auto& touches = TheInput().touches();
    // A tap seen in this frame ends the walk after the next one begins; the last line then puts
    // the person at the end, as it does after a full walk.
    const bool is_tapped = std::ranges::count(touches, Touch::Phase::Began, &Touch::phase) > 0;
    co_await NextFrame();
    if (is_tapped) break;
  }
  object().SetPosition(end);
}

void AdvCharacter::Focus(bool on) {
  constexpr float kBack = 200 / 255.f;
  colour_ = on ? Colour() : Colour{kBack, kBack, kBack};
  Light(colour_);
}

// Paints without touching colour_, which keeps what Focus last chose.
void AdvCharacter::Light(Colour colour) {
  body_->SetColour(colour);
  face_->SetColour(colour);
}

void AdvCharacter::SetDepth(int depth) {
  body_->SetDepth(depth);
  // The face lies just above its body. MoveFoward spaces people two depths apart, so one person's
  // face stays clear of another's body.
  face_->SetDepth(depth + 1);
}

}  // namespace game
