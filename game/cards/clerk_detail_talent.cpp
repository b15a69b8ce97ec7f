/*
 * Asks the player whether to raise a card's highest level, and celebrates when it has been done.
 * AskForTalent leads through a popup with the price and a second question, and its answer is all
 * the caller gets; the request to the server is the caller's part. CelebrateTalent comes after
 * that request and works from the old record. Cost is worked out anew from a record wherever the
 * price is needed.
 */
#include "game/cards/clerk_detail_talent.h"

#include <fmt/format.h>

#include "game/assets/ui_sprite_asset_bundle.h"
#include "game/figures/ui_avatar.h"
#include "game/net/analytics_controller.h"
#include "game/sound/cue_sound_manager.h"
#include "game/uikit/dialogs/answers.h"
#include "state/cards/character_data.h"
#include "state/player/game_data_info.h"
#include "state/player/game_data_inventory_info.h"
#include "state/tables/master.h"
#include "wire/structures/master_cards.h"

namespace game {
namespace {

void Refuse(std::string_view why) {
  UIDialog_Yes::Create("BRM/UI/Popup/Clerk/IncleaseMaxLevel/Dialog", why);
}

// What the next step of a card costs.
struct Cost {
  explicit Cost(const CharacterData& card) {
    // The step is found by the rarity and by how often the cap was raised before: a card raised
    // twice takes the row with count 2.
    const auto* step = master::First(&wire::CardBreakLimit::_rarity, card.Rarity,
                                     &wire::CardBreakLimit::_count, card.LvLimitOpenCount);
    // Without a row the item and count stay 0 and the name empty, so callers can still read them.
    if (!step) return;
    item = step->_item_id;
    count = step->_item_num;
    const auto* crystal = master::Get<wire::ItemBreakLimit>(item);
    if (crystal) name = crystal->_name;
  }

  // Asks the inventory at each call, so the number is current and not that of the moment when Cost
  // was made.
  int Owned() const { return GameDataInfo::Inst().Inventory->GetCount(Wealth::ItemBreakLimits, item); }

  uint64_t item = 0;
  int count = 0;
  std::string name;
};

// The old and the new cap, and the crystals.
class ClerkDetailPopupIncleaseLevelMaxController : public Question<bool> {
 public:
  static constexpr std::string_view kLayout =
      "MainMenu/MenuPopupClerk/Detail/UI_ClerkDetailPopupIncleaseLevelMax";

  static void Describe(Description& d) {
    using Popup = ClerkDetailPopupIncleaseLevelMaxController;
    Question::Describe(d);
    d.Fields<&Popup::LabelLevel_, &Popup::LabelCost_, &Popup::Button_, &Popup::ButtonBlack_,
             &Popup::ABSprite_>();
    d.Handlers<&Popup::OnClickOk, &Popup::OnClickClose>();
  }

  void Show(std::shared_ptr<const CharacterData> card) {
    card_ = std::move(card);
    const Cost cost(*card_);
    LabelLevel_->SetText(fmt::format("成長度の上限値\n{} → {}", card_->LvMaxCurrent(), card_->LvMaxNext()));
    LabelCost_->SetText(fmt::format("{} × {}", cost.name, cost.count));
    ABSprite_->SetSpriteItem(Wealth::ItemBreakLimits, cost.item);
    // True from IsPossibleIncleaseLvMax blocks the step here: OnClickOk answers it with the
    // message that the highest level must be reached first.
    const bool can = cost.Owned() >= cost.count && !card_->IsPossibleIncleaseLvMax();
    Button_->SetActive(can);
    ButtonBlack_->SetActive(!can);
  }

  void OnClickOk() {
    const Cost cost(*card_);
    // Tests again what Show tested, to name the reason. A shortage comes first: if the level is
    // too low as well, the player reads only of the crystals. A refusal gives no answer, so the
    // question stays open.
    if (cost.Owned() < cost.count) {
      Refuse(fmt::format("{}が不足しています。\nすでに所持しているスタッフや衣装を\n入手すると獲得できます。",
                         cost.name));
    } else if (card_->IsPossibleIncleaseLvMax()) {
      Refuse("最大レベルに達すると\n才能開花することができます。");
    } else {
      Answer(true);
    }
  }
  void OnClickClose() { Answer(false); }

