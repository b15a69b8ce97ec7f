/*
 * Builds the rows of a story list and decides what a touch on each does. Fill makes one row for
 * every element of the model, lets SetView dress it by its type and then stores a fitting action
 * in did_click_, which OnClick runs. An open story passes on its id, a closed one explains what
 * opens it, and a heading gets no action.
 */
#include "game/story/adventure_list_element.h"

#include <fmt/format.h>

#include "engine/object/description.h"
#include "engine/ui/layouts.h"
#include "game/uikit/dialogs/ui_dialog_yes.h"
#include "state/missions/event_point_info.h"
#include "state/player/game_data_info.h"
#include "state/tables/master_lookups.h"
#include "wire/structures/master_events.h"
#include "wire/structures/master_stories.h"

namespace game {
namespace {

using Entry = state::AdventureListElementModel::Type;
using StoryType = state::AdventureListModel::StoryType;

// What opens a story.
std::string WhatOpens(const state::AdventureListElementModel& story, StoryType type) {
  using wire::EventAdventure;
  // Only cards put the word for friendship before the level: level 5 reads "親密度レベル5" for a card
  // and "レベル5" for a story of the café.
  if (type != StoryType::Event) {
    return fmt::format("このストーリーは\n{}レベル{}でアンロックされます。",
                       type == StoryType::Card ? "親密度" : "", story.unlock_level);
  }
  const auto event = state::GameDataInfo::Inst().event_point->GetInSessionData();
  const auto* row = state::master::First(&EventAdventure::_adventure_id, story.adventure_id);
  // Points are named only if the event in session is the story's own and the story has a row that
  // leads to a bonus. If any link is missing the result is null, and the text says that the event
  // is past.
  const auto* bonus = event && event->event_id == story.event_id && row
                          ? state::master::Get<wire::EventPointBonus>(row->_event_adventure_fireable_id)
                          : nullptr;
  if (!bonus) return "過去のイベントの為開放できません。";
  // A bonus implies an event, so event needs no test of its own here.
  return fmt::format("「{}」で\n{}pt あつめると読めます。",
                     state::master::NameOf<wire::Event>(event->event_id), bonus->_point);
}

}  // namespace

COMPONENT(AdventureListElement)

void AdventureListElement::Describe(Description& d) {
  d.Fields<&AdventureListElement::Label_, &AdventureListElement::Heading_, &AdventureListElement::Closed_,
           &AdventureListElement::SpriteNew_, &AdventureListElement::SpriteLock_>();
  d.Handlers<&AdventureListElement::OnClick>();
}

void AdventureListElement::Fill(Grid& grid, const state::AdventureListModel& list, StoryType type,
                                const std::function<void(uint64_t)>& did_choose) {
  for (const state::AdventureListElementModel& story : list.elements) {
    auto& row = *InstantiateAs<AdventureListElement>("story/AdventureListElement", &grid.object());
    row.SetView(story);
    if (story.type == Entry::Normal)
      row.did_click_ = [did_choose, id = story.adventure_id] { did_choose(id); };
    if (story.type == Entry::Unavailable) {
      // The text is made while the list is filled, not on touch, so an open list keeps its wording
      // even if the event ends meanwhile.
      row.did_click_ = [text = WhatOpens(story, type)] { UIDialogYes::Open(text); };
    }
  }
  // Once, after the last row, so that the grid lays out all of them together.
  grid.Reposition();
}

void AdventureListElement::SetView(const state::AdventureListElementModel& model) {
  const bool is_closed = model.type == Entry::Unavailable, is_heading = model.type == Entry::Title;
  SpriteLock_->SetActive(is_closed);
  SpriteNew_->SetActive(model.is_new);
  // A closed row hides its title; the text is set all the same but not seen.
  Label_->object().SetActive(!is_closed);
  Label_->SetText(is_heading ? "～ " + model.title + " ～" : model.title);
  Heading_->SetActive(is_heading);
  Closed_->SetActive(is_closed);
}

void AdventureListElement::OnClick() {
  // Empty for headings, which makes a touch on them do nothing.
  if (did_click_) did_click_();
}

}  // namespace game
