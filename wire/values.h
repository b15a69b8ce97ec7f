#pragma once
// Limits, prices, rates and times by which game and server compute. Each is written only here.

#include <cstdint>
#include <string_view>

#include "base/ticks.h"

namespace wire::values {

// Can be set for a build: -DBRAMMELDEN_PACKAGE='"…"' in CXXFLAGS.
#ifdef BRAMMELDEN_PACKAGE
constexpr std::string_view kPackage = BRAMMELDEN_PACKAGE ".";
#else
constexpr std::string_view kPackage = "jp.co.tembrook.games.bramo.";
#endif

struct Time {
  // The time of day at which a new game day begins.
  static constexpr base::Duration Dateline = base::Duration::WholeSeconds(18000);
};

// The prefix of product ids in the stores; a product's short token follows.
struct ProductIdPrefix {
  static constexpr std::string_view Googleplay = kPackage;
};

struct UserProfile {
  static constexpr int32_t UserNameMaxSize = 15;
  static constexpr int32_t CafeNameMaxSize = 15;
  static constexpr int32_t OneWordMessageMaxSize = 30;
};

struct Purchase {
  static constexpr float GemToJpyRate = 1.5f;
};

struct Puzzle {
  static constexpr int32_t StaminaMax = 5;
  static constexpr int32_t RecoverStaminaCostGem = 100;  // for a full refill
  static constexpr int32_t ContinueConsumeGem = 10;
  static constexpr base::Duration RecoverTimePerStamina = base::Duration::WholeSeconds(900);
};

struct Card {
  static constexpr int32_t CafeDeckMax = 5;
};

struct Backup {
  static constexpr int32_t BackupCodeSize = 12;
};

struct SpecialCustomer {
  static constexpr int32_t MaxArrivalPoint = 10;
};

struct Coin {
  static constexpr std::string_view Name = "リル";
};

struct Exp {
  static constexpr std::string_view Name = "クチコミpt";
};

struct Gem {
  static constexpr std::string_view Name = "ジュエル";
  // The cooking time that one gem saves.
  static constexpr base::Duration CookingShortTime = base::Duration::WholeSeconds(60);
};

struct Footprint {
  static constexpr int32_t DisplayNum = 20;
};

struct Food {
  static constexpr int32_t OneStockLimit = 9999;  // maximum of one food that a player can hold
};

struct Dish {
  static constexpr int32_t DefaultStockNum = 20;
  static constexpr int32_t AddStockNum = 5;  // per expansion
  static constexpr int32_t AddStockNeedGem = 100;
  static constexpr int32_t MaxStockNum = 200;
};

struct TrayService {
  static constexpr int32_t OneStockLimit = 999;
  static constexpr int32_t NormalCustomerGetExp = 1;  // experience from one normal customer
  static constexpr float MinConsumeSpeedRate = 0.3f;
  static constexpr float OneTableRate = 0.9f;
};

// The percentage by which a dish's grade raises the proceeds of a sale.
struct GradeUpExp {
  static constexpr int32_t NoneRatio = 0;
  static constexpr int32_t BronzeRatio = 3;
  static constexpr int32_t SilverRatio = 10;
  static constexpr int32_t GoldRatio = 15;
};

struct GradeUpPrice {
  static constexpr int32_t NoneRatio = 0;
  static constexpr int32_t BronzeRatio = 3;
  static constexpr int32_t SilverRatio = 10;
  static constexpr int32_t GoldRatio = 15;
};

struct Item {
  static constexpr int32_t OneStockLimit = 9999;  // maximum of one item that a player can hold
};

struct Help {
  static constexpr int32_t RecoverHelpPointCostGem = 50;
  static constexpr int32_t MaxHelpPoint = 30;
};

// What a new player starts with.
struct User {
  static constexpr int32_t DefaultCoin = 3015;
  static constexpr int32_t DefaultExp = 5;
};

struct EventPoint {
  static constexpr int32_t EventPointUpRatio = 30;  // percent, for the event-point item
};

struct FurnitureEffect {
  static constexpr int32_t MaxEffectValue = 300;
};

struct PuzzleGimmickAttackScore {
  static constexpr int32_t CycloneScore = 50000;
  static constexpr int32_t FoodBombScore = 3000;
  static constexpr int32_t FoodFireScore = 5000;
  static constexpr int32_t MushroomScore = 30000;
  static constexpr int32_t RainScore = 10000;
  static constexpr int32_t StoneScore = 70000;
};

struct UserPolicy {
  static constexpr int32_t Version = 1;  // of the terms of use
};

struct Presentbox {
  static constexpr int32_t MaxPresentboxListNum = 100;
};

// --- nothing computes with the values below, so changing one has no effect ---
namespace unused {

struct ProductIdPrefix {
  static constexpr std::string_view Apple = kPackage;
  static constexpr std::string_view AppleSandbox = kPackage;
  static constexpr std::string_view GoogleplaySandbox = kPackage;
};

struct AppVersion {
  static constexpr int32_t Ios = 90;
  static constexpr int32_t Android = 90;
};

struct ClerkSkill {
  static constexpr int32_t BufMax = 80;
  static constexpr int32_t DebufMax = 80;
};

struct Card {
  static constexpr int32_t AddFriendshipExp = 10;
};

struct Customer {
  static constexpr int32_t MaxArrivalPoint = 1500;
};

struct SpecialCustomer {
  static constexpr int32_t MaxOrderStep = 3;
  static constexpr int32_t MaxOrderNum = 3;  // in each step
};

struct VipCustomer {
  static constexpr int32_t MaxOrderStep = 3;
  static constexpr int32_t MaxOrderNum = 3;  // in each step
};

struct Coin {
  static constexpr std::string_view UnitName = "リル";
};

struct Exp {
  static constexpr std::string_view UnitName = "pt";
};

struct Gem {
  static constexpr std::string_view UnitName = "コ";
};

struct Dish {
  static constexpr int32_t OneStockLimit = 999;  // the stock holds wire::rules::kMostOfOneDish
};

// The percentage by which a dish's grade raises the proceeds of a sale during uptension.
struct UptensionUpExp {
  static constexpr int32_t NoneRatio = 10;
  static constexpr int32_t BronzeRatio = 15;
  static constexpr int32_t SilverRatio = 20;
  static constexpr int32_t GoldRatio = 25;
};

struct UptensionUpPrice {
  static constexpr int32_t NoneRatio = 10;
  static constexpr int32_t BronzeRatio = 15;
  static constexpr int32_t SilverRatio = 20;
  static constexpr int32_t GoldRatio = 25;
};

}  // namespace unused

}  // namespace wire::values
