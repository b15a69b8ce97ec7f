#pragma once
// A gacha in the list.

#include "engine/draw/label.h"
#include "game/assets/ui_sprite_asset_bundle.h"
#include "game/gacha/gacha_scroll_banner.h"
#include "state/gacha/gacha_info.h"

namespace game {

// Its pictures, and a button for each way to draw.
class GachaBannerView : public Component {
 public:
  static void Describe(Description& d);
  void Init(std::vector<GachaInfo> draws);

  std::function<void(const std::vector<GachaInfo>&)> did_click_detail;
  std::function<void(const GachaInfo&)> did_click_buy;

  void OnClickDetail() { did_click_detail(draws_); }
  // `button`: from 0.
  void OnClickBuy(int button) { did_click_buy(draws_[static_cast<size_t>(button)]); }

 private:
  std::vector<GachaInfo> draws_;
  Ref<GachaScrollBanner> ScrollBanner_;
  std::vector<Ref<Sprite>> Buttons_;
  std::vector<Ref<Label>> Prices_;
  std::vector<Ref<Object>> Bubbles_;
  std::vector<Ref<Label>> Words_;  // in the bubbles
  Ref<Label> Note_;                // until when, and how many tickets the player has
};

// The first gacha of a new player: one friend, one button.
class GachaBannerTutorialView : public Component {
 public:
  static void Describe(Description& d);
  void Init(wire::Id<wire::TutorialGacha> gacha);

  std::function<void()> event_tutorial_buy;
  void OnClickBuyTutorial() { event_tutorial_buy(); }

 private:
  Ref<UISpriteAssetBundle> Picture_;
};

}  // namespace game
