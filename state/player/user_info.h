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

namespace wire {
struct User;
struct UserAssist;
struct UserAssistableDetail;
struct UserBeginnerMissionPageCondition;
struct UserPolicy;
}  // namespace wire

namespace state {

class UserInfo {
 public:
  // What a puzzle costs. Hearts come back by themselves, one every fifteen minutes.
  class Stamina {
   public:
    static constexpr int kMax = 5;

    int value = 0;       // up to Max
    int value_plus = 0;  // what the server has given beyond
    bool IsMax() const { return value >= kMax; }
    // Whole seconds until all are back.
    int64_t NextSecond() const;

    // Lets those come back whose time has come; call it each frame while hearts are on show. True if one did.
    bool Update();
    void UpdateData(const wire::User& user);

   private:
    base::DateTime full_;  // when all are back
  };

  // What works in the café because the player used an item.
  class Buff {
   public:
    // How far the player has been told of the last one: the item list is still open; then it is closed, and
    // the café's button for running bonuses must appear.
    enum class State { Normal = 0, WaitPopupClose = 1, WaitAppear = 2 };

    State state = State::Normal;
    std::vector<wire::UserCafeEffect> item_cafe;  // also those whose time is over

    void UpdateItemEffect(const wire::List<wire::UserCafeEffect>& effects);
  };

  // What the header shows, and what it depends on.
  class Status {
   public:
    // Whether a new level of the café still has to be celebrated: it is known, then its screen waits for a
    // quiet moment.
    enum class Celebration { None = 0, Due = 1, Queued = 2 };

    std::string user_name;
    std::string user_token;  // by which friends find the player
    std::string cafe_name;
    std::string greeting;
    base::Event<> did_cafe_name_update;

    int64_t coin = 0;
    int64_t friend_point = 0;
    int64_t purchased_gem = 0;
    int64_t free_gem = 0;
    int64_t Gem() const { return purchased_gem + free_gem; }
    base::Event<int64_t, int64_t> did_coin_update;  // now, and what was added on this side
    base::Event<int64_t> did_gem_update;
    base::Event<int64_t> did_friend_point_update;

    // --- the café's level ---
    Celebration celebration = Celebration::None;
    int cafe_level = 0;
    int shown_cafe_level = 0;  // up to which the player has seen all celebrations
    int highest_cafe_level = 0;
    int cafe_exp = 0;       // within the level
    int cafe_exp_next = 0;  // what the next level takes
    bool IsLevelUp() const { return shown_cafe_level < cafe_level; }
    float CafeExpShare() const;  // 0 to 1
    // Level or experience may have changed; false when a new level has been shown.
    base::Event<bool> did_exp_update;

    int space_expansion_count = 0;  // of the floor
    int add_dish_stock_count = 0;   // kinds of dishes that the stock holds beyond the first twenty
    UserInfo::Buff buff;

    // --- help for other players ---
    int help_count = 0;  // what is left today
    bool IsHelpable() const { return help_count > 0; }
    base::Event<> did_help_count_update;
    // Whether this card, or this piece of furniture, has been helped since five in the morning.
    bool IsHelpedToday(uint64_t id, wire::SymbolDefine::Assistable type) const;

    // --- on this side, until the server says how it is ---
    void AddCoin(int64_t amount);
    void AddFreeGem(int64_t amount);
    void AddExp(int exp);
    void TutorialUpdateCoin(int64_t coin) { this->coin = coin; }
    void TutorialUpdateExpTable();

    // --- replies ---
    // The first word on the player. Levels that he has seen celebrated on this machine aren't celebrated
    // again, nor is any on a machine that is new to him.
    void UpdateData(const wire::User& user);
    // Every later one.
    void Update(const wire::User& user);
    void UpdateHelpCount(int help_count);
    void UpdateAssistTodayList(const wire::UserAssistableDetail& detail);

   private:
    void TakePossessions(const wire::User& user);

    std::vector<uint64_t> today_clerk_ids_;
    std::vector<uint64_t> today_furniture_ids_;
    base::DateTime last_assist_time_;
  };

  bool is_login = false;
  uint64_t user_id = 0;       // 0 before the login
  int64_t last_revision = 0;  // of the master data, in seconds since 1970-01-01 09:00
  int term_of_service_version = 0;
  bool must_read_terms = false;

  // The notebook with the missions of the first days. Once it is full a party is due; when the player has
  // seen that, it is over.
  enum class Notebook { Open, Full, Over };
  Notebook notebook = Notebook::Open;
  base::Event<> did_notebook_update;

  Status user_status;
  Stamina puzzle_stamina;

  // --- replies; an absent record says nothing ---
  // What the login says of the player.
  void UpdateData(const wire::User* user);
  // What any later reply says.
  void Update(const wire::User* user);
  void UpdateHelpCount(const wire::UserAssist* assist);
  void UpdateUserPolicy(int version, const wire::UserPolicy* policy);
  void UpdateNotebook(const wire::UserBeginnerMissionPageCondition& page);
  void FillNotebook();  // its last mission is done
  void UpdateRevision(base::DateTime revision);

  // The player has seen the present level celebrated to the end. Whoever quits before sees it again.
  void SeeLevel() const;
};

}  // namespace state