 private:
  Ref<Label> LabelLevel_, LabelCost_;
  Ref<Object> Button_, ButtonBlack_;
  Ref<UISpriteAssetBundle> ABSprite_;
  std::shared_ptr<const CharacterData> card_;
};
COMPONENT(ClerkDetailPopupIncleaseLevelMaxController)

// The flower opens by itself; sound and cheer come with it.
class ClerkDetailPopupIncleaseLevelMaxResultController : public UIDialogBase<UIDialogViewBase> {
 public:
  static void Describe(Description& d) {
    using Popup = ClerkDetailPopupIncleaseLevelMaxResultController;
    UIDialogBase::Describe(d);
    d.Fields<&Popup::LabelText_, &Popup::LabelLevel_, &Popup::GoCharaPos_>();
    d.Handlers<&Popup::OnClickClose>();
  }

  void Show(const CharacterData& before) {
    LabelText_->SetText(fmt::format("{}の最大レベルがアップしました!", before.CharacterName));
    // Both numbers come from the record before the change, so its next cap is the one just
    // reached. With the new record they would be a step too high.
    LabelLevel_->SetText(fmt::format("最大レベル\n{} → {}", before.LvMaxCurrent(), before.LvMaxNext()));
    Start(Celebrate(before.CharacterAssetId));
  }
  void OnClickClose() { Close({}); }

 private:
  Routine Celebrate(uint64_t who) {
    auto& figure = UiAvatar::Create(*GoCharaPos_, CharacterLook::Clerk(who));
    figure.object().SetScale({0.8f, 0.8f, 1});
    // The times are matched to the flower's animation: the sound comes after 3.4 seconds and the
    // cheer after 3.4 + 0.6 = 4 seconds.
    co_await Seconds(3.4f);
    CueSoundManager::Instance().PlaySE(E_SE_Cafe::TalentBlooming);
    co_await Seconds(0.6f);
    Cheer(figure);
  }

  Ref<Label> LabelText_, LabelLevel_;
  Ref<Object> GoCharaPos_;
};
COMPONENT(ClerkDetailPopupIncleaseLevelMaxResultController)

}  // namespace

RoutineOf<bool> AskForTalent(std::shared_ptr<const CharacterData> card) {
  // A card at its final cap is refused before any price is looked up.
  if (card->IsLvMaxIsMax()) {
    Refuse("上限まで才能開花されています。");
    co_return false;
  }
  // False when the popup was closed; true only after OnClickOk has found enough crystals and a
  // high enough level.
  if (!co_await Ask<ClerkDetailPopupIncleaseLevelMaxController>(card)) co_return false;
  // Worked out after the popup, so the question states the price and the number owned at this
  // moment.
  const Cost cost(*card);
  const std::string question =
      fmt::format("{} {}個を消費して\n才能開花を行います。\nよろしいですか？\n\n\n所持数{}個", cost.name,
                  cost.count, cost.Owned());
  co_return co_await Answer(UIDialog_YesNo::Create(
      "MainMenu/MenuPopupClerk/Detail/UI_ClerkDetailPopupIncleaseLevelMaxVertify", question));
}

void CelebrateTalent(const CharacterData& before) {
  // Needs the old record: the new one has a higher count of raised caps and would lead to the
  // price of the following step.
  AnalyticsController::SendSpend(AnalyticsController::SpendCategory::CharaItem, Cost(before).name);
  auto& popup = *InstantiateAs<ClerkDetailPopupIncleaseLevelMaxResultController>(
      "MainMenu/MenuPopupClerk/Detail/UI_ClerkDetailPopupIncleaseLevelMaxResult");
  popup.Show(before);
  popup.Init();
  popup.SetOverlay();
}

}  // namespace game
