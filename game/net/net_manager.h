#pragma once
// The one road between the game and its server.

#include <chrono>
#include <deque>
#include <functional>
#include <memory>
#include <string>

#include "engine/object/component.h"
#include "game/names.h"
#include "state/reply/brm_response.h"
#include "wire/api/base.h"
#include "wire/symbols.h"

namespace engine {
class HttpConnection;
}

namespace game {

// The cup that turns on the screen while a request is on its way, and keeps the player from pressing buttons:
// for what answers the player's own action.
enum class Cup { Hidden, Shown };

// Sends requests one at a time, in the order in which they were made, and carries each to its end before the
// next begins: the reply, then what the player must be told about it, then the caller's callback. When the
// line fails the player decides whether to try again; nothing is lost meanwhile. Main thread only.
//
//   NetManager::Inst().StartTransmission(wire::RequestCookingSet{stove, dish}, [](const BRMResponse& reply) {
//   … });
class NetManager : public Component {
 public:
  using Callback = std::function<void(const state::BRMResponse&)>;

  static constexpr int32_t kPlatform = static_cast<int32_t>(wire::SymbolDefine::Platform::Android);

  static NetManager& Inst();

  // Sends a request, or queues it behind those on their way. By the time of the callback a good reply stands
  // in the player's state. It also gets replies whose result code lets the game go on, after the player has
  // read the message; it is never called once the game has gone back to the title.
  template <typename Request>
  void StartTransmission(Request request, Callback callback = {}, Cup cup = Cup::Shown) {
    Send({.request = std::make_shared<Request>(std::move(request)),
          .callback = std::move(callback),
          .cup = cup});
  }

  // The line has failed: asks whether to try again, until the player has decided. False: the game is on its
  // way back to the title, so drop your own work.
  enum class Trouble { NoAnswer, UselessAnswer };
  Outcome AskToRetry(Trouble trouble = Trouble::NoAnswer);
  // The same for a routine that has nothing to drop: it goes on if the player wants to try again, else it
  // ends.
  Routine Retry();
  // Back to the title. The scene that is left may still make requests; none goes out before the next login.
  void GoTitle();
  // Forgets the session and everything on its way; no reply to it arrives any more.
  void Reset();

  // The full address of one of the server's pages.
  std::string PageUrl(const wire::AnyRecord& page) const;
  const std::string& SessionToken() const { return session_token_; }

  // The small overlay of a request and the large one of a change of scenes, which hides the small one.
  void DisplayTransmitWheel(bool on);
  void DisplayLoadingWheel(bool on);

  // What the transport needs from the rest of the game, which fills this in at the start; tests answer
  // themselves.
  struct Surroundings {
    // Puts the player's id and the revision of the master data into a request.
    std::function<void(wire::RequestBase& common)> sign;
    // Writes a good reply into the player's state.
    std::function<void(const state::BRMResponse& reply)> apply_reply;
    std::function<void(bool on)> show_connecting, show_loading;
    std::function<Outcome(std::string question)> ask;  // yes or no
    std::function<Outcome(std::string message)> tell;  // once the player has closed it
    std::function<void()> reboot;
    std::chrono::seconds patience{20};  // with a server that says nothing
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
  using Reply = std::shared_ptr<const state::BRMResponse>;

  void Send(Transmission transmission);
  // Carries what is in the queue to its end, until that is empty.
  Routine Run();
  // Sends once and waits for the reply; null if the line failed.
  RoutineOf<Reply> Exchange(Job job);
  void ForgetSession();
  void TakeTokens(const state::BRMResponse& reply);
  // Tells the player what there is to tell about a result code. False: the game has to go back to the title.
  RoutineOf<bool> HandleError(int32_t code);

  std::deque<Job> queue_;  // the first one is on its way
  std::shared_ptr<HttpConnection> line_;
  std::string session_token_;
  std::string api_token_;
  int resets_ = 0;
  bool is_leaving_ = false;  // from GoTitle to the next login
  bool connecting_ = false;
  bool loading_ = false;
};

// What the player reads about a result code: the master data's words if it has any, else our own.
std::string GetErrorMessage(int32_t code);

}  // namespace game
