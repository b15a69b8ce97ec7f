#pragma once
// The state of the player, as the server's replies have left it.

#include <memory>

namespace state {

class Adventures;
class Avatar;
class Cafe;
class Decks;
class Events;
class FoodStock;
class Friends;
class Inventory;
class PresentBox;
class PuzzleStages;
class Schedule;
class TutorialProgress;
class User;
class VisitedCafe;

// The root of the player's state. No member is ever null. Replies update them and screens read them; screens
// must not keep copies. Main thread only.
struct Player {
  // Resets everything before another player logs in. Members that were copied before keep the old state.
  void Reset();

  std::shared_ptr<User> user;
  std::shared_ptr<Decks> decks;
  std::shared_ptr<Avatar> avatar;
  std::shared_ptr<PresentBox> present_box;
  std::shared_ptr<Inventory> inventory;
  std::shared_ptr<Cafe> cafe;
  std::shared_ptr<FoodStock> foods;
  std::shared_ptr<PuzzleStages> stages;
  std::shared_ptr<Adventures> adventures;
  std::shared_ptr<Friends> friends;
  std::shared_ptr<VisitedCafe> visit;
  std::shared_ptr<TutorialProgress> tutorial;
  std::shared_ptr<Schedule> schedule;
  std::shared_ptr<Events> events;

 private:
  friend Player& ThePlayer();

  Player();
};

// The player on this machine.
Player& ThePlayer();

}  // namespace state
