// The topics of missions, the places where they are done, and the texts of the buttons that lead there.

#include <algorithm>
#include <array>

#include "state/missions/mission_data.h"

namespace state {
namespace {

using wire::SymbolDefine::FameMissionClearWay;
using wire::SymbolDefine::MissionClearWay;
using enum MissionTopic;
using Place = MissionPlace;

struct Look {
  MissionClearWay way;
  MissionTopic topic;
  Place place;
};

// All other missions have the topic Other and are done in the café.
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
    {MissionClearWay::CafeClerkLevelUp, Other, Place::Puzzle},
    {MissionClearWay::CafeSetChange, Layout, Place::EditLayout},
    {MissionClearWay::FurnitureSetChange, Layout, Place::EditLayout},
    {MissionClearWay::CafeChangeName, Layout, Place::PlayerInfo},
    {MissionClearWay::CafeVisitCount, Other, Place::VisitRandom},
    {MissionClearWay::FriendSendRequest, Friends, Place::VisitRandom},
    {MissionClearWay::FriendCount, Friends, Place::VisitRandom},
    {MissionClearWay::FriendCookingHelp, Friends, Place::VisitRandom},
    {MissionClearWay::FriendClerkHelp, Friends, Place::VisitRandom},
    {MissionClearWay::FriendCookingOrClerkHelp, Friends, Place::VisitRandom},
    {MissionClearWay::TakeoutCustomersDishDelivery, Other, Place::Takeout},
    {MissionClearWay::SpecialCustomersDishDelivery, Other, Place::OrderList},
    {MissionClearWay::VipCustomersDishDelivery, Other, Place::OrderList},
    {MissionClearWay::GachaCount, Other, Place::Gacha},
    {MissionClearWay::AvatarSetChange, Other, Place::AvatarModify},
};

constexpr Look LookOf(int way) {
  for (const Look& look : kLooks) {
    if (look.way == way) return look;
  }
  return {MissionClearWay{way}, Other, Place::Cafe};
}

MissionTopic FameTopic(int way) {
  switch (FameMissionClearWay{way}) {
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
      return Friends;
    default:
      return Other;
  }
}

}  // namespace

std::string_view ButtonTextFor(MissionPlace place) {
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
      return "プレイヤー情報へ";
    case Place::VisitRandom:
      return "みんなのカフェへ";
    case Place::Takeout:
      return "テイクアウト画面へ";
    case Place::OrderList:
      return "オーダー画面へ";
    case Place::Gacha:
      return "ガチャ画面へ";
    case Place::AvatarModify:
      return "マイ衣装画面へ";
  }
  return "";
}

MissionTopic MissionData::Topic() const {
  if (kind != Mission::FameMissions) return LookOf(way).topic;
  return FameTopic(members.empty() ? way : members.front().way);
}

std::optional<MissionPlace> MissionData::Place() const {
  if (MissionClearWay::LoginDailyCount == way) return std::nullopt;
  return LookOf(way).place;
}

}  // namespace state
