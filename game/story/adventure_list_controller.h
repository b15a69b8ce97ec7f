#pragma once
// The windows from which stories are read again.

#include "engine/ui/scroll.h"
#include "game/story/adventure_list_element.h"
#include "game/uikit/dialogs/ui_dialog_base.h"
#include "game/uikit/lists/tab_button.h"

namespace state {
class CardData;
}
namespace game {

// The stories of the café and those of festivals. Choosing one closes the window and plays it.
class AdventureListController : public UIDialogBase<UIDialogViewBase> {
 public:
  static void Describe(Description& d);
  // `did_close` is told when the player has closed it, `did_episode` instead when a story is about to begin.
  // Both may be empty.
  static AdventureListController& Create(std::function<void()> did_close = {},
                                         std::function<void()> did_episode = {});

  void OnClickClose();
  void OnClickMainStory() { ShowTab(false); }
  void OnClickEventStory() { ShowTab(true); }

 private:
  void ShowTab(bool is_event);
  void Play(uint64_t adventure_id);

  Ref<Grid> AdventureGrid_, EventGrid_;
  Ref<Scroll> ScrollView_;
  std::vector<Ref<TabButton>> Tabs_;  // the café's, those of festivals
  Ref<Object> ObjectNoEventEpisode_;
  std::function<void()> did_close_, did_episode_;
};

// The stories of one card.
class EpisodeListController : public UIDialogBase<UIDialogViewBase> {
 public:
  static void Describe(Description& d);
  static EpisodeListController& Create(const state::CardData& card);
  void OnClickClose() { Close({}); }

 private:
  Ref<Grid> Grid_;
};

}  // namespace game
