#pragma once
// The picture of the chain: a line from food to food, and their number.

#include <vector>

#include "engine/draw/sprite.h"
#include "game/names.h"
#include "state/puzzle/puzzle_removal.h"

namespace game {

class ChainCount;
class PuzzleFoodPool;

class PuzzleChainLine : public Component {
 public:
  // Updates it after a piece was added or removed.
  void Show(const state::Puzzle& puzzle);
  // Extends the line from one food to another, without a finger. It looks as usual where `look` has no
  // picture.
  struct Look {
    PicturePtr line, dot;
  };
  void Join(const state::Piece& from, const state::Piece& to, const Look& look = {});
  // Removes the line, the dots and the number.
  void Remove();
  // The same, but the number stays for `seconds` at the end of the chain.
  void Finish(const state::Taken& taken, float seconds);
  // Shows a number without a line.
  void ShowCount(int count, Vec2 place, float seconds);

  // Runs after the physics, so that the line follows the rolling foods.
  void OnAfterFrame(float delta) override;

 private:
  void RemoveLine();

  FIELDS(Ref<PuzzleFoodPool>, Foods_);
  FIELDS(Ref<Object>, Things_);  // the parent of the line
  struct Link {
    state::Piece from, to;
    PicturePtr line;  // null: the usual one
  };
  std::vector<Link> links_;
  PicturePtr usual_line_;
  std::vector<Ref<Sprite>> pictures_;  // of the links; reused
  Ref<ChainCount> number_;
};

}  // namespace game
