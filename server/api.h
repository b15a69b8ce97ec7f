#pragma once
// Handles the game's requests: identifies the player, answers, and saves the changes. Any thread; requests
// are answered one at a time.

#include <atomic>
#include <cstdint>
#include <filesystem>
#include <functional>
#include <memory>
#include <mutex>
#include <optional>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

#include "server/answers/requests.h"
#include "server/store/accounts.h"
#include "server/store/data_folder.h"
#include "wire/api/account.h"
#include "wire/api/base.h"

namespace server {

class Api {
 public:
  struct Settings {
    std::filesystem::path database;  // empty: in memory
    std::function<base::DateTime()> now;
    // The last bytes on the disk are for those who play. A stranger could fill the rest with unused cafés.
    uintmax_t kept_free = 100'000'000;
  };
  Api(const Settings& settings, const Tables& tables);

  // Call these five only before the first call of Answer.
  Chance& chance() { return chance_; }
  Requests& requests() { return requests_; }
  // Calls `welcome` for each new player, after the gifts that everybody gets and earlier callbacks.
  void OnNewPlayer(std::function<void(Player&)> welcome) { welcomes_.push_back(std::move(welcome)); }
  // Calls `watch` after each request of a player that succeeds.
  void OnAnswer(std::function<void(const Player&)> watch) { watch_ = std::move(watch); }

  // Sends games with tables older than this revision back to the title, where they download the new ones.
  void ExpectTables(int64_t revision) { revision_ = revision; }

  // Returns the reply to a request with this path and form. Always returns a valid reply, whatever the input.
  std::string Answer(std::string_view path, std::string_view form);

  // The number of event points of a session's player; nothing if there is no such session.
  std::optional<int32_t> EventPoints(std::string_view session_token, wire::Id<wire::EventPoint> points);

  // Identifies this server's database (`GET /id`), so that games know which of their accounts belongs to it.
  const std::string& Id() const { return id_; }
  // Proves to a game that this server knows its account (`GET /id?account=…&question=…` returns both). Games
  // send an account's token only to such a server, because another one can repeat the id.
  std::string Prove(uint64_t account, std::string_view question);

  // While closed, nobody can log in.
  void CloseForMaintenance(bool closed);

 private:
  // A request as received.
  struct Question {
    const wire::Type& type;
    std::shared_ptr<void> request, prepared;
    wire::RequestBase common;
    std::string digest;  // of path and form
    base::DateTime now;
  };
  struct Outcome {
    ResponseCode code = ResponseCode::BaseSuccess;
    std::vector<wire::AnyRecord> records = {};  // the request's own
    std::string text = {};                      // the same as JSON; empty if not written yet
    std::string session_token = {};
    int64_t number = 0;  // expected in the game's next request
  };

  Outcome LogIn(const Question& question);  // account.cpp
  AccountKey GetOrMakeAccount(const wire::RequestAccountLogin& request, std::string& token,
                              base::DateTime now);
  Outcome AnswerPlayer(const Question& question);
  Outcome Run(const Question& question, const Session& session);
  static std::string Write(const Outcome& outcome, base::DateTime now);

  std::mutex one_at_a_time_;
  const std::function<base::DateTime()> now_;
  const uintmax_t kept_free_;
  std::vector<std::function<void(Player&)>> welcomes_;
  std::function<void(const Player&)> watch_;
  int64_t revision_ = 0;
  const Tables& tables_;
  Chance chance_;
  Database database_;
  Store store_;
  Accounts accounts_;
  const std::string id_ = accounts_.ServerId();
  Requests requests_;
  std::atomic<bool> closed_ = false;
  const DailyCopy copy_;  // declared last, so that it ends first
};

}  // namespace server
