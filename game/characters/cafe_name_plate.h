#pragma once
// Names and greetings over characters in the café.

#include <string>

#include "engine/draw/label.h"
#include "engine/draw/sprite.h"
#include "game/names.h"

namespace game {

class CafeCharacter;

// A name, and sometimes a greeting, over a character on the map. The plate is on the screen, not on the map:
// it follows its owner, keeps its size at any zoom, and is destroyed with the owner.
class CafeNamePlate : public Component {
 public:
  // The kind of owner, which sets the colour. Players also have a mark beside their names.
  enum class Whose { Player, Neighbour, SpecialCustomer, Vip };
  void Init(CafeCharacter& owner, Whose whose, const std::string& name, const std::string& greeting);
  // It is invisible until this is called.
  void Show();
  // Ends the greetings; the name stays.
  void StopGreeting();

  void OnAfterFrame(float delta) override;

 private:
  void ShowName(const std::string& name, Colour colour, bool is_marked);

  FIELDS(Ref<Object>, NameRoot_, MessageRoot_, SpriteIconFriend_);
  FIELDS(Ref<Sprite>, Plate_);
  FIELDS(Ref<Label>, NameLabel_, MessageLabel_);
  Ref<CafeCharacter> owner_;
  RoutineHandle talk_;
  int depth_ = 0;
  bool is_shown_ = false;
};

}  // namespace game
