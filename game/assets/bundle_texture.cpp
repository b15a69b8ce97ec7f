/*
 * Turns ids into bundle names and shows the first picture of the bundle that arrives. Each public
 * loader ends in Load, which passes the request to Bundle_ and switches the widget on afterwards;
 * those for backgrounds get there through LoadBackground, which fixes the asset type.
 */
#include "game/assets/bundle_texture.h"

#include <fmt/format.h>

#include <utility>

#include "engine/object/description.h"
#include "wire/rules/pictures.h"

namespace game {

namespace rules = wire::rules;
using enum ArtKinds::AssetType;

COMPONENT(BundleTexture)

void BundleTexture::Describe(Description& d) {
  Texture::Describe(d);
  d.Fields<&BundleTexture::Bundle_>();
}

Outcome BundleTexture::Load(ArtKinds::AssetType type, std::string name) {
  // Taken before the wait, because the widget can be destroyed while the coroutine is suspended;
  // after that even `this` may not be used.
  const Ref self(*this);
  const bool is_there = co_await Bundle_.Load(*this, type, std::move(name), [this](Atlas& atlas) {
    // An empty bundle has no first element to read, so the load gives false and the old picture
    // stays.
    if (atlas.pictures().empty()) return false;
    SetPicture(atlas.pictures().begin()->second);
    return true;
  });
  // Runs after a failed load, too: the widget is then enabled with whatever picture it had.
  if (self) SetEnabled(true);
  co_return is_there;
}

Outcome BundleTexture::LoadCharacterStand(wire::Id<wire::CharacterAsset> character_id) {
  return Load(CharacterStand, rules::Portrait(character_id).bundle);
}

Outcome BundleTexture::LoadCharacterStandStillDetail(wire::Id<wire::CharacterAsset> character_id) {
  return Load(CharacterStand, rules::CardDetail(character_id).bundle);
}

Outcome BundleTexture::LoadCharacterStandStillPuzzle(wire::Id<wire::CharacterAsset> character_id) {
  return Load(CharacterStand, rules::PuzzlePartner(character_id).bundle);
}

Outcome BundleTexture::LoadCharacterStandStillFull(wire::Id<wire::CharacterAsset> character_id) {
  return LoadBackground(fmt::format("stil/tex_chara_stil{:08}", character_id));
}

Outcome BundleTexture::LoadMiniCharacter(wire::Id<wire::CharacterAsset> character_id) {
  return Load(CharacterIcon, rules::Standing(character_id).bundle);
}

Outcome BundleTexture::LoadBackground(const std::string& path) {
  return Load(Background, path);
}

Outcome BundleTexture::SetBackgroundCard(wire::Id<wire::BackgroundAsset> id) {
  return LoadBackground(fmt::format("card/tex_card_bg{:08}", id));
}

Outcome BundleTexture::LoadPuzzleSelectLocal(uint64_t id) {
  // Four digits are a minimum: id 7 gives "tex_puzzleselectlocal0007", while 12345 keeps its five
  // digits.
  return LoadBackground(fmt::format("puzzleselect/tex_puzzleselectlocal{:04}", id));
}

Outcome BundleTexture::LoadPuzzleSelectWorld(uint64_t id) {
  return LoadBackground(fmt::format("puzzleselect/tex_puzzleselectworld{:04}", id));
}

Outcome BundleTexture::LoadPuzzleSelectEventStage(uint64_t id) {
  return LoadBackground(fmt::format("puzzleselect/tex_puzzleselectspecialstage{:04}", id));
}

Outcome BundleTexture::LoadBeginnerMissionHelp(uint64_t id) {
  return LoadBackground(fmt::format("beginnermissionhelp/beginner_mission_help{:08}", id));
}

}  // namespace game
