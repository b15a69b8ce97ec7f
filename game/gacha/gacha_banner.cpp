/*
 * Fills the banners in the list of gachas. GachaBanner::Show keeps the offers in draws_, because
 * its click handlers hand them back by button number, and sets up one button per offer; the
 * tutorial banner needs just a picture.
 */
#include "game/gacha/gacha_banner.h"

#include <fmt/format.h>

#include <cstdint>
#include <string>
#include <string_view>
#include <utility>

#include "base/text.h"

namespace game {
namespace {

struct Look {
  std::string_view button, unit;
  float font;
};
// Every currency other than gems and coins gets the look of a ticket.
Look LookOf(state::Consumable currency) {
  switch (currency) {
    case state::Consumable::Gems:
      return {"Button_Gem", "コ", 24};
    case state::Consumable::Coins:
      return {"Button_Coin", "リル", 20};
    default:
      return {"Button_Ticket", "枚", 24};
  }
}

}  // namespace

COMPONENT(GachaBanner)

void GachaBanner::Show(std::vector<state::GachaOffer> draws) {
  draws_ = std::move(draws);
  // The list must not be empty. The pictures and the note come from the first offer and stand for
  // all of them.
  const state::GachaOffer& first = draws_.front();
  ScrollBanner_->Show(first.gacha_id);
  // Offers beyond the number of buttons aren't shown. Prices_, Bubbles_ and Words_ need an entry
  // for each button in use.
  for (size_t i = 0; i < Buttons_.size(); ++i) {
    Buttons_[i]->object().SetActive(i < draws_.size());
    if (i >= draws_.size()) continue;
    const state::GachaOffer& draw = draws_[i];
    const Look look = LookOf(draw.currency);
    Buttons_[i]->SetPicture(look.button);
    Prices_[i]->SetFont(look.font);
    // A price of 1500 gems for 10 draws reads "1,500コ 10回".
    Prices_[i]->SetText(fmt::format("{}{} {}回", base::WithCommas(draw.price), look.unit, draw.count));
    Bubbles_[i]->SetActive(draw.currency == state::Consumable::Gems && !draw.suggestion_message.empty());
    Words_[i]->SetText(draw.suggestion_message);
  }
  std::string note = first.PeriodText();
  if (first.currency == state::Consumable::ItemGachaTickets)
    note += fmt::format("{} 所持チケット:{}枚", note.empty() ? "" : "\n", first.Owned());
  Note_->SetText(note);
}

COMPONENT(TutorialGachaBanner)

void TutorialGachaBanner::Show(wire::Id<wire::TutorialGacha> gacha) {
  // Integer division drops the last two digits: 1234 gives picture 12.
  Picture_->SetGachaBannerTutorial(uint64_t{gacha} / 100);
}

}  // namespace game
