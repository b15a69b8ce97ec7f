// The windows in which the player chooses a story to read again.

#include <fmt/format.h>

#include <functional>
#include <optional>
#include <string>
#include <vector>

#include "engine/draw/label.h"
#include "engine/ui/grid.h"
#include "engine/ui/scroll.h"
#include "game/story/screens.h"
#include "game/uikit/lists/tab_button.h"
#include "game/uikit/windows/ok_window.h"
#include "state/missions/events.h"
#include "state/player/player.h"
#include "state/story/adventure_list.h"
#include "state/tables/master_lookups.h"
#include "wire/structures/master_events.h"
#include "wire/structures/master_stories.h"

namespace game {
namespace {

using StoryType = state::AdventureList::StoryType;

// The text that tells how a story is unlocked.
std::string WhatOpens(const state::ListedAdventure& story, StoryType type) {
  using wire::EventAdventure;
  // Stories of the café and of a card both open at a level and share this sentence. Only a card
  // puts 親密度 in front of it, so level 5 reads 親密度レベル5 there and レベル5 in the café.
  if (type != StoryType::Event) {
    return fmt::format("このストーリーは\n{}レベル{}でアンロックされます。",
                       type == StoryType::Card ? "親密度" : "", story.unlock_level);
  }
  // From here on the story belongs to an event, and the text depends on which event is running
  // now.
  const auto event = state::ThePlayer().events->Running();
  const auto* row = state::master::Find(&EventAdventure::_adventure_id, story.adventure_id);
  // The order of the tests matters: `event` and `row` are both known to be set before the lines
  // below read them. A story of event 7 while event 8 runs ends up with no bonus, just like one
  // without a row.
  const auto* bonus = event && event->event_id == story.event_id && row
                          ? state::master::Find<wire::EventPointBonus>(row->_event_adventure_fireable_id)
                          : nullptr;
  // One sentence serves four cases: no running event, another event, no row for the story and no
  // bonus row. Past this line `event` can't be null, because a bonus is looked up only when there
  // is one.
  if (!bonus) return "過去のイベントの為開放できません。";
  return fmt::format("{}pt{}達成で\n開放されます。", state::master::NameOf<wire::Event>(event->event_id),
                     bonus->_point);
}

}  // namespace

// A story, a heading, or a locked story, which tells how to unlock it after a tap.
class AdventureRow : public Component {
 public:
  // `did_choose` is called after a tap on an unlocked story.
  void Init(const state::ListedAdventure& story, StoryType type,
            const std::function<void(wire::Id<wire::Adventure>)>& did_choose);
  // A heading never gets a callback, and calling an empty std::function would throw, hence the
  // test.
  HANDLER(OnClick) {
    if (did_click_) did_click_();
  }

 private:
  FIELDS(Ref<Label>, Label_);
  FIELDS(Ref<Object>, Heading_, Closed_);  // their backgrounds
  FIELDS(Ref<Object>, SpriteNew_, SpriteLock_);
  std::function<void()> did_click_;
};
COMPONENT(AdventureRow)

void AdventureRow::Init(const state::ListedAdventure& story, StoryType type,
                        const std::function<void(wire::Id<wire::Adventure>)>& did_choose) {
  using enum state::ListedAdventure::Type;
  // A locked row shows the lock and the closed background, but hides its title, so the player
  // can't read it in advance.
  SpriteLock_->SetActive(story.type == Unavailable);
  SpriteNew_->SetActive(story.is_new);
  Label_->object().SetActive(story.type != Unavailable);
  Label_->SetText(story.type == Title ? "～ " + story.title + " ～" : story.title);
  Heading_->SetActive(story.type == Title);
  Closed_->SetActive(story.type == Unavailable);
  // The closure keeps its own copies of the callback and the id, since both parameters are
  // references that may end before the player taps.
  if (story.type == Normal) did_click_ = [did_choose, id = story.adventure_id] { did_choose(id); };
  // The text is made while the list is being filled, not at the tap, so it tells the state of the
  // event at that moment even if the window stays open for long.
  if (story.type == Unavailable) did_click_ = [text = WhatOpens(story, type)] { OkWindow::Open(text); };
}

namespace {

// Adds rows in the order of the list and removes none, so each grid should be filled once. The
// type goes along with each row because the text for a locked one depends on it.
void Fill(Grid& grid, const state::AdventureList& list, StoryType type,
          const std::function<void(wire::Id<wire::Adventure>)>& did_choose) {
  for (const state::ListedAdventure& story : list.elements)
    InstantiateAs<AdventureRow>("story/AdventureRow", &grid.object())->Init(story, type, did_choose);
  // A single call after the last row lays out the whole grid.
  grid.Reposition();
}

}  // namespace

// --- the café's stories, and those of events ---

class AdventuresWindow : public WindowFor<ChooseAdventure> {
 public:
  void Show(ChooseAdventure) override;
  void OnClose() override { Answer(std::nullopt); }
  HANDLER(OnMainStories) { ShowTab(false); }
  HANDLER(OnEventStories) { ShowTab(true); }

 private:
  void ShowTab(bool is_event);

  FIELDS(Ref<Grid>, AdventureGrid_, EventGrid_);
  FIELDS(Ref<Scroll>, Scroll_);
  FIELDS(std::vector<Ref<TabButton>>, Tabs_);  // the café's, those of events
  FIELDS(Ref<Object>, ObjectNoEventEpisode_);
};
COMPONENT(AdventuresWindow)

void AdventuresWindow::Show(ChooseAdventure) {
  // One callback serves both grids: the id alone tells which story was tapped, whichever tab it
  // came from.
  const auto choose = Guard(this, [this](wire::Id<wire::Adventure> id) { Answer(id); });
  Fill(*AdventureGrid_, state::AdventureList::CreateMain(), StoryType::Player, choose);
  Fill(*EventGrid_, state::AdventureList::CreateEvent(), StoryType::Event, choose);
  // Both grids are full by now, so a change of tab only has to show one and hide the other.
  ShowTab(false);
}

void AdventuresWindow::ShowTab(bool is_event) {
  // The index follows the order of Tabs_: 0 for the café's stories, 1 for those of events.
  TabButton::Open(Tabs_, is_event ? 1 : 0);
  AdventureGrid_->object().SetActive(!is_event);
  EventGrid_->object().SetActive(is_event);
  ObjectNoEventEpisode_->SetActive(is_event && state::AdventureList::GetEventAdventureCount() == 0);
  // Both grids share this scroll. Without the reset, a position far down a long list would carry
  // over to the other one.
  Scroll_->Reset();
}

// --- a card ---

class EpisodesWindow : public WindowFor<ChooseEpisode> {
 public:
  // `what.card` must not be null, since it is dereferenced here to build the list.
  void Show(ChooseEpisode what) override {
    Fill(*Grid_, state::AdventureList::CreateFromCard(*what.card), StoryType::Card,
         Guard(this, [this](wire::Id<wire::Adventure> id) { Answer(id); }));
  }
  void OnClose() override { Answer(std::nullopt); }

 private:
  FIELDS(Ref<Grid>, Grid_);
};
COMPONENT(EpisodesWindow)

}  // namespace game
