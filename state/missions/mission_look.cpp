// What the player sees of a mission's kind: its icon, and the button that leads to where it is done.

#include <algorithm>
#include <array>

#include "state/missions/mission_data.h"

namespace state {
namespace {

using wire::SymbolDefine::FameMissionClearWay;
using wire::SymbolDefine::MissionClearWay;
using enum MissionData::IconCategoryType;
using Place = MissionGoTo::Place;

struct Look {
  MissionClearWay way;
  MissionData::IconCategoryType icon;
  Place place;
};

// What isn't here has the icon Etc and is done in the café.
constexpr Look kLooks[] = {
    {MissionClearWay::DishesCookingCreate, Cooking, Place::RecipeList},
    {MissionClearWay::DishesCookingStock, Cooking, Place::Cafe},
    {MissionClearWay::DishesTrayServiceServe, Cooking, Place::Cafe},
    {MissionClearWay::DishesCookingGrade, Cooking, Place::RecipeList},
    {MissionClearWay::DishesTrayServiceServeByStock, Cooking, Place::StockList},
    {MissionClearWay::StagesPuzzleClearScore, Puzzle, Place::Puzzle},
    {MissionClearWay::StagesPuzzleClearCount, Puzzle, Place::Puzzle},
    {MissionClearWay::PuzzleSkillsClearUse, Puzzle, Place::Puzzle},
    {MissionClearWay::PuzzleItemUse, Puzzle, Place::Puzzle},
    {MissionClearWay::FoodsCollect, Puzzle, Place::Puzzle},
    {MissionClearWay::PuzzleBombUse, Puzzle, Place::Puzzle},
    {MissionClearWay::CafeClerkLevelUp, Etc, Place::Puzzle},
    {MissionClearWay::CafeSetChange, Layout, Place::EditLayout},
    {MissionClearWay::FurnitureSetChange, Layout, Place::EditLayout},
    {MissionClearWay::CafeChangeName, Layout, Place::PlayerInfo},
    {MissionClearWay::CafeVisitCount, Etc, Place::VisitRandom},
    {MissionClearWay::FriendSendRequest, Friend, Place::VisitRandom},
    {MissionClearWay::FriendCount, Friend, Place::VisitRandom},
    {MissionClearWay::FriendCookingHelp, Friend, Place::VisitRandom},
    {MissionClearWay::FriendClerkHelp, Friend, Place::VisitRandom},
    {MissionClearWay::FriendCookingOrClerkHelp, Friend, Place::VisitRandom},
    {MissionClearWay::TakeoutCustomersDishDelivery, Etc, Place::Takeout},
    {MissionClearWay::SpecialCustomersDishDelivery, Etc, Place::OrderList},
    {MissionClearWay::VipCustomersDishDelivery, Etc, Place::OrderList},
    {MissionClearWay::GachaCount, Etc, Place::Gacha},
    {MissionClearWay::AvatarSetChange, Etc, Place::AvatarModify},
};

constexpr Look LookOf(int category) {
  for (const Look& look : kLooks) {
    if (look.way == category) return look;
  }
  return {MissionClearWay{category}, Etc, Place::Cafe};
}

MissionData::IconCategoryType FameIcon(int category) {
  switch (FameMissionClearWay{category}) {
    case FameMissionClearWay::DishesCookingCreate:
    case FameMissionClearWay::DishesCookingStock:
    case FameMissionClearWay::DishesTrayServiceServe:
      return Cooking;
    case FameMissionClearWay::CafeSetChange:
    case FameMissionClearWay::FurnitureSetChange:
      return Layout;
    case FameMissionClearWay::StagesPuzzleClearScore:
    case FameMissionClearWay::StagesPuzzleClearCount:
    case FameMissionClearWay::PuzzleSkillsClearUse:
    case FameMissionClearWay::FoodsCollect:
      return Puzzle;
    case FameMissionClearWay::FriendCookingHelp:
    case FameMissionClearWay::FriendCookingOrClerkHelp:
    case FameMissionClearWay::FriendClerkHelp:
      return Friend;
    default:
      return Etc;
  }
}

std::string_view ButtonText(Place place) {
  switch (place) {
    case Place::Cafe:
      return "カフェへ";
    case Place::RecipeList:
      return "レシピ一覧へ";
    case Place::StockList:
      return "ストック一覧へ";
    case Place::Puzzle:
      return "食材採取へ";
    case Place::EditLayout:
      return "もようがえへ";
    case Place::PlayerInfo:
      return "プロフィールへ";
    case Place::VisitRandom:
      return "みんなのカフェへ";
    case Place::Takeout:
      return "テイクアウトへ";
    case Place::OrderList:
      return "オーダーへ";
    case Place::Gacha:
      return "ガチャへ";
    case Place::AvatarModify:
      return "きせかえへ";
  }
  return "";
}

}  // namespace

MissionData::IconCategoryType MissionData::GetIconType() const {
  if (mission_type != Mission::FameMissions) return LookOf(category).icon;
  return FameIcon(sub_mission.empty() ? category : sub_mission.front().category);
}

std::optional<MissionGoTo> MissionData::GetGoTo() const {
  if (MissionClearWay::LoginDailyCount == category) return std::nullopt;
  const Place place = LookOf(category).place;
  return MissionGoTo{place, ButtonText(place)};
}

}  // namespace state
