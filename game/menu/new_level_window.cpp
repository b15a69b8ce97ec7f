// The café has reached a new level.

#include <fmt/format.h>

#include <algorithm>
#include <string>
#include <vector>

#include "engine/draw/label.h"
#include "engine/draw/panel.h"
#include "engine/draw/particles.h"
#include "engine/routine/called.h"
#include "engine/ui/animator.h"
#include "engine/ui/grid.h"
#include "game/api/tutorial_api.h"
#include "game/assets/bundle_sprite.h"
#include "game/frame/back_key.h"
#include "game/frame/cafe_events.h"
#include "game/frame/help_page.h"
#include "game/frame/news_tab.h"
#include "game/menu/screens.h"
#include "game/net/analytics.h"
#include "game/sound/cue_sounds.h"
#include "game/story/screens.h"
#include "game/uikit/windows/answers.h"
#include "state/missions/level_gains.h"
#include "state/player/player.h"
#include "state/story/tutorial_progress.h"
#include "state/tables/master_lookups.h"
#include "wire/structures/master_dishes.h"
#include "wire/structures/master_stories.h"

namespace game {

// --- the two lists ---

// A window that is inactive in the layout. Fill its list, then show it.
class LevelListWindow : public Component {
 public:
  static void Describe(Description& d) {
    d.Fields<&LevelListWindow::View_, &LevelListWindow::Grid_>();
    d.Handlers<&LevelListWindow::OnClose>();
  }

  // Can be awaited until the player has closed it.
  WaitFor Show() {
    // Must come before the wait below, which ends as soon as the object is inactive.
    object().SetActive(true);
    Grid_->Reposition();
    View_->SetHighPriority();
    // Stays disabled until PopIn is over, so that the window isn't used while it still moves.
    View_->SetEnabled(false);
    Start([this]() -> Routine {
      co_await View_->PopIn();
      View_->SetEnabled(true);
    });
    // The wait ends when OnClose has deactivated the object, that is, after PopOut and not already
    // at the tap.
    return Until([window = Ref(*this)] { return !window->object().IsActiveItself(); });
  }
  void OnClose() {
    View_->SetEnabled(false);
    Start([this]() -> Routine {
      co_await View_->PopOut();
      object().SetActive(false);
    });
  }

 protected:
  Ref<WindowPanel> View_;
  Ref<Grid> Grid_;
};

// The new possibilities, on a sheet of matching height.
class LevelGainsWindow : public LevelListWindow {
 public:
  // Adds to the list and stretches the layout relative to its present size, so it is meant to be
  // called once per window.
  void Fill(const state::LevelGains& news);

 private:
  FIELDS(Ref<Sprite>, Sheet_, Bar_);
  FIELDS(Ref<Panel>, List_);
  FIELDS(Ref<Object>, Button_);
};
COMPONENT(LevelGainsWindow)

void LevelGainsWindow::Fill(const state::LevelGains& news) {
  Object& list = Grid_->object();
  for (const state::PuzzleStage& place : news.new_places) {
    Object& sign = Instantiate("menu/NewStage", &list);
    PartOf<Label>(sign, "Label_Place").SetText(place.stage_name);
    // An id of 0 marks an empty slot, whose picture is hidden. The parts are numbered from 1:
    // index 0 belongs to "Food1".
    for (size_t i = 0; i < place.food_id.size(); ++i) {
      auto& food = PartOf<BundleSprite>(sign, fmt::format("Food{}", i + 1));
      food.object().SetActive(place.food_id[i] != 0);
      if (place.food_id[i] != 0) food.SetSpritePuzzleFood(place.food_id[i]);
    }
    Object::Make("Room", &list);  // the sign is two lines high; this fills the second
  }
  for (const auto& [text, count] : news.new_limits) {
    Object& line = Instantiate("menu/NewLevelLine", &list);
    PartOf<Label>(line, "ElementName").SetText(text);
    PartOf<Label>(line, "ElementCount").SetText(std::to_string(count));
    // A count of 0 means that the text stands alone, without a number.
    line.Find("ElementCount")->SetActive(count > 0);
  }

  // The layout's sheet has room for three lines. More than seven are scrolled.
  const size_t lines = std::clamp<size_t>(list.children().size(), 3, 7);
  // Two places and one limit make 2 * 2 + 1 = 5 lines, so the sheet grows by two cells. Nine lines
  // count as 7 and add four cells; the rest is scrolled. With three or fewer, nothing grows.
  const float more = static_cast<float>(lines - 3) * Grid_->cell().y;
  const auto lower = [](Object& object, float by) { object.SetPosition(object.position() - Vec3{0, by, 0}); };
  // The sprites grow by `more` but sink by half of it: sized around their middle, they keep their
  // upper edge and extend downwards.
  for (Sprite* sprite : {Sheet_.get(), Bar_.get()}) {
    sprite->SetSize(sprite->size() + Vec2{0, more});
    lower(sprite->object(), more / 2);
  }
  // The button lies under the list, so it moves by the full growth.
  lower(*Button_, more);
  Rect window = *List_->clip();
  // Lowering y and raising the height by the same amount keeps the upper edge. With y -100, height
  // 200 and 80 more, the result is -180 and 280, and the top stays at 100.
  window.y -= more;
  window.height += more;
  List_->SetClip(window);
}

// The new dishes, side by side.
class NewDishesWindow : public LevelListWindow {
 public:
  void Fill(const std::vector<const wire::Dish*>& dishes);
};
COMPONENT(NewDishesWindow)

void NewDishesWindow::Fill(const std::vector<const wire::Dish*>& dishes) {
  // Centres the list if there are only a few.
  const size_t gaps = 3 - std::min<size_t>(dishes.size(), 3);
  Object& list = Grid_->object();
  // One dish leaves two gaps and moves the list by 174, two dishes move it by 87, three or more
  // not at all. The shift is relative to the present position, so a second call would add to it.
  list.SetPosition(list.position() + Vec3{87.f * static_cast<float>(gaps), 0, 0});
  for (const wire::Dish* dish : dishes) {
    Object& card = Instantiate("menu/NewDish", &list);
    PartOf<BundleSprite>(card, "Sprite_Dish").SetSpriteDish(dish->_id);
    PartOf<BundleSprite>(card, "Sprite_Coin").SetSpriteCommon(ArtKinds::CommonIconType::Coin);
    PartOf<Label>(card, "Label_Name").SetText(dish->_name);
    PartOf<Label>(card, "Label_Price").SetText(std::to_string(dish->_price));
  }
}

// --- all of it ---

class NewLevelWindow : public Component, public ShowsInWindow<ShowNewLevel> {
 public:
  void Appear(ShowNewLevel what) override {
    Analytics::SendTrackEventLevel(what.level);
    NewsTab::PutAway();
    PanelPriority::SetHighPriority(*Get<Panel>());
    // Runs on after Appear returns. Celebrate destroys the window itself when it has finished.
    Start(Celebrate(what.level));
  }

