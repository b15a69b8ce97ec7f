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
  int SetMaxPage(int listCount, int objectNumInPage);
  // Reads the page off how far the first grid of cards has moved.
  void UpdatePage(const Object* frontObject);

 private:
  Ref<Grid> Grid_;
  Ref<Panel> Panel_;
  Ref<Label> labelPage_;
  int max_page_ = 0;
};

}  // namespace game
