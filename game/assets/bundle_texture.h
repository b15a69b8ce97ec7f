#pragma once
// Large downloaded pictures.

#include <cstdint>
#include <string>

#include "engine/draw/sprite.h"
#include "game/assets/picture_bundle.h"
#include "wire/id.h"

namespace wire {
struct BackgroundAsset;
struct CharacterAsset;
}  // namespace wire

namespace game {

// Shows the one picture of a bundle; otherwise it is like BundleSprite.
class BundleTexture : public Texture {
 public:
  static void Describe(Description& d);

  // Characters: standing, in the card's detail, in the puzzle, full screen, and small.
  Outcome LoadCharacterStand(wire::Id<wire::CharacterAsset> character_id);
  Outcome LoadCharacterStandStillDetail(wire::Id<wire::CharacterAsset> character_id);
  Outcome LoadCharacterStandStillPuzzle(wire::Id<wire::CharacterAsset> character_id);
  Outcome LoadCharacterStandStillFull(wire::Id<wire::CharacterAsset> character_id);
  Outcome LoadMiniCharacter(wire::Id<wire::CharacterAsset> character_id);

  // Backgrounds; `path` is a bundle's name.
  Outcome LoadBackground(const std::string& path);
  Outcome SetBackgroundCard(wire::Id<wire::BackgroundAsset> id);
  Outcome LoadPuzzleSelectLocal(uint64_t id);
  Outcome LoadPuzzleSelectWorld(uint64_t id);
  Outcome LoadPuzzleSelectEventStage(uint64_t id);
  Outcome LoadBeginnerMissionHelp(uint64_t id);

 private:
  Outcome Load(ArtKinds::AssetType type, std::string name);

  PictureBundle Bundle_;
};

}  // namespace game
