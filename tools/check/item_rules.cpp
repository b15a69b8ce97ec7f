// Costumes and items.

#include <algorithm>
#include <cstdint>
#include <map>
#include <set>
#include <utility>
#include <vector>

#include "tools/check/rules.h"
#include "wire/structures/master_avatar.h"
#include "wire/structures/master_cafe.h"
#include "wire/structures/master_events.h"
#include "wire/structures/master_items.h"

namespace tools {

void CheckCostumes(const Checked& check) {
  const auto& costumes = check.All<wire::AvatarCostume>();
  // Type and sort priority together make a shape. Its colours stay in the order of the table, so
  // colours[0] is the shape's first row.
  std::map<std::pair<int, int>, std::vector<Row<wire::AvatarCostume>>> shapes;  // the colours of each shape
  for (const auto& costume : costumes) {
    // Type 0 can't lead an id, so it is written as 6. Type 2 with id 20,000,007 gives slot 2 and
    // number 7; type 0 needs an id such as 60,000,012.
    const uint64_t slot = costume->_equipable_type ? static_cast<uint64_t>(costume->_equipable_type) : 6;
    const uint64_t number = uint64_t{costume->_id} % 10'000'000;
    if (uint64_t{costume->_id} / 10'000'000 != slot || number < 1 || number > 99) {
      check.Wrong(
          costume,
          "id is the slot (1 skin, 2 brows, 3 eyes, 4 mouth, 5 hair, 6 clothes) x 10,000,000 + 1 to 99");
    }
    shapes[{costume->_equipable_type, costume->_equipable_sort_priority}].push_back(costume);
  }
  for (const auto& [shape, colours] : shapes) {
    // However many colours are too many, the seventh alone is reported.
    if (colours.size() > 6) check.Wrong(colours[6], "the palette has six places");
    if (!colours[0]->_selectable_tutorial &&
        std::ranges::any_of(colours, [](const auto& c) { return c->_selectable_tutorial; })) {
      check.Wrong(colours[0], "the first colour of a shape must be free when another is");
    }
  }
  const auto& first = check.All<wire::AvatarCostumeDefault>();
  for (size_t i = 0; i < first.size(); ++i) {
    const auto& costume = *ById(costumes, first[i]->_avatar_costume_id);
    if (costume->_equipable_type != first[i]->_equipable_type || !costume->_selectable_tutorial) {
      check.Wrong(first[i], "another slot, or not free from the start");
    }
    // Rows 0 to 5 must carry the flag and have their own index as type; from row 6 on the flag
    // must be off and any type will do.
    if (first[i]->_first_equipped_flag != (i < 6) ||
        (i < 6 && first[i]->_equipable_type != static_cast<int>(i))) {
      check.Wrong(first[i], "the first six rows, and only they, are worn from the start: slots 0 to 5");
    }
  }
}

void CheckItems(const Checked& check) {
  const auto& puzzle = check.All<wire::ItemPuzzle>();
  CheckCounts(check, puzzle, &wire::ItemPuzzle::_id, 1, "the puzzle counts its items");
  if (puzzle.size() > 9) check.Wrong(puzzle[9], "at most nine");
  // Shared by the four calls of is_alone, so an id may not come back in another item table either.
  std::set<uint64_t> ids;
  const auto is_alone = [&](const auto& items) {
    for (const auto& item : items) {
      // insert() returns false in second if the id was there already. An item that fails the first
      // test is not entered in the set.
      if (item->_item_asset_id != uint64_t{item->_id} || !ids.insert(uint64_t{item->_id}).second) {
        check.Wrong(item, "item_asset_id equals id, and no other item has it");
      }
    }
  };
  is_alone(puzzle);
  is_alone(check.All<wire::ItemCafe>());
  is_alone(check.All<wire::ItemGachaTicket>());
  is_alone(check.All<wire::ItemBreakLimit>());
  const auto& cafe = check.All<wire::ItemCafe>();
  // At least one item of each of these kinds must exist. Kinds 1 and 2 are not asked for.
  for (const int kind : {0, 3, 4, 5, 6, 7}) {
    if (!Find(cafe, &wire::ItemCafe::_cafe_effectable_type, kind))
      check.Lacks<wire::ItemCafe>("no item of kind {}", kind);
  }
  const auto& points = check.All<wire::EventPoint>();
  for (const auto& item : cafe) {
    // For kind 3 the effect's id must be that of an EventPoint; for other kinds it is not looked
    // at here.
    if (item->_cafe_effectable_type == 3 && !ById(points, item->_cafe_effectable_id)) {
      check.Wrong(item, "cafe_effectable_id: no such EventPoint");
    }
  }
}

}  // namespace tools
