/*
 * Adds a character to a screen without waiting for its pictures, and lets it be tapped or cheer.
 */
#include "game/figures/ui_avatar.h"

#include "engine/object/description.h"
#include "engine/ui/touch_area.h"

namespace game {

COMPONENT(UIAvatar)

UIAvatar& UIAvatar::Create(Object& place, const CharacterLook& look) {
  Object& object = Object::Make("Avatar", &place);
  object.Add<Figure>();
  auto& avatar = object.Add<UIAvatar>();
  avatar.Init(look);
  return avatar;
}

void UIAvatar::EnableTouch(std::function<void()> did_touch) {
  GetOrAdd<TouchArea>().click.Set(std::move(did_touch));
}

void Cheer(PartAnimationManager& figure) {
  using enum PartAnimationDefine::ActionName;
  figure.Start([&figure]() -> Routine {
    // If another action comes first, the routine ends here, so Stand doesn't cut that action
    // short.
    co_await figure.Perform(Happy);
    figure.PlayAction(Stand);
  });
}

}  // namespace game
