// Each kind of list, all with the same dishes.

#include "engine/draw/label.h"
#include "engine/draw/sprite.h"
#include "engine/object/description.h"
#include "engine/ui/layouts.h"
#include "game/uikit/lists/scroll_item_view_base.h"
#include "game/uikit/lists/scroll_load_view.h"
#include "game/uikit/lists/ui_scroll_pager.h"

namespace game {

// One that the player scrolls as far as he likes.
class ShowScrolledList : public ScrollItemViewBase {
 public:
  static void Describe(Description& d) { ScrollItemViewBase::Describe(d); }
  void OnStart() override { Init(); }
  void OnFrame(float) override { UpdateView(); }
};
COMPONENT(ShowScrolledList)

class ShowLists : public Component {
 public:
  static void Describe(Description& d) {
    d.Fields<&ShowLists::Dish_, &ShowLists::Pictures_, &ShowLists::Scrolled_, &ShowLists::Paged_,
             &ShowLists::Made_, &ShowLists::Flicked_>();
  }

  void OnLayout() override {
    for (Grid* grid : {Scrolled_.get(), Paged_.get()}) {
      for (size_t i = 0; i < Pictures_.size(); ++i) AddDish(i, grid->object());
      grid->Reposition();
    }
  }
  void OnStart() override {
    const int count = static_cast<int>(Pictures_.size());
    constexpr int kInRow = 4, kInLeaf = 6;
    Made_->Init((count + kInRow - 1) / kInRow, [this](int page) -> Object& {
      Object& row = Object::Make("Page");
      auto& grid = row.Add<Grid>();
      grid.SetCell(Paged_->cell());
      grid.SetPivot(engine::place::center);
      for (int i = 0; i < kInRow; ++i) AddDish(static_cast<size_t>(page * kInRow + i), row);
      grid.Reposition();
      return row;
    });
    Flicked_->Init(count, kInLeaf, 0, [this](int index, Grid& grid) {
      AddDish(static_cast<size_t>(index), grid.object());
      grid.Reposition();
    });
  }

 private:
  void AddDish(size_t index, Object& parent) {
    if (index >= Pictures_.size()) return;
    Object& dish = Instantiate(*Dish_, &parent);
    dish.SetActive(true);
    PartOf<Sprite>(dish, "Picture").SetPicture(Pictures_[index]);
  }

  Ref<Object> Dish_;  // the others are copies of it
  std::vector<std::string> Pictures_;
  Ref<Grid> Scrolled_, Paged_;
  Ref<UIScrollSplitPager> Made_;
  Ref<ScrollLoadView> Flicked_;
};
COMPONENT(ShowLists)

}  // namespace game
