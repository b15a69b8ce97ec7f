/*
 * Loads a gacha's banner pictures and shows them in turn, with a label for the page number.
 * SetPage just moves the view; the change event of Center_ then calls ShowPage, which stores the
 * page, restarts the timer and writes the label. Turns by timer and by finger thus end in the same
 * place.
 */
#include "game/gacha/gacha_scroll_banner.h"

#include <fmt/format.h>

#include "engine/draw/atlas.h"
#include "engine/draw/sprite.h"
#include "engine/ui/grid.h"
#include "engine/ui/layouts.h"

namespace game {

constexpr float kPageTime = 4;  // seconds

COMPONENT(GachaScrollBanner)

void GachaScrollBanner::Show(wire::Id<wire::Gacha> gacha) {
  ScrollView_->SetEnabled(false);
  const auto show = [this](Atlas& pictures) {
    MakePages(pictures);
    return true;
  };
  bundle_.Load(*this, AssetBundleDefine::AssetType::Background,
               fmt::format("gacha_banner/at_gachabanner{:08}", gacha), show, {});
}

void GachaScrollBanner::MakePages(Atlas& pictures) {
  const int count = static_cast<int>(pictures.pictures().size());
  for (int page = 0; page < count; ++page) {
    Object& picture = page == 0 ? *OriginalBannerObject_ : Instantiate(*OriginalBannerObject_, &object());
    PartOf<Sprite>(picture).SetPicture(pictures.Find(fmt::format("Banner{}", page)));
  }
  // A single picture needs no timer, arrows or scrolling.
  if (count < 2) return;
  PartOf<Grid>(object()).Reposition();
  Center_->changed.Add(Guard(this, [this](Ref<Object> page) { ShowPage(static_cast<int>(page->Index())); }));
  ScrollView_->SetEnabled(true);
  ArrowPanel_->SetActive(true);
  // No change has been reported yet, so the first page's label and timer are set by hand.
  ShowPage(0);
}

void GachaScrollBanner::OnFrame(float) {
  if (turning_.Tick()) SetPage(page_ + 1);
}

void GachaScrollBanner::SetPage(int page) {
  const auto& pages = object().children();
  const int count = static_cast<int>(pages.size());
  // Wraps around at both ends: of 5 pages, 5 becomes 0 and -1 becomes 4.
  Center_->CenterOn(*pages[static_cast<size_t>((page + count) % count)]);
}

void GachaScrollBanner::ShowPage(int page) {
  page_ = page;
  turning_.Set(kPageTime);
  PageNumLabel_->SetText(fmt::format("{}/{}", page + 1, object().children().size()));
}

}  // namespace game
