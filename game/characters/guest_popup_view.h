#pragma once
// Tells of a guest who comes with an order.

#include <functional>
#include <string>

#include "engine/draw/label.h"
#include "state/cafe/cafe_define.h"
#include "state/names.h"

namespace game {

class UIPartAnimTexture;

// A banner that pops up with the guest's picture and name, stays for a moment and slides out. After the first
// one of each kind the player reads, as a café event of its own, what such guests are about.
class GuestPopupView : public Component {
 public:
  static void Describe(Description& d);

  // For a special guest or a VIP. It ends at once when `guest` goes, and then without `didEnd`.
  static void Create(Component& guest, CafeDefine::CustomerType type, const std::string& name,
                     uint64_t characterId, std::function<void()> didEnd);

 private:
  Routine Show(CafeDefine::CustomerType type, std::function<void()> didEnd);

  Ref<Object> Panel_;
  Ref<UIPartAnimTexture> CharaTex_;
  Ref<Label> Label_;
};

}  // namespace game
