// Each kind of list, all with the same dishes.

#include <string>
#include <vector>

#include "engine/draw/sprite.h"
#include "engine/object/description.h"
#include "engine/ui/layouts.h"
#include "game/uikit/lists/pager.h"
#include "game/uikit/lists/swipe_view.h"

namespace game {

class ListsShow : public Component {
 public:
  static void Describe(Description& d) {
    d.Fields<&ListsShow::Dish_, &ListsShow::Pictures_, &ListsShow::Scrolled_, &ListsShow::Paged_,
             &ListsShow::PagedWindow_, &ListsShow::Made_, &ListsShow::Flicked_>();
  }

  // These two grids get every dish at once. Reposition() comes after the loop, when all the
  // children are there.
  void OnLayout() override {
    for (Grid* grid : {Scrolled_.get(), Paged_.get()}) {
      for (size_t i = 0; i < Pictures_.size(); ++i) TapTray(i, grid->object());
      grid->Reposition();
    }
  }
  void OnStart() override {
    PagedWindow_->Refresh();
    const int count = static_cast<int>(Pictures_.size());
    // Rounds up, so a last row that isn't full gets its page: 10 pictures make (10 + 3) / 4 = 3
    // pages. The pager calls the function with a page number and gets the finished row.
    Made_->Show((count + kInRow - 1) / kInRow, [this](int page) -> Object& {
      Object& row = Object::Make("Page");
      auto& grid = row.Add<Grid>();
      grid.SetCell(Paged_->cell());
      grid.SetPivot(engine::place::center);
      // May ask for more than there is: with 10 pictures, page 2 asks for 8 to 11, and TapTray()
      // skips 10 and 11.
      for (int i = 0; i < kInRow; ++i) TapTray(static_cast<size_t>(page * kInRow + i), row);
      grid.Reposition();
      return row;
    });
    Flicked_->when_turned = [this]() -> Routine {
      FillLeaf();
      co_return;
    };
    // Has to precede FillLeaf(), which reads the current page. The first leaf is filled by hand,
    // later ones through when_turned.
    Flicked_->Init((count + kInLeaf - 1) / kInLeaf, 0);
    FillLeaf();
  }

 private:
  static constexpr int kInRow = 4, kInLeaf = 6;

  void FillLeaf() {
    // A single leaf serves all pages and is emptied before each filling. The loop needs
    // DestroyNow(), since it ends only when the children are really gone.
    Object& leaf = *Flicked_->object().Find("Leaf");
    while (!leaf.children().empty()) leaf.children().front()->DestroyNow();
    for (int i = 0; i < kInLeaf; ++i) TapTray(static_cast<size_t>(Flicked_->page() * kInLeaf + i), leaf);
    PartOf<Grid>(leaf).Reposition();
    // The dishes are new at each filling, so this is called again after them.
    Flicked_->HearDrags(leaf);
  }
  void TapTray(size_t index, Object& parent) {
    // The callers count on this check for their last page.
    if (index >= Pictures_.size()) return;
    Object& dish = Instantiate(*Dish_, &parent);
    dish.SetActive(true);
    PartOf<Sprite>(dish, "Picture").SetPicture(Pictures_[index]);
  }

  Ref<Object> Dish_;  // the others are copies of it
  std::vector<std::string> Pictures_;
  Ref<Grid> Scrolled_, Paged_;
  Ref<Pager> PagedWindow_, Made_;
  Ref<SwipeView> Flicked_;
};
COMPONENT(ListsShow)

}  // namespace game
