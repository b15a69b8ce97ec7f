#include "game/figures/ui_avatar.h"

#include "engine/object/description.h"
#include "engine/ui/touch_area.h"

namespace game {

COMPONENT(UiAvatar)

UiAvatar& UiAvatar::Create(Object& place, const CharacterLook& look, std::function<void()> didEnd) {
  Object& object = Object::Make("Avatar", &place);
  object.Add<Figure>();
  auto& avatar = object.Add<UiAvatar>();
  avatar.Init(look, std::move(didEnd));
  return avatar;
}

void UiAvatar::EnableTouch(std::function<void()> didTouch) {
  GetOrAdd<TouchArea>().click.Set(std::move(didTouch));
}

void Cheer(PartAnimAnimMng& figure) {
  using enum PartAnimDefine::EActionName;
  figure.PlayAction(Happy, Guard(&figure, [&figure] { figure.PlayAction(Stand); }));
}

}  // namespace game
