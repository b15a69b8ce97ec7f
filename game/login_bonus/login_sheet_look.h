#pragma once
// The login sheet, its presenter, and today's reward.

#include <string>
#include <vector>

#include "engine/draw/label.h"
#include "engine/ui/grid.h"
#include "game/assets/bundle_sprite.h"
#include "game/assets/bundle_texture.h"
#include "game/uikit/motion.h"
#include "wire/structures/master_rewards.h"

namespace state {
struct LoginBonus;
struct LoginBonusDay;
}  // namespace state
namespace game {

class AdventureMessage;
class LoginDay;

// Each step is a routine that ends when the next one can begin. An event's panel has its own background, and
// shows everything in one bubble.
class LoginSheetLook : public Component {
 public:
  static void Describe(Description& d);

  void Init(const state::LoginBonus& bonus);
  // Shows the sheet, with stamps on all days before this one.
  void SetItems(const state::LoginBonusDay& day, int day_count);
  void SetCharacter(wire::Id<wire::CharacterAsset> character_id) { Start(ShowCharacter(character_id)); }

  // Stamp today's place on the sheet, and show the reward. A tap ends each of these early.
  Routine ShowStampToday(int day);
  Routine ShowItemPopup(wire::Reward reward);
  void ShowItem(const wire::Reward& reward);
  // Shows the text of an event's panel, all at once.
  void Announce(const std::string& text);
  // Shows what the presenter says. Ends with the first tap after the last word; earlier taps are ignored.
  Routine ShowMessage(std::string text);
  Routine Tapped();

  HANDLER(OnTapAction) { is_tapped_ = true; }

 private:
  Routine ShowCharacter(wire::Id<wire::CharacterAsset> character_id);
  // Runs a motion until it ends, or until a tap.
  Routine UntilTap(Routine motion);
  Routine Press(Object& stamp);

  FIELDS(Ref<BundleSprite>, BackgroundSprite_, NextItemSprite_);
  FIELDS(Ref<Grid>, ItemsGridPanel_);
  FIELDS(Ref<AdventureMessage>, Message_);
  FIELDS(Ref<Object>, NextItem_, ItemWindow_);
  FIELDS(Ref<Label>, TitleLabel_);
  Ref<BundleSprite> FaceSprite_;
  Ref<Grid> OneRowGrid_, TwoRowGrid1_, TwoRowGrid2_;
  Ref<BundleTexture> CharacterSprite_;
  Ref<Label> AnnounceLabel_;

  std::vector<Ref<LoginDay>> days_;
  bool is_tapped_ = false;
};

}  // namespace game
