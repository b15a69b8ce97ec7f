#pragma once
// The windows from which stories are read again.

#include "engine/ui/scroll.h"
#include "game/story/adventure_list_element.h"
#include "game/uikit/dialogs/ui_dialog_base.h"

namespace game {

class CharacterData;

// The stories of the café and those of festivals. Choosing one closes the window and plays it.
class AdventureListController : public UIDialogBase<UIDialogViewBase> {
 public:
  static void Describe(Description& d);
  // `didClose` is told when the player has closed it, `didEpisode` instead when a story is about to begin.
  // Both may be empty.
  static AdventureListController& Create(std::function<void()> didClose = {},
                                         std::function<void()> didEpisode = {});

  void OnClickClose();
  void OnClickMainStory() { ShowTab(false); }
  void OnClickEventStory() { ShowTab(true); }

 private:
  void ShowTab(bool isEvent);
  void Play(uint64_t adventureId);

  Ref<Grid> AdventureGrid_, EventGrid_;
  Ref<Scroll> ScrollView_;
  Ref<Object> ObjMainTabOn_, ObjMainTabOff_, ObjEventTabOn_, ObjEventTabOff_, ObjNoEventEpisode_;
  std::function<void()> did_close_, did_episode_;
};

// The stories of one card.
class EpisodeListController : public UIDialogBase<UIDialogViewBase> {
 public:
  static void Describe(Description& d);
  static EpisodeListController& Create(const CharacterData& card);
  void OnClickClose() { Close({}); }

 private:
  Ref<Grid> Grid_;
};

}  // namespace game
