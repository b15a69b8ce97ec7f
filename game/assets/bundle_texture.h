#pragma once
// Large downloaded pictures.

#include <string>

#include "engine/draw/sprite.h"
#include "game/assets/picture_bundle.h"

namespace game {

// Shows the one picture of a bundle; otherwise it is like BundleSprite.
class BundleTexture : public Texture {
 public:
  static void Describe(Description& d);

  // Characters: standing, in the card's detail, in the puzzle, full screen, and small.
  Outcome LoadCharacterStand(uint64_t character_id);
  Outcome LoadCharacterStandStillDetail(uint64_t character_id);
  Outcome LoadCharacterStandStillPuzzle(uint64_t character_id);
  Outcome LoadCharacterStandStillFull(uint64_t character_id);
  Outcome LoadMiniCharacter(uint64_t character_id);

  // Backgrounds; `path` is a bundle's name.
  Outcome LoadBackground(const std::string& path);
  Outcome SetBackgroundCard(uint64_t id);
  Outcome LoadPuzzleSelectLocal(uint64_t id);
  Outcome LoadPuzzleSelectWorld(uint64_t id);
  Outcome LoadPuzzleSelectEventStage(uint64_t id);
  Outcome LoadBeginnerMissionHelp(uint64_t id);

 private:
  Outcome Load(ArtKinds::AssetType type, std::string name);

  PictureBundle Bundle_;
};

}  // namespace game
