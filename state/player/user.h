#pragma once
// The player's account, status and hearts.

#include <cstdint>
#include <string>
#include <vector>

#include "base/event.h"
#include "base/ticks.h"
#include "wire/list.h"
#include "wire/structures/user_cafe.h"
#include "wire/symbols.h"
#include "wire/values.h"

namespace wire {
struct User;
struct UserAssist;
struct UserAssistableDetail;
struct UserBeginnerMissionPageCondition;
struct UserPolicy;
}  // namespace wire

namespace state {

class User {
 public:
  // The hearts that a puzzle costs. They come back by themselves, one every fifteen minutes.
  class Stamina {
   public:
    static constexpr int kMax = wire::values::Puzzle::StaminaMax;

    int value = 0;       // up to kMax
    int value_plus = 0;  // extra ones from the server
    bool IsMax() const { return value >= kMax; }
    // Whole seconds until all are back.
    int64_t SecondsUntilFull() const;

    // Adds the hearts that have come back; true if there were any. Call it each frame while hearts are
    // visible.
    bool Update();
    void Follow(const wire::User& user);

   private:
    base::DateTime full_;  // when all are back
  };

  // The effects of items that the player has used on the café.
  class Buff {
   public:
    // What is still to do to announce the last effect: nothing; wait until the item list is closed; or show
    // the café's button for running bonuses.
    enum class State { Normal = 0, WaitPopupClose = 1, WaitAppear = 2 };

    State state = State::Normal;
    std::vector<wire::UserCafeEffect> item_cafe;  // also those whose time is over

    void UpdateItemEffect(const wire::List<wire::UserCafeEffect>& effects);
  };

  // The values in the header, and those that they depend on.
  class Status {
   public:
    // Whether a new café level must be celebrated: Due once it is known, Queued while its screen waits.
    enum class Celebration { None = 0, Due = 1, Queued = 2 };

    std::string user_name;
    std::string user_token;  // friends find the player by it
    std::string cafe_name;
    std::string greeting;
    base::Event<> did_cafe_name_update;

    int64_t coin = 0;
    int64_t friend_point = 0;
    int64_t purchased_gem = 0;
    int64_t free_gem = 0;
    int64_t Gem() const { return purchased_gem + free_gem; }
    base::Event<int64_t, int64_t> did_coin_update;  // the new number, and what was added locally
    base::Event<int64_t> did_gem_update;
    base::Event<int64_t> did_friend_point_update;

    // --- the café's level ---
    Celebration celebration = Celebration::None;
    int cafe_level = 0;
    int shown_cafe_level = 0;  // the last one that the player has seen celebrated
    int highest_cafe_level = 0;
    int cafe_exp = 0;       // within the level
    int cafe_exp_next = 0;  // what the next level takes
    bool IsLevelUp() const { return shown_cafe_level < cafe_level; }
    float CafeExpShare() const;  // 0 to 1
    // Level or experience may have changed; false when a new level has been shown.
    base::Event<bool> did_exp_update;

    int space_expansion_count = 0;  // of the floor
    int add_dish_stock_count = 0;   // kinds of dishes that the stock holds beyond the first twenty
    User::Buff buff;

    // --- help for other players ---
    int help_count = 0;  // what is left today
    bool IsHelpable() const { return help_count > 0; }
    base::Event<> did_help_count_update;
    // Whether this card, or this cooking, has been helped since five in the morning.
    bool IsHelpedToday(wire::AnyId id, wire::Assistable type) const;

    // --- local changes, until the next reply ---
    void AddCoin(int64_t amount);
    void AddFreeGem(int64_t amount);
    void AddExp(int exp);
    void TutorialUpdateCoin(int64_t coin) { this->coin = coin; }
    void TutorialUpdateExpTable();

    // --- replies ---
    int replies = 0;  // how many have brought new coins and experience
    // At login. A level is celebrated only if the player hasn't seen that on this machine yet, and never on a
    // machine that is new to them.
    void BeginWith(const wire::User& user);
    // From all later replies.
    void Update(const wire::User& user);
    void UpdateHelpCount(int help_count);
    void UpdateAssistTodayList(const wire::UserAssistableDetail& detail);

   private:
    void TakePossessions(const wire::User& user);

    std::vector<uint64_t> today_card_ids_;
    std::vector<uint64_t> today_cooking_ids_;
    base::DateTime last_assist_time_;
  };

  bool is_login = false;
  wire::Id<wire::User> user_id;  // 0 before the login
  int64_t last_revision = 0;     // of the master data, in seconds since 1970, UTC
  int term_of_service_version = 0;
  bool must_read_terms = false;

  // The notebook with the missions for beginners. When it is full a party is due; after that it is over.
  enum class Notebook { Open, Full, Over };
  Notebook notebook = Notebook::Open;
  base::Event<> did_notebook_update;

  Status status;
  Stamina puzzle_stamina;

  // --- replies; null changes nothing, except in UpdateUserPolicy ---
  // From the login's reply.
  void BeginWith(const wire::User* user);
  // From all later replies.
  void Update(const wire::User* user);
  void UpdateHelpCount(const wire::UserAssist* assist);
  void UpdateUserPolicy(int version, const wire::UserPolicy* policy);
  void UpdateNotebook(const wire::UserBeginnerMissionPageCondition& page);
  void FillNotebook();  // its last mission is done
  void UpdateRevision(base::DateTime revision);

  // Saves that the player has seen the current level's celebration. Otherwise the next start repeats it.
  void SeeLevel() const;
};

}  // namespace state
