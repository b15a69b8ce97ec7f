#pragma once
// Names and greetings over people in the café.

#include "engine/draw/label.h"
#include "engine/draw/sprite.h"
#include "game/names.h"

namespace game {

class CafeCharacterBase;

// A name plate. It stands on the screen, not on the map: it follows its owner there, keeps its size whatever
// the zoom, and goes with him. What he says can be read as long as he is seen.
class CafeCharacterFrontUI : public Component {
 public:
  enum class TypeCharacter { OwnerOtherAndFriend, OwnerNpc, CustomerFriend, CustomerOrder, CustomerVip };

  void Init(CafeCharacterBase& target, TypeCharacter type, const std::string& name,
            const std::string& message);
  // Shows the name, and the greeting for some seconds, now and again. Before that nothing is seen.
  void ActionDisplayMessage();
  void ActiveMessage(bool on);

  void OnAfterFrame(float delta) override;

 private:
  void ShowName(const std::string& name, Colour colour, bool is_marked);

  FIELDS(Ref<Object>, NameRoot_, MessageRoot_, SpriteIconFriend_);
  FIELDS(Ref<Sprite>, Plate_);
  FIELDS(Ref<Label>, NameLabel_, MessageLabel_);
  Ref<CafeCharacterBase> target_;
  RoutineHandle talk_;
  int depth_ = 0;
  bool is_shown_ = false;
};

}  // namespace game
