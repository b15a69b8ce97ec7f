/*
 * Fetches a bundle by asset type and name and shows the first picture in its atlas. The public
 * loaders differ in the name they build and the type they pass. They end in Load, where the
 * waiting and the change of picture take place, and hand its Outcome back to the caller.
 */
#include "game/assets/ui_texture_asset_bundle.h"

#include <fmt/format.h>

#include "engine/object/description.h"
#include "game/assets/asset_names.h"

namespace game {

using enum AssetBundleDefine::AssetType;

COMPONENT(UITextureAssetBundle)

void UITextureAssetBundle::Describe(Description& d) {
  Texture::Describe(d);
  d.Fields<&UITextureAssetBundle::Bundle_>();
}

// `name` is taken by value because this is a coroutine: callers pass strings that may be gone
// before the wait ends, such as the temporary made in SetBackgroundCard.
Outcome UITextureAssetBundle::Load(AssetBundleDefine::AssetType type, std::string name) {
  const Ref self(*this);
  const bool is_there = co_await Bundle_.Load(*this, type, std::move(name), [this](Atlas& atlas) {
    // An atlas without pictures counts as a failure and leaves the present picture as it is.
    if (atlas.pictures().empty()) return false;
    SetPicture(atlas.pictures().begin()->second);
    return true;
  });
  // The object may be destroyed during the wait, so `self` is tested before a member is called.
  // The texture is enabled whether or not the load succeeded.
  if (self) SetEnabled(true);
  co_return is_there;
}

Outcome UITextureAssetBundle::LoadCharacterStand(uint64_t character_id) {
  return Load(CharacterStand, CharacterStandAssetInfo::GetStandTextureName(character_id));
}

Outcome UITextureAssetBundle::LoadCharacterStandStillDetail(uint64_t character_id) {
  return Load(CharacterStand, CharacterStandAssetInfo::GetStillDetailTextureName(character_id));
}

Outcome UITextureAssetBundle::LoadCharacterStandStillPuzzle(uint64_t character_id) {
  return Load(CharacterStand, CharacterStandAssetInfo::GetStillPuzzleTextureName(character_id));
}

Outcome UITextureAssetBundle::LoadCharacterStandStillFull(uint64_t character_id) {
  // This still is filed under Background, unlike the detail and puzzle stills, which are
  // CharacterStand.
  return Load(Background, CharacterStandAssetInfo::GetStillFullTextureName(character_id));
}

Outcome UITextureAssetBundle::LoadMiniCharacter(uint64_t character_id) {
  return Load(CharacterIcon, CharacterStandAssetInfo::GetMiniTextureName(character_id));
}

Outcome UITextureAssetBundle::LoadBackground(const std::string& path) {
  return Load(Background, path);
}

Outcome UITextureAssetBundle::SetBackgroundCard(uint64_t id) {
  // Pads to at least eight digits: id 123 gives card/tex_card_bg00000123.
  return LoadBackground(fmt::format("card/tex_card_bg{:08}", id));
}

Outcome UITextureAssetBundle::LoadPuzzleSelectLocal(uint64_t id) {
  // Pads to at least four digits: 7 becomes 0007, while 12345 keeps its five.
  return LoadBackground(fmt::format("puzzleselect/tex_puzzleselectlocal{:04}", id));
}

Outcome UITextureAssetBundle::LoadPuzzleSelectWorld(uint64_t id) {
  return LoadBackground(fmt::format("puzzleselect/tex_puzzleselectworld{:04}", id));
}

Outcome UITextureAssetBundle::LoadPuzzleSelectEventStage(uint64_t id) {
  return LoadBackground(fmt::format("puzzleselect/tex_puzzleselectspecialstage{:04}", id));
}

Outcome UITextureAssetBundle::LoadBeginnerMissionHelp(uint64_t id) {
  return LoadBackground(fmt::format("beginnermissionhelp/beginner_mission_help{:08}", id));
}

}  // namespace game
