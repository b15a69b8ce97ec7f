#pragma once
// Runs the café's scene.

#include "game/frame/scene_base.h"
#include "state/orders/step_order_data.h"

namespace game {

class CafeCookingController;
class CafeFirstEventView;
class CafeView;

// The player's own café, or the one that he visits: VisitingCafeInfo::cafe_type says which.
class CafeController : public SceneBase {
 public:
  static void Describe(Description& d);

  // Arguments: none, for the café that the visit has chosen; a CafeType, of which only Home changes that; or
  // anything and a bool, for the player's own café, with the news if it is true.
  void Init(const SceneArguments& param) override;
  void FadeEndComplete() override;

  // The player has tapped somebody.
  void OnClerkTap(uint64_t card_id);
  void OnCustomerTap(std::shared_ptr<OrderDataBase> customer);

  void OnStart() override;
  void OnDestroy() override;

 private:
  // Takes a guest's order, or asks how far it is, and shows it.
  Routine OpenOrder(StepOrderPtr customer);

  Ref<CafeView> View_;
  Ref<CafeFirstEventView> EventView_;
  Ref<CafeCookingController> CookingController_;
  bool is_init_ = false;
};

}  // namespace game
