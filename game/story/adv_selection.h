#pragma once
// The answers between which a story lets the player choose.

#include <functional>
#include <string>
#include <vector>

#include "engine/draw/panel.h"
#include "engine/ui/button.h"
#include "engine/ui/grid.h"
#include "state/names.h"

namespace game {

class AdvSelectionView : public Component {
 public:
  static void Describe(Description& d);
  void CreateItems(const std::vector<std::string>& labels, const std::function<void(int)>& select);

 private:
  Ref<Panel> Panel_;
  Ref<Object> FirstItem_;  // the others are its copies
  Ref<Grid> Grid_;
};

class AdvSelectionController : public Component {
 public:
  static void Describe(Description& d);
  // `didSelect` is told the number of the answer, from 0; then the list goes.
  static AdvSelectionController& Create(const std::vector<std::string>& labels,
                                        std::function<void(int)> didSelect);

 private:
  void Select(int index);

  Ref<AdvSelectionView> View_;
  std::function<void(int)> didSelect_;
};

}  // namespace game
