/*
 * Puts a character on a screen as an object of its own, without waiting for its pictures, and lets
 * it be tapped or cheer.
 */
#include "game/figures/placed_figure.h"

#include <utility>

#include "engine/object/description.h"
#include "engine/ui/touch_area.h"

namespace game {

COMPONENT(PlacedFigure)

PlacedFigure& PlacedFigure::Create(Object& place, const CharacterLook& look) {
  Object& object = Object::Make("Avatar", &place);
  // The Figure comes first, as Init works on it.
  object.Add<Figure>();
  auto& avatar = object.Add<PlacedFigure>();
  avatar.Init(look);
  return avatar;
}

void PlacedFigure::EnableTouch(std::function<void()> did_touch) {
  GetOrAdd<TouchArea>().click.Set(std::move(did_touch));
}

void Cheer(CharacterFigure& figure) {
  using enum CharacterActions::ActionName;
  figure.Start([&figure]() -> Routine {
    co_await figure.Perform(Happy);
    figure.PlayAction(Stand);
  });
}

}  // namespace game
