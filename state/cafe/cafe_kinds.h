#pragma once
// The kinds, states and limits that all parts of the café share.

#include <array>
#include <string_view>

#include "wire/rules/uptension.h"
#include "wire/symbols.h"

namespace state {

using wire::FurnitureCategory;

// The owner of the café that is shown.
enum class CafeType { Home = 0, Friend = 1, Random = 2, NpcFriend = 3 };

// Where a placed item comes from: the player's own stock, the shop (it is bought when the layout is saved) or
// neither.
enum class FurnitureSource { Stock = 0, Shop = 1, None = 2 };

// Tabs of the furniture list while the layout is edited.
enum class FurnitureMainTab { Stock = 0, All = 1, Limit = 2 };

// Why an item can't be placed.
enum class PlaceError {
  PutUnable = 0,
  RotateUnable = 1,
  TablePutUnableByLevel = 2,
  StovePutUnableByLevel = 3,
  CateringTablePutUnableByLevel = 4,
  PutUnableBySpace = 5,
  None = 6
};

// Kinds of dishes; the last three are filters of the dish lists. wire::DishFilterCategory numbers Event and
// Other differently.
enum class DishCategory {
  Dummy = 0,
  None = 1,
  Rice = 2,
  Bread = 3,
  Noodle = 4,
  Meat = 5,
  Fish = 6,
  Vegetable = 7,
  Drink = 8,
  Sweets = 9,
  Other = 10,
  NotEvent = 11,
  Event = 12,
  All = 13
};

// By DishCategory.
constexpr std::array<std::string_view, 14> kDishCategoryName = {
    "Dummy",    "None",     "ごはん",           "パン",     "麺・パスタ", "肉料理",
    "魚介料理", "野菜料理", "ドリンク・スープ", "デザート", "その他料理", "通常",
    "イベント", "すべて"};
constexpr std::array<std::string_view, 14> kDishCategorySpriteName = {
    "Dummy",          "None",          "Text_Rice",          "Text_Bread", "Text_NoodlesDish",
    "Text_MeatDish",  "Text_FishDish", "Text_VegetableDish", "Text_Drink", "Text_Dessert",
    "Text_OtherDish", "Text_Normal",   "Text_Event",         "Text_All"};

enum class ClerkType { None = -1, Avatar = 0, Normal = 1, Npc = 2, AvatarCafeOwner = 3 };

// The rewards of an order in steps.
enum class OrderRewardType {
  ClearReward = 0,
  Step1Reward = 1,
  Step2Reward = 2,
  Step3Reward = 3,
  JoinReward = 4,
  MvpReward = 5,
  Max = 6
};

using wire::rules::OrderDeliveryResult;

enum class CustomerType { None = -1, Normal = 0, Other = 1, Takeout = 2, Special = 3, Vip = 4, Passer = 5 };

// Questions that the player can turn off.
enum class SkippableQuestion {
  TrayServiceAccept = 0,
  DishDonateWithFurnitureStoring = 1,
  CustomerOutWithModeChange = 2,
  ReadStoryAccept = 3,
  SaveFurnitureLayout = 4,
  SaveAvatar = 5,
  StockCooking = 6,
  CookingHelp = 7,
  Max = 8
};

// The floor of a new café, in squares.
constexpr int kRoomSpaceInitialWidth = 6;
constexpr int kRoomSpaceInitialHeight = 6;

}  // namespace state
