#pragma once
// The sheet of days, who presents it, and what today brings.

#include <vector>

#include "engine/draw/label.h"
#include "engine/ui/grid.h"
#include "game/assets/ui_sprite_asset_bundle.h"
#include "game/assets/ui_texture_asset_bundle.h"
#include "game/uikit/motion.h"
#include "wire/structures/master_rewards.h"

namespace state {
struct LoginBonusDay;
struct LoginBonusModel;
}  // namespace state
namespace game {

class AdventureMessage;
class LoginBonusRewardItem;

// Every step is a routine that ends when the player may go on. An event's panel has its own background, and
// says all in one bubble.
class LoginBonusView : public Component {
 public:
  static void Describe(Description& d);

  void Init(const state::LoginBonusModel& bonus);
  // The sheet with the stamps of all days before this one.
  void SetItems(const state::LoginBonusDay& day, int day_count);
  void SetCharacter(uint64_t character_id) { Start(ShowCharacter(character_id)); }

  // Stamps today's place of the sheet, and shows what it brings. A tap hurries each of them to its end.
  Routine ShowStampToday(int day);
  Routine ShowItemPopup(wire::Reward reward);
  void ShowItem(const wire::Reward& reward);
  // What an event's panel says, all at once.
  void Announce(const std::string& text);
  // What somebody says. Ends with the tap that comes after the last word; before it taps do nothing.
  Routine ShowMessage(std::string text);
  Routine Tapped();

  HANDLER(OnTapAction) { is_tapped_ = true; }

 private:
  Routine ShowBackground(uint64_t login_bonus_id);
  Routine ShowCharacter(uint64_t character_id);
  void Cover();
  // Plays what takes time; a tap ends it.
  Routine UntilTap(Routine motion);
  Routine Press(Object& stamp);

  FIELDS(Ref<UISpriteAssetBundle>, BackgroundSprite_, NextItemSprite_);
  FIELDS(Ref<Grid>, ItemsGridPanel_);
  FIELDS(Ref<AdventureMessage>, AdventureScript_);
  FIELDS(Ref<Object>, NextItem_, ItemWindow_);
  FIELDS(Ref<Label>, TitleLabel_);
  Ref<UISpriteAssetBundle> FaceSprite_;
  Ref<Grid> OneRowGrid_, TwoRowGrid1_, TwoRowGrid2_;
  Ref<UITextureAssetBundle> CharacterSprite_;
  Ref<Label> AnnounceLabel_;

  std::vector<Ref<LoginBonusRewardItem>> days_;
  bool is_tapped_ = false;
};

}  // namespace game
