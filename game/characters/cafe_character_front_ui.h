#pragma once
// Names and greetings over people in the café.

#include "engine/draw/label.h"
#include "state/names.h"

namespace game {

class CafeCharacterBase;

// A name plate. It stands on the screen, not on the map: it follows its owner there, keeps its size whatever
// the zoom, and goes with him.
class CafeCharacterFrontUI : public Component {
 public:
  enum class TypeCharacter { OwnerOtherAndFriend, OwnerNpc, CustomerFriend, CustomerOrder, CustomerVip };

  static void Describe(Description& d);

  void Init(CafeCharacterBase& target, TypeCharacter type, const std::string& name,
            const std::string& message);
  // Shows the name, and the greeting for some seconds, now and again. Before that nothing is seen.
  void ActionDisplayMessage();
  void ActiveMessage(bool on);

  void OnAfterFrame(float delta) override;

 private:
  Ref<CafeCharacterBase> target_;
  Ref<Object> NameRoot_, MessageRoot_;
  Ref<Label> NameLabel_, MessageLabel_;
  Ref<Object> SpriteIconFriend_;
  RoutineHandle talk_;
  int depth_ = 0;
  bool is_shown_ = false;
};

}  // namespace game
