/*
 * Builds the places for a team once and afterwards only changes what they show. DidTap and
 * DidLongTap are copied in Init, so a callback set later wouldn't reach the places.
 */
#include "game/cards/cafe_clerk_select_team_view.h"

#include "engine/object/description.h"
#include "state/cards/cafe_clerk_select_model.h"

namespace game {

void CafeClerkSelectTeamView::Describe(Description& d) {
  d.Fields<&CafeClerkSelectTeamView::GridTeam_, &CafeClerkSelectTeamView::InputTeam_,
           &CafeClerkSelectTeamView::TouchEvent_, &CafeClerkSelectTeamView::MainDeckIcon_>();
  d.Handlers<&CafeClerkSelectTeamView::OnTeamLabelSubmit>();
}
COMPONENT(CafeClerkSelectTeamView)

void CafeClerkSelectTeamView::Init(int memberCount) {
  for (int i = 0; i < memberCount; ++i) {
    auto& place = CafeClerkSelectClerkItem::Create(GridTeam_->object());
    place.DidTap = DidTap;
    place.DidLongTap = DidLongTap;
    // A drag that begins on a clerk turns the team too.
    place.Drags().EventUiDrag.Add(Bind(TouchEvent_.get(), &game::TouchEvent::OnReceiveEventDrag));
    place.Drags().EventUiDragEnd.Add(Bind(TouchEvent_.get(), &game::TouchEvent::OnReceiveEventDragEnd));
    // The places are kept in the order of creation, which UpdateDeckData matches with the order of
    // the members.
    places_.push_back(place);
  }
  GridTeam_->Reposition();
}

void CafeClerkSelectTeamView::UpdateDeckData(const CafeClerkSelectModel& team, bool isAction) {
  MainDeckIcon_->SetEnabled(team.IsMainDeck());
  InputTeam_->SetValue(team.Name());
  const auto members = team.GetCurrentDeckList();
  // Goes through the places and not the members, so one that lost its clerk is cleared: if a team
  // shrinks from three to two, index 2 gets null.
  for (size_t i = 0; i < places_.size(); ++i) {
    places_[i]->Set(i < members.size() ? members[i] : nullptr, isAction);
  }
}

}  // namespace game
