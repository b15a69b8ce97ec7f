#pragma once
// The requests that the server answers, each with a function in the source file of its subject.

#include <functional>
#include <memory>
#include <mutex>
#include <unordered_map>
#include <utility>

#include "server/store/player.h"
#include "wire/type.h"

namespace server {

class Accounts;

class Requests {
 public:
  // Adds a function that answers one type of request: `Reply Function(Player&, const Request&)`. It changes
  // the player's rows, or refuses.
  template <typename Function>
  void Add(Function function) {
    AddTyped(std::function(std::move(function)));
  }
  // The same for requests with slow work that needs no player: `Prepared Prepare(const Request&)` does that
  // work on any thread, while other requests are answered; `Reply Function(Player&, const Request&, const
  // Prepared&)` does the rest.
  template <typename Prepare, typename Function>
  void Add(Prepare prepare, Function function) {
    AddPrepared(std::function(std::move(prepare)), std::move(function));
  }
  // Always answers a type of request with this code.
  template <typename Request>
  void Refuse(ResponseCode code) {
    functions_[&wire::TypeOf<Request>()] = {
        .answer = [code](Player&, const void*, const void*) -> wire::AnyRecord { server::Refuse(code); }};
  }

  bool Knows(const wire::Type& request) const { return functions_.contains(&request); }
  // Does the work that needs no player. Returns null if there is none, or the type is unknown.
  std::shared_ptr<void> Prepare(const wire::Type& type, const void* request) const {
    const auto known = functions_.find(&type);
    return known != functions_.end() && known->second.prepare ? known->second.prepare(request) : nullptr;
  }
  // Answers a request. Its type must be known and prepared.
  wire::AnyRecord Answer(Player& player, const wire::Type& type, const void* request,
                         const void* prepared) const {
    return functions_.at(&type).answer(player, request, prepared);
  }
  // Makes a request from inside the server.
  template <typename Request>
  void Make(Player& player, const Request& request) const {
    const wire::Type& type = wire::TypeOf<Request>();
    Answer(player, type, &request, Prepare(type, &request).get());
  }

 private:
  struct Functions {
    std::function<std::shared_ptr<void>(const void* request)> prepare = {};
    std::function<wire::AnyRecord(Player&, const void* request, const void* prepared)> answer;
  };

  template <typename Reply, typename Request>
  void AddTyped(std::function<Reply(Player&, const Request&)> function) {
    functions_[&wire::TypeOf<Request>()] = {
        .answer = [function = std::move(function)](Player& player, const void* request, const void*) {
          return wire::AnyRecord(
              std::make_shared<Reply>(function(player, *static_cast<const Request*>(request))));
        }};
  }
  template <typename Prepared, typename Request, typename Function>
  void AddPrepared(std::function<Prepared(const Request&)> prepare, Function function) {
    functions_[&wire::TypeOf<Request>()] = {
        .prepare =
            [prepare = std::move(prepare)](const void* request) {
              return std::make_shared<Prepared>(prepare(*static_cast<const Request*>(request)));
            },
        .answer =
            [function = std::move(function)](Player& player, const void* request, const void* prepared) {
              auto reply = function(player, *static_cast<const Request*>(request),
                                    *static_cast<const Prepared*>(prepared));
              return wire::AnyRecord(std::make_shared<decltype(reply)>(std::move(reply)));
            }};
  }

  std::unordered_map<const wire::Type*, Functions> functions_;
};

// One function for each subject.
void AddAdventure(Requests& requests);
void AddAvatar(Requests& requests);
void AddBackup(Requests& requests, Accounts& accounts, std::mutex& of_accounts);
void AddCafe(Requests& requests);
void AddClerk(Requests& requests);
void AddCooking(Requests& requests);
void AddEventPoint(Requests& requests);
void AddFriends(Requests& requests);
void AddFurniture(Requests& requests);
void AddGacha(Requests& requests);
void AddItem(Requests& requests);
void AddLoginBonus(Requests& requests);
void AddMissions(Requests& requests);
void AddOrderHelps(Requests& requests);
void AddOrders(Requests& requests);
void AddPurchase(Requests& requests, Accounts& accounts);
void AddPuzzle(Requests& requests);
void AddReward(Requests& requests);
void AddShare(Requests& requests);
void AddTakeout(Requests& requests);
void AddTrayService(Requests& requests);
void AddTutorial(Requests& requests);
void AddUptension(Requests& requests);
void AddUser(Requests& requests);
void AddVisits(Requests& requests);

}  // namespace server
