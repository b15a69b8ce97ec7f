#include "game/figures/ui_avatar.h"

#include "engine/object/description.h"
#include "engine/ui/touch_area.h"

namespace game {

COMPONENT(UIAvatar)

UIAvatar& UIAvatar::Create(Object& place, const CharacterLook& look, std::function<void()> when_done) {
  Object& object = Object::Make("Avatar", &place);
  object.Add<Figure>();
  auto& avatar = object.Add<UIAvatar>();
  avatar.Init(look, std::move(when_done));
  return avatar;
}

void UIAvatar::EnableTouch(std::function<void()> did_touch) {
  GetOrAdd<TouchArea>().click.Set(std::move(did_touch));
}

void Cheer(PartAnimationManager& figure) {
  using enum PartAnimationDefine::ActionName;
  figure.PlayAction(Happy, Guard(&figure, [&figure] { figure.PlayAction(Stand); }));
}

}  // namespace game
