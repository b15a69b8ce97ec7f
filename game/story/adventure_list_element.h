#pragma once
// A row of a list of stories.

#include "engine/draw/label.h"
#include "engine/draw/sprite.h"
#include "engine/ui/grid.h"
#include "state/names.h"
#include "state/story/story_list.h"

namespace game {

// A story, a heading, or a closed story that says what opens it when it is touched.
class AdventureListElement : public Component {
 public:
  static void Describe(Description& d);
  // Fills a grid with rows. `didChoose` is told the Adventure id of an open story.
  static void Fill(Grid& grid, const AdventureListModel& list, AdventureListModel::StoryType type,
                   const std::function<void(uint64_t)>& didChoose);
  void OnClick();

 private:
  void SetView(const AdventureListElementModel& model);

  Ref<Label> Label_;
  Ref<Sprite> SpriteBg_;
  Ref<Object> SpriteNew_, SpriteLock_;
  std::function<void()> did_click_;
};

}  // namespace game
