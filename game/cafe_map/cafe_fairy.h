#pragma once
// Fairies that show up around the café.

#include "engine/object/component.h"
#include "game/names.h"

namespace game {

// A place where a fairy appears from time to time.
class CafeFairy : public Component {
 public:
  FIELDS(int, Group_) = 0;  // those of one group appear together

  // Fades a new fairy in, of a random kind.
  void Appear();
  // Fades the fairy out, if there is one.
  void Vanish();

 private:
  Ref<Object> fairy_;
};

// Shows the fairies below its object, one group after the other, for ten seconds each.
class CafeFairies : public Component {
 public:
  // There are no fairies while the player edits the layout. Afterwards the last group is back.
  void SetEditMode(bool is_edit);

  void OnStart() override { flying_ = Start(Fly()); }

 private:
  Routine Fly();

  RoutineHandle flying_;
  int group_ = 0;  // on show
};

}  // namespace game
