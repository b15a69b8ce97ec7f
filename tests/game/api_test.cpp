// Calls every API function with a server that succeeds, one that refuses and one that leaves out the record,
// and checks the request and the result.

#include <fmt/format.h>
#include <fmt/ranges.h>

#include <cstdint>
#include <functional>
#include <memory>
#include <optional>
#include <string>
#include <tuple>
#include <type_traits>
#include <utility>
#include <vector>

#include "base/text.h"
#include "engine/ui/touch_area.h"
#include "game/api/account_api.h"
#include "game/api/adventure_api.h"
#include "game/api/avatar_api.h"
#include "game/api/cafe_api.h"
#include "game/api/clerk_api.h"
#include "game/api/cooking_api.h"
#include "game/api/customer_api.h"
#include "game/api/download_api.h"
#include "game/api/event_api.h"
#include "game/api/footprint_api.h"
#include "game/api/furniture_api.h"
#include "game/api/item_api.h"
#include "game/api/login_bonus_api.h"
#include "game/api/mission_api.h"
#include "game/api/other_api.h"
#include "game/api/purchaser_api.h"
#include "game/api/puzzle_api.h"
#include "game/api/reward_api.h"
#include "game/api/share_api.h"
#include "game/api/tray_service_api.h"
#include "game/api/tutorial_api.h"
#include "game/api/uptension_api.h"
#include "game/api/user_api.h"
#include "state/cafe/cafe.h"
#include "state/cards/cafe_cards.h"
#include "state/cards/card.h"
#include "state/orders/cafe_orders.h"
#include "state/player/avatar.h"
#include "state/player/notice_queue.h"
#include "state/player/present_box.h"
#include "state/reply/reply_dispatch.h"
#include "state/reply/server.h"
#include "tests/game/frames.h"
#include "tests/scripted_server.h"
#include "tests/state/things.h"
#include "wire/json.h"
#include "wire/records.h"
#include "wire/result_codes.h"

namespace game {
namespace {

using testing::ElementsAre;
using testing::IsEmpty;
using wire::ResponseCode;

// Runs the API functions against a small local server. A test sets code and records, which decide
// the server's next answer, calls a function, often through Note, and lets some frames pass; then
// heard holds what the caller got and asked what the server was sent. Both lists grow until a test
// clears them.
class ApiTest : public state::ThingsTest {
 protected:
  ApiTest() {
    state::Server::SetLocalUrl(server.Url());
    // tell gives true at once, so no test has to wait for an answer to a message.
    TheServerLine().surroundings = {
        .apply_reply = state::ApplyReply,
        .tell = [](std::string) -> Outcome { co_return true; },
    };
  }
  // The body of a destructor runs before the members go, so whatever EndAll ends can still reach
  // the server and the lists.
  ~ApiTest() override { TheWorld().EndAll(); }

  // Records the result as seen by the caller.
  template <typename Result>
  api::Outcome Note(api::OutcomeOf<Result> outcome) {
    // The coroutine stops here until the outcome is there, so after a request heard fills only
    // once some frames have run. The outcome is taken by value, which keeps it alive in the
    // coroutine meanwhile.
    const Result result = co_await outcome;
    // Outcomes come in three kinds: a bool says whether the call succeeded, a Delivery carries a
    // reason, and the others are tested for whether they hold a record.
    if constexpr (std::is_same_v<Result, bool>) {
      heard.emplace_back(result ? "true" : "false");
    } else if constexpr (std::is_same_v<Result, CustomerApi::Delivery>) {
      // Result::None means that nothing stood against the delivery, so it counts as a record; the
      // reason itself goes to late, for the test of deliveries that came too late.
      heard.emplace_back(result.result == CustomerApi::Result::None ? "record" : "none");
      late.push_back(result.result);
    } else {
      heard.emplace_back(result ? "record" : "none");
    }
    co_return true;
  }
  // An order with one dish; all its ids are 4.
  template <typename Kind>
  static state::StepOrderPtr OrderOf(uint64_t owner) {
    // The wish must exist in the master data, as the dish below refers to it by its id 1. It is
    // set for the wish type of the Kind, so special customers and VIPs each get their own.
    state::master::Set<typename Kind::Wish>({{._id = 1}});
    const auto order = std::make_shared<state::StepOrderOf<Kind>>();
    typename Kind::Order dish{._id = 4};
    Kind::WishOf(dish) = 1;
    order->UpdateOrders({&dish});
    order->arrival_customer_id = 4;
    order->help_id = 4;
    // 0 stands for the player's own order, another id for that of a friend; Deliver chooses its
    // request by this.
    order->target_user_id = owner;
    return order;
  }

