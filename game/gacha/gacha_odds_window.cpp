/*
 * Shows how likely the prizes of a gacha are, first as text by rarity, with an extra line for each
 * way to draw whose last draw is promised, then as icons in a grid.
 */
#include <fmt/format.h>

#include <string>
#include <vector>

#include "engine/draw/label.h"
#include "engine/ui/grid.h"
#include "game/gacha/prize_icon.h"
#include "game/gacha/screens.h"

namespace game {
namespace {

// "★5 3.5%　★4 19.5%"
std::string TextOf(const std::vector<state::RarityOdds>& odds) {
  std::string text;
  for (const auto& [rarity, share] : odds)
    text += fmt::format("{}★{} {}", text.empty() ? "" : "　", rarity, state::PercentText(share));
  return text;
}

}  // namespace

class GachaOddsWindow : public WindowFor<ShowGachaOdds> {
 public:
  void Show(ShowGachaOdds what) override {
    // Odds and icons come from the first entry, so there must be at least one.
    const state::GachaOffer& first = what.draws.front();
    std::string odds = TextOf(first.OddsByRarity(0));
    for (const state::GachaOffer& draw : what.draws) {
      if (!draw.IsLastPromised()) continue;
      // The index is zero-based: for 10 draws it is 9.
      odds += fmt::format("\n{}回のさいごは {}", draw.count, TextOf(draw.OddsByRarity(draw.count - 1)));
    }
    Odds_->SetText(odds);
    for (const state::GachaOdds& prize : first.Odds()) PrizeIcon::Create(prize, Grid_->object());
    // Lays out the icons once all of them exist.
    Grid_->Reposition();
  }

 private:
  FIELDS(Ref<Grid>, Grid_);
  FIELDS(Ref<Label>, Odds_);
};
COMPONENT(GachaOddsWindow)

}  // namespace game
