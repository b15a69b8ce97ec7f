/*
 * Draws the chain as sprites stretched between neighbouring foods, with dots on the foods and a
 * number at the end. Show rebuilds the links from the puzzle's chain, while Join adds single links
 * to them. Both only record links and set dots; OnAfterFrame then places a sprite for each link at
 * the foods' current positions. Remove and Finish both clear the links, but differ in what becomes
 * of the number.
 */
#include "game/puzzle/puzzle_chain_line.h"

#include <cmath>
#include <numbers>

#include "engine/object/description.h"
#include "engine/ui/layouts.h"
#include "game/puzzle/chain_count.h"
#include "game/puzzle/puzzle_food_pool.h"

namespace game {

using Dot = PuzzleFood::Dot;

COMPONENT(PuzzleChainLine)

void PuzzleChainLine::Show(const state::Puzzle& puzzle) {
  RemoveLine();
  const state::Pieces& chain = puzzle.chain;
  const int count = state::CountItems(puzzle.chain);
  for (size_t i = 1; i < chain.size(); ++i) Join(chain[i - 1], chain[i]);
  // This has to follow the joins, because Join gives both ends a plain dot.
  if (chain.size() > 1 && count >= puzzle.food_big_chain_count) Foods_->Of(*chain.back()).SetDot(Dot::Gem);
  if (!number_) number_ = InstantiateAs<ChainCount>("puzzle/ChainCount", Things_.get());
  // Beside the last piece or, at the right edge, over it.
  constexpr float kSize = state::PuzzleRules::kPieceSize, kBeside = 0.6f * kSize;
  // The chain must hold at least one piece here. A single piece has no link and no dot, but gets
  // its number.
  const Vec2 last = chain.back()->place;
  number_->SetCountAndPos(count, last + Vec2{last.x > 320 - kSize ? 0 : kBeside, kBeside});
}

void PuzzleChainLine::Join(const state::Piece& from, const state::Piece& to, const Look& look) {
  links_.push_back({from, to, look.line});
  for (const state::Piece& food : {from, to}) Foods_->Of(*food).SetDot(Dot::Plain, look.dot);
}

void PuzzleChainLine::ShowCount(int count, Vec2 place, float seconds) {
  // The number isn't kept in number_, so Remove and Finish don't touch it.
  auto* number = InstantiateAs<ChainCount>("puzzle/ChainCount", Things_.get());
  number->SetCountAndPos(count, place);
  number->SetLastEffect(seconds);
}

void PuzzleChainLine::Remove() {
  RemoveLine();
  if (number_) number_->object().Destroy();
  number_ = nullptr;
}

void PuzzleChainLine::Finish(const state::Taken& taken, float seconds) {
  RemoveLine();
  if (number_) {
    number_->SetCountAndPos(taken.count, taken.last->place);
    number_->SetLastEffect(seconds);
  }
  // Only the reference is dropped, so the number can play its last effect while the next Show
  // creates a new one.
  number_ = nullptr;
}

void PuzzleChainLine::RemoveLine() {
  for (const Link& link : links_) {
    for (const state::Piece& food : {link.from, link.to}) Foods_->Of(*food).SetDot(Dot::None);
  }
  // The sprites are hidden, not destroyed, and OnAfterFrame switches on as many as there are
  // links.
  for (const auto& picture : pictures_) picture->object().SetActive(false);
  links_.clear();
}

void PuzzleChainLine::OnAfterFrame(float) {
  for (size_t i = 0; i < links_.size(); ++i) {
    if (i == pictures_.size()) {
      pictures_.emplace_back(InstantiateAs<Sprite>("puzzle/ChainLine", Things_.get()));
      // Read before SetPicture below can replace the picture that the first sprite was created
      // with.
      if (!usual_line_) usual_line_ = pictures_.front()->picture();
    }
    // From (100, 100) to (160, 180), the way is (60, 80): the sprite becomes 100 long, is centred
    // at (130, 140) and turned by about 53 degrees.
    const Vec2 from = Foods_->Of(*links_[i].from).Place(), way = Foods_->Of(*links_[i].to).Place() - from;
    Sprite& picture = *pictures_[i];
    picture.SetPicture(links_[i].line ? links_[i].line : usual_line_);
    picture.SetSize({way.Length(), picture.size().y});
    picture.object().SetPosition(from + way * 0.5f);
    picture.object().SetTurn({0, 0, std::atan2(way.y, way.x) * 180 / std::numbers::pi_v<float>});
    picture.object().SetActive(true);
  }
}

}  // namespace game
