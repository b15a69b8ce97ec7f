#pragma once
// What the feature APIs have in common.
//
// Each is a namespace with a function for each thing that the server does for the player:
//
//   if (!co_await CustomerApi::Touch(order)) co_return;
//
// A function begins at once and never fails. Whoever awaits it goes on when the reply stands in the player's
// state and the player has read what there was to read; whoever doesn't needn't. Once the game has gone back
// to the title, nobody goes on. Main thread only.

#include <memory>
#include <utility>

#include "engine/routine/called.h"
#include "game/net/net_manager.h"
#include "wire/id.h"

// What functions here are told by its id.
namespace wire {
struct Adventure;
struct Card;
struct Dish;
struct Event;
struct Furniture;
struct ItemCafe;
struct Stage;
struct TutorialGacha;
struct User;
struct UserCafeDeck;
struct UserCafeFurniture;
struct UserCard;
struct UserCooking;
struct UserPresentbox;
}  // namespace wire

namespace game::api {

// The record for which a request was made; reads as absent if the server refused or sent none.
template <typename Reply>
class Answer {
 public:
  explicit Answer(const state::BRMResponse& reply)
      : code(reply.ResultCode()), record(code == 0 ? reply.Get<Reply>() : nullptr) {}

  int32_t code;  // 0 if the server has done it
  std::shared_ptr<Reply> record;

  explicit operator bool() const { return record != nullptr; }
  const Reply* operator->() const { return record.get(); }
};

// Whether the server has done it, and what there is to tell beyond that.
using engine::Outcome;
using engine::OutcomeOf;

// Sends a request. `co_await` gives its Answer, whatever the server says.
template <typename Reply, typename Request>
[[nodiscard]] OutcomeOf<Answer<Reply>> Ask(Request request, Cup cup = Cup::Shown) {
  return engine::Called<Answer<Reply>>([&](auto tell) {
    NetManager::Inst().StartTransmission(
        std::move(request), [tell](const state::BRMResponse& reply) { tell(Answer<Reply>(reply)); }, cup);
  });
}

// Sends a request of whose reply only one thing isn't in the player's state by itself: whether the server has
// done it.
template <typename Request>
Outcome Send(Request request, Cup cup = Cup::Shown) {
  return engine::Called<bool>([&](auto tell) {
    NetManager::Inst().StartTransmission(
        std::move(request), [tell](const state::BRMResponse& reply) { tell(reply.ResultCode() == 0); }, cup);
  });
}

}  // namespace game::api
