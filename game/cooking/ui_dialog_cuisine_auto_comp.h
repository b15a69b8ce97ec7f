#pragma once
// Finishes a dish at once.

#include "game/cooking/finish_offer.h"
#include "game/uikit/dialogs/ui_dialog.h"

namespace game {

class StoveData;
class UISpriteAssetBundle;

// Offers to finish what is on the fire, for items or jewels.
class UIDialog_CuisineAutoComp : public UIDialog {
 public:
  static void Describe(Description& d);

  // `didEnd` hears whether the dish is done, and nothing if the player would rather wait. Something must be
  // on the fire.
  static UIDialog_CuisineAutoComp& Open(std::shared_ptr<StoveData> stove,
                                        std::function<void(bool isDone)> didEnd = {});

  void OnClickYes();
  void OnClickNo() { Close(nullptr); }

 private:
  void Show(std::shared_ptr<StoveData> stove, std::function<void(bool)> didEnd);
  void FinishInTutorial();

  Ref<UISpriteAssetBundle> SpCuisine_, SpItem_;
  Ref<Label> LblNowCount_;

  std::shared_ptr<StoveData> stove_;
  std::function<void(bool)> didEnd_;
  FinishOffer offer_;
};

}  // namespace game
