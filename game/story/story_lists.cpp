/*
 * Fills windows with rows of stories, and plays the one that is tapped. Each Create loads a
 * layout, fills its grids, then calls Init and SetOverlay and returns the window. A choice doesn't
 * start the story directly: it is handed to Close as a callback that creates the adventure. The
 * window with two tabs also keeps two callbacks of its caller, one for closing without a choice
 * and one for a story about to begin.
 */
#include "game/story/story_lists.h"

#include "game/story/adventure_creator.h"

namespace game {

using StoryType = AdventureListModel::StoryType;

// --- the café and the festivals ---

COMPONENT(AdventureListController)

void AdventureListController::Describe(Description& d) {
  using This = AdventureListController;
  UIDialogBase::Describe(d);
  d.Fields<&This::AdventureGrid_, &This::EventGrid_, &This::ScrollView_, &This::ObjMainTabOn_,
           &This::ObjMainTabOff_, &This::ObjEventTabOn_, &This::ObjEventTabOff_, &This::ObjNoEventEpisode_>();
  d.Handlers<&This::OnClickClose, &This::OnClickMainStory, &This::OnClickEventStory>();
}

AdventureListController& AdventureListController::Create(std::function<void()> didClose,
                                                         std::function<void()> didEpisode) {
  auto& window = *InstantiateAs<AdventureListController>("BRM/UI/Popup/AdventureList/List");
  window.did_close_ = std::move(didClose);
  window.did_episode_ = std::move(didEpisode);
  // Both grids share this callback, as the id is enough to start a story from either tab.
  const auto play = Bind(&window, &AdventureListController::Play);
  AdventureListElement::Fill(*window.AdventureGrid_, AdventureListModel::CreateMain(), StoryType::ePlayer,
                             play);
  AdventureListElement::Fill(*window.EventGrid_, AdventureListModel::CreateEvent(), StoryType::eEvent, play);
  // Sets both pairs of tab pictures and both grids, so the state in which the layout was saved
  // doesn't matter.
  window.ShowTab(false);
  window.Init();
  window.SetOverlay();
  return window;
}

void AdventureListController::ShowTab(bool isEvent) {
  ObjMainTabOn_->SetActive(!isEvent);
  ObjMainTabOff_->SetActive(isEvent);
  ObjEventTabOn_->SetActive(isEvent);
  ObjEventTabOff_->SetActive(!isEvent);
  AdventureGrid_->object().SetActive(!isEvent);
  EventGrid_->object().SetActive(isEvent);
  ObjNoEventEpisode_->SetActive(isEvent && AdventureListModel::GetEventAdventureCount() == 0);
  // The grids share one scroll, so the position in one list must not carry over to the other.
  ScrollView_->Reset();
}

void AdventureListController::OnClickClose() {
  // The exchange empties the member, so a second click can't report the closing twice.
  Close(std::exchange(did_close_, nullptr));
}

void AdventureListController::Play(uint64_t adventureId) {
  // The closure holds the id and the callback themselves and doesn't refer to the window. The
  // caller is told first, and only then is the story created; an empty callback is passed over.
  Close([adventureId, did_episode = std::exchange(did_episode_, nullptr)] {
    if (did_episode) did_episode();
    AdventureCreator::Create(adventureId);
  });
}

// --- a card ---

COMPONENT(EpisodeListController)

void EpisodeListController::Describe(Description& d) {
  UIDialogBase::Describe(d);
  d.Fields<&EpisodeListController::Grid_>();
  d.Handlers<&EpisodeListController::OnClickClose>();
}

EpisodeListController& EpisodeListController::Create(const CharacterData& card) {
  auto& window = *InstantiateAs<EpisodeListController>("BRM/UI/Popup/EpisodeList/List");
  // The inner closure copies the id, because the parameter is gone once the tap has been handled.
  AdventureListElement::Fill(
      *window.Grid_, AdventureListModel::CreateFromCard(card), StoryType::eCard,
      Guard(&window, [&window](uint64_t id) { window.Close([id] { AdventureCreator::Create(id); }); }));
  window.Init();
  window.SetOverlay();
  return window;
}

}  // namespace game
