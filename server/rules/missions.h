#pragma once
// What players do, for whoever counts it: missions, titles, festivals.
//
// Say it where the deed is booked, not where a request is read; then it doesn't matter by which way it came,
// and a refused or repeated request counts nothing:
//
//   Did(player, Deed::Cook, cooking._dish_id);
//   Did(player, Deed::WinFood, food, count);
//   Did(player, Deed::Score, stage, 1, score);
//
// It may be said of each player of a request, so both are told of a new friendship. What the asking one
// finishes by it lies in the present box at once, and the reply tells of it by itself; the others hear of
// theirs with their own next deed, or look at their missions.

#include <cstdint>

#include "server/store/player.h"

namespace server {

// Each with its `what`. They happen once at a time, unless `times` is explained. Most numbers are those of
// SymbolDefine::MissionClearWay.
enum class Deed : int32_t {
  // Kitchen: the dish.
  Cook = 1,             // a cooking is taken off the stove, however many dishes it gave and wherever they go
  CookForStock = 2,     // the same, when dishes of it go into stock
  RaiseGrade = 4,       // `reached`: the new grade
  Serve = 3,            // times: dishes eaten from counters
  ServeFromStock = 30,  // times: dishes set out from stock

  // Puzzle: the stage.
  Play = 6,      // to its end
  Score = 5,     // `reached`: the points of one play
  UseSkill = 7,  // times: in one play
  UseBomb = 10,  // times: in one play
  TakeItem = 8,  // the item instead of the stage
  WinFood = 9,   // the food instead of the stage; times: how many of it

  // Staff: the card, by its number in the table Card.
  RaiseCard = 15,      // times: levels gained; `reached`: the new level
  RaiseIntimacy = 19,  // the same
  RaiseTalent = 31,    // titles know it, missions don't
  Touch = 20,          // one's own staff

  // The café and its owner: nothing, but for furniture.
  RaiseCafe = 12,  // times: levels gained; `reached`: the new level
  NameCafe = 13,
  Rearrange = 11,       // the café is saved, and something in it has changed
  PlaceFurniture = 29,  // the furniture; times: pieces that weren't there before
  DressUp = 27,         // the avatar is saved
  BeginDay = 25,        // the first login of a day
  Draw = 26,            // the draw in the table of draws; not the one of the first steps

  // Orders that are finished: the guest, by the table of its kind.
  ServeTakeout = 16,
  ServeSpecial = 17,
  ServeVip = 18,

  // Friends: the other player.
  Visit = 14,
  AskToBeFriends = 21,
  BecomeFriends = 22,  // said of both
  HelpCook = 23,       // at a stove. This and the next also count as HelpEither, which nobody says
  HelpStaff = 24,
  HelpEither = 28,
};

// `reached` is the height to which the deed came, where it has one: missions may ask for a least score or
// level.
void Did(Player& player, Deed deed, uint64_t what = 0, int32_t times = 1, int32_t reached = 0);

// --- for whoever answers requests ---

// Sends the rewards of all that is done. Whoever lists presents after a deed does it first.
void FinishMissions(Player& player);
// Begins the missions of a new day, if one has come. What guests ate in the night still belongs to yesterday:
// book and finish that first.
void BeginMissionDay(Player& player);
// What was done for a festival's missions counts no more.
void ForgetMissions(Player& player, wire::Id<wire::Event> festival);

}  // namespace server
