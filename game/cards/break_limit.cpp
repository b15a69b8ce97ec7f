/*
 * Leads the player through a limit break in two steps and celebrates it in a third.
 * AskForBreakLimit opens a window with the price, whose answer decides whether a yes/no question
 * follows; the caller gets the final answer. CelebrateBreakLimit comes later, with the card's old
 * record. Cost works out the price afresh from the card and the master tables wherever it is
 * needed, so no price is handed from step to step.
 */
#include "game/cards/break_limit.h"

#include <fmt/format.h>

#include <cstdint>
#include <string>
#include <string_view>
#include <utility>

#include "game/assets/bundle_sprite.h"
#include "game/figures/placed_figure.h"
#include "game/net/analytics.h"
#include "game/sound/cue_sounds.h"
#include "game/uikit/windows/answers.h"
#include "state/cards/card.h"
#include "state/player/inventory.h"
#include "state/player/player.h"
#include "state/tables/master.h"
#include "wire/structures/master_cards.h"

namespace game {
namespace {

void Refuse(std::string_view why) {
  OkWindow::Create("cards/BreakLimitOkWindow", why);
}

// The price of a card's next limit break.
struct Cost {
  // Looks for the row that has the card's rarity and the number of breaks it has had so far. A
  // card of rarity 3 that was broken once needs the row with `_rarity` 3 and `_count` 1. Without
  // such a row the item and the count stay 0 and the name stays empty.
  explicit Cost(const state::Card& card) {
    const auto* step = state::master::Find(&wire::CardBreakLimit::_rarity, card.rarity,
                                           &wire::CardBreakLimit::_count, card.break_limit_count);
    if (!step) return;
    item = step->_item_id;
    count = step->_item_num;
    const auto* crystal = state::master::Find<wire::ItemBreakLimit>(item);
    if (crystal) name = crystal->_name;
  }

  int Owned() const { return state::ThePlayer().inventory->GetCount(state::Wealth::ItemBreakLimits, item); }

  uint64_t item = 0;
  int count = 0;
  std::string name;
};

struct AskToBreakLimit {
  static constexpr WindowLayout kLayout{"cards/BreakLimitWindow"};
  using Answer = bool;
  std::shared_ptr<const state::Card> card;
};

// The old and the new highest level, and the crystals.
class BreakLimitWindow : public WindowFor<AskToBreakLimit> {
 public:
  void Show(AskToBreakLimit what) override {
    card_ = std::move(what.card);
    const Cost cost(*card_);
    LabelLevel_->SetText(
        fmt::format("成長度の上限値\n{} → {}", card_->CurrentMaxLevel(), card_->NextMaxLevel()));
    LabelCost_->SetText(fmt::format("{} × {}", cost.name, cost.count));
    Sprite_->SetSpriteItem(state::Wealth::ItemBreakLimits, cost.item);
    // Both conditions must hold: at a price of 5, a player with 4 crystals gets the black button,
    // and so does one with 5 whose card can still gain levels.
    const bool can = cost.Owned() >= cost.count && !card_->IsBelowMaxLevel();
    Button_->SetActive(can);
    ButtonBlack_->SetActive(!can);
  }

  HANDLER(OnOk) {
    // Checks again what Show checked, this time to tell the player the reason. If both conditions
    // fail, the missing crystals are the one reason given.
    const Cost cost(*card_);
    if (cost.Owned() < cost.count) {
      Refuse(fmt::format("{}が不足しています。\nすでに所持しているスタッフや衣装を\n入手すると獲得できます。",
                         cost.name));
    } else if (card_->IsBelowMaxLevel()) {
      Refuse("最大レベルに達すると\n才能開花することができます。");
    } else {
      Answer(true);
    }
  }
  // Closing the window counts as a refusal, so AskForBreakLimit, which waits for an answer, can go
  // on.
  void OnClose() override { Answer(false); }

 private:
  FIELDS(Ref<Label>, LabelLevel_, LabelCost_);
  FIELDS(Ref<Object>, Button_, ButtonBlack_);
  FIELDS(Ref<BundleSprite>, Sprite_);
  std::shared_ptr<const state::Card> card_;
};
COMPONENT(BreakLimitWindow)

struct ShowBrokenLimit {
  static constexpr WindowLayout kLayout{"cards/BrokenLimitWindow"};
  const state::Card& before;
};

// The flower opens by itself; this adds the sound and the cheer.
class BrokenLimitWindow : public WindowFor<ShowBrokenLimit> {
 public:
  void Show(ShowBrokenLimit what) override {
    const state::Card& before = what.before;
    LabelText_->SetText(fmt::format("{}の最大レベルがアップしました!", before.name));
    LabelLevel_->SetText(fmt::format("最大レベル\n{} → {}", before.CurrentMaxLevel(), before.NextMaxLevel()));
    // Celebrate runs on after Show has returned, so it gets the id by value and not the reference
    // to the old record.
    Start(Celebrate(before.character_asset_id));
  }

 private:
  Routine Celebrate(wire::Id<wire::CharacterAsset> who) {
    auto& figure = PlacedFigure::Create(*ObjectCharacterPos_, CharacterLook::Clerk(who));
    figure.object().SetScale({0.8f, 0.8f, 1});
    // The sound comes 3.4 seconds after the start and the cheer at 4 seconds, to fit the flower's
    // own animation. A change to that animation needs new times here.
    co_await Seconds(3.4f);
    TheCueSounds().PlaySe(SeCafe::BreakLimitBlooming);
    co_await Seconds(0.6f);
    Cheer(figure);
  }

  FIELDS(Ref<Label>, LabelText_, LabelLevel_);
  FIELDS(Ref<Object>, ObjectCharacterPos_);
};
COMPONENT(BrokenLimitWindow)

}  // namespace

// Takes the pointer by value, so the card stays alive while the windows wait for the player.
RoutineOf<bool> AskForBreakLimit(std::shared_ptr<const state::Card> card) {
  if (card->IsMaxLevelFinal()) {
    Refuse("上限まで才能開花されています。");
    co_return false;
  }
  if (!co_await Ask(AskToBreakLimit{card})) co_return false;
  const Cost cost(*card);
  const std::string question =
      fmt::format("{} {}個を消費して\n才能開花を行います。\nよろしいですか？\n\n\n所持数{}個", cost.name,
                  cost.count, cost.Owned());
  co_return co_await SaysYes(YesNoWindow::Create("cards/BreakLimitYesNoWindow", question));
}

void CelebrateBreakLimit(const state::Card& before) {
  // Only the old record gives the price just paid: once the number of breaks has gone up, Cost
  // would find the next step.
  Analytics::SendSpend(Analytics::SpendCategory::CharacterItem, Cost(before).name);
  Open(ShowBrokenLimit{before});
}

}  // namespace game
