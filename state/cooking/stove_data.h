#pragma once
// The stoves of a café and what cooks on them.

#include <cstdint>
#include <memory>
#include <vector>

#include "base/ticks.h"

namespace game {

// One cooking, as the server reported it.
class CookData {
 public:
  CookData(uint64_t uniqueId, uint64_t cookId, base::DateTime endCookTime, int count)
      : UniqueID(uniqueId), CookId(cookId), EndCookTime(endCookTime), Count(count) {}

  uint64_t UniqueID;  // by which requests name it
  uint64_t CookId;    // the dish
  base::DateTime EndCookTime;
  int Count;  // dishes that it yields

  bool IsCookEnd() const;
  // Done, whatever the time.
  void ForceCookEnd() { forced_ = Forced::End; }
  // Goes on, whatever the time.
  void ForceCookContinue() { forced_ = Forced::Continue; }

 private:
  enum class Forced { No, End, Continue };
  Forced forced_ = Forced::No;
};

// One placed stove. The first of its cookings is on the fire, the others wait for their turn.
class StoveData {
 public:
  StoveData(uint64_t furnitureId, uint32_t uniqueIndex, uint64_t serverUniqueIndex, int maxCookReserv)
      : FurnitureID(furnitureId),
        UniqueIndex(uniqueIndex),
        ServerUniqueIndex(serverUniqueIndex),
        MaxCookReservs(maxCookReserv) {}

  uint64_t FurnitureID;
  uint32_t UniqueIndex;        // ClientUniqueId of the placed item
  uint64_t ServerUniqueIndex;  // its ServerUniqueId
  int MaxCookReservs;          // how many may wait

  const std::vector<std::shared_ptr<CookData>>& CookList() const { return cook_list_; }
  int CookListCount() const { return static_cast<int>(cook_list_.size()); }
  // The one on the fire; null for a cold stove.
  std::shared_ptr<CookData> NowCooking() const { return cook_list_.empty() ? nullptr : cook_list_.front(); }

  bool IsCook() const;          // something isn't done yet
  bool IsCookComplete() const;  // something is done and waits to be taken off
  bool IsCookReserv() const { return !cook_list_.empty(); }
  bool IsUseAllReserv() const { return CookListCount() > MaxCookReservs; }
  // Until one more cooking could begin.
  base::Span GetWaitTime() const;

  void AddCook(std::shared_ptr<CookData> data) { cook_list_.push_back(std::move(data)); }
  // Takes over news of a cooking, or adds it.
  void UpdateCook(const CookData& cooking);
  // A cooking was taken off; one that isn't there any more does no harm.
  void RemoveCook(uint64_t uniqueId);
  void ClearCookList() { cook_list_.clear(); }

 private:
  std::vector<std::shared_ptr<CookData>> cook_list_;
};

}  // namespace game
