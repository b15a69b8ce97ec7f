#pragma once
// Counts what players do, for missions, titles and festivals.
//
// Call Did where the deed is saved, not where a request is parsed. Then it counts however it came about, and
// refused or repeated requests count nothing:
//
//   Did(player, Deed::Cook, cooking._dish_id);
//   Did(player, Deed::WinFood, food, count);
//   Did(player, Deed::Score, stage, 1, score);
//
// It can be called for every player involved in a request, for example for both new friends. Rewards of the
// player who sent the request arrive with its reply; others get theirs with their own next deed, or when they
// open their missions.

#include <cstdint>

#include "server/store/player.h"

namespace server {

// Each deed has its own `what`. It happens once per call unless `times` is explained. Most numbers are those
// of wire::MissionWay.
enum class Deed : int32_t {
  // Kitchen; `what` is the dish.
  Cook = 1,             // a cooking is taken off the stove, whatever its number of dishes
  CookForStock = 2,     // the same, if dishes of it go into stock
  RaiseGrade = 4,       // `reached`: the new grade
  Serve = 3,            // `times`: dishes eaten from trays
  ServeFromStock = 30,  // `times`: dishes put on trays from stock

  // Puzzle; `what` is the stage.
  Play = 6,      // played to its end
  Score = 5,     // `reached`: the score of one game
  UseSkill = 7,  // `times`: in one game
  UseBomb = 10,  // `times`: in one game
  TakeItem = 8,  // `what` is the item
  WinFood = 9,   // `what` is the food; `times`: how many of it

  // Staff; `what` is the card's id in the table Card.
  RaiseCard = 15,      // `times`: levels gained; `reached`: the new level
  RaiseIntimacy = 19,  // the same
  RaiseTalent = 31,    // counts for titles, not for missions
  Touch = 20,          // the player's own staff

  // The café and the player; `what` is unused except for furniture and draws.
  RaiseCafe = 12,  // `times`: levels gained; `reached`: the new level
  NameCafe = 13,
  Rearrange = 11,       // the café is saved with a change
  PlaceFurniture = 29,  // `what` is the furniture; `times`: pieces that weren't there before
  DressUp = 27,         // the avatar is saved
  BeginDay = 25,        // the first login of a day
  Draw = 26,            // `what` is the draw, in the table of draws; not the one in the first steps

  // Finished orders; `what` is the guest, in the table of its kind.
  ServeTakeout = 16,
  ServeSpecial = 17,
  ServeVip = 18,

  // Friends; `what` is the other player.
  Visit = 14,
  AskToBeFriends = 21,
  BecomeFriends = 22,  // call it for both
  HelpCook = 23,  // at a stove. This and the next also count as HelpEither, which must not be passed to Did
  HelpStaff = 24,
  HelpEither = 28,
};

// `reached` is the score or level that was reached, if the deed has one. Missions may require a minimum.
void Did(Player& player, Deed deed, wire::AnyId what = 0, int32_t times = 1, int32_t reached = 0);

// --- for requests ---

// Sends the rewards for everything that is finished. Call it after a deed before listing presents.
void FinishMissions(Player& player);
// Begins the missions of a new day if there is one. What guests ate during the night still belongs to the
// previous day, so book that and call FinishMissions first.
void BeginMissionDay(Player& player);
// Deletes the progress of a festival's missions.
void ForgetMissions(Player& player, wire::Id<wire::Event> festival);

}  // namespace server
