/*
 * Plays the whole celebration of a new level as one routine: the fanfare, what has become
 * possible, the new dishes, a story and the growing number of customers. Create starts Show, which
 * waits for each step before the next and leaves out those for which the model has nothing. At the
 * end the screen destroys itself before calling did_end, so the reference from Create must not be
 * used after that.
 */
#include "game/menu/ui_level_up_controller.h"

#include <fmt/format.h>

#include "engine/object/description.h"
#include "engine/routine/called.h"
#include "engine/ui/layouts.h"
#include "game/api/tutorial_api.h"
#include "game/assets/ui_sprite_asset_bundle.h"
#include "game/frame/android_input_manager.h"
#include "game/frame/cafe_event_controller.h"
#include "game/frame/help_page.h"
#include "game/frame/web_view_banner_controller.h"
#include "game/net/analytics_controller.h"
#include "game/sound/cue_sound_manager.h"
#include "game/story/adventure_creator.h"
#include "game/story/ui_dialog_read_story.h"
#include "game/uikit/dialogs/answers.h"
#include "state/missions/ui_level_up_model.h"
#include "state/player/game_data_info.h"
#include "state/story/tutorial_info.h"
#include "state/tables/master_lookups.h"
#include "wire/structures/master_dishes.h"
#include "wire/structures/master_stories.h"

namespace game {

void UILevelUpController::Describe(Description& d) {
  d.Fields<&UILevelUpController::Animator_, &UILevelUpController::Particles_,
           &UILevelUpController::LabelLevel_, &UILevelUpController::LogView_,
           &UILevelUpController::NewMenuView_>();
  d.Handlers<&UILevelUpController::OnTouchPanel>();
}
COMPONENT(UILevelUpController)

UILevelUpController& UILevelUpController::Create(int level, std::function<void()> did_end) {
  AnalyticsController::SendTrackEventLevel(level);
  WebViewBannerController::CloseBannerStatic();
  auto& screen = *InstantiateAs<UILevelUpController>("menu/LevelUp");
  UIPanelExtension::SetHighPriority(*screen.Get<Panel>());
  screen.Start(screen.Show(level, std::move(did_end)));
  return screen;
}

Routine UILevelUpController::Show(int level, std::function<void()> did_end) {
  const UILevelUpModel news(level);
  LabelLevel_->SetText(std::to_string(level));
  CueSoundManager::Inst().PlaySe(SeCafe::LevelUp);
  Animator_->Play("LevelUp");
  {
    // The back key skips the fanfare just as a tap does. The braces end this before the first
    // dialog opens.
    const BackKeyAction skip(Bind(this, &UILevelUpController::OnTouchPanel));
    // The share reaches 1 when the animation has played out or when OnTouchPanel jumps to its end,
    // so both ways continue here.
    co_await Until([this] { return Animator_->Share() >= 1; });
  }

  if (!news.level_up_element_list.empty()) {
    FillLog(news);
    // Called makes a callback something to wait for: the routine goes on when the dialog calls
    // closed, so the new dishes don't cover the log.
    co_await Called([this](auto closed) { LogView_->ShowDialog(closed); });
  }
  Animator_->object().SetActive(false);
  if (!news.new_dish_data_list.empty()) {
    FillNewMenu(news);
    co_await Called([this](auto closed) { NewMenuView_->ShowDialog(closed); });
  }
  // An id of 0 means that this level has no story.
  if (news.adventure_id != 0) co_await OfferStory(news.adventure_id);
  co_await AnnounceCustomers(news.takeout_customers, news.special_customers);
  object().Destroy();
  // A parameter of the routine, not a member, so nothing of the destroyed screen is read here.
  did_end();
}

Routine UILevelUpController::OfferStory(uint64_t id) {
  const auto* story = master::Get<wire::Adventure>(id);
  // A story missing from the table is passed over, and the announcements still follow.
  if (!story) co_return;
  const std::string theme =
      master::NameOf<wire::AdventureTheme>(story->_adventure_theme_id, &wire::AdventureTheme::_theme_name);
  // The story is played only after a yes, and its end is awaited. After a no the routine simply
  // returns to Show.
  if (co_await Ask<UIDialogReadStory>(theme, story->_title_name, story->_detail))
    co_await Called([id](auto ended) { AdventureCreator::Create(id, ended); });
}

Routine UILevelUpController::AnnounceCustomers(int takeouts, int orders) {
  constexpr auto kTakeout = AchievedTutorial::ServeOrderCustomer;
  if (takeouts > 0) {
    // Remembered before Achieve is called, because the answer is needed again after the message,
    // to decide about the help page.
    const bool is_first = !GameDataInfo::Inst().tutorial->IsAchieved(kTakeout);
    if (is_first) co_await TutorialApi::Achieve(kTakeout);
    co_await Closed(
        UIDialogYes::Open(fmt::format("一度に来るテイクアウト客が、\n{}人ふえました！", takeouts)));
    if (is_first) {
      // The help page is handed over as an event and not awaited, so the message about orders and
      // the end of the sequence don't wait for it.
      CafeEventController::Inst().AddEvent(
          [](auto did_end) { OpenHelp(wire::SymbolDefine::HelpCategory::IsTakeoutCustomer, did_end); }, true);
    }
  }
  if (orders > 0)
    co_await Closed(UIDialogYes::Open(fmt::format("一度に来るオーダー客が、\n{}人ふえました！", orders)));
}

void UILevelUpController::OnTouchPanel() {
  // Once the fanfare is over, a tap changes nothing here, and the particles are left alone.
  if (Animator_->Share() >= 1) return;
  // Starting at share 1 puts the animation at its end, which also ends the wait in Show.
  Animator_->Play("LevelUp", 1);
  for (const auto& particles : Particles_) particles->Stop();
}

void UILevelUpController::FillLog(const UILevelUpModel& news) {
  for (const auto& [text, count, is_special] : news.level_up_element_list) {
    Object& line = Instantiate("menu/LevelUpLine", &LogView_->list());
    PartOf<Label>(line, "ElementName").SetText(is_special ? fmt::format("[F02E00]{}[-]", text) : text);
    PartOf<Label>(line, "ElementCount").SetText(std::to_string(count));
    // Entries without an amount have a count of 0. Their number is hidden, so no "0" stands beside
    // the text.
    line.Find("ElementCount")->SetActive(count > 0);
  }
}

void UILevelUpController::FillNewMenu(const UILevelUpModel& news) {
  // Few stand in the middle.
  const size_t gaps = 3 - std::min<size_t>(news.new_dish_data_list.size(), 3);
  Object& list = NewMenuView_->list();
  // Each free place among the first three moves the list by 87: one dish leaves 2 gaps and moves
  // it by 174, two move it by 87, three or more not at all. The count is capped at 3 before the
  // subtraction, because 3 - 4 would wrap round to a huge size_t.
  list.SetPosition(list.position() + Vec3{87.f * static_cast<float>(gaps), 0, 0});
  for (const wire::Dish* dish : news.new_dish_data_list) {
    Object& card = Instantiate("menu/NewDishList", &list);
    PartOf<UISpriteAssetBundle>(card, "Sprite_Dish").SetSpriteDish(dish->_id, true);
    PartOf<UISpriteAssetBundle>(card, "Sprite_Coin").SetSpriteCommon(AssetBundleDefine::CommonIconType::Coin);
    PartOf<Label>(card, "Label_Name").SetText(dish->_name);
    PartOf<Label>(card, "Label_Price").SetText(std::to_string(dish->_price));
  }
}

}  // namespace game