  std::vector<std::string> heard;
  std::vector<CustomerApi::Result> late;  // of deliveries
  std::vector<std::string> asked;         // path and own fields
  ResponseCode code = ResponseCode::BaseSuccess;
  // The records in addition to the result; by default an empty reply of the request's type.
  std::function<std::vector<wire::AnyRecord>(const wire::Type& request)> records =
      [](const wire::Type& request) -> std::vector<wire::AnyRecord> {
    // The reply type is found by the API id of the request. A request without one gets no further
    // record, the others a fresh record with default values, which is enough for calls that only
    // look for its presence.
    const wire::Type* reply = wire::ReplyType(static_cast<uint32_t>(request.ApiId()));
    if (!reply) return {};
    return {{*reply, reply->Make()}};
  };
  // Declared last, so code, records and asked exist before the first request can come and outlive
  // the server, which uses them through this.
  ScriptedServer server{[this](const ScriptedServer::Request& request) {
    // Without the leading slash the path names the request type. asked leaves out four more
    // characters, the part in front of the group, so that the cases can say cafe/get.
    const std::string path = request.path.substr(1);
    // The shared fields begin with api_id=. What stands before it belongs to the call, and the &
    // between them is cut as well: in item_cafe_id=5&api_id= it is found at 15, which gives the
    // first 14 characters. With no own fields the position is 0, nothing is subtracted, and the
    // text in asked ends with the space after the path.
    const size_t own_fields = request.body.find("api_id=");
    asked.push_back(path.substr(4) + " " + request.body.substr(0, own_fields - (own_fields > 0)));
    std::vector<wire::AnyRecord> reply = {
        std::make_shared<wire::ResponseBaseBase>(wire::ResponseBaseBase{static_cast<int32_t>(code)})};
    for (const auto& record : records(*wire::RequestType(path))) reply.push_back(record);
    return ScriptedServer::Ok(wire::WriteReply(reply));
  }};
};

TEST_F(ApiTest, EveryFunctionSendsItsRequestAndReturnsItsReply) {
  // An added piece goes out with id 0 instead of its own 7; furniture 1001, the place 3, 7 and
  // is_available turn up as the other fields of cafe_add_data in the case for cafe/save.
  const auto item =
      std::make_shared<state::FurniturePiece>(7, 1001, state::Point{3, 7}, state::FurnitureSource::Stock);
  item->is_available = true;
  const auto worn =
      std::make_shared<wire::UserEquipAvatarCostume>(wire::UserEquipAvatarCostume{1, 0, 0, 1201});

  // One call and what it should lead to. request is the text expected in asked; the three results
  // are the texts Note should write when the server succeeds with its records, refuses, and
  // succeeds without them.
  struct Case {
    std::string request;
    std::function<void()> call;
    std::string ok, refused, missing;  // expected results
  };
  // missing tells whether a function needs its record: true or record means that the result code
  // alone is enough, false or none that it isn't. Where even ok is false or none, the empty
  // default record doesn't suffice either. Lists travel as JSON in percent encoding, so %5B%5D is
  // the empty list [].
  std::vector<Case> cases = {
      {"account/login account_id=7&account_token=t&version=121", [&] { Note(AccountApi::Login("t", 7)); },
       "record", "none", "none"},
      {"user_policy/read ", [&] { Note(UserPolicyApi::PolicyRead()); }, "true", "false", "true"},
      {"backup/get ", [&] { Note(BackupApi::Get()); }, "record", "none", "record"},
      {"backup/change password=%21", [&] { Note(BackupApi::Change("!")); }, "false", "false", "false"},
      {"backup/do_backup code=c&password=p", [&] { Note(BackupApi::DoBackup("c", "p")); }, "false", "false",
       "false"},
      {"download/get_list2 ", [&] { Note(DownloadApi::GetList()); }, "true", "false", "false"},
      {"download/get_list ", [&] { Note(DownloadApi::GetListForReload()); }, "true", "false", "false"},

      {"user_profile/update user_name=a&cafe_name=b&one_word_message=c",
       [&] { Note(UserApi::ProfileUpdate("a", "b", "c")); }, "true", "false", "true"},
      {"user/get_assist ", [&] { Note(UserApi::HelpCount()); }, "true", "false", "true"},
      {"user/recovery_assist item_cafe_id=5", [&] { Note(UserApi::RecoverHelpCount(5)); }, "true", "false",
       "true"},
      {"user/add_dish_stock ", [&] { Note(UserApi::AddDishStock()); }, "true", "false", "true"},
      {"user/sync ", [&] { Note(UserApi::Sync()); }, "true", "false", "true"},

      {"cafe/get ", [&] { Note(CafeApi::Get()); }, "true", "false", "true"},
      {"cafe/get_shop ", [&] { Note(CafeApi::GetShop()); }, "true", "false", "true"},
      {"cafe/load ", [&] { Note(CafeApi::Load()); }, "true", "false", "true"},
      {"cafe/sync ", [&] { Note(CafeApi::Sync(Cup::Shown)); }, "true", "false", "true"},
      {"cafe/save "
       "floor_furniture_id=1&wall_furniture_id=2&cafe_move_data=%5B%5D&cafe_add_data=%5B%7B%22id%22%3A0%2C"
       "%22furniture_id%22%3A1001%2C%22position_x%22%3A3%2C%22position_y%22%3A7%2C%22direction%22%3A0%2C%"
       "22enabled_flag"
       "%22%3Atrue%7D%5D&cafe_delete_data=%5B%5D",
       [&] { Note(CafeApi::Save(1, 2, {}, {item}, {})); }, "true", "false", "true"},
      {"cafe/add_cafe_space ", [&] { Note(CafeApi::AddCafeSpace()); }, "true", "false", "true"},

      {"cooking/set user_cafe_furniture_id=3&dish_id=5", [&] { Note(CookingApi::Set(3, 5)); }, "true",
       "false", "true"},
      {"cooking/get user_cooking_id=4", [&] { Note(CookingApi::Get(4)); }, "true", "false", "true"},
      {"cooking/discard user_cooking_id=4", [&] { Note(CookingApi::Donate(4)); }, "true", "false", "true"},
      {"cooking/stock_discard dishe_id=5", [&] { Note(CookingApi::DonateFromStock(5)); }, "true", "false",
       "true"},
      {"cooking/promptly_complete user_cafe_furniture_id=3", [&] { Note(CookingApi::PromptlyComplete(3)); },
       "true", "false", "true"},
      {"cooking/help other_cafe_furniture_id=3&target_user_id=8",
       [&] { Note(CookingApi::CookingHelp(8, 3)); }, "true", "false", "true"},
      {"cooking/touch_npc_cooking ", [&] { Note(CookingApi::TouchNpcCooking()); }, "true", "false", "true"},

      {"tray_service/get_list ", [&] { Note(TrayServiceApi::GetList(Cup::Shown)); }, "true", "false", "true"},
      {"tray_service/set_from_cooking user_cafe_furniture_id=3&user_cooking_id=4&set_dish_num=9",
       [&] { Note(TrayServiceApi::SetFromCooking(3, 4, 9)); }, "true", "false", "true"},
      {"tray_service/set_from_stock user_cafe_furniture_id=3&dish_id=5&set_dish_num=9",
       [&] { Note(TrayServiceApi::SetFromStock(3, 5, 9)); }, "true", "false", "true"},
      {"tray_service/discard user_cafe_furniture_id=3", [&] { Note(TrayServiceApi::Donate(3)); }, "true",
       "false", "true"},
      {"uptension/start_by_item item_cafe_id=5", [&] { Note(UptensionApi::StartByItem(5)); }, "true", "false",
       "true"},
      {"furniture/exchange furniture_id=5&furniture_count=2", [&] { Note(FurnitureApi::Exchange(5, 2)); },
       "true", "false", "true"},

      {"clerk/get_list ", [&] { Note(ClerkApi::GetList()); }, "true", "false", "true"},
      {"clerk/set_favorite card_id=6&favorite_flag=True", [&] { Note(ClerkApi::SetFavorite(6, true)); },
       "true", "false", "true"},
      {"clerk/already_read card_id=6", [&] { Note(ClerkApi::AlreadyRead(6)); }, "true", "false", "true"},
      {"clerk/up_limit card_id=6", [&] { Note(ClerkApi::UpLimit(6)); }, "true", "false", "true"},
      {"clerk/get_cafe_deck ", [&] { Note(ClerkApi::GetCafeDeck()); }, "true", "false", "true"},
      {"clerk/set_cafe_deck user_cafe_deck_id=0&user_cafe_deck_name=n&user_cafe_deck_member_data=%5B%5D",
       [&] { Note(ClerkApi::SetCafeDeck(0, "n", {})); }, "true", "false", "true"},
      {"clerk/set_main_deck user_cafe_deck_id=2", [&] { Note(ClerkApi::SetMainDeck(2)); }, "true", "false",
       "true"},
      {"clerk/touch card_id=6", [&] { Note(ClerkApi::Touch(6)); }, "none", "none", "none"},
      {"clerk/touch_other target_user_id=8&card_id=6", [&] { Note(ClerkApi::TouchOther(8, 6)); }, "true",
       "false", "true"},
      {"clerk/touch_npc_clerk ", [&] { Note(ClerkApi::TouchNpcClerk()); }, "true", "false", "true"},

      {"other/get_list ", [&] { Note(OtherApi::GetList(Cup::Shown)); }, "true", "false", "true"},
      {"other/friend_remove friend_user_id=8", [&] { Note(OtherApi::FriendRemove(8)); }, "true", "false",
       "true"},
      {"other/friend_request target_user_id=8", [&] { Note(OtherApi::FriendRequest(8)); }, "true", "false",
       "true"},
      {"other/friend_request_remove target_user_id=8", [&] { Note(OtherApi::FriendRequestRemove(8)); },
       "true", "false", "true"},
      {"other/friend_request_reject target_user_id=8", [&] { Note(OtherApi::FriendRequestReject(8)); },
       "true", "false", "true"},
      {"other/friend_request_accept target_user_id=8", [&] { Note(OtherApi::FriendRequestAccept(8)); },
       "true", "false", "true"},
      {"other/get_non_friend ", [&] { Note(OtherApi::GetNonFriend(Cup::Shown)); }, "true", "false", "true"},
      {"other/search user_token=abc", [&] { Note(OtherApi::Search("abc")); }, "true", "false", "true"},
      {"footprint/get_list ", [&] { Note(FootprintApi::GetList(Cup::Shown)); }, "record", "none", "none"},
      {"share/add ", [&] { Note(ShareApi::Add()); }, "record", "none", "none"},

      {"reward/get_list ", [&] { Note(RewardApi::GetList(Cup::Shown)); }, "true", "false", "true"},
      {"reward/receive user_presentbox_id=4", [&] { Note(RewardApi::ReceiveFromPresentBox(4)); }, "none",
       "none", "none"},
      {"reward/receive_all ", [&] { Note(RewardApi::ReceiveAllFromPresentBox()); }, "none", "none", "none"},
      {"mission/get_mission_list ", [&] { Note(MissionApi::GetMissionList(Cup::Shown)); }, "record", "none",
       "none"},
      {"mission/display_beginner_mission_end ", [&] { Note(MissionApi::EndBeginnerMissions()); }, "true",
       "false", "true"},
      {"login_bonus/get_list ", [&] { Note(LoginBonusApi::GetList()); }, "record", "none", "none"},
      {"event_point/get_list ", [&] { Note(EventApi::GetPoints()); }, "true", "false", "true"},
      {"event_point/start_by_item item_cafe_id=5", [&] { Note(EventApi::StartByItem(5)); }, "true", "false",
       "true"},
      {"item/get_list ", [&] { Note(ItemApi::GetList()); }, "true", "false", "true"},

      {"avatar/get ", [&] { Note(AvatarApi::Get()); }, "true", "false", "true"},
      {"avatar/get_avatar_costume ", [&] { Note(AvatarApi::GetAvatarCostume()); }, "true", "false", "true"},
      {"avatar/set "
       "user_avatar_costume_set_data=%5B%7B%22avatar_costume_id%22%3A1201%7D%5D&change_log_data=%5B7%2C8%5D",
       [&] {
         Note(AvatarApi::Set({worn}, {7, 8}));
       },
       "true", "false", "true"},
      {"tutorial/get_list ", [&] { Note(TutorialApi::GetList(Cup::Shown)); }, "true", "false", "true"},
      {"tutorial/next_first ", [&] { Note(TutorialApi::NextFirst()); }, "true", "false", "true"},
      {"tutorial/first_gacha tutorial_gacha_id=2", [&] { Note(TutorialApi::FirstGacha(2)); }, "true", "false",
       "true"},
      {"tutorial/next_avatar user_avatar_costume_set_data=%5B%5D", [&] { Note(TutorialApi::NextAvatar({})); },
       "true", "false", "true"},
      {"tutorial/first_finished ", [&] { Note(TutorialApi::FirstFinished(Cup::Shown)); }, "true", "false",
       "true"},
      {"tutorial/achieve achieved_tutorial_type=4",
       [&] { Note(TutorialApi::Achieve(wire::AchievedTutorial::FoodAndPuzzle)); }, "true", "false", "true"},

      {"puzzle/start stage_id=1&item_list=%5B7%5D", [&] { Note(PuzzleApi::Start(1, "[7]")); }, "true",
       "false", "true"},
      {"puzzle/result "
       "stage_id=1&score=500&main_food_id=2&main_food_num=3&user_card_id=4&item_list=&play_data_list=&"
       "bom_play_count=0&skill_play_count=0",
       [&] {
         // The five values fill stage, score, food, number of food and card in this order; the
         // fields left out go as empty text or 0.
         Note(PuzzleApi::Result({1, 500, 2, 3, 4}));
       },
       "record", "none", "none"},
      {"puzzle/continue_puzzle ", [&] { Note(PuzzleApi::Continue()); }, "true", "false", "true"},
      {"puzzle/set_puzzle_card user_card_id=4", [&] { Note(PuzzleApi::SetPuzzleCard(4)); }, "true", "false",
       "true"},
      {"puzzle/get ", [&] { Note(PuzzleApi::GetPuzzle(Cup::Shown)); }, "true", "false", "true"},
      {"puzzle/recover_puzzle_stamina ", [&] { Note(PuzzleApi::RecoverPuzzleStamina()); }, "true", "false",
       "true"},
      {"adventure/get_list ", [&] { Note(AdventureApi::GetList()); }, "true", "false", "true"},
      {"adventure/read adventure_id=9", [&] { Note(AdventureApi::Read(9)); }, "true", "false", "true"},
      {"purchase/get ", [&] { Note(PurchaserApi::Get()); }, "record", "none", "none"},
      {"purchase/purchase_android receipt=r&event_id=0", [&] { Note(PurchaserApi::Purchase("r", 0)); },
       "record", "none", "none"},
      {"purchase/age_auth age_adult_flag=True", [&] { Note(PurchaserApi::AgeAuth()); }, "true", "false",
       "true"},

      {"customer/get_list ", [&] { Note(CustomerApi::GetList(Cup::Shown)); }, "true", "false", "true"},
      {"customer/coming_takeout ", [&] { Note(CustomerApi::ComingTakeout()); }, "true", "false", "true"},
      {"customer/force_closed_takeout user_arrival_takeout_customer_id=4",
       [&] { Note(CustomerApi::ForceClosedTakeout(4)); }, "true", "false", "true"},
      {"customer/delivery_takeout user_arrival_takeout_customer_id=4",
       [&] { Note(CustomerApi::DeliverTakeout(4)); }, "record", "none", "none"},
      {"customer/get_received_help_list ", [&] { Note(CustomerApi::GetReceivedHelpList(Cup::Shown)); },
       "record", "none", "none"},
      {"customer/get_received_help_list_by_user_id target_user_id=8",
       [&] { Note(CustomerApi::GetReceivedHelpListById(8, Cup::Shown)); }, "true", "false", "true"},
  };

  // The requests for special customers and VIPs have the same form.
  using state::CustomerType;
  // The same calls are tested for both kinds and, where it matters, for both owners: own belongs
  // to the player, friends to user 8. The orders are shared pointers and stay alive in the calls
  // that copy them.
  for (const auto& [name, type, own, friends] :
       {std::tuple("special", CustomerType::Special, OrderOf<state::SpecialKind>(0),
                   OrderOf<state::SpecialKind>(8)),
        std::tuple("vip", CustomerType::Vip, OrderOf<state::VipKind>(0), OrderOf<state::VipKind>(8))}) {
    // Adds a case for the current kind. KIND is replaced wherever it occurs, so with vip,
    // touch_KIND user_arrival_KIND_customer_id=4 becomes customer/touch_vip
    // user_arrival_vip_customer_id=4. has_record chooses between two sets of results: a record
    // that must be there, or a bool for which the result code is enough.
    const auto add = [&, name = name](std::string request, std::function<void()> call,
                                      bool has_record = false) {
      cases.push_back({"customer/" + base::Replace(request, "KIND", name), call,
                       has_record ? "record" : "true", has_record ? "none" : "false",
                       has_record ? "none" : "true"});
    };
    // The calls copy what they use, since they run after this loop, when its tuples are gone.
    // Capturing type or own by reference would leave them dangling.
    add("coming_KIND ", [=, this] { Note(CustomerApi::Coming(type)); });
    add("call_KIND_by_item item_cafe_id=5", [=, this] { Note(CustomerApi::CallByItem(type, 5)); });
    add("touch_KIND user_arrival_KIND_customer_id=4", [=, this] { Note(CustomerApi::Touch(own)); });
    add("get_KIND_order_detail user_arrival_KIND_customer_id=4",
        [=, this] { Note(CustomerApi::GetOrderDetail(own)); });
    add("force_closed_KIND user_arrival_KIND_customer_id=4",
        [=, this] { Note(CustomerApi::ForceClosed(own)); });
    add("send_KIND_help_request user_arrival_KIND_customer_id=4",
        [=, this] { Note(CustomerApi::SendHelpRequest(own)); });
    // This takes the friend's order, as a received call for help is closed by its help_id; the
    // calls before it use the id of the arrived customer.
    add("close_received_KIND_help user_arrival_KIND_customer_help_id=4",
        [=, this] { Note(CustomerApi::CloseReceivedHelp(friends)); });
    // The step counts from 0 here and from 1 in the request, so step 0 goes out as step=1. A
    // delivery returns a record, hence the true at the end.
    add(
        "delivery_KIND user_arrival_KIND_customer_order_id=4&step=1",
        [=, this] { Note(CustomerApi::Deliver(own, 0, 0)); }, true);
    add(
        "delivery_KIND_help user_arrival_KIND_customer_order_id=4&step=1",
        [=, this] { Note(CustomerApi::Deliver(friends, 0, 0)); }, true);
    add(
        "get_sended_KIND_help_by_customer user_arrival_KIND_customer_id=4",
        [=, this] { Note(CustomerApi::GetHelpers(own)); }, true);
  }

  // Keeps the default records, as play overwrites the member with every run.
  const auto with_record = records;
  for (const Case& a : cases) {
    // Plays a case with one kind of answer and returns what Note heard, joined by spaces. A result
    // that came twice would read "true true" and none at all would be an empty text, so both fail
    // the comparison.
    const auto play = [&](ResponseCode answer, bool has_record) {
      code = answer;
      records = has_record ? with_record : [](const wire::Type&) { return std::vector<wire::AnyRecord>(); };
      heard.clear();
      asked.clear();
      a.call();
      Frames(3);
      // asked must hold exactly one entry, so a call that sends a second request fails as well.
      EXPECT_THAT(asked, ElementsAre(a.request));
      return fmt::format("{}", fmt::join(heard, " "));
    };
    EXPECT_EQ(play(ResponseCode::BaseSuccess, true), a.ok) << a.request;
    EXPECT_EQ(play(ResponseCode::BaseNotEnoughDish, false), a.refused) << a.request;
    EXPECT_EQ(play(ResponseCode::BaseSuccess, false), a.missing) << a.request;
  }
}

TEST_F(ApiTest, ARefusedRequestReturnsFalse) {
  code = ResponseCode::BaseNotEnoughDish;
  std::vector<bool> succeeded;
  // Routines are started on a component; a TouchArea serves as one here and isn't touched.
  Object::Make("asks").Add<TouchArea>().Start([&succeeded]() -> Routine {
    // A refusal comes back as false and doesn't throw or end the routine, so the second request is
    // still made.
    succeeded.push_back(co_await UserApi::RecoverHelpCount(5));
    succeeded.push_back(co_await CafeApi::Load());
  });
  Frames();
  EXPECT_THAT(succeeded, ElementsAre(false, false));
}

// Ids of different types can't be mixed up.
static_assert(std::is_invocable_v<decltype(ClerkApi::UpLimit), wire::Id<wire::Card>>);
// Both are ids, but UpLimit wants that of the card in the master data; the id of the player's
// copy, a UserCard, must not compile in its place.
static_assert(!std::is_invocable_v<decltype(ClerkApi::UpLimit), wire::Id<wire::UserCard>>);

// The result of a delivery that came too late.
TEST_F(ApiTest, LateDeliveriesSayWhy) {
  using CustomerApi::Result;
  // late isn't cleared here, so it collects the reasons of all four deliveries, while asked shows
  // just the requests of the last one.
  const auto play = [&](ResponseCode answer, state::StepOrderPtr order) {
    code = answer;
    asked.clear();
    Note(CustomerApi::Deliver(order, 0, 0));
    // Two frames more than in the test of all functions, since a delivery can lead to a second
    // request.
    Frames(5);
  };
  play(ResponseCode::CustomerDeliveryCompleted, OrderOf<state::SpecialKind>(0));
  play(ResponseCode::CustomerStatusTimeuped, OrderOf<state::VipKind>(0));
  // A friend's order that is already cleared leads to no further request, as the size of 1 shows
  // below. For the player's own order the list of customers is fetched anew, which gives the two
  // requests checked after it.
  play(ResponseCode::CustomerStatusCleared, OrderOf<state::SpecialKind>(8));
  EXPECT_EQ(asked.size(), 1);
  play(ResponseCode::CustomerStatusCleared, OrderOf<state::SpecialKind>(0));
  EXPECT_THAT(asked, ElementsAre("customer/delivery_special user_arrival_special_customer_order_id=4&step=1",
                                 "customer/get_list "));
  EXPECT_THAT(late, ElementsAre(Result::DeliveryComplete, Result::OrderFailed, Result::OrderClear,
                                Result::OrderClear));
}

// Requests are made only for orders for which friends were called.
TEST_F(ApiTest, OnlyOrdersWithHelpFromFriendsAreRefreshed) {
  // Puts a special customer straight into the player's orders, without a request; help says
  // whether friends were called.
  const auto arrive = [](uint64_t id, bool help) {
    state::ThePlayer().cafe->orders->special.Update(
        wire::UserArrivalSpecialCustomer{._id = id, ._help_flag = help});
  };
  arrive(1, false);
  Note(CustomerApi::GetMyOrderList());
  // No frame has run: without an order that asked for help, the outcome is there at once and
  // nothing is sent.
  EXPECT_THAT(heard, ElementsAre("true"));
  arrive(2, true);
  CustomerApi::GetMyOrderList();
  Frames(5);
  // Order 1 has no help flag and isn't asked for. The request for order 2 is followed by one for
  // the whole list.
  EXPECT_THAT(asked, ElementsAre("customer/get_special_order_detail user_arrival_special_customer_id=2",
                                 "customer/get_list "));
  arrive(3, true);
  asked.clear();
  CustomerApi::GetMyOrderList();
  Frames(5);
  // With orders 2 and 3 both waiting for help, one request for the list replaces the one per
  // order.
  EXPECT_THAT(asked, ElementsAre("customer/get_list "));
}

TEST_F(ApiTest, ATouchReturnsTheGainOfFriendship) {
  // The player's card points to card 300 and this to clerk 3, so the master data go in before the
  // card.
  state::master::Set<wire::Card>({{._id = 300, ._clerk_id = 3, ._rarity = 1}});
  state::master::Set<wire::Clerk>({{3, "ミナ"}});
  state::CafeCards& cards = *state::ThePlayer().cafe->cards;
  cards.Update(
      wire::UserCard{._id = 9, ._card_id = 300, ._lv = 1, ._friendship_lv = 2, ._friendship_exp = 5});
  records = [](const wire::Type&) -> std::vector<wire::AnyRecord> {
    // The same card 9 with its friendship level raised from 2 to 3 and equal points.
    const auto card = std::make_shared<wire::UserCard>(
        wire::UserCard{._id = 9, ._card_id = 300, ._lv = 1, ._friendship_lv = 3, ._friendship_exp = 5});
    return {std::make_shared<wire::ResponseClerkTouch>(wire::ResponseClerkTouch{nullptr, card})};
  };
  const auto touch = ClerkApi::Touch(300);
  Frames(3);
  ASSERT_TRUE(touch.IsThere());
  EXPECT_EQ(touch.Value().new_level, 3);
  // The reply has also changed the player's card, not just the value returned.
  EXPECT_EQ(cards.FindCardByMasterId(300)->friendship, 3);
}

TEST_F(ApiTest, APlayerHearsOfOpenFriendRequests) {
  // Lets the server send this list of open requests and fetches it. records holds a copy of the
  // pointer and so stays valid after the lambda has returned.
  const auto ask_for_friends = [&](std::vector<wire::OtherFriendRequest> requests) {
    const auto friends = std::make_shared<wire::ResponseOtherFriendList>();
    friends->_other_friend_request_list = state::ListOf(std::move(requests));
    records = [=](const wire::Type&) -> std::vector<wire::AnyRecord> { return {friends}; };
    OtherApi::GetList(Cup::Hidden);
    Frames(3);
  };
  ask_for_friends({{1, 3}});
  ask_for_friends({});
  // The request came and went before anybody took the notice, so the notice has been withdrawn.
  EXPECT_EQ(state::TakeNotice(), std::nullopt) << "the player has answered it before the café could tell";
  ask_for_friends({{1, 3}});
  ask_for_friends({{1, 3}, {2, 4}});
  EXPECT_EQ(state::TakeNotice(), "【フレンド】\nフレンド申請が届いています");
  EXPECT_EQ(state::TakeNotice(), std::nullopt) << "one is enough for both";
}

TEST_F(ApiTest, ReceivedPresentsChangeThePlayer) {
  records = [](const wire::Type&) -> std::vector<wire::AnyRecord> {
    // Each list holds one costume. The reply carries two records of this same type, and both must
    // be applied, not just the last.
    const auto rewards = [](uint64_t costume) {
      return std::make_shared<wire::ResponseRewardRewardList>(wire::ResponseRewardRewardList{
          ._user_avatar_costume_list = state::ListOf<wire::UserAvatarCostume>({{1, costume}})});
    };
    // Present 2 is in both lists, among those left and among those added. It must count once, so
    // the box ends up with 2 presents, not 3.
    const auto left = state::ListOf<wire::UserPresentbox>({{1}, {2}}),
               added = state::ListOf<wire::UserPresentbox>({{2}});
    return {std::make_shared<wire::ResponseRewardReceiveAll>(
                wire::ResponseRewardReceiveAll{._user_presentbox_list = left}),
            rewards(1201), rewards(3305),
            std::make_shared<wire::ResponseRewardAddPresentboxList>(
                wire::ResponseRewardAddPresentboxList{added})};
  };
  RewardApi::ReceiveAllFromPresentBox();
  Frames(3);
  EXPECT_EQ(state::ThePlayer().avatar->owned_parts.size(), 2u);
  EXPECT_EQ(state::ThePlayer().present_box->Presents().size(), 2u);
}

}  // namespace
}  // namespace game
