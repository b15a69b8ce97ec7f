#pragma once
// The question before a dish is delivered.

#include <functional>

#include "engine/draw/label.h"
#include "game/uikit/dialogs/ui_dialog_view_base.h"

namespace game {

class CuisineData;
class UISpriteAssetBundle;

// What is wanted, what is there and what it earns. With too few dishes it offers to cook them instead.
class OrderDetailDeliveryView : public Component {
 public:
  static void Describe(Description& d);

  // Event points are shown for VIPs only.
  void Open(const CuisineData& dish, int count, bool isVip);
  // `didEnd` runs when it has gone; it may be empty.
  void Close(std::function<void()> didEnd);

  std::function<void()> DidDeliver, DidCook;

  void OnDelivery();
  void OnCook();
  void OnClose() { Close(nullptr); }
  // The dish's name shows while a finger rests on its picture.
  void OnPressCuisine() { CuisineName_->object().SetActive(true); }
  void OnReleaseCuisine() { CuisineName_->object().SetActive(false); }

 private:
  Ref<UISpriteAssetBundle> SpCuisine_;
  Ref<UIDialogViewBase> ViewBase_;
  Ref<Object> ButtonCook_, ButtonDelivery_;
  Ref<Label> CuisineName_, LabelNeed_, LabelHave_, LabelCoin_, LabelExp_, LabelEvent_, LabelDelivery_,
      LabelNotEnough_;
};

}  // namespace game
