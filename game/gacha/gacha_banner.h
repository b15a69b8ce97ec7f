#pragma once
// A gacha in the list.

#include <functional>
#include <vector>

#include "engine/draw/label.h"
#include "engine/object/description.h"
#include "game/assets/bundle_sprite.h"
#include "game/gacha/gacha_pictures.h"
#include "state/gacha/gacha.h"

namespace game {

// Its pictures, and a button for each way to draw.
class GachaBanner : public Component {
 public:
  // The ways to draw from one gacha, at least one.
  void Show(std::vector<state::GachaOffer> draws);

  // The player wants to see the odds, or to draw in one of these ways.
  std::function<void(const std::vector<state::GachaOffer>& draws)> did_click_detail;
  std::function<void(const state::GachaOffer& draw)> did_click_buy;

  HANDLER(OnDetail) { did_click_detail(draws_); }
  // The buttons are counted from 0, as the ways to draw.
  HANDLER(OnBuy, int button) { did_click_buy(draws_[static_cast<size_t>(button)]); }

 private:
  std::vector<state::GachaOffer> draws_;
  FIELDS(Ref<GachaPictures>, ScrollBanner_);
  FIELDS(std::vector<Ref<Sprite>>, Buttons_);
  FIELDS(std::vector<Ref<Label>>, Prices_);
  FIELDS(std::vector<Ref<Object>>, Bubbles_);
  FIELDS(std::vector<Ref<Label>>, Words_);  // in the bubbles
  FIELDS(Ref<Label>, Note_);                // until when, and how many tickets the player has
};

// The first gacha of a new player, with one clerk and one button.
class TutorialGachaBanner : public Component {
 public:
  void Show(wire::Id<wire::TutorialGacha> gacha);

  std::function<void()> did_click_buy;
  HANDLER(OnBuy) { did_click_buy(); }

 private:
  FIELDS(Ref<BundleSprite>, Picture_);
};

}  // namespace game
