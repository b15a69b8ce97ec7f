/*
 * Makes a fixed row of places once, then refills them from the model at each update. Init hands
 * its callbacks on to the places, so the owner must set them first.
 */
#include "game/cards/cafe_clerk_select_deck_view.h"

#include "engine/object/description.h"
#include "state/cards/cafe_clerk_select_model.h"

namespace game {

void CafeClerkSelectDeckView::Describe(Description& d) {
  d.Fields<&CafeClerkSelectDeckView::GridDeck_, &CafeClerkSelectDeckView::InputDeck_,
           &CafeClerkSelectDeckView::TouchEvent_, &CafeClerkSelectDeckView::MainDeckIcon_>();
  d.Handlers<&CafeClerkSelectDeckView::OnDeckLabelSubmit>();
}
COMPONENT(CafeClerkSelectDeckView)

void CafeClerkSelectDeckView::Init(int member_count) {
  for (int i = 0; i < member_count; ++i) {
    auto& place = CafeClerkSelectClerkItem::Create(GridDeck_->object());
    place.did_tap = did_tap;
    place.did_long_tap = did_long_tap;
    // A drag that begins on a clerk turns the deck too.
    place.Drags().EventUIDrag_.Add(Bind(TouchEvent_.get(), &game::TouchEvent::OnReceiveEventDrag));
    // The end of a drag has to be passed on like its movement, as the panel's TouchEvent gets
    // neither from a clerk by itself.
    place.Drags().EventUIDragEnd_.Add(Bind(TouchEvent_.get(), &game::TouchEvent::OnReceiveEventDragEnd));
    places_.push_back(place);
  }
  GridDeck_->Reposition();
}

void CafeClerkSelectDeckView::UpdateDeckData(const CafeClerkSelectModel& deck, bool is_action) {
  MainDeckIcon_->SetEnabled(deck.IsMainDeck());
  InputDeck_->SetValue(deck.Name());
  const auto members = deck.GetCurrentDeckList();
  for (size_t i = 0; i < places_.size(); ++i) {
    // Places beyond the last member are emptied: with five places and three members, indexes 3 and
    // 4 get null.
    places_[i]->Set(i < members.size() ? members[i] : nullptr, is_action);
  }
}

}  // namespace game
