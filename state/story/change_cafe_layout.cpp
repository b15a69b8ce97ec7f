/*
 * Picks the tutorial's chair by walking a new café's default furniture in table order and taking
 * the first piece whose category is Chair.
 */
#include "state/story/change_cafe_layout.h"

#include "state/cafe/furniture_info.h"
#include "state/tables/master.h"
#include "wire/structures/master_cafe.h"
#include "wire/structures/master_furniture.h"

namespace state {

uint64_t ChangeCafeLayout::TargetChairId() {
  for (const auto& row : master::Table<wire::CafeFurnitureDefault>()) {
    if (FurnitureInfo::CategoryOf(row._furniture_id) == CafeDefine::FurnitureCategory::Chair) {
      return row._furniture_id;
    }
  }
  return 0;
}

}  // namespace state
