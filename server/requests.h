#pragma once
// The requests that the server answers, each by a function of its area's source file.

#include <functional>
#include <memory>
#include <unordered_map>

#include "server/player.h"
#include "wire/type.h"

namespace server {

class Accounts;

class Requests {
 public:
  // Takes a function that answers one request: `Reply Function(Player&, const Request&)`. It changes the
  // player's rows, or refuses.
  template <typename Function>
  void Add(Function function) {
    AddTyped(std::function(std::move(function)));
  }
  // Answers a request always with the same code.
  template <typename Request>
  void Refuse(ResponseCode code) {
    functions_[&wire::TypeOf<Request>()] = [code](Player&, const void*) -> wire::AnyRecord {
      server::Refuse(code);
    };
  }

  bool Knows(const wire::Type& request) const { return functions_.contains(&request); }
  // Answers a request that is known.
  wire::AnyRecord Answer(Player& player, const wire::Type& type, const void* request) const {
    return functions_.at(&type)(player, request);
  }
  // The same from inside the server.
  template <typename Request>
  void Make(Player& player, const Request& request) const {
    Answer(player, wire::TypeOf<Request>(), &request);
  }

 private:
  template <typename Reply, typename Request>
  void AddTyped(std::function<Reply(Player&, const Request&)> function) {
    functions_[&wire::TypeOf<Request>()] = [function = std::move(function)](Player& player,
                                                                            const void* request) {
      return wire::AnyRecord(
          std::make_shared<Reply>(function(player, *static_cast<const Request*>(request))));
    };
  }

  std::unordered_map<const wire::Type*, std::function<wire::AnyRecord(Player&, const void*)>> functions_;
};

// One for each area.
void AddAdventure(Requests& requests);
void AddAvatar(Requests& requests);
void AddBackup(Requests& requests, Accounts& accounts);
void AddCafe(Requests& requests);
void AddClerk(Requests& requests);
void AddCooking(Requests& requests);
void AddFurniture(Requests& requests);
void AddItem(Requests& requests);
void AddLoginBonus(Requests& requests);
void AddPuzzle(Requests& requests);
void AddReward(Requests& requests);
void AddTrayService(Requests& requests);
void AddTutorial(Requests& requests);
void AddUptension(Requests& requests);
void AddUser(Requests& requests);
// The areas whose screens aren't there yet.
void AddLater(Requests& requests);

}  // namespace server
