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
struct UserPolicy;
}  // namespace wire

namespace game {

class UserInfo {
 public:
  // What a puzzle costs. Hearts come back by themselves, one every fifteen minutes.
  class Stamina {
   public:
    static constexpr int Max = 5;

    int Value = 0;      // up to Max
    int ValuePlus = 0;  // what the server has given beyond
    bool IsMax() const { return Value >= Max; }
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
    // How far the player has been told of the last one: the item list is still open; it is closed and the
    // café's button for it must appear.
    enum class EState { Normal = 0, WaitPopupClose = 1, WaitAppear = 2 };

    EState State = EState::Normal;
    std::vector<wire::UserCafeEffect> ItemCafe;  // also those whose time is over

    void UpdateItemEffect(const wire::List<wire::UserCafeEffect>& effects);
  };

  // What the header shows, and what it depends on.
  class Status {
   public:
    // A level that the café has reached but not celebrated: known, then waiting for its screen.
    enum class EStateLvup { NotYet = 0, WaitingAddQueue = 1, WaitingLvup = 2 };

    std::string UserName;
    std::string UserToken;  // by which friends find the player
    std::string CafeName;
    std::string Greeting;
    base::Event<> EventChangeCafeName;

    int64_t Coin = 0;
    int64_t FriendPoint = 0;
    int64_t PurchasedGem = 0;
    int64_t FreeGem = 0;
    int64_t Gem() const { return PurchasedGem + FreeGem; }
    base::Event<int64_t, int64_t> DidCoinUpdate;  // now, and what was added on this side
    base::Event<int64_t> DidGemUpdate;
    base::Event<int64_t> DidFriendPointUpdate;

    // --- the café's level ---
    EStateLvup StateLvup = EStateLvup::NotYet;
    int ReviewsLevel = 0;
    int ReviewsLevelPrev = 0;  // the one that the player has been shown
    int ReviewsLevelMax = 0;
    int ReviewsExp = 0;  // within the level
    int ReviewsExpNext = 0;
    bool IsLevelUp() const { return ReviewsLevelPrev < ReviewsLevel; }
    float ReviewsExpProgress() const;  // 0 to 1
    // Level or experience may have changed; false when a new level has been shown.
    base::Event<bool> EventUpdateExp;

    int SpaceExpansionCount = 0;   // of the floor
    int AddCuisineStockCount = 0;  // kinds of dishes that the stock holds beyond the first twenty
    UserInfo::Buff Buff;

    // --- help for other players ---
    int HelpCount = 0;  // what is left today
    bool IsHelpable() const { return HelpCount > 0; }
    base::Event<> EventUpdateHelpCount;
    // Whether this card, or this piece of furniture, has been helped since five in the morning.
    bool IsExistAndAssitedTodayInId(uint64_t id, wire::SymbolDefine::Assistable type) const;

    // --- on this side, until the server says how it is ---
    void AddCoin(int64_t amount);
    void AddFreeGem(int64_t amount);
    void AddExp(int exp);
    void TutorialUpdateCoin(int64_t coin) { Coin = coin; }
    void TutorialUpdateExpTable();

    // --- replies ---
    // The first word on the player: nothing is celebrated.
    void UpdateData(const wire::User& user);
    // Every later one.
    void UpdateTimeData(const wire::User& user);
    void UpdateHelpCount(int helpCount);
    void UpdateAssistTodayList(const wire::UserAssistableDetail& detail);

   private:
    std::vector<uint64_t> today_staff_ids_;
    std::vector<uint64_t> today_furniture_ids_;
    base::DateTime last_assist_time_;
  };

  bool IsLogin = false;
  uint64_t UserID = 0;       // 0 before the login
  int64_t LastRevision = 0;  // of the master data, in seconds since 1970-01-01 09:00
  int TermOfServiceVersion = 0;
  bool IsNeedReadTermOfService = false;
  bool IsFinishedBeginnerMission = false;
  bool IsBeginnerMissionJustFinished = false;  // and its screen still has to come
  base::Event<bool> DidMissionUpdate;

  Status UserStatus;
  Stamina PuzzleStamina;

  // --- replies; an absent record says nothing ---
  // The login.
  void UpdateData(const wire::User* user);
  // All others.
  void UpdateTimeData(const wire::User* user);
  void UpdateHelpCount(const wire::UserAssist* assist);
  void UpdateUserPolicy(int version, const wire::UserPolicy* policy);
  void UpdateBeginnerMission(bool isFinished);
  // The last of them is done.
  void FinishBeginnerMission();
  void UpdateRevision(base::DateTime revision);
};

}  // namespace game
