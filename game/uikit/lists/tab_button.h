#pragma once
// Tabs over a page or a list.

#include <vector>

#include "engine/object/object.h"
#include "game/names.h"

namespace game {

// One of a row of tabs, which looks open while its page is shown. The part `tab` gives it both looks:
//
//   <use part="tab" name="Tab_Cafe" text="カフェ" click="OnTab(Cafe)"/>
class TabButton : public Component {
 public:
  // Opens the tab at a place in the row, an index or an enumerator, and closes the others.
  template <typename Place>
  static void Open(const std::vector<Ref<TabButton>>& row, Place place) {
    for (size_t i = 0; i < row.size(); ++i) row[i]->SetOpen(i == static_cast<size_t>(place));
  }

  // Opens or closes a single tab.
  void SetOpen(bool is_open);

 private:
  FIELDS(Ref<Object>, Open_, Closed_);
};

}  // namespace game
