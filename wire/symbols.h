/*
 * Names the numbers that records use for kinds, states and choices, and adds one comparison
 * between such a name and a plain integer. The enumerations are independent, so a number has a
 * meaning only together with the field it comes from: 3 is Foods as a Wealth but Clear as a
 * CustomerStatus. All are based on int32_t, so any int32_t can be converted to one of them, even
 * without a name here, and a switch must cope with that. Since records contain the bare numbers,
 * renumbering an entry changes what existing data means.
 */
#pragma once
// Kinds and states that records contain as numbers. A record keeps the plain integer, which can be compared
// with these directly: furniture._direction == Direction::Left. For a switch, write
// Wealth{item._useable_type}.

#include <concepts>
#include <cstdint>
#include <type_traits>
#include <utility>

namespace wire {

// How the game reacts to a result code; see wire/result_codes.h.
enum class ErrorProcess : int32_t {
  // Zero is a reaction of its own, so a zero-initialised value means DlgContinue and not that
  // nothing was chosen.
  DlgContinue = 0,
  DlgBoot = 1,
  DlgBootNoCode = 2,
  NoDlgContinue = 3,
  NoDlgBoot = 4
};

// Starts at 1, so a number left at zero equals neither platform.
enum class Platform : int32_t { Ios = 1, Android = 2 };

enum class ServerConnection : int32_t { None = 0, Self = 1, Judge = 2 };

enum class AssetBundleCategory : int32_t {
  Foodicon = 1,
  Background = 2,
  Furniture = 3,
  Charamodel = 4,
  Charaicon = 5,
  Charastand = 6,
  Puzzle = 7
};

enum class Schedulable : int32_t { Gachas = 1, Stages = 2, Events = 3 };

// Counts from 0 and puts None last, so a number left at zero reads as Table; no category has to be
// written as 10.
enum class FurnitureCategory : int32_t {
  Table = 0,
  Chair = 1,
  Stove = 2,
  CateringTable = 3,
  Ornament = 4,
  Floor = 5,
  Carpet = 6,
  Wall = 7,
  WallPaper = 8,
  WallOrnament = 9,
  None = 10
};

// Slots of the avatar.
enum class AvatarSlot : int32_t { Cloth = 0, Face0 = 1, Face1 = 2, Face2 = 3, Face3 = 4, Face4 = 5 };

// UserFirstTutorial stores the next step, not the last one done: 4 means that Gacha comes next,
// and Finished that no step is left.
enum class FirstTutorialStep : int32_t {
  OpeningScenario = 0,
  PlayerName = 1,
  CreateUserAvatar = 2,
  ChangeCafeLayout = 3,
  Gacha = 4,
  CreateDish = 5,
  Mission = 6,
  EndingScenario = 7,
  Finished = 8
};

// Small tutorials.
enum class AchievedTutorial : int32_t {
  UpgradeCafeArea = 1,
  ServeTakeoutCustomer = 2,
  ServeSpecialCustomer = 3,
  FoodAndPuzzle = 4,
  CareGuest = 5,
  FriendRequest = 6,
  Help = 7,
  UseBbs = 8,
  Favorability = 9,
  SnsShare = 10
};

enum class FoodRarity : int32_t { Normal = 0, Rare = 1 };

enum class NeedKind : int32_t { Food = 0, Dish = 1 };

// Unlike in FurnitureCategory and Direction, None is 0 here, so a number left at zero means no
// medal.
enum class Medal : int32_t { None = 0, Bronze = 1, Silver = 2, Gold = 3 };

// Numbers rise from the lowest rank to the highest. Two ScoreRank values can be compared with <,
// but a record's integer must be converted first, because the operator at the end of this header
// covers equality only.
enum class ScoreRank : int32_t { D = 1, C = 2, B = 3, A = 4, S = 5, SS = 6 };

enum class WorldMapType : int32_t { Normal = 1, Event = 2 };

enum class CustomerKind : int32_t { Takeout = 1, Special = 2, Vip = 3 };

// Not interchangeable with CustomerOrder, though three names recur: 3 is Clear here but Timeup
// there, and Received is 2 here but 4 there.
enum class CustomerStatus : int32_t { Coming = 1, Received = 2, Clear = 3, Timeup = 4 };

enum class CustomerOrder : int32_t { Clear = 1, Help = 2, Timeup = 3, Received = 4 };

enum class TakeoutCustomerOrder : int32_t { Normal = 1, Random = 2 };

// What rewards are given for.
enum class Rewardable : int32_t {
  LoginBonusSheetDays = 1,
  SpecialCustomers = 2,
  SpecialCustomerSteps = 3,
  SpecialCustomerJoinHelps = 4,
  SpecialCustomerMvpHelps = 5,
  VipCustomers = 6,
  VipCustomerSteps = 7,
  VipCustomerJoinHelps = 8,
  VipCustomerMvpHelps = 9,
  EventPurchaseProducts = 10,
  // PresentRewardable leaves this number out; the other entries of this list have the same name
  // and number there.
  TutorialGachaLotteryResults = 11,
  BeginnerMissionPages = 12,
  BeginnerMissions = 13,
  DailyMissionGroups = 14,
  DailyMissions = 15,
  EventMissionGroups = 16,
  EventMissions = 17,
  FameMissions = 18,
  EventPointBonuses = 19,
  CampaignAnniversaries = 20,
  FurnitureExchangeFurnitures = 21,
  FurnitureExchangeRarities = 22,
  FirstPurchaseProducts = 23,
  PurchaseProducts = 24
};

// Why a present was given. The numbers are part of the protocol, including their gaps.
enum class PresentRewardable : int32_t {
  LoginBonusSheetDays = 1,
  SpecialCustomers = 2,
  SpecialCustomerSteps = 3,
  SpecialCustomerJoinHelps = 4,
  SpecialCustomerMvpHelps = 5,
  VipCustomers = 6,
  VipCustomerSteps = 7,
  VipCustomerJoinHelps = 8,
  VipCustomerMvpHelps = 9,
  EventPurchaseProducts = 10,
  BeginnerMissionPages = 12,
  BeginnerMissions = 13,
  DailyMissionGroups = 14,
  DailyMissions = 15,
  EventMissionGroups = 16,
  EventMissions = 17,
  FameMissions = 18,
  EventPointBonuses = 19,
  CampaignAnniversaries = 20,
  FurnitureExchangeFurnitures = 21,
  FurnitureExchangeRarities = 22,
  // The numbers from 101 lie apart from the range shared with Rewardable. The two entries after
  // them return to that range, so the order of lines isn't the order of numbers.
  ManagementPresent = 101,
  ManagementCompensate = 102,
  TooMany = 103,
  TooManyByGacha = 104,
  FirstPurchaseProducts = 23,
  PurchaseProducts = 24
};

// What a gacha costs.
enum class Consumable : int32_t { Gems = 1, Coins = 2, ItemGachaTickets = 3 };

// What can be owned, given or won.
enum class Wealth : int32_t {
  // The kind decides what an id stored beside it refers to: in UserPresentbox, wealth_type 3 makes
  // wealth_id the id of a food, and 2 that of a card.
  Furnitures = 1,
  Cards = 2,
  Foods = 3,
  Dishes = 4,
  AvatarCostumes = 5,
  Gems = 6,
  Coins = 7,
  Exps = 8,
  EventPoints = 9,
  ItemBreakLimits = 10,
  ItemGachaTickets = 11,
  ItemPuzzles = 12,
  ItemCafes = 13
};

// Zero is Top, so having no direction must be stored explicitly as 4.
enum class Direction : int32_t { Top = 0, Left = 1, Bottom = 2, Right = 3, None = 4 };

// Effects on the café.
enum class CafeEffectable : int32_t {
  CookingShortTime = 0,
  ExpUp = 1,
  CoinUp = 2,
  EventPoints = 3,
  VipCustomerCall = 4,
  SpecialCustomerCall = 5,
  Uptension = 6,
  RecoverHelpCount = 7,
  FriendshipExpUp = 8
};

enum class GrowType : int32_t { Normal = 0, Precocious = 1, LateBloomer = 2 };

enum class FootprintKind : int32_t {
  CookingHelp = 1,
  ClerkTouch = 2,
  SpecialCustomerHelp = 3,
  VipCustomerHelp = 4
};

// Selects the table for UserMission's mission_category_id. In Rewardable the same four names are
// 17, 15, 13 and 18, so a mission kind can't serve as the kind of its reward.
enum class MissionKind : int32_t {
  EventMissions = 1,
  DailyMissions = 2,
  BeginnerMissions = 3,
  FameMissions = 4
};

// Conditions of missions.
enum class MissionWay : int32_t {
  AllComplete = 0,
  DishesCookingCreate = 1,
  DishesCookingStock = 2,
  DishesTrayServiceServe = 3,
  DishesCookingGrade = 4,
  StagesPuzzleClearScore = 5,
  StagesPuzzleClearCount = 6,
  PuzzleSkillsClearUse = 7,
  PuzzleItemUse = 8,
  FoodsCollect = 9,
  PuzzleBombUse = 10,
  CafeSetChange = 11,
  CafeLevelUp = 12,
  CafeChangeName = 13,
  CafeVisitCount = 14,
  CafeClerkLevelUp = 15,
  TakeoutCustomersDishDelivery = 16,
  SpecialCustomersDishDelivery = 17,
  VipCustomersDishDelivery = 18,
  CafeFriendshipUp = 19,
  CafeClerkTouch = 20,
  FriendSendRequest = 21,
  FriendCount = 22,
  FriendCookingHelp = 23,
  FriendClerkHelp = 24,
  LoginDailyCount = 25,
  GachaCount = 26,
  AvatarSetChange = 27,
  FriendCookingOrClerkHelp = 28,
  FurnitureSetChange = 29,
  DishesTrayServiceServeByStock = 30
};

// Conditions of fame missions.
enum class FameMissionWay : int32_t {
  // Shares many names with MissionWay but few numbers: the first three agree, then 4 is
  // TakeoutCustomersDishDelivery here and DishesCookingGrade there.
  DishesCookingCreate = 1,
  DishesCookingStock = 2,
  DishesTrayServiceServe = 3,
  TakeoutCustomersDishDelivery = 4,
  SpecialCustomersDishDelivery = 5,
  VipCustomersDishDelivery = 6,
  StagesPuzzleClearScore = 7,
  StagesPuzzleClearCount = 8,
  PuzzleSkillsClearUse = 9,
  FoodsCollect = 10,
  CafeSetChange = 11,
  FurnitureSetChange = 12,
  CafeClerkLevelUp = 13,
  CafeFriendshipUp = 14,
  CafeClerkBreakLimit = 15,
  FriendCookingHelp = 16,
  FriendCookingOrClerkHelp = 17,
  FriendClerkHelp = 18,
  LoginDailyCount = 19
};

// None is 1 rather than 0, so a zero-initialised filter equals no entry.
enum class DishFilterCategory : int32_t {
  None = 1,
  Rice = 2,
  Bread = 3,
  NoodleOrPasta = 4,
  Meat = 5,
  Fish = 6,
  Vegetable = 7,
  DrinkOrSoup = 8,
  Dessert = 9,
  Event = 10,
  Other = 11
};

// The help page of a screen.
enum class HelpCategory : int32_t {
  IsOrder = 1,
  IsRedecorate = 2,
  IsTakeoutCustomer = 3,
  IsSpecialCustomer = 4,
  IsVipCustomer = 5,
  IsFriendList = 6,
  IsItem = 7,
  IsSetting = 8
};

enum class CreditCategory : int32_t {
  Cast = 1,
  Tembrook = 2,
  Planner = 3,
  Programmer = 4,
  Designer = 5,
  Sound = 6
};

// EventPointBonuses is 2 here but 19 in both lists of reward reasons.
enum class EventAdventureFireable : int32_t { Opening = 1, EventPointBonuses = 2 };

// Help for other players.
enum class Assistable : int32_t { UserCardsClerkTouch = 1, UserCookingsCookingHelp = 2 };

// C++20 derives number == symbol and both forms of != from this one operator. It takes one
// enumeration and one integer, so values of two different enumerations still can't be compared by
// accident.
template <typename Symbol>
  requires std::is_enum_v<Symbol>
constexpr bool operator==(Symbol symbol, std::integral auto number) {
  // Compares by value whatever the width and sign: a uint64_t of 4294967297 isn't Direction::Left,
  // though cut to 32 bits it would be 1. std::cmp_equal rejects bool and character types, so
  // comparing a symbol with a flag doesn't compile.
  return std::cmp_equal(static_cast<int32_t>(symbol), number);
}

}  // namespace wire
