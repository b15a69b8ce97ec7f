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

using EEntry = AdventureListElementModel::EType;
using StoryType = AdventureListModel::StoryType;

// What opens a story.
std::string WhatOpens(const AdventureListElementModel& story, StoryType type) {
  using wire::EventAdventure;
  if (type != StoryType::eEvent) {
    return fmt::format("このストーリーは\n{}レベル{}でアンロックされます。",
                       type == StoryType::eCard ? "親密度" : "", story.UnlockLevel);
  }
  const auto event = GameDataInfo::Inst().EventPoint->GetInSessionData();
  const auto* row = master::First(&EventAdventure::_adventure_id, story.IdAdventure);
  const auto* bonus = event && event->EventId == story.EventId && row
                          ? master::Get<wire::EventPointBonus>(row->_event_adventure_fireable_id)
                          : nullptr;
  if (!bonus) return "過去のイベントの為開放できません。";
  return fmt::format("{}pt{}達成で\n開放されます。", master::NameOf<wire::Event>(event->EventId),
                     bonus->_point);
}

}  // namespace

COMPONENT(AdventureListElement)

void AdventureListElement::Describe(Description& d) {
  d.Fields<&AdventureListElement::Label_, &AdventureListElement::SpriteBg_, &AdventureListElement::SpriteNew_,
           &AdventureListElement::SpriteLock_>();
  d.Handlers<&AdventureListElement::OnClick>();
}

void AdventureListElement::Fill(Grid& grid, const AdventureListModel& list, StoryType type,
                                const std::function<void(uint64_t)>& didChoose) {
  for (const AdventureListElementModel& story : list.Elements) {
    auto& row =
        *InstantiateAs<AdventureListElement>("BRM/UI/Popup/AdventureList/ListElement", &grid.object());
    row.SetView(story);
    if (story.Type == EEntry::Normal) row.did_click_ = [didChoose, id = story.IdAdventure] { didChoose(id); };
    if (story.Type == EEntry::Unavailable) {
      row.did_click_ = [text = WhatOpens(story, type)] { UIDialog_Yes::Open(text); };
    }
  }
  grid.Reposition();
}

void AdventureListElement::SetView(const AdventureListElementModel& model) {
  const bool is_closed = model.Type == EEntry::Unavailable, is_heading = model.Type == EEntry::Title;
  SpriteLock_->SetActive(is_closed);
  SpriteNew_->SetActive(model.IsNew);
  Label_->object().SetActive(!is_closed);
  Label_->SetText(is_heading ? "～ " + model.Title + " ～" : model.Title);
  if (is_heading) SpriteBg_->SetColour(Colour::FromRgba(0xFFDC50FF));
  if (is_closed) SpriteBg_->SetColour(Colour::FromRgba(0x0000009B));
}

void AdventureListElement::OnClick() {
  if (did_click_) did_click_();
}

}  // namespace game