  // A touch ends the fanfare, and so does the back key.
  HANDLER(OnTouchPanel) {
    // Once the animation has reached its end, a touch has nothing left to skip.
    if (Animator_->Share() >= 1) return;
    // Jumps to the end of the animation, which also fulfils the condition that Celebrate waits
    // for.
    Animator_->Play("LevelUp", 1);
    for (const auto& particles : Particles_) particles->Stop();
  }

 private:
  // Goes through the fanfare, the lists, the story and the customers in this order. Each step is
  // awaited, so that its window is closed before the next one opens, and a step without news is
  // left out.
  Routine Celebrate(int level);
  Routine OfferStory(wire::Id<wire::Adventure> id);
  // When takeout customers come for the first time, help explains them at the end.
  Routine AnnounceCustomers(int takeouts, int orders);

  FIELDS(Ref<Animator>, Animator_);
  FIELDS(std::vector<Ref<Particles>>, Particles_);
  FIELDS(Ref<Label>, LabelLevel_);
  FIELDS(Ref<LevelGainsWindow>, Gains_);
  FIELDS(Ref<NewDishesWindow>, NewDishes_);
};
COMPONENT(NewLevelWindow)

Routine NewLevelWindow::Celebrate(int level) {
  const state::LevelGains news(level);
  LabelLevel_->SetText(std::to_string(level));
  TheCueSounds().PlaySe(SeCafe::LevelUp);
  Animator_->Play("LevelUp");
  {
    // Lives just as long as this block, so that the back key no longer skips the fanfare once a
    // list is open.
    const BackKeyAction skip(Bind(this, &NewLevelWindow::OnTouchPanel));
    co_await Until([this] { return Animator_->Share() >= 1; });
  }
  if (news.HasPlacesOrLimits()) {
    Gains_->Fill(news);
    co_await Gains_->Show();
  }
  // Hidden after the first list and not before it, so the fanfare's last picture remains while the
  // gains are read.
  Animator_->object().SetActive(false);
  if (!news.new_dishes.empty()) {
    NewDishes_->Fill(news.new_dishes);
    co_await NewDishes_->Show();
  }
  // An id of 0 means that this level brings no story.
  if (news.adventure_id != 0) co_await OfferStory(news.adventure_id);
  co_await AnnounceCustomers(news.takeout_customers, news.special_customers);
  // Must stay last: the routine uses members of this object up to here.
  object().Destroy();
}

Routine NewLevelWindow::OfferStory(wire::Id<wire::Adventure> id) {
  const auto* story = state::master::Find<wire::Adventure>(id);
  // A story that isn't in the tables is passed over, and the celebration goes on with the
  // customers.
  if (!story) co_return;
  const std::string theme = state::master::NameOf<wire::AdventureTheme>(story->_adventure_theme_id,
                                                                        &wire::AdventureTheme::_theme_name);
  // The story is awaited too, so the customers are announced after the player has read it.
  if (co_await Ask(AskToReadAdventure{theme, story->_title_name, story->_detail})) co_await PlayAdventure(id);
}

Routine NewLevelWindow::AnnounceCustomers(int takeouts, int orders) {
  constexpr auto kTakeout = state::AchievedTutorial::ServeTakeoutCustomer;
  if (takeouts > 0) {
    co_await Closed(OkWindow::Open(fmt::format("テイクアウト客が\n{}人来るようになりました。", takeouts)));
    // Queued and not awaited, so it may run when this window is already destroyed. That is why the
    // routine captures nothing; kTakeout is a constant and needs no capture.
    TheCafeEvents().Queue([]() -> Routine {
      // Checked when the event runs, not when it is queued: several levels in a row can each queue
      // one, and the tutorial may be achieved by then.
      if (state::ThePlayer().tutorial->IsAchieved(kTakeout)) co_return;
      TutorialApi::Achieve(kTakeout);
      co_await OpenHelp(wire::HelpCategory::IsTakeoutCustomer);
    });
  }
  // Independent of the takeout customers: a level that brings both kinds shows two windows, one
  // after the other.
  if (orders > 0)
    co_await Closed(OkWindow::Open(fmt::format("オーダー客が\n{}人来るようになりました。", orders)));
}

}  // namespace game
