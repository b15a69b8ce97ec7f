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
  void Show(const state::LayoutDraft::Purchase& purchase, bool is_present) {
    const auto& [kind, count] = purchase;
    // A coin price above zero decides the currency, even if there is a gem price too. A coin price
    // of 1200 is shown as (1,200) with the coin's icon.
    const bool is_for_coins = kind.price_coin > 0;
    LabelName_->SetText(kind.name);
    LabelPrice_->SetText(
        fmt::format("({})", base::WithCommas(is_for_coins ? kind.price_coin : kind.price_gem)));
    LabelNum_->SetText(fmt::format("x{}", count));
    IconCoin_->SetActive(is_for_coins && !is_present);
    IconGem_->SetActive(!is_for_coins && !is_present);
    // On a present, the price and both icons disappear; name and number stay.
    LabelPrice_->object().SetActive(!is_present);
  }

 private:
  FIELDS(Ref<Label>, LabelName_, LabelPrice_, LabelNum_);
  FIELDS(Ref<Object>, IconCoin_, IconGem_);
};
COMPONENT(BillLine)

class BuyWindow : public WindowFor<AskToBuy> {
 public:
  void Show(AskToBuy what) override {
    // It counts as a present only if both totals are zero. A single free piece on a bill that
    // costs something still shows its price.
    const bool is_present = what.total.coin == 0 && what.total.gem == 0;
    for (const auto& purchase : what.purchases)
      InstantiateAs<BillLine>("layout_edit/BillLine", &Grid_->object())->Show(purchase, is_present);
    // Laid out once, after all lines have been added.
    Grid_->Reposition();
    LabelTotalCoin_->SetText(base::WithCommas(what.total.coin));
    LabelTotalGem_->SetText(base::WithCommas(what.total.gem));
    // An ordinary purchase keeps the question and the button text of the layout.
    if (!is_present) return;
    LabelQuestion_->SetText("これはプレゼント！ もようがえを保存しますか？");
    LabelYes_->SetText("もらう");
  }

  HANDLER(OnYes) { Answer(true); }
  HANDLER(OnNo) { Answer(false); }

 private:
  FIELDS(Ref<Grid>, Grid_);
  FIELDS(Ref<Label>, LabelTotalCoin_, LabelTotalGem_, LabelQuestion_, LabelYes_);
};
COMPONENT(BuyWindow)

}  // namespace game
