/*
 * Plays the level-up animation and then shows, one after the other, a log of what the new level
 * brings and the dishes it adds. Create puts the screen up and starts Show, a routine that waits
 * for the animation and for each dialog to close. A tap on the panel cuts the animation short. At
 * the end the routine destroys the screen and calls back the one who opened it.
 */
#include "game/meta/ui_level_up_controller.h"

#include <fmt/format.h>

#include "engine/object/description.h"
#include "engine/routine/called.h"
#include "engine/ui/layouts.h"
#include "game/cafe/cafe_event_controller.h"
#include "game/frame/analytics_controller.h"
#include "game/frame/webview_banner_controller.h"
#include "game/startup/cue_sound_manager.h"
#include "game/startup/ui_sprite_asset_bundle.h"
#include "state/missions/ui_level_up_model.h"
#include "wire/structures/master_dishes.h"

namespace game {

void UILevelUpController::Describe(Description& d) {
  d.Fields<&UILevelUpController::Animator_, &UILevelUpController::Particles_, &UILevelUpController::LblLevel_,
           &UILevelUpController::LogView_, &UILevelUpController::NewMenuView_>();
  d.Handlers<&UILevelUpController::OnTouchPanel>();
}
COMPONENT(UILevelUpController)

UILevelUpController& UILevelUpController::Create(int level, std::function<void()> didEnd) {
  AnalyticsController::SendTrackEventLv(level);
  WebviewBannerController::CloseBannerStatic();
  auto& screen = *InstantiateAs<UILevelUpController>("Cafe/Effect/UI_LevelUp");
  UIPanelExtension::SetHighPriority(*screen.Get<Panel>());
  // Show runs on as a routine after Create has returned. The reference handed out is good only
  // until that routine destroys the object.
  screen.Start(screen.Show(level, std::move(didEnd)));
  return screen;
}

Routine UILevelUpController::Show(int level, std::function<void()> didEnd) {
  const UILevelUpModel news(level);
  LblLevel_->SetText(std::to_string(level));
  CueSoundManager::Instance().PlaySE(E_SE_Cafe::LevelUp);
  Animator_->Play("LevelUp");
  // OnTouchPanel can end this wait early by moving the animation to its end.
  co_await Until([this] { return Animator_->Share() >= 1; });

  FillLog(news);
  // Called hands the dialog a callback and resumes the routine when it is called, so the second
  // dialog can't open before the first has closed.
  co_await Called([this](auto closed) { LogView_->ShowDialog(closed); });
  if (!news.NewCuisineDataList.empty()) {
    Animator_->object().SetActive(false);
    FillNewMenu(news);
    co_await Called([this](auto closed) { NewMenuView_->ShowDialog(closed); });
  }
  // An id of 0 means that the level brings no adventure.
  if (news.AdventureId != 0) CafeEventController::Inst().SetEventAdventure(news.AdventureId);
  object().Destroy();
  // Called without a check, so Create needs a function that isn't empty.
  didEnd();
}

void UILevelUpController::OnTouchPanel() {
  // Once the animation is over, a tap must not play it again behind the dialogs.
  if (Animator_->Share() >= 1) return;
  Animator_->Play("LevelUp", 1);
  for (const auto& particles : Particles_) particles->Stop();
}

void UILevelUpController::FillLog(const UILevelUpModel& news) {
  for (const auto& [text, count, isSpecial] : news.LevelUpElementList) {
    Object& line = Instantiate("Cafe/Effect/Label_LvUpLog", &LogView_->list());
    PartOf<Label>(line, "ElementName").SetText(isSpecial ? fmt::format("[F02E00]{}[-]", text) : text);
    PartOf<Label>(line, "ElementCount").SetText(std::to_string(count));
    // An entry without a number has a count of 0, and its "0" is hidden.
    line.Find("ElementCount")->SetActive(count > 0);
  }
}

void UILevelUpController::FillNewMenu(const UILevelUpModel& news) {
  for (const wire::Dish* dish : news.NewCuisineDataList) {
    Object& card = Instantiate("Cafe/Effect/NewCuisineList", &NewMenuView_->list());
    PartOf<UISpriteAssetBundle>(card, "Sprite_Cuisine").SetSpriteCuisine(dish->_id, true);
    PartOf<UISpriteAssetBundle>(card, "Sprite_Coin").SetSpriteCommon(AssetBundleDefine::CommonIconType::Coin);
    PartOf<Label>(card, "Label_Name").SetText(dish->_name);
    PartOf<Label>(card, "Label_Price").SetText(std::to_string(dish->_price));
  }
}

}  // namespace game
