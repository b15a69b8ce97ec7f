#pragma once
// The chain as the player sees it: a line from food to food, and how many there are.

#include "engine/draw/sprite.h"
#include "game/names.h"
#include "state/puzzle/puzzle_removal.h"

namespace game {

class PuzzleFoodCreator;
class UIConnectionsCount;

class PuzzleChainLine : public Component {
 public:
  // The chain has another piece, or one less.
  void Show(const state::PuzzleModel& model);
  // The line goes on from one food to another, without a finger.
  void Join(const state::Piece& from, const state::Piece& to);
  // There is no chain any more: line, dots and number go.
  void Remove();
  // The same, but the number stays for so long, where the chain ended.
  void Finish(const state::Taken& taken, float seconds);
  // A number alone.
  void ShowCount(int count, Vec2 place, float seconds);

  // The line lies on the foods, however they roll: after the physics of each frame.
  void OnAfterFrame(float delta) override;

 private:
  void RemoveLine();

  FIELDS(Ref<PuzzleFoodCreator>, Foods_);
  FIELDS(Ref<Object>, Things_);  // where the line lies
  struct Link {
    state::Piece from, to;
  };
  std::vector<Link> links_;
  std::vector<Ref<Sprite>> pictures_;  // of the links, made once and used again
  Ref<UIConnectionsCount> number_;
};

}  // namespace game
