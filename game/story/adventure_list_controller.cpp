/*
 * Shows windows with lists of stories and plays the one that is chosen. Both windows let
 * AdventureListElement fill their grids and give it a callback that takes the story's id. A choice
 * first closes the window and then, from the callback of Close, hands the id to AdventureCreator.
 */
#include "game/story/adventure_list_controller.h"

#include "game/story/adventure_creator.h"

namespace game {

using StoryType = state::AdventureListModel::StoryType;

// --- the café and the festivals ---

COMPONENT(AdventureListController)

void AdventureListController::Describe(Description& d) {
  using This = AdventureListController;
  UIDialogBase::Describe(d);
  d.Fields<&This::AdventureGrid_, &This::EventGrid_, &This::ScrollView_, &This::Tabs_,
           &This::ObjectNoEventEpisode_>();
  d.Handlers<&This::OnClickClose, &This::OnClickMainStory, &This::OnClickEventStory>();
}

AdventureListController& AdventureListController::Create(std::function<void()> did_close,
                                                         std::function<void()> did_episode) {
  auto& window = *InstantiateAs<AdventureListController>("story/AdventureList");
  window.did_close_ = std::move(did_close);
  window.did_episode_ = std::move(did_episode);
  const auto play = Bind(&window, &AdventureListController::Play);
  AdventureListElement::Fill(*window.AdventureGrid_, state::AdventureListModel::CreateMain(),
                             StoryType::Player, play);
  AdventureListElement::Fill(*window.EventGrid_, state::AdventureListModel::CreateEvent(), StoryType::Event,
                             play);
  // Both grids are filled by now; this shows the café's and hides the other.
  window.ShowTab(false);
  window.Init();
  window.SetOverlay();
  return window;
}

void AdventureListController::ShowTab(bool is_event) {
  TabButton::Open(Tabs_, is_event ? 1 : 0);
  AdventureGrid_->object().SetActive(!is_event);
  EventGrid_->object().SetActive(is_event);
  // The notice needs both: the festival tab and a count of 0.
  ObjectNoEventEpisode_->SetActive(is_event && state::AdventureListModel::GetEventAdventureCount() == 0);
  // Both grids share one scroll view, so the place reached in one list must not carry over to the
  // other.
  ScrollView_->Reset();
}

void AdventureListController::OnClickClose() {
  // Moved out of the window, so it is told once at most.
  Close(std::exchange(did_close_, nullptr));
}

void AdventureListController::Play(uint64_t adventure_id) {
  // Takes the id and did_episode by value, so nothing is read from the window once it closes.
  // did_close_ is not told on this way out, and did_episode comes before the story starts.
  Close([adventure_id, did_episode = std::exchange(did_episode_, nullptr)] {
    if (did_episode) did_episode();
    AdventureCreator::Create(adventure_id);
  });
}

// --- a card ---

COMPONENT(EpisodeListController)

void EpisodeListController::Describe(Description& d) {
  UIDialogBase::Describe(d);
  d.Fields<&EpisodeListController::Grid_>();
  d.Handlers<&EpisodeListController::OnClickClose>();
}

EpisodeListController& EpisodeListController::Create(const state::CardData& card) {
  auto& window = *InstantiateAs<EpisodeListController>("story/EpisodeList");
  // Guard ties the row's callback to the window that it refers to. The inner one carries only the
  // id and so does not depend on the window.
  AdventureListElement::Fill(
      *window.Grid_, state::AdventureListModel::CreateFromCard(card), StoryType::Card,
      Guard(&window, [&window](uint64_t id) { window.Close([id] { AdventureCreator::Create(id); }); }));
  window.Init();
  window.SetOverlay();
  return window;
}

}  // namespace game
