#pragma once
// Small labels of lists.

#include "engine/draw/label.h"
#include "engine/draw/panel.h"
#include "engine/ui/grid.h"
#include "state/names.h"

namespace game {

// "2/5": the page at which a list of cards stands.
class Page : public Component {
 public:
  static void Describe(Description& d);

  // The number of pages, also kept; an empty list keeps the one before.
  int SetMaxPage(int list_count, int object_num_in_page);
  // Reads the page off how far the first grid of cards has moved.
  void UpdatePage(const Object* front_object);

 private:
  Ref<Grid> Grid_;
  Ref<Panel> Panel_;
  Ref<Label> LabelPage_;
  int max_page_ = 0;
};

}  // namespace game
