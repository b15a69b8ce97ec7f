#pragma once
// A row of a list of stories.

#include "engine/draw/label.h"
#include "engine/ui/grid.h"
#include "game/names.h"
#include "state/story/adventure_list_model.h"

namespace game {

// A story, a heading, or a closed story that says what opens it when it is touched.
class AdventureListElement : public Component {
 public:
  static void Describe(Description& d);
  // Fills a grid with rows. `did_choose` is told the Adventure id of an open story.
  static void Fill(Grid& grid, const state::AdventureListModel& list,
                   state::AdventureListModel::StoryType type,
                   const std::function<void(uint64_t)>& did_choose);
  void OnClick();

 private:
  void SetView(const state::AdventureListElementModel& model);

  Ref<Label> Label_;
  Ref<Object> Heading_, Closed_;  // what these lie on
  Ref<Object> SpriteNew_, SpriteLock_;
  std::function<void()> did_click_;
};

}  // namespace game
