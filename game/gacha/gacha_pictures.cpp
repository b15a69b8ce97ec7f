/*
 * Loads the banner pictures of a gacha and makes a page of each. With two or more pages it turns
 * them by a timer, which starts anew after each turn. Scrolling and arrows stay off until then.
 */
#include "game/gacha/gacha_pictures.h"

#include <fmt/format.h>

#include "engine/draw/atlas.h"
#include "engine/draw/sprite.h"
#include "engine/ui/grid.h"
#include "engine/ui/layouts.h"

namespace game {

constexpr float kPageTime = 4;  // seconds

COMPONENT(GachaPictures)

void GachaPictures::Show(wire::Id<wire::Gacha> gacha) {
  Scroll_->SetEnabled(false);
  const auto show = [this](Atlas& pictures) {
    MakePages(pictures);
    return true;
  };
  // The id is padded to eight digits: 42 gives "gacha_banner/at_gachabanner00000042".
  bundle_.Load(*this, ArtKinds::AssetType::Background, fmt::format("gacha_banner/at_gachabanner{:08}", gacha),
               show);
}

void GachaPictures::MakePages(Atlas& pictures) {
  Loading_->SetActive(false);  // its frame would show between the pages
  const int count = static_cast<int>(pictures.pictures().size());
  for (int page = 0; page < count; ++page) {
    Object& picture = page == 0 ? *OriginalBannerObject_ : Instantiate(*OriginalBannerObject_, &object());
    PartOf<Sprite>(picture).SetPicture(pictures.Find(fmt::format("Banner{}", page)));
  }
  if (count < 2) return;
  PartOf<Grid>(object()).Reposition();
  Pager_->Refresh();
  // A turn by the player restarts the wait too, so the next page does not follow at once.
  Pager_->did_turn = [this](int) { turning_.Set(kPageTime); };
  Scroll_->SetEnabled(true);
  ArrowPanel_->SetActive(true);
  turning_.Set(kPageTime);
}

void GachaPictures::OnFrame(float) {
  if (turning_.Tick()) OnNext();
}

void GachaPictures::TurnBy(int step) {
  // Adding the count keeps the sum from going negative: of 3 pages, 0 - 1 + 3 gives 2.
  Pager_->TurnTo((Pager_->page() + step + Pager_->PageCount()) % Pager_->PageCount());
}

}  // namespace game
