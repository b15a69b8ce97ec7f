// The scene in which developers try the store.

#include <string>
#include <vector>

#include "engine/object/description.h"
#include "game/debug/screens.h"
#include "game/menu/main_menu.h"
#include "game/purchase/purchaser.h"
#include "game/uikit/windows/answers.h"
#include "state/purchase/gem_offer.h"
#include "state/tables/master.h"
#include "wire/structures/master_shop.h"

namespace game {

// A button for each pack that the shop doesn't show. Purchases are credited without a message.
class StoreScene : public SceneFor<TestStore> {
 public:
  void Show(TestStore) override {}
  void OnStart() override;
  void FadeEndComplete() override { MainMenu_->PlayInitialAnimation(); }

  // `button`: from 0.
  HANDLER(OnTap, int button);

 private:
  Routine Buy(std::string id);

  FIELDS(Ref<Purchaser>, Purchaser_);
  FIELDS(Ref<MainMenu>, MainMenu_);
  std::vector<std::string> product_id_;  // by button
  RoutineHandle buying_;
};
COMPONENT(StoreScene)

void StoreScene::OnStart() {
  MainMenu_->Init(MenuButton::Shop);
  const auto packs = state::master::Where(&wire::PurchaseProduct::_view_flag, false);
  for (const auto* pack : packs) product_id_.push_back(state::ProductIdOf(*pack));
  Purchaser_->Open(packs);
}

void StoreScene::OnTap(int button) {
  const auto number = static_cast<size_t>(button);
  if (Purchaser_->IsOpen() && number < product_id_.size() && !buying_.IsRunning())
    buying_ = Start(Buy(product_id_[number]));
}

Routine StoreScene::Buy(std::string id) {
  if (co_await SaysYes(YesNoWindow::Open("購入する？"))) co_await Purchaser_->Buy(id, 0);
}

}  // namespace game
