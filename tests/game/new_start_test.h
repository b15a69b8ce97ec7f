#pragma once
// Most replies update only a part of what the game knows. Whatever the player does, the game must then know
// what a new start would load.

#include <functional>
#include <memory>
#include <set>
#include <string>
#include <utility>

#include "game/api/download_api.h"
#include "game/startup/loading_progress.h"
#include "game/startup/player_data_loading.h"
#include "tests/game/player_at_home_test.h"

namespace game {

class NewStartTest : public PlayerAtHomeTest {
 protected:
  using Facts = std::set<std::string>;

  explicit NewStartTest(std::function<void(server::Api&)> adjust) : PlayerAtHomeTest(std::move(adjust)) {
    ServerLine::Surroundings& around = TheServerLine().surroundings;
    around.ask = around.tell = [](std::string) -> Outcome { co_return true; };
  }

  // What the game knows, without numbers that are given anew, and without estimates that the next reply
  // replaces.
  virtual Facts Know() const = 0;

  // Forgets everything and loads it again.
  virtual void Start() {
    state::ThePlayer().Reset();
    TheServerLine().Reset();
    Await(AccountApi::Login(state::SavedLogin::account_token, std::stoull(state::SavedLogin::account_id)));
    Await(DownloadApi::GetList());
    Await(RequestAllPlayerData(std::make_shared<LoadingProgress>()));
  }

  // What the game doesn't know, or knows wrongly. Then it continues with what it has known.
  std::string Errors() {
    const Facts known = Know();
    const state::Player player = state::ThePlayer();
    Start();
    const Facts loaded = Know();
    state::ThePlayer() = player;
    std::string errors;
    for (const std::string& fact : known) errors += loaded.contains(fact) ? "" : "\n  wrong: " + fact;
    for (const std::string& fact : loaded) errors += known.contains(fact) ? "" : "\n  missing: " + fact;
    return errors;
  }

  // Runs the game until the server has answered, without letting time pass.
  template <typename Result>
  static Result Await(api::OutcomeOf<Result> outcome) {
    const base::DateTime now = TheClock().WallClock();
    StepUntil([&] {
      SetNow(now);
      return outcome.IsThere();
    });
    return outcome.Value();
  }
};

}  // namespace game
