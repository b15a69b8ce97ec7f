#pragma once
// What the server does with a request of the game: finds out who asks, has it answered, and makes the answer
// last. Any thread; one request after the other.

#include <atomic>
#include <functional>
#include <mutex>
#include <string>
#include <string_view>

#include "server/answers/requests.h"
#include "server/store/accounts.h"
#include "wire/api/account.h"
#include "wire/api/base.h"

namespace server {

class Api {
 public:
  struct Settings {
    std::filesystem::path database;  // empty: in memory
    std::function<base::DateTime()> now;
  };
  Api(const Settings& settings, const Tables& tables);

  // All four before the first call of Answer only.
  Chance& chance() { return chance_; }
  Requests& requests() { return requests_; }
  // `welcome` is done with each new player, after the gifts that everybody gets and what was asked for
  // before.
  void OnNewPlayer(std::function<void(Player&)> welcome) { welcomes_.push_back(std::move(welcome)); }

  // Games that fetched their tables before this revision are sent back to the title, where they get new ones.
  void ExpectTables(int64_t revision) { revision_ = revision; }

  // The reply to a request with this path and form. Whatever comes in, an answer goes out.
  std::string Answer(std::string_view path, std::string_view form);

  // How many points of a festival the player of a session has; nothing if there is no such session.
  std::optional<int32_t> EventPoints(std::string_view session_token, wire::Id<wire::EventPoint> points);

  // By which games know whose account they have: `GET /id`. It lasts as long as the database.
  const std::string& Id() const { return id_; }

  // From then on nobody can log in.
  void CloseForMaintenance(bool closed);

 private:
  // A request as it came in.
  struct Question {
    const wire::Type& type;
    std::shared_ptr<void> request, prepared;
    wire::RequestBase common;
    std::string digest;  // of all of it
    base::DateTime now;
  };
  struct Outcome {
    ResponseCode code = ResponseCode::BaseSuccess;
    std::vector<wire::AnyRecord> records = {};  // the request's own ones
    std::string text = {};                      // the same, written down; empty if they aren't yet
    std::string session_token = {};
    int64_t number = 0;  // for the game's next request
  };

  Outcome LogIn(const Question& question);  // account.cpp
  AccountKey FindOrMakeAccount(const wire::RequestAccountLogin& request, std::string& token,
                               base::DateTime now);
  Outcome AnswerPlayer(const Question& question);
  Outcome Run(const Question& question, const Session& session);
  static std::string Write(const Outcome& outcome, base::DateTime now);

  std::mutex one_at_a_time_;
  std::function<base::DateTime()> now_;
  std::vector<std::function<void(Player&)>> welcomes_;
  int64_t revision_ = 0;
  const Tables& tables_;
  Chance chance_;
  Database database_;
  Store store_;
  Accounts accounts_;
  const std::string id_ = accounts_.ServerId();
  Requests requests_;
  std::atomic<bool> closed_ = false;
};

}  // namespace server
