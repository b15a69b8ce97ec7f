#include "state/puzzle/puzzle_chain.h"

#include <algorithm>
#include <bit>

namespace game {

using namespace PuzzleDefine;

namespace {

// A set of pieces of a heap, as bits in its order.
using Set = uint64_t;

constexpr Set Only(size_t i) {
  return Set{1} << i;
}

template <typename Call>
void ForEach(Set set, Call call) {
  for (; set; set &= set - 1) call(static_cast<size_t>(std::countr_zero(set)));
}

bool LeadsTo(const PuzzleModel& model, const kFood& from, const kFood& to) {
  return CheckFoodRange(from, to) && CheckConnectionConditions(model, from, to);
}

// The longest way through a heap, a piece after its neighbour; the first in the heap's order. Heaps may be so
// tangled that trying all ways takes a tenth of a second, so it remembers what is left of each.
class LongestWay {
 public:
  // `next`: where each piece of the heap leads.
  explicit LongestWay(const std::vector<Set>& next) : next_(next), length_(next.size() << next.size()) {}

  std::vector<size_t> Find() {
    std::vector<size_t> way;
    Set rest = Only(next_.size()) - 1;
    for (Set choice = rest; choice; choice = next_[way.back()] & rest) {
      size_t first = 0;
      int longest = 0;
      ForEach(choice, [&](size_t piece) {
        const int length = From(piece, rest & ~Only(piece));
        if (length > longest) longest = length, first = piece;
      });
      way.push_back(first);
      rest &= ~Only(first);
    }
    return way;
  }

 private:
  // How many pieces a way from this one can have through the rest of the heap.
  int From(size_t piece, Set rest) {
    uint8_t& length = length_[rest * next_.size() + piece];
    if (length > 0) return length;
    int more = 0;
    ForEach(next_[piece] & rest, [&](size_t next) { more = std::max(more, From(next, rest & ~Only(next))); });
    return length = static_cast<uint8_t>(1 + more);
  }

  const std::vector<Set>& next_;
  std::vector<uint8_t> length_;  // by rest and piece; 0: not known yet
};

// What the finger can draw through a heap: its longest way, or a large one whole.
Pieces WayThrough(const PuzzleModel& model, const Pieces& heap) {
  if (heap.size() > DMaxGuideSearchCount) return heap;
  std::vector<Set> next(heap.size());
  for (size_t from = 0; from < heap.size(); ++from) {
    for (size_t to = 0; to < heap.size(); ++to) {
      if (from != to && LeadsTo(model, *heap[from], *heap[to])) next[from] |= Only(to);
    }
  }
  Pieces way;
  for (const size_t piece : LongestWay(next).Find()) way.push_back(heap[piece]);
  return way;
}

}  // namespace

bool CheckFoodRange(const kFood& one, const kFood& other, float distance) {
  return (one.place - other.place).Length() <= distance * (one.Size() + other.Size());
}

bool CheckConnectionConditions(const PuzzleModel& model, const kFood& same, const kFood& other,
                               bool checkIdOn) {
  bool may_begin = false;
  for (const EConnectionConditions condition : other.data.ConnectionConditions) {
    switch (condition) {
      case EConnectionConditions::Null:
        break;
      case EConnectionConditions::Ng:
        return false;
      case EConnectionConditions::IdOk:
        if (checkIdOn && same.data.DropId != other.data.DropId) return false;
        break;
      case EConnectionConditions::FirstOk:
        may_begin = true;
        break;
      case EConnectionConditions::FirstOnly:
        if (model.isSelected()) return false;
        break;
      case EConnectionConditions::Connection7Type:
        if (model.SelectFoodData.size() < 6) return false;
        break;
    }
  }
  return may_begin || &same != &other;
}

bool CanSelect(const PuzzleModel& model, const Piece& food) {
  if (!model.isGameStart || (model.CountsChains() && model.GameModeCount == 0)) return false;
  if (!model.isSelected()) return CheckConnectionConditions(model, *food, *food);
  const kFood& last = *model.SelectFoodData.back();
  return !model.IsSelected(food) && CheckConnectionConditions(model, last, *food) &&
         CheckFoodRange(last, *food);
}

Piece GetTouchKouhoObject(const PuzzleModel& model, Vec2 place) {
  const auto fits = [kind = model.SelectIndexNo()](const kFood& food) {
    return kind == -1 || food.indexNo == kind;
  };
  const auto touched = std::ranges::find_if(
      model.FoodsData, [&](const Piece& food) { return (food->place - place).Length() <= food->Size() / 2; });
  const Piece under = touched == model.FoodsData.end() ? nullptr : *touched;
  if (under && fits(*under)) return under;
  float nearest = under ? DFoodHojoDistance : DPuzzleViewFirstLineDistance;
  Piece meant = under;
  for (const Piece& food : model.FoodsData) {
    const float distance = (food->place - place).Length();
    if (distance >= nearest || !fits(*food) || model.IsSelected(food)) continue;
    nearest = distance;
    meant = food;
  }
  return meant;
}

void GetPickUpStartPointRange(const PuzzleModel& model, Pieces& found) {
  found.assign(model.SelectFoodData.rbegin(), model.SelectFoodData.rend());
  if (found.empty()) return;
  const kFood& first = *found.back();
  const bool is_bom = found.front()->IsBom();
  const auto reach = [&](const kFood& from) {
    for (const Piece& food : model.FoodsData) {
      if (!is_bom && !first.data.CheckConnectionId(food->data)) continue;
      if (CheckFoodRange(from, *food) && CheckConnectionConditions(model, from, *food, !is_bom) &&
          std::ranges::find(found, food) == found.end())
        found.push_back(food);
    }
  };
  const size_t chain = found.size();
  reach(*found.front());
  if (is_bom) return;
  for (size_t i = chain; i < found.size(); ++i) reach(*found[i]);
}

Pieces GetGuidePickUp(const PuzzleModel& model) {
  Pieces best;
  Pieces pool = model.FoodsData;
  while (!pool.empty()) {
    // What hangs together; a bomb belongs to it, but leads no further.
    Pieces heap{pool.front()};
    pool.erase(pool.begin());
    for (size_t i = 0; i < heap.size(); ++i) {
      const Piece from = heap[i];
      if (!from->IsFood()) continue;
      std::erase_if(pool, [&](const Piece& food) {
        const bool joins = LeadsTo(model, *from, *food);
        if (joins) heap.push_back(food);
        return joins;
      });
    }
    if (heap.size() < DFoodDelLowestCount || heap.size() <= best.size()) continue;
    Pieces way = WayThrough(model, heap);
    if (way.size() >= DFoodDelLowestCount && way.size() > best.size()) best = std::move(way);
  }
  return best;
}

void GetLineConnectPath(kLineFoodArray& baseFood, Pieces& food) {
  std::erase_if(food, [&](const Piece& near) {
    if (!CheckFoodRange(*baseFood.Food, *near)) return false;
    baseFood.Child.push_back(std::make_unique<kLineFoodArray>(near, &baseFood));
    return true;
  });
  for (const auto& child : baseFood.Child) GetLineConnectPath(*child, food);
}

}  // namespace game
