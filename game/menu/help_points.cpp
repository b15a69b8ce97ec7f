// Refilling the player's help points.

#include <cstdint>
#include <string>
#include <string_view>

#include "engine/draw/label.h"
#include "game/api/user_api.h"
#include "game/assets/bundle_sprite.h"
#include "game/frame/scene_base.h"
#include "game/menu/screens.h"
#include "game/purchase/screens.h"
#include "game/uikit/windows/answers.h"
#include "state/player/inventory.h"
#include "state/player/player.h"
#include "state/player/user.h"
#include "state/tables/localize_text.h"
#include "wire/values.h"

namespace game {

// --- the question whether to use an item for it ---

struct AskToUseItem {
  static constexpr WindowLayout kLayout{"menu/UseItemWindow"};
  using Answer = bool;
  state::OwnedItem<wire::ItemCafe> item;
};

class UseItemWindow : public WindowFor<AskToUseItem> {
 public:
  void Show(AskToUseItem what) override;

  HANDLER(OnYes) { Answer(true); }
  HANDLER(OnNo) { Answer(false); }

 private:
  FIELDS(Ref<Label>, LabelDescription_, LabelCount_, LabelTime_);
  FIELDS(Ref<BundleSprite>, SpriteItem_);
};
COMPONENT(UseItemWindow)

void UseItemWindow::Show(AskToUseItem what) {
  const auto& [item, count] = what.item;
  // Ticks become seconds and then whole hours. Both divisions are on integers and drop the
  // remainder, so 5400 seconds would give 1.
  constexpr int64_t kHour = wire::values::Time::Dateline.ticks / base::Duration::kPerSecond / 3600;
  SpriteItem_->SetSpriteItem(state::Wealth::ItemCafes, item._id);
  LabelDescription_->SetText(
      state::LocalizeText::Create("UseItemCafeHelpCountRecoverDescription", item._name));
  LabelCount_->SetText(state::LocalizeText::Create("UseItemCafeHelpCountRecoverCount", count));
  LabelTime_->SetText(state::LocalizeText::Create("UseItemCafeHelpCountRecoverTime", kHour));
}

// --- for an item, or for gems ---

namespace {

constexpr std::string_view kRecovered = "Text_HelpRecoveryCompletion";  // title

// Takes the item by value, so the coroutine keeps its own copy while it waits and does not depend
// on the inventory entry that OfferHelpPoints found. The closing message appears only after the
// request has succeeded.
Routine HealWithItem(const state::OwnedItem<wire::ItemCafe> item) {
  if (!co_await Ask(AskToUseItem{item})) co_return;
  if (!co_await UserApi::RecoverHelpCount(item.item._id)) co_return;
  OkWindow::Open("お手伝いポイントを\n回復しました。").SetTitleSprite(kRecovered);
}

Routine HealWithGems() {
  constexpr int kGems = wire::values::Help::RecoverHelpPointCostGem;
  // Read once, before the question, so the number the player is shown is also the one checked
  // against the price.
  const int64_t gems = state::ThePlayer().user->status.Gem();
  YesNoWindow& question =
      YesNoWindow::Open(state::LocalizeText::Create("HelpCountRecoverByGem", kGems, gems));
  question.SetTextYesNo("回復", "");
  if (!co_await SaysYes(question)) co_return;
  // Checked only after a yes: a player with too few gems sees the price first and is then asked
  // about the shop. Having exactly kGems is enough.
  if (gems < kGems) {
    const std::string lack = state::LocalizeText::Create("HelpCountRecoverByGemNeedBuy", kGems, gems);
    if (co_await SaysYes(YesNoWindow::Open(lack))) Open(ShowGemShop{.gems_rain = true});
    co_return;
  }
  // Where HealWithItem passes an item's id, 0 goes in, as no item is involved.
  if (!co_await UserApi::RecoverHelpCount(0)) co_return;
  OkWindow::Open(state::LocalizeText::Create("HelpCountRecoverByGemComplete")).SetTitleSprite(kRecovered);
}

}  // namespace

void OfferHelpPoints() {
  // The entry may be missing or have a count of 0; both lead to the question about gems. The scene
  // runs the routine, so this function returns without waiting for an answer.
  const auto* item = state::ThePlayer().inventory->FindCafeItem(wire::CafeEffectable::RecoverHelpCount);
  SceneBase::Current()->Start(item && item->count > 0 ? HealWithItem(*item) : HealWithGems());
}

}  // namespace game
