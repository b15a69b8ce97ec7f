#include "game/assets/ui_texture_asset_bundle.h"

#include <fmt/format.h>

#include "engine/object/description.h"
#include "game/assets/asset_names.h"

namespace game {

using enum AssetBundleDefine::AssetType;

COMPONENT(UITextureAssetBundle)

void UITextureAssetBundle::Describe(Description& d) {
  Texture::Describe(d);
  d.Fields<&UITextureAssetBundle::bundle_>();
}

void UITextureAssetBundle::Load(AssetBundleDefine::AssetType type, const std::string& name,
                                DidEnd didFinish) {
  const auto show = [this](Atlas& atlas) {
    if (atlas.pictures().empty()) return false;
    SetPicture(atlas.pictures().begin()->second);
    return true;
  };
  const auto end = [this, didFinish = std::move(didFinish)](bool fine) {
    SetEnabled(true);
    if (didFinish) didFinish(fine);
  };
  bundle_.Load(*this, type, name, show, end);
}

void UITextureAssetBundle::LoadCharaStand(uint64_t idChara, DidEnd didFinish) {
  Load(charastand, CharaStandAssetInfo::CreateTexureCharaStand(idChara), std::move(didFinish));
}

void UITextureAssetBundle::LoadCharaStandStilDetail(uint64_t idChara, DidEnd didFinish) {
  Load(charastand, CharaStandAssetInfo::CreateTexureCharaStandStilDetail(idChara), std::move(didFinish));
}

void UITextureAssetBundle::LoadCharaStandStilPuzzle(uint64_t idChara, DidEnd didFinish) {
  Load(charastand, CharaStandAssetInfo::CreateTexureCharaStandStilPuzzle(idChara), std::move(didFinish));
}

void UITextureAssetBundle::LoadCharaStandStilFull(uint64_t idChara, DidEnd didFinish) {
  Load(background, CharaStandAssetInfo::CreateTexureCharaStandStilFull(idChara), std::move(didFinish));
}

void UITextureAssetBundle::LoadMiniChara(uint64_t idChara, DidEnd didFinish) {
  Load(charaicon, CharaStandAssetInfo::CreateTexureMiniChara(idChara), std::move(didFinish));
}

void UITextureAssetBundle::LoadBg(const std::string& path, DidEnd didFinish) {
  Load(background, path, std::move(didFinish));
}

void UITextureAssetBundle::SetBgCard(uint64_t id, DidEnd didFinish) {
  LoadBg(fmt::format("card/tex_card_bg{:08}", id), std::move(didFinish));
}

void UITextureAssetBundle::LoadPuzzleSelectLocal(uint64_t id, DidEnd didFinish) {
  LoadBg(fmt::format("puzzleselect/tex_puzzleselectlocal{:04}", id), std::move(didFinish));
}

void UITextureAssetBundle::LoadPuzzleSelectWorld(uint64_t id, DidEnd didFinish) {
  LoadBg(fmt::format("puzzleselect/tex_puzzleselectworld{:04}", id), std::move(didFinish));
}

void UITextureAssetBundle::LoadPuzzleSelectEventStage(uint64_t id, DidEnd didFinish) {
  LoadBg(fmt::format("puzzleselect/tex_puzzleselectspecialstage{:04}", id), std::move(didFinish));
}

void UITextureAssetBundle::LoadBeginnerMissionHelp(uint64_t id, DidEnd didFinish) {
  LoadBg(fmt::format("beginnermissionhelp/beginner_mission_help{:08}", id), std::move(didFinish));
}

}  // namespace game
