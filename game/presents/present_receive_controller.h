#pragma once
// What has become of presents, one sheet for each outcome.

#include "engine/draw/label.h"
#include "engine/ui/grid.h"
#include "engine/ui/scroll.h"
#include "game/assets/ui_sprite_asset_bundle.h"
#include "game/uikit/dialogs/ui_dialog_base.h"
#include "state/missions/received_presents.h"

namespace game {

// A received thing and its number; or a card or costume, and the crystal that it became.
class UIPresentReceiveItem : public Component {
 public:
  static void Describe(Description& d);

  void ShowReceived(const wire::UserPresentbox& present);
  void ShowConverted(const wire::UserPresentbox& present);

 private:
  Ref<UISpriteAssetBundle> Icon_;
  Ref<Label> LabelItemName_, LabelNum_, LabelCardName_, LabelConvertedItemName_;
};

class OrderDetailRewardEffect;

class PresentReceiveController : public UIDialogBase<UIDialogViewBase> {
 public:
  enum class Mode { Received, CantReceive, Converted, Deleted };

  static void Describe(Description& d);

  // `did_close` runs when the player has closed it. A single present is shown large, with the reason for it.
  static void Open(Mode mode, const Presents& presents, std::function<void()> did_close, bool single);
  void OnClose();

 private:
  void Fill(Mode mode, const Presents& presents, bool single);
  // Points of a festival fly like those of an order.
  Routine ShowEventPoints(int points);

  Ref<Scroll> ScrollView_;
  Ref<Grid> GridRoot_;
  Ref<Object> ScrollBar_, ObjectLabelReceived_, ObjectLabelCantReceive_, ObjectLabelClerkLeftOver_,
      ObjectLabelDeleted_, ObjectReceiveMessageBack_;
  Ref<Label> LabelReceiveMessage_;
  Ref<UIPresentReceiveItem> ReceivedItem_;
  Ref<OrderDetailRewardEffect> RewardEffect_;
  std::function<void()> did_close_;
};

}  // namespace game
