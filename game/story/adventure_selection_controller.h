#pragma once
// The answers between which a story lets the player choose.

#include <functional>
#include <string>
#include <vector>

#include "engine/draw/panel.h"
#include "engine/ui/button.h"
#include "engine/ui/grid.h"
#include "game/names.h"

namespace game {

class AdventureSelectionView : public Component {
 public:
  static void Describe(Description& d);
  void CreateItems(const std::vector<std::string>& labels, const std::function<void(int)>& select);

 private:
  Ref<Panel> Panel_;
  Ref<Object> FirstItem_;  // the others are its copies
  Ref<Grid> Grid_;
};

class AdventureSelectionController : public Component {
 public:
  static void Describe(Description& d);
  // `did_select` is told the number of the answer, from 0; then the list goes.
  static AdventureSelectionController& Create(const std::vector<std::string>& labels,
                                              std::function<void(int)> did_select);

 private:
  void Select(int index);

  Ref<AdventureSelectionView> View_;
  std::function<void(int)> did_select_;
};

}  // namespace game
