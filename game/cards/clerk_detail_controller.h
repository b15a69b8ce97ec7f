#pragma once
// Everything about one of the player's staff.

#include "engine/ui/touch_area.h"
#include "game/assets/ui_texture_asset_bundle.h"
#include "game/cards/clerk_view_manager.h"

namespace game {

class CardData;
class ClerkDetailCharacterView;
class ClerkDetailInfoView;

// A large picture with what there is to know. Here a talent blooms, and the player marks his favourites.
class ClerkDetailController : public ClerkViewManagedBase {
 public:
  static void Describe(Description& d);

  Routine Init(uint64_t card_id) override;

  // Shows the picture alone, without the menu, and back.
  void OnClickExpand();
  void OnClickFavorite();
  void OnClickBreakLimit();
  void OnClickEpisode();

  void OnDestroy() override;

 private:
  Routine ShowPictures();
  void ShowExpanded();
  Routine ChangeFavorite();
  Routine RaiseMaxLevel();
  // After the server's news of the card.
  void UpdateCard();

  Ref<ClerkDetailCharacterView> CharacterView_;
  Ref<ClerkDetailInfoView> InfoView_;
  Ref<UITextureAssetBundle> TextureCharacter_, TextureStillCharacter_, TextureStillFull_, TextureBackground_;
  Ref<TouchArea> Collider_;  // over the picture alone
  Ref<Object> ObjectInfoBlockView_;

  std::shared_ptr<CardData> card_;
  bool is_expanded_ = false, has_still_ = false;
  RoutineHandle deed_;  // of a button
};

}  // namespace game
