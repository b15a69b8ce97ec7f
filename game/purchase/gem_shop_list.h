#pragma once
// The list of the gem shop.

#include <functional>
#include <vector>

#include "engine/draw/label.h"
#include "game/purchase/chosen_pack.h"

namespace game {

// Packs in groups, each below its title, and the links to the legal notices. If there are no packs, tells the
// player that nothing can be bought now.
class GemShopList : public Component {
 public:
  // Shows these packs instead of the old ones.
  void Show(std::vector<state::GemOffer> products);
  // The selected pack, over the list.
  ChosenPack& Chosen() const { return *Chosen_; }

  // Called when the event of the first pack is over.
  std::function<void()> did_expire;
  // Called when the player closes the shop.
  std::function<void()> did_close;

  HANDLER(OnClose) { did_close(); }

 private:
  void CreateList(const std::vector<state::GemOffer>& products);
  Routine CountDown(base::DateTime end);

  FIELDS(Ref<Object>, Closed_, ObjectPacks_);
  FIELDS(Ref<ChosenPack>, Chosen_);
  FIELDS(Ref<Label>, LabelOwned_, LabelEventTime_);
};

}  // namespace game
