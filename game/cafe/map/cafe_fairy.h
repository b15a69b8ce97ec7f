#pragma once
// Fairies that show up around the café.

#include "engine/object/component.h"
#include "state/names.h"

namespace game {

// A place where a fairy appears from time to time.
class CafeFairy : public Component {
 public:
  static void Describe(Description& d);

  int Group = 0;  // those of one group appear together

  // A new one fades in, of any kind, and fades out and goes again.
  void Appear();
  void Vanish();

 private:
  Ref<Object> fairy_;
};

// Lets the fairies below its object appear for ten seconds, one group after the other.
class CafeFairyController : public Component {
 public:
  void OnEnable() override { Start(Fly()); }

 private:
  Routine Fly();
};

}  // namespace game
