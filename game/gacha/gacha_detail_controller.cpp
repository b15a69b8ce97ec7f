/*
 * Fills a dialog with the odds of a gacha: a text with the share of each rarity, then an icon for
 * each prize in a grid.
 */
#include "game/gacha/gacha_detail_controller.h"

#include <fmt/format.h>

#include "game/gacha/gacha_item_icon_view.h"

namespace game {
namespace {

// "★5 3.5%　★4 19.5%"
std::string TextOf(const std::vector<RarityOdds>& odds) {
  std::string text;
  for (const auto& [rarity, share] : odds)
    text += fmt::format("{}★{} {}", text.empty() ? "" : "　", rarity, PercentText(share));
  return text;
}

}  // namespace

void GachaDetailController::Describe(Description& d) {
  Question::Describe(d);
  d.Fields<&GachaDetailController::Grid_, &GachaDetailController::Odds_>();
  d.Handlers<&GachaDetailController::OnClickBack>();
}
COMPONENT(GachaDetailController)

void GachaDetailController::Show(std::vector<GachaInfo> draws) {
  // The first way to draw stands for the general odds, so `draws` must not be empty.
  std::string odds = TextOf(draws.front().OddsByRarity(0));
  for (const GachaInfo& draw : draws) {
    if (!draw.IsLastPromised()) continue;
    // Draws count from 0: with a count of 10, the last one is OddsByRarity(9).
    odds += fmt::format("\n{}回のさいごは {}", draw.count, TextOf(draw.OddsByRarity(draw.count - 1)));
  }
  Odds_->SetText(odds);
  for (const GachaOdds& prize : draws.front().Odds()) GachaItemIconView::Create(prize, Grid_->object());
  Grid_->Reposition();
}

}  // namespace game
