#include "state/cooking/stove_data.h"

#include <algorithm>

#include "state/common/server_time.h"

namespace game {

bool CookData::IsCookEnd() const {
  if (forced_ != Forced::No) return forced_ == Forced::End;
  return DateTimeNow() >= EndCookTime;
}

bool StoveData::IsCook() const {
  return std::ranges::any_of(cook_list_, [](const auto& cooking) { return !cooking->IsCookEnd(); });
}

bool StoveData::IsCookComplete() const {
  return std::ranges::any_of(cook_list_, [](const auto& cooking) { return cooking->IsCookEnd(); });
}

base::Span StoveData::GetWaitTime() const {
  if (cook_list_.empty()) return {};
  return std::max(cook_list_.back()->EndCookTime - DateTimeNow(), base::Span{});
}

void StoveData::RemoveCook(uint64_t uniqueId) {
  std::erase_if(cook_list_, [uniqueId](const auto& cooking) { return cooking->UniqueID == uniqueId; });
}

void StoveData::UpdateCook(const CookData& cooking) {
  for (const auto& known : cook_list_) {
    if (known->UniqueID != cooking.UniqueID) continue;
    *known = cooking;
    return;
  }
  AddCook(std::make_shared<CookData>(cooking));
}

}  // namespace game
