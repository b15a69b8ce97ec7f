#pragma once
// The staff book.

#include "engine/ui/scroll.h"
#include "game/cards/clerk_select_card_item.h"
#include "game/cards/clerk_view_manager.h"
#include "state/cards/card_order.h"

namespace game {

// Everybody who may ever work here: the player's own staff, and as shadows those who are still to be found.
class ClerkListController : public ClerkViewManagedBase {
 public:
  static void Describe(Description& d);

  Routine Init(uint64_t card_id) override;

  void OnClickSortExec() { Arrange(true, only_favorites_); }
  void OnClickSortRelease() { Arrange(false, only_favorites_); }
  void OnClickFavoriteExec() { Arrange(order_.is_descending, true); }
  void OnClickFavoriteRelease() { Arrange(order_.is_descending, false); }

 private:
  void Arrange(bool is_descending, bool only_favorites);

  Ref<engine::Scroll> Scroll_;
  Ref<engine::Grid> Grid_;
  Ref<Object> ButtonSortExec_, ButtonSortRelease_, ButtonFavoriteExec_, ButtonFavoriteRelease_, NoFavorites_;
  CardOrder order_;
  bool only_favorites_ = false;
};

}  // namespace game
