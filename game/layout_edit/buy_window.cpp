// The costs of the new layout, before it is saved.

#include <fmt/format.h>

#include "base/text.h"
#include "engine/draw/label.h"
#include "engine/ui/grid.h"
#include "game/layout_edit/screens.h"
#include "game/names.h"

namespace game {

// One kind of furniture on the bill.
class BillLine : public Component {
 public:
  void Show(const state::LayoutDraft::Purchase& purchase) {
    const auto& [kind, count] = purchase;
    const bool is_for_coins = kind.price_coin > 0;
    LabelName_->SetText(kind.name);
    LabelPrice_->SetText(
        fmt::format("({})", base::WithCommas(is_for_coins ? kind.price_coin : kind.price_gem)));
    LabelNum_->SetText(fmt::format("x{}", count));
    IconCoin_->SetActive(is_for_coins);
    IconGem_->SetActive(!is_for_coins);
  }

 private:
  FIELDS(Ref<Label>, LabelName_, LabelPrice_, LabelNum_);
  FIELDS(Ref<Object>, IconCoin_, IconGem_);
};
COMPONENT(BillLine)

class BuyWindow : public WindowFor<AskToBuy> {
 public:
  void Show(AskToBuy what) override {
    for (const auto& purchase : what.purchases)
      InstantiateAs<BillLine>("layout_edit/BillLine", &Grid_->object())->Show(purchase);
    Grid_->Reposition();
    LabelTotalCoin_->SetText(base::WithCommas(what.total.coin));
    LabelTotalGem_->SetText(base::WithCommas(what.total.gem));
  }

  HANDLER(OnYes) { Answer(true); }
  HANDLER(OnNo) { Answer(false); }

 private:
  FIELDS(Ref<Grid>, Grid_);
  FIELDS(Ref<Label>, LabelTotalCoin_, LabelTotalGem_);
};
COMPONENT(BuyWindow)

}  // namespace game
