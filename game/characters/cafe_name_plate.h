#pragma once
// Names and greetings over people in the café.

#include "engine/draw/label.h"
#include "engine/draw/sprite.h"
#include "game/names.h"

namespace game {

class CafeCharacterBase;

// A name, and now and again a greeting, over somebody on the map. The plate stands on the screen itself: it
// follows its owner, keeps its size whatever the zoom, and goes with him.
class CafeNamePlate : public Component {
 public:
  // Whose it is decides its colour; players have a mark beside their names, too.
  enum class Whose { Player, Neighbour, SpecialCustomer, Vip };
  void Init(CafeCharacterBase& owner, Whose whose, const std::string& name, const std::string& greeting);
  // Before this nothing is seen.
  void Show();
  // The name stays.
  void StopGreeting();

  void OnAfterFrame(float delta) override;

 private:
  void ShowName(const std::string& name, Colour colour, bool is_marked);

  FIELDS(Ref<Object>, NameRoot_, MessageRoot_, SpriteIconFriend_);
  FIELDS(Ref<Sprite>, Plate_);
  FIELDS(Ref<Label>, NameLabel_, MessageLabel_);
  Ref<CafeCharacterBase> owner_;
  RoutineHandle talk_;
  int depth_ = 0;
  bool is_shown_ = false;
};

}  // namespace game
