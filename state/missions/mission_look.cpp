// The topics of missions, the places where they are done, and the texts of the buttons that lead there.

#include <optional>
#include <string_view>

#include "state/missions/mission.h"

namespace state {
namespace {

using wire::FameMissionWay;
using wire::MissionWay;
using Topic = MissionTopic;
using Place = MissionPlace;

// Topic and place are independent: CafeClerkLevelUp has the topic Other but leads to the puzzle.
struct Look {
  MissionWay way;
  MissionTopic topic;
  Place place;
};

// All other missions have the topic Other and are done in the café.
constexpr Look kLooks[] = {
    {MissionWay::DishesCookingCreate, Topic::Cooking, Place::RecipeList},
    {MissionWay::DishesCookingStock, Topic::Cooking, Place::Cafe},
    {MissionWay::DishesTrayServiceServe, Topic::Cooking, Place::Cafe},
    {MissionWay::DishesCookingGrade, Topic::Cooking, Place::RecipeList},
    {MissionWay::DishesTrayServiceServeByStock, Topic::Cooking, Place::StockList},
    {MissionWay::StagesPuzzleClearScore, Topic::Puzzle, Place::Puzzle},
    {MissionWay::StagesPuzzleClearCount, Topic::Puzzle, Place::Puzzle},
    {MissionWay::PuzzleSkillsClearUse, Topic::Puzzle, Place::Puzzle},
    {MissionWay::PuzzleItemUse, Topic::Puzzle, Place::Puzzle},
    {MissionWay::FoodsCollect, Topic::Puzzle, Place::Puzzle},
    {MissionWay::PuzzleBombUse, Topic::Puzzle, Place::Puzzle},
    {MissionWay::CafeClerkLevelUp, Topic::Other, Place::Puzzle},
    {MissionWay::CafeSetChange, Topic::Layout, Place::EditLayout},
    {MissionWay::FurnitureSetChange, Topic::Layout, Place::EditLayout},
    {MissionWay::CafeChangeName, Topic::Layout, Place::PlayerInfo},
    {MissionWay::CafeVisitCount, Topic::Other, Place::VisitRandom},
    {MissionWay::FriendSendRequest, Topic::Friends, Place::VisitRandom},
    {MissionWay::FriendCount, Topic::Friends, Place::VisitRandom},
    {MissionWay::FriendCookingHelp, Topic::Friends, Place::VisitRandom},
    {MissionWay::FriendClerkHelp, Topic::Friends, Place::VisitRandom},
    {MissionWay::FriendCookingOrClerkHelp, Topic::Friends, Place::VisitRandom},
    {MissionWay::TakeoutCustomersDishDelivery, Topic::Other, Place::Takeout},
    {MissionWay::SpecialCustomersDishDelivery, Topic::Other, Place::OrderList},
    {MissionWay::VipCustomersDishDelivery, Topic::Other, Place::OrderList},
    {MissionWay::GachaCount, Topic::Other, Place::Gacha},
    {MissionWay::AvatarSetChange, Topic::Other, Place::AvatarModify},
};

// The first match wins, so a second row for the same way would have no effect.
constexpr Look LookOf(int way) {
  for (const Look& look : kLooks) {
    if (look.way == way) return look;
  }
  // Lets a way without a row, even one that the enum doesn't name, get a usable answer, so callers
  // need no check for a failed lookup.
  return {MissionWay{way}, Topic::Other, Place::Cafe};
}

// Titles count by an enum of their own, so their numbers must not be looked up in kLooks, which is
// keyed by MissionWay. A new FameMissionWay falls to Other until it gets a case here.
MissionTopic FameTopic(int way) {
  switch (FameMissionWay{way}) {
    case FameMissionWay::DishesCookingCreate:
    case FameMissionWay::DishesCookingStock:
    case FameMissionWay::DishesTrayServiceServe:
      return Topic::Cooking;
    case FameMissionWay::CafeSetChange:
    case FameMissionWay::FurnitureSetChange:
      return Topic::Layout;
    case FameMissionWay::StagesPuzzleClearScore:
    case FameMissionWay::StagesPuzzleClearCount:
    case FameMissionWay::PuzzleSkillsClearUse:
    case FameMissionWay::FoodsCollect:
      return Topic::Puzzle;
    case FameMissionWay::FriendCookingHelp:
    case FameMissionWay::FriendCookingOrClerkHelp:
    case FameMissionWay::FriendClerkHelp:
      return Topic::Friends;
    default:
      return Topic::Other;
  }
}

}  // namespace

// The views point to string literals and so stay valid for the whole run.
std::string_view ButtonTextFor(MissionPlace place) {
  // Every place has a case and there is no default, so a compiler that warns about unhandled
  // enumerators points here when a place is added. The empty text after the switch is reached only
  // by a value outside the enum.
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

MissionTopic Mission::Topic() const {
  // A group of another kind is looked up by its own way, not by those of its members.
  if (kind != MissionKind::FameMissions) return LookOf(way).topic;
  // A ladder has no way of its own, but its steps share one condition, so the first step speaks
  // for all. This goes down one level only: for the group of all ladders it reads the way of the
  // first ladder, not of a step.
  return FameTopic(members.empty() ? way : members.front().way);
}

std::optional<MissionPlace> Mission::Place() const {
  // Must come before the lookup: LoginDailyCount has no row in kLooks, so LookOf would answer with
  // the café and a button would be offered.
  if (way == MissionWay::LoginDailyCount) return std::nullopt;
  return LookOf(way).place;
}

}  // namespace state
