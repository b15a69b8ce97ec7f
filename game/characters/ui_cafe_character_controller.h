#pragma once
// Who is in the café.

#include <map>

#include "game/characters/cafe_clerk.h"

namespace game {

class UICafeCharacterController : public Component {
 public:
  void Init(const CafeMapInfo& mapInfo) { map_ = &mapInfo; }

  // Puts the player's avatar and the clerks of his café deck on free squares, as many as there are. While
  // there is room, people, stoves and counters don't hide each other.
  void DeployClerk();
  // A clerk was tapped; by the master card.
  Event<uint64_t> DidClerkTap;
  // See CafeClerk. Nothing happens for a clerk who isn't there.
  void PlayTouchReaction(uint64_t cardId, bool isUpIntimacy, int intimacyLv, std::function<void()> didEnd);

 private:
  // Null if no square is free.
  CafeClerk* Add();
  bool IsInTheWay(Point place) const;

  const CafeMapInfo* map_ = nullptr;
  std::vector<Point> free_, taken_;
  std::map<uint64_t, Ref<CafeClerk>> clerks_;  // by master card
};

}  // namespace game
