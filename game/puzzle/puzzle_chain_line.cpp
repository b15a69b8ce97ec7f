#include "game/puzzle/puzzle_chain_line.h"

#include <numbers>

#include "engine/object/description.h"
#include "engine/ui/layouts.h"
#include "game/puzzle/puzzle_food_creator.h"
#include "game/puzzle/ui_connections_count.h"

namespace game {

using Dot = UIFoodObject::Dot;

COMPONENT(PuzzleChainLine)
void PuzzleChainLine::Describe(Description& d) {
  d.Fields<&PuzzleChainLine::Foods_, &PuzzleChainLine::Things_>();
}

void PuzzleChainLine::Show(const PuzzleModel& model) {
  RemoveLine();
  chain_ = model.SelectFoodData;
  const int count = model.GetSelectPlusCount();
  if (chain_.size() > 1) {
    for (const Piece& food : chain_) Foods_->Of(*food).SetDot(Dot::Plain);
    if (count >= model.FoodBigChainCount) Foods_->Of(*chain_.back()).SetDot(Dot::Jewel);
  }
  if (!number_) number_ = InstantiateAs<UIConnectionsCount>("Prefabs/Puzzle/ConnectionsCount", Things_.get());
  // Beside the last piece, or over it at the right edge.
  constexpr float kSize = PuzzleDefine::DPieceSize, kBeside = 0.6f * kSize;
  const Vec2 last = chain_.back()->place;
  number_->SetCountAndPos(count, last + Vec2{last.x > 320 - kSize ? 0 : kBeside, kBeside});
}

void PuzzleChainLine::Remove() {
  RemoveLine();
  if (number_) number_->object().Destroy();
  number_ = nullptr;
}

void PuzzleChainLine::Finish(const Taken& taken, float seconds) {
  RemoveLine();
  if (number_) {
    number_->SetCountAndPos(taken.count, taken.last->place);
    number_->SetLastEffect(seconds);
  }
  number_ = nullptr;
}

void PuzzleChainLine::RemoveLine() {
  for (const Piece& food : chain_) Foods_->Of(*food).SetDot(Dot::None);
  for (const auto& link : links_) link->object().SetActive(false);
  chain_.clear();
}

void PuzzleChainLine::OnAfterFrame(float) {
  for (size_t i = 1; i < chain_.size(); ++i) {
    if (i > links_.size()) {
      links_.emplace_back(InstantiateAs<Sprite>("GraphicsResource/2d/Materials/Line", Things_.get()));
    }
    const Vec2 from = Foods_->Of(*chain_[i - 1]).Place(), way = Foods_->Of(*chain_[i]).Place() - from;
    Sprite& link = *links_[i - 1];
    link.SetSize({way.Length(), link.size().y});
    link.object().SetPosition(from + way * 0.5f);
    link.object().SetTurn({0, 0, std::atan2(way.y, way.x) * 180 / std::numbers::pi_v<float>});
    link.object().SetActive(true);
  }
}

}  // namespace game
