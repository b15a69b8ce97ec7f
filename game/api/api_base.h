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
//
// Some still take callbacks, after their arguments. Where the server refuses, some callbacks are told so and
// others are never called: each function says which.

#include <functional>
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

using Done = std::function<void()>;
using DidSucceed = std::function<void(bool is_ok)>;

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

// Sends a request and calls `handle` with the whole reply.
template <typename Request, typename Handle>
Outcome Transmit(Request request, Handle handle, bool is_show_connecting = true) {
  return engine::Called<bool>([&](auto tell) {
    NetManager::Inst().StartTransmission(
        std::move(request),
        [handle = std::move(handle), tell](const state::BRMResponse& reply) {
          handle(reply);
          tell(reply.ResultCode() == 0);
        },
        is_show_connecting);
  });
}

// Sends a request and calls `handle` with the Answer.
template <typename Reply, typename Request, typename Handle>
Outcome Send(Request request, bool is_show_connecting, Handle handle) {
  return Transmit(
      std::move(request),
      [handle = std::move(handle)](const state::BRMResponse& reply) { handle(Answer<Reply>(reply)); },
      is_show_connecting);
}

// Sends a request whose reply is in the player's state by itself.
template <typename Request>
Outcome Send(Request request, bool is_show_connecting = true) {
  return Transmit(
      std::move(request), [](const state::BRMResponse&) {}, is_show_connecting);
}

// Sends a request. `co_await` gives its Answer, whatever the server says.
template <typename Reply, typename Request>
[[nodiscard]] auto Ask(Request request, bool is_show_connecting = true) {
  return engine::Called<Answer<Reply>>(
      [&](auto answer) { Send<Reply>(std::move(request), is_show_connecting, answer); });
}

// Sends a request whose reply is in the player's state by itself, and calls back whatever the server says.
template <typename Request>
Outcome Send(Request request, bool is_show_connecting, Done did_end) {
  return Transmit(
      std::move(request),
      [did_end = std::move(did_end)](const state::BRMResponse&) {
        if (did_end) did_end();
      },
      is_show_connecting);
}

// The same, and tells whether the server has done it.
template <typename Request>
Outcome Send(Request request, bool is_show_connecting, DidSucceed did_end) {
  return Transmit(
      std::move(request),
      [did_end = std::move(did_end)](const state::BRMResponse& reply) {
        if (did_end) did_end(reply.ResultCode() == 0);
      },
      is_show_connecting);
}

// For whoever still has a callback: calls it when the outcome is there.
template <typename Result>
Outcome Then(OutcomeOf<Result> outcome, Done did_end) {
  co_await outcome;
  did_end();
  co_return true;
}

template <typename... Params, typename... Args>
void Tell(const std::function<void(Params...)>& callback, Args&&... args) {
  if (callback) callback(std::forward<Args>(args)...);
}

}  // namespace game::api
