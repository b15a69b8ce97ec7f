#pragma once
// What a player wants to know of a dish before he cooks it.

#include "engine/draw/label.h"
#include "state/names.h"

namespace game {

class CuisineData;
struct SpecialEfficacy;

// The labels that tell it, as part of a screen. What the clerks add stands in another colour.
struct CuisineFacts {
  Ref<Label> LblCuisineName, LblPrice, LblCreateCount, LblCreateTime, LblCuisinePossession;

  static void Describe(Description& d);
  void Show(const CuisineData& dish, const SpecialEfficacy& clerks) const;
};

}  // namespace game
