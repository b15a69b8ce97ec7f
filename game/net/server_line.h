#pragma once
// The connection between the game and its server.

#include <chrono>
#include <cstdint>
#include <deque>
#include <functional>
#include <memory>
#include <string>
#include <utility>

#include "engine/object/component.h"
#include "game/names.h"
#include "state/reply/reply.h"
#include "wire/api/base.h"
#include "wire/symbols.h"

namespace engine {
class HttpConnection;
}

namespace game {

// Whether a request shows the turning cup, which also disables the buttons. Use it for requests that answer
// an action of the player.
enum class Cup { Hidden, Shown };

// Sends requests one at a time, in the order in which they were made. Each is completed before the next one
// is sent: the reply, any message to the player, then the caller's callback. If the connection fails, the
// player decides whether to try again, and no request is lost. Main thread only.
//
//   TheServerLine().StartTransmission(wire::RequestCookingSet{stove, dish}, [](const Reply& reply) { … });
class ServerLine : public Component {
 public:
  using Callback = std::function<void(const state::Reply&)>;

  static constexpr int32_t kPlatform = static_cast<int32_t>(wire::Platform::Android);

  // Sends a request, or queues it behind others. A successful reply is in the player's state before the
  // callback is called. The callback also gets refusals after which the game can continue, once the player
  // has read the message. It isn't called after the game has returned to the title.
  template <typename Request>
  void StartTransmission(Request request, Callback callback = {}, Cup cup = Cup::Shown) {
    Send({.request = std::make_shared<Request>(std::move(request)),
          .callback = std::move(callback),
          .cup = cup});
  }

  // The connection has failed: asks the player whether to try again. False means that the game is returning
  // to the title, so the caller must drop its work.
  enum class Trouble { NoAnswer, UselessAnswer, NoKey };
  Outcome AskToRetry(Trouble trouble = Trouble::NoAnswer);
  // The same for a routine without work to drop: it continues if the player tries again, otherwise it ends.
  Routine Retry();
  // Returns to the title. All requests are ignored until the next login, even if the old scene still makes
  // some.
  void GoTitle();
  // Forgets the session and all requests. Their callbacks aren't called.
  void Reset();

  // The full address of one of the server's pages.
  std::string PageUrl(const wire::AnyRecord& page) const;
  const std::string& SessionToken() const { return session_token_; }

  // The small overlay for requests, and the large one for changes of scenes, which hides the small one.
  void ShowRequestCup(bool on);
  void ShowSceneCup(bool on);

  // The functions that this class needs from the rest of the game. They are set at the start, or by tests.
  struct Surroundings {
    // Puts the player's id and the revision of the master data into a request.
    std::function<void(wire::RequestBase& common)> sign;
    // Writes a good reply into the player's state.
    std::function<void(const state::Reply& reply)> apply_reply;
    std::function<void(bool on)> show_request_cup, show_scene_cup;
    std::function<Outcome(std::string question)> ask;  // a yes-no question
    std::function<Outcome(std::string message)> tell;  // done once the player has closed it
    std::function<void()> reboot;
    std::chrono::seconds patience{20};  // how long to wait for a reply
    std::function<Routine()> travel;    // makes each reply as late as on a slow connection
  };
  Surroundings surroundings;

  void OnCreate() override;

 private:
  struct Transmission {
    wire::AnyRecord request;
    Callback callback;
    Cup cup;
    wire::RequestBase common = {};
  };
  using Job = std::shared_ptr<const Transmission>;
  using Reply = std::shared_ptr<const state::Reply>;

  void Send(Transmission transmission);
  // Completes the requests in the queue, until it is empty.
  Routine Run();
  // Sends once and waits for the reply; null if the line failed.
  RoutineOf<Reply> Exchange(Job job);
  // Updates the player's state and calls the callback. False if one of them threw an exception, which is
  // logged: the state may then hold only a part of the reply.
  bool Apply(const Transmission& job, const state::Reply& reply);
  void ForgetSession();
  void TakeTokens(const state::Reply& reply);
  // Shows the player the message for a result code, if any. False if the game must return to the title.
  RoutineOf<bool> HandleError(int32_t code);

  std::deque<Job> queue_;  // the first one is being sent
  std::shared_ptr<HttpConnection> line_;
  std::string session_token_;
  std::string api_token_;
  int resets_ = 0;
  bool is_leaving_ = false;  // from GoTitle to the next login
  bool shows_request_cup_ = false;
  bool shows_scene_cup_ = false;
};

ServerLine& TheServerLine();

// The message for a result code: the master data's text or, if it has none, a built-in one.
std::string GetErrorMessage(int32_t code);

}  // namespace game
