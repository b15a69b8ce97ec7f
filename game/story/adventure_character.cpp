/*
 * Builds a character of a story from a body picture and a face sprite, and moves, lights and
 * layers the two together. Create looks for the bundles of body and face separately, loads them
 * and shows the finished object. SetSpeaking remembers the colour it sets, so that a spell of full
 * light can be undone.
 */
#include "game/story/adventure_character.h"

#include <fmt/format.h>

#include <algorithm>
#include <cstdint>
#include <string>

#include "engine/app/input.h"
#include "engine/object/clock.h"
#include "engine/object/description.h"
#include "engine/routine/called.h"
#include "engine/ui/layouts.h"
#include "game/assets/asset_template.h"
#include "game/uikit/motion.h"
#include "wire/rules/pictures.h"

namespace game {
namespace {

using ArtKinds::AssetType::CharacterStand;

constexpr wire::Id<wire::CharacterAsset> kAnybody = 100;
constexpr auto kBody = "CharaTexture";

// A character's id is a multiple of a hundred, and those of its costumes follow. Returns the costume's id, or
// else the character's, if there is such a bundle for it; 0 if there is none.
wire::Id<wire::CharacterAsset> WhoHas(wire::rules::PictureName (*picture)(wire::Id<wire::CharacterAsset>),
                                      wire::Id<wire::CharacterAsset> id) {
  const uint64_t number{id};
  // For 1203 this tries 1203 and then 1200; for 1200 both are the same.
  for (const wire::Id<wire::CharacterAsset> owner : {number, number - number % 100}) {
    if (TheAssetBundles().IsDownloaded(picture(owner).bundle, CharacterStand)) return owner;
  }
  return 0;
}

}  // namespace

COMPONENT(AdventureCharacter)

RoutineOf<Ref<AdventureCharacter>> AdventureCharacter::Create(Ref<Object> parent,
                                                              wire::Id<wire::CharacterAsset> id) {
  const auto owner = WhoHas(wire::rules::PortraitOfStories, id);
  // With neither a bundle for the costume nor one for the character, the picture of kAnybody is
  // used.
  const std::string name = wire::rules::PortraitOfStories(owner ? owner : kAnybody).bundle;
  const AssetRef asset = co_await TheAssetBundles().GetAssetBundle(name, CharacterStand);
  Object& object = asset ? InstantiateAsset(asset, name, parent.get()) : Object::Make(name, parent.get());
  const Ref<AdventureCharacter> person = object.Add<AdventureCharacter>();
  person->body_ = PartOf<Texture>(object, kBody);
  person->face_ = PartOf<BundleSprite>(object, "CharaFaceSprite");
  if (asset && asset->pictures().contains(kBody)) person->body_->SetPicture(asset->pictures().at(kBody));
  // Searched apart from the body, so a costume with its own body can still use the faces of the
  // character.
  person->face_id_ = WhoHas([](auto any) { return wire::rules::Face(any, 0); }, id);
  person->face_->object().SetActive(person->face_id_ != 0);
  object.SetActive(false);  // invisible until the face is loaded
  // Without a face there is nothing to wait for, and the character becomes visible at once.
  if (person->face_id_ != 0) co_await person->face_->SetAtlasCharacterFace(person->face_id_);
  object.SetActive(true);
  co_return person;
}

void AdventureCharacter::ChangeFace(state::Symbol::Face face) {
  // Face number 2 of 1200 gives Tex_CharaFace00001200_02. Without faces the call is ignored.
  if (face_id_ != 0)
    face_->SetSpriteName(fmt::format("Tex_CharaFace{:08}_{:02}", face_id_, static_cast<int>(face)));
}

Routine AdventureCharacter::Move(Vec3 start, Vec3 end) {
  object().SetPosition(start);
  // The motion runs as a routine of its own, so that the wait below can watch for taps at the same
  // time.
  RoutineHandle way = Start(Motion(1, MoveTo(object(), end, ease::QuadOut)));
  co_await Until([&way] {
    const auto& touches = TheInput().touches();
    // Only a touch that begins now counts; a finger that was already down doesn't cut the motion
    // short.
    return !way.IsRunning() || std::ranges::count(touches, Touch::Phase::Began, &Touch::phase) > 0;
  });
  // Stopped before the last position is set, or the motion could move the character away from it
  // again.
  way.Stop();
  object().SetPosition(end);
}

void AdventureCharacter::SetSpeaking(bool on) {
  constexpr float kBack = 200 / 255.f;
  // Stored as well as shown, because LightAsBefore returns to it; LightFully leaves it untouched.
  colour_ = on ? Colour() : Colour{kBack, kBack, kBack};
  Light(colour_);
}

void AdventureCharacter::Light(Colour colour) {
  body_->SetColour(colour);
  face_->SetColour(colour);
}

void AdventureCharacter::SetDepth(int depth) {
  body_->SetDepth(depth);
  // The face lies just above its body, so two characters need depths at least 2 apart.
  face_->SetDepth(depth + 1);
}

}  // namespace game
