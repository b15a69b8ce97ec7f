#pragma once
// A player during one request: identity, current time, and all data.

#include <cstdint>
#include <memory>
#include <vector>

#include "server/store/chance.h"
#include "server/store/rows.h"
#include "server/store/tables.h"
#include "wire/structures/kept.h"
#include "wire/structures/user.h"
#include "wire/structures/user_avatar.h"
#include "wire/structures/user_cafe.h"
#include "wire/structures/user_cards.h"
#include "wire/structures/user_customers.h"
#include "wire/structures/user_friends.h"
#include "wire/structures/user_kitchen.h"
#include "wire/structures/user_missions.h"
#include "wire/structures/user_progress.h"
#include "wire/structures/user_purchases.h"

namespace wire {
struct ResponseMissionProgressMissionList;
}

namespace server {

class Player {
  Shelf shelf_;

 public:
  Player(Store& store, const Tables& tables, Chance& chance, uint64_t id, uint64_t account,
         base::DateTime now, int64_t revision = 0);
  ~Player();

  const uint64_t id;
  const uint64_t account;  // the account of the login; 0 for players opened by others.h
  const base::DateTime now;
  const int64_t revision;  // of the game's tables: seconds since 1970, 0 if it has none
  const Tables& tables;
  Chance& chance;

  OnlyRow<wire::User> user{shelf_};
  OnlyRow<wire::UserPolicy> policy{shelf_};
  OnlyRow<wire::UserAssist> assist{shelf_};
  Rows<wire::UserAssistableDetail> assisted_today{shelf_};

  Rows<wire::UserFriend> friends{shelf_};
  Rows<wire::UserFriendRequest> sent_requests{shelf_};
  Rows<wire::UserReceivedFriendRequest> received_requests{shelf_};
  Rows<wire::UserFootprint> footprints{shelf_};
  OnlyRow<wire::UserNeighbourCalls> neighbour_calls{shelf_};

  OnlyRow<wire::UserCafe> cafe{shelf_};
  Rows<wire::UserFurniture> furniture{shelf_};
  Rows<wire::UserCafeFurniture> placed{shelf_};
  Rows<wire::UserCafeEffect> cafe_effects{shelf_};
  OnlyRow<wire::UserUptension> uptension{shelf_};

  Rows<wire::UserFood> foods{shelf_};
  Rows<wire::UserDish> dishes{shelf_};
  Rows<wire::UserGrade> grades{shelf_};
  Rows<wire::UserCooking> cookings{shelf_};
  Rows<wire::UserTrayService> trays{shelf_};

  Rows<wire::UserTakeoutCustomerCondition> takeout_conditions{shelf_};
  Rows<wire::UserArrivalTakeoutCustomer> takeout_guests{shelf_};
  Rows<wire::UserSpecialCustomerCondition> special_conditions{shelf_};
  Rows<wire::UserArrivalSpecialCustomer> special_guests{shelf_};
  Rows<wire::UserArrivalSpecialCustomerOrder> special_orders{shelf_};
  Rows<wire::UserVipCustomerCondition> vip_conditions{shelf_};
  Rows<wire::UserArrivalVipCustomer> vip_guests{shelf_};
  Rows<wire::UserArrivalVipCustomerOrder> vip_orders{shelf_};
  Rows<wire::UserOrderCall> order_calls{shelf_};
  Rows<wire::UserArrivalSpecialCustomerHelp> special_helps{shelf_};
  Rows<wire::UserArrivalVipCustomerHelp> vip_helps{shelf_};

  Rows<wire::UserCard> cards{shelf_};
  Rows<wire::UserCafeDeck> decks{shelf_};
  Rows<wire::UserCafeDeckMember> deck_members{shelf_};
  Rows<wire::UserCafeCardTouchLock> touch_locks{shelf_};

  Rows<wire::UserAvatarCostume> costumes{shelf_};
  Rows<wire::UserEquipAvatarCostume> worn{shelf_};

  Rows<wire::UserItem> items{shelf_};
  OnlyRow<wire::UserPurchase> purchase{shelf_};
  Rows<wire::UserPurchaseDeposit> deposits{shelf_};
  Rows<wire::UserEventPurchaseProduct> festive_packs{shelf_};
  Rows<wire::UserStage> stages{shelf_};
  OnlyRow<wire::UserPuzzleStatus> puzzle{shelf_};  // the current game, or the last one
  OnlyRow<wire::UserPuzzlePlay> puzzle_play{shelf_};
  Rows<wire::UserAdventure> stories{shelf_};
  Rows<wire::UserEventPoint> event_points{shelf_};
  Rows<wire::UserPresentbox> presents{shelf_};
  Rows<wire::UserLoginBonus> login_bonuses{shelf_};
  Rows<wire::UserCampaignAnniversary> anniversaries{shelf_};
  // Written by missions.h.
  Rows<wire::UserMission> missions{shelf_};
  Rows<wire::UserMissionClearWay> mission_counts{shelf_};
  OnlyRow<wire::UserBeginnerMissionPageCondition> notebook{shelf_};
  OnlyRow<wire::UserDailyMissionGroupCondition> mission_day{shelf_};
  Rows<wire::UserEventMissionGroupCondition> festival_groups{shelf_};
  Rows<wire::UserFameMission> titles{shelf_};
  Rows<wire::UserFameMissionClearWay> title_counts{shelf_};
  OnlyRow<wire::UserFirstTutorial> first_tutorial{shelf_};
  Rows<wire::UserAchievedTutorial> tutorials{shelf_};

  OnlyRow<wire::UserLastChange> last_change{shelf_};

  // True if the player got something that the game must be told in addition to the reply.
  bool granted = false;
  // True if the game must be told what is cooking, because somebody may have helped: then dishes are done
  // sooner than it knows.
  bool tells_cookings = false;
  // True if a deed was counted and FinishMissions hasn't been called since.
  bool has_counted = false;
  // Finished missions, sent in addition to the reply. Null if there are none.
  std::shared_ptr<wire::ResponseMissionProgressMissionList> finished_missions;

  // For queries about all players.
  Store& store() const { return shelf_.store; }

  // Applies to all rows of the player.
  void ChangeTimes(const AnyRows::ChangeTime& change);

  // Saves all changes, including those of other players opened by this request.
  void Save();

 private:
  friend Player* FindOther(Player& player, wire::Id<wire::User> id);
  Player(Player& asker, uint64_t id);

  Player* asker_ = nullptr;  // the player whose request opened this one
  std::vector<std::unique_ptr<Player>> others_;
};

}  // namespace server
