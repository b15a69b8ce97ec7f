/*
 * Sends the requests around a puzzle game, from paying for the start to reporting the result.
 * Start, Continue and RecoverPuzzleStamina report a spend to analytics, but only once the server
 * has accepted, so a refused payment is not counted.
 */
#include "game/api/puzzle_api.h"

#include <utility>

#include "game/net/analytics.h"
#include "state/tables/master.h"
#include "wire/structures/master_puzzle.h"

namespace game::PuzzleApi {

using Analytics::SendSpend;
using Analytics::SpendCategory;

Outcome Start(wire::Id<wire::Stage> stage, std::string items) {
  if (!co_await Send(wire::RequestPuzzleStart{stage, std::move(items)})) co_return false;
  const auto* row = state::master::Find<wire::Stage>(stage);
  // The cost comes from the local stage table. If the stage has no row there, the spend is
  // reported as 0 and the start still succeeds.
  SendSpend(SpendCategory::PuzzleStamina, "体力消費", row ? row->_cost : 0);
  co_return true;
}

OutcomeOf<std::shared_ptr<wire::ResponsePuzzleResult>> Result(wire::RequestPuzzleResult result) {
  const auto reply = co_await Ask<wire::ResponsePuzzleResult>(std::move(result));
  co_return reply.record;
}

Outcome Continue() {
  if (!co_await Send(wire::RequestPuzzleContinuePuzzle{})) co_return false;
  SendSpend(SpendCategory::Gem, "パズル時間延長");
  co_return true;
}

Outcome SetPuzzleCard(wire::Id<wire::UserCard> card) {
  return Send(wire::RequestPuzzleSetPuzzleCard{card});
}

Outcome GetPuzzle(Cup cup) {
  return Send(wire::RequestPuzzleGet{}, cup);
}

Outcome RecoverPuzzleStamina() {
  if (!co_await Send(wire::RequestPuzzleRecoverPuzzleStamina{})) co_return false;
  SendSpend(SpendCategory::Gem, "パズル体力回復");
  co_return true;
}

}  // namespace game::PuzzleApi
