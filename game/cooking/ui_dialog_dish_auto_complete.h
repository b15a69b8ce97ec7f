#pragma once
// Finishes a dish at once.

#include "game/cooking/finish_offer.h"
#include "game/uikit/dialogs/ui_dialog.h"

namespace game {

class StoveData;
class UISpriteAssetBundle;

// Offers to finish what is on the fire, for items or gems.
class UIDialogDishAutoComplete : public UIDialog {
 public:
  static void Describe(Description& d);

  // `did_end` hears whether the dish is done, and nothing if the player would rather wait. Something must be
  // on the fire.
  static UIDialogDishAutoComplete& Open(std::shared_ptr<StoveData> stove,
                                        std::function<void(bool is_done)> did_end = {});

  void OnClickYes();
  void OnClickNo() { Close(nullptr); }

 private:
  void Show(std::shared_ptr<StoveData> stove, std::function<void(bool)> did_end);
  void FinishInTutorial();

  Ref<UISpriteAssetBundle> SpriteDish_, SpriteItem_;
  Ref<Label> LabelNowCount_;

  std::shared_ptr<StoveData> stove_;
  std::function<void(bool)> did_end_;
  FinishOffer offer_;
};

}  // namespace game
