#pragma once
// Fairies that show up around the café.

#include "engine/object/component.h"
#include "game/names.h"

namespace game {

// A place where a fairy appears from time to time.
class CafeFairy : public Component {
 public:
  FIELDS(int, Group_) = 0;  // those of one group appear together

  // A new one fades in, of any kind.
  void Appear();
  // It fades out and goes, if there is one.
  void Vanish();

 private:
  Ref<Object> fairy_;
};

// Lets the fairies below its object appear for ten seconds, one group after the other.
class CafeFairyController : public Component {
 public:
  // They keep away while the player arranges the café.
  void SetEditMode(bool is_edit);

  void OnStart() override { flying_ = Start(Fly()); }

 private:
  Routine Fly();

  RoutineHandle flying_;
};

}  // namespace game
