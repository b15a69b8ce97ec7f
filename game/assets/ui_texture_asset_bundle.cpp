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

void UITextureAssetBundle::Load(AssetBundleDefine::AssetType type, const std::string& name,
                                DidEnd did_finish) {
  const auto show = [this](Atlas& atlas) {
    if (atlas.pictures().empty()) return false;
    SetPicture(atlas.pictures().begin()->second);
    return true;
  };
  const auto end = [this, did_finish = std::move(did_finish)](bool fine) {
    SetEnabled(true);
    if (did_finish) did_finish(fine);
  };
  Bundle_.Load(*this, type, name, show, end);
}

void UITextureAssetBundle::LoadCharacterStand(uint64_t character_id, DidEnd did_finish) {
  Load(CharacterStand, CharacterStandAssetInfo::GetStandTextureName(character_id), std::move(did_finish));
}

void UITextureAssetBundle::LoadCharacterStandStillDetail(uint64_t character_id, DidEnd did_finish) {
  Load(CharacterStand, CharacterStandAssetInfo::GetStillDetailTextureName(character_id),
       std::move(did_finish));
}

void UITextureAssetBundle::LoadCharacterStandStillPuzzle(uint64_t character_id, DidEnd did_finish) {
  Load(CharacterStand, CharacterStandAssetInfo::GetStillPuzzleTextureName(character_id),
       std::move(did_finish));
}

void UITextureAssetBundle::LoadCharacterStandStillFull(uint64_t character_id, DidEnd did_finish) {
  Load(Background, CharacterStandAssetInfo::GetStillFullTextureName(character_id), std::move(did_finish));
}

void UITextureAssetBundle::LoadMiniCharacter(uint64_t character_id, DidEnd did_finish) {
  Load(CharacterIcon, CharacterStandAssetInfo::GetMiniTextureName(character_id), std::move(did_finish));
}

void UITextureAssetBundle::LoadBackground(const std::string& path, DidEnd did_finish) {
  Load(Background, path, std::move(did_finish));
}

void UITextureAssetBundle::SetBackgroundCard(uint64_t id, DidEnd did_finish) {
  LoadBackground(fmt::format("card/tex_card_bg{:08}", id), std::move(did_finish));
}

void UITextureAssetBundle::LoadPuzzleSelectLocal(uint64_t id, DidEnd did_finish) {
  LoadBackground(fmt::format("puzzleselect/tex_puzzleselectlocal{:04}", id), std::move(did_finish));
}

void UITextureAssetBundle::LoadPuzzleSelectWorld(uint64_t id, DidEnd did_finish) {
  LoadBackground(fmt::format("puzzleselect/tex_puzzleselectworld{:04}", id), std::move(did_finish));
}

void UITextureAssetBundle::LoadPuzzleSelectEventStage(uint64_t id, DidEnd did_finish) {
  LoadBackground(fmt::format("puzzleselect/tex_puzzleselectspecialstage{:04}", id), std::move(did_finish));
}

void UITextureAssetBundle::LoadBeginnerMissionHelp(uint64_t id, DidEnd did_finish) {
  LoadBackground(fmt::format("beginnermissionhelp/beginner_mission_help{:08}", id), std::move(did_finish));
}

}  // namespace game
