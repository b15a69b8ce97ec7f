#pragma once
// The common parts of the feature APIs.
//
// Each API is a namespace with a function for each thing that the server does for the player:
//
//   if (!co_await CustomerApi::Touch(order)) co_return;
//
// A function sends its request at once, and may be awaited. The caller then continues when the reply is in
// the player's state and the player has closed any message about it. It doesn't continue if the game returns
// to the title. Main thread only.

#include <cstdint>
#include <memory>
#include <utility>

#include "engine/routine/called.h"
#include "game/net/server_line.h"
#include "wire/id.h"

// Types whose ids are parameters of these functions.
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

// The record that was requested; absent if the server refused or sent none.
template <typename Reply>
class Answer {
 public:
  explicit Answer(const state::Reply& reply)
      : code(reply.ResultCode()), record(code == 0 ? reply.Find<Reply>() : nullptr) {}

  int32_t code;  // 0 if the server has done it
  std::shared_ptr<Reply> record;

  explicit operator bool() const { return record != nullptr; }
  const Reply* operator->() const { return record.get(); }
};

// `co_await` gives true if the server has done it, or the value of an OutcomeOf.
using engine::Outcome;
using engine::OutcomeOf;

// Sends a request. `co_await` gives its Answer, also if the server refused.
template <typename Reply, typename Request>
[[nodiscard]] OutcomeOf<Answer<Reply>> Ask(Request request, Cup cup = Cup::Shown) {
  return engine::Called<Answer<Reply>>([&](auto tell) {
    TheServerLine().StartTransmission(
        std::move(request), [tell](const state::Reply& reply) { tell(Answer<Reply>(reply)); }, cup);
  });
}

// Sends a request whose whole reply goes into the player's state. `co_await` gives true if the server has
// done it.
template <typename Request>
Outcome Send(Request request, Cup cup = Cup::Shown) {
  return engine::Called<bool>([&](auto tell) {
    TheServerLine().StartTransmission(
        std::move(request), [tell](const state::Reply& reply) { tell(reply.ResultCode() == 0); }, cup);
  });
}

}  // namespace game::api
