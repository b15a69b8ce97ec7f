/*
 * Turns CSV files into typed records that are searched in memory. A TableFiles reads the files and
 * counts mistakes; a Table fetches the rows of its record type through it in its constructor and
 * keeps them. Tables joins one TableFiles with the members that load through it, so constructing a
 * Tables does all the loading. If a mistake was counted, that constructor throws, and nobody gets
 * a Tables with gaps.
 */
#pragma once
// The game's tables as the server loads them at its start, from content/tables/ and its subfolder server/.

#include <algorithm>
#include <cstdint>
#include <filesystem>
#include <memory>
#include <string>
#include <string_view>
#include <type_traits>
#include <utility>
#include <vector>

#include "server/store/refusal.h"
#include "wire/structures/kept.h"
#include "wire/structures/master_avatar.h"
#include "wire/structures/master_cafe.h"
#include "wire/structures/master_cards.h"
#include "wire/structures/master_customers.h"
#include "wire/structures/master_dishes.h"
#include "wire/structures/master_events.h"
#include "wire/structures/master_furniture.h"
#include "wire/structures/master_gacha.h"
#include "wire/structures/master_help.h"
#include "wire/structures/master_items.h"
#include "wire/structures/master_missions.h"
#include "wire/structures/master_puzzle.h"
#include "wire/structures/master_rewards.h"
#include "wire/structures/master_schedules.h"
#include "wire/structures/master_shop.h"
#include "wire/structures/master_stories.h"
#include "wire/structures/master_texts.h"
#include "wire/type.h"

namespace server {

// Reads the table files. Mistakes are logged with file and line.
class TableFiles {
 public:
  explicit TableFiles(std::filesystem::path folder) : folder_(std::move(folder)) {}

  // The file is relative to the folder. The pointers are untyped, so the caller must cast them to
  // the record type that `type` describes and to no other.
  std::vector<std::shared_ptr<void>> Read(const wire::Type& type, std::string_view file);
  // The value of `key` in server/rules.csv.
  int32_t Number(std::string_view key);
  // Throws if there was a mistake.
  void Check() const;

 private:
  // Returns an empty text if the file can't be read, after counting that as a mistake.
  std::string Text(const std::string& file);

  std::filesystem::path folder_;
  // Text, Read and Number add to it and nothing resets it, so Check also throws for a mistake made
  // long before the call.
  int mistakes_ = 0;
};

// All rows of a table, in order.
template <typename Record>
class Table {
 public:
  // The file's name is made of the folder, the name of the record type and .csv: "server/" and a
  // type named Tip would give server/Tip.csv. A folder must therefore end with a slash.
  explicit Table(TableFiles& files, std::string_view folder = "") {
    const wire::Type& type = wire::TypeOf<Record>();
    for (auto& row : files.Read(type, std::string(folder) + std::string(type.Name()) + ".csv")) {
      // The cast isn't checked. It is right because the rows were read for `type`, which comes
      // from the same Record.
      rows_.push_back(std::static_pointer_cast<Record>(row));
    }
  }

  // Goes over shared pointers, so the variable of a loop is a pointer to a row.
  auto begin() const { return rows_.begin(); }
  auto end() const { return rows_.end(); }
  // For replies.
  wire::List<Record> List() const { return rows_; }

  // The first row with this value in the field, or null.
  template <typename Value>
  const Record* Find(Value Record::*field, const std::type_identity_t<Value>& value) const {
    // Searches from the start, so the first of several matches wins, and the time grows with the
    // size of the table.
    const auto row = std::ranges::find(rows_, value, [&](const auto& row) { return (*row).*field; });
    return row == rows_.end() ? nullptr : row->get();
  }
  const Record* Find(wire::Id<Record> id) const { return Find(&Record::_id, id); }
  // The row that a player's data refers to. Refuses the request if the tables don't contain it.
  const Record& Get(wire::Id<Record> id) const {
    const Record* row = Find(id);
    // This has to leave the method if the row is null, because the next line dereferences it. Call
    // Find where a missing row is a normal case.
    RefuseIf(!row, ResponseCode::BaseMasterError);
    return *row;
  }
  // Value is deduced from the field alone, since std::type_identity_t keeps the second parameter
  // out of the deduction. A plain 3 is thus converted to the field's type instead of causing a
  // conflict. The result keeps the order of the rows and is empty if none match.
  template <typename Value>
  std::vector<const Record*> Where(Value Record::*field, const std::type_identity_t<Value>& value) const {
    std::vector<const Record*> found;
    for (const auto& row : rows_) {
      if ((*row).*field == value) found.push_back(row.get());
    }
    return found;
  }
  // Has the form of a result of Where, so the same code can take a selection or the whole table.
  std::vector<const Record*> Everything() const {
    std::vector<const Record*> all;
    for (const auto& row : rows_) all.push_back(row.get());
    return all;
  }

 private:
  // Only the constructor adds rows, and no method removes one. The pointers that the lookups
  // return therefore stay valid as long as the table exists.
  std::vector<std::shared_ptr<Record>> rows_;
};

struct Tables {
  // Throws if a table has a mistake.
  explicit Tables(const std::filesystem::path& folder);
  ~Tables();

  // Has to stay the first member: members are initialized in the order of their declaration, and
  // the initializers below read through this one. It also carries their count of mistakes to the
  // constructor's body.
  TableFiles files;

  Table<wire::Level> levels{files};
  Table<wire::AddCafeSpace> spaces{files};
  Table<wire::Furniture> furniture{files};
  Table<wire::FurnitureEffect> furniture_effects{files};
  Table<wire::EventFurniture> event_furniture{files};
  Table<wire::EventFurnitureEffect> event_furniture_effects{files};
  Table<wire::FurnitureExchangeFurniture> exchange_furniture{files};
  Table<wire::FurnitureExchangeRarity> exchange_rarities{files};

  Table<wire::Food> foods{files};
  Table<wire::Dish> dishes{files};
  Table<wire::NeedFood> need_foods{files};
  Table<wire::Grade> grades{files};

  Table<wire::TakeoutCustomer> takeout_customers{files};
  Table<wire::SpecialCustomer> special_customers{files};
  Table<wire::SpecialCustomerOrder> special_orders{files};
  Table<wire::SpecialCustomerStep> special_steps{files};
  Table<wire::VipCustomer> vip_customers{files};
  Table<wire::VipCustomerOrder> vip_orders{files};
  Table<wire::VipCustomerStep> vip_steps{files};
  Table<wire::EventCustomerConfig> event_customers{files};
  Table<wire::EventUptension> event_uptensions{files};

  Table<wire::Card> cards{files};
  Table<wire::CardRarity> card_rarities{files};
  Table<wire::CardLevel> card_levels{files};
  Table<wire::CardFriendship> card_friendships{files};
  Table<wire::CardBreakLimit> card_break_limits{files};
  Table<wire::CardSpecialtyFood> card_specialties{files};

  Table<wire::AvatarCostume> costumes{files};
  Table<wire::AvatarCostumeEffect> costume_effects{files};
  Table<wire::EventAvatarCostumeEffect> event_costume_effects{files};

  Table<wire::Stage> stages{files};
  Table<wire::StageScore> stage_scores{files};
  Table<wire::EventStage> event_stages{files};
  Table<wire::Vege> veges{files};

  Table<wire::ItemCafe> cafe_items{files};
  Table<wire::ItemPuzzle> puzzle_items{files};
  Table<wire::ItemBreakLimit> break_limit_items{files};
  Table<wire::ItemGachaTicket> gacha_tickets{files};
  Table<wire::GachaDetail> gacha_draws{files};
  Table<wire::GachaFirstLottery> gacha_groups{files};
  Table<wire::GachaSecondLottery> gacha_prizes{files};
  Table<wire::EventGacha> event_gachas{files};
  Table<wire::PurchaseProduct> packs{files};
  Table<wire::FirstPurchaseProduct> first_packs{files};
  Table<wire::EventPurchaseProduct> festive_packs{files};
  Table<wire::Reward> rewards{files};
  Table<wire::CampaignAnniversary> anniversaries{files};  // id: the café's age in years

  Table<wire::Adventure> stories{files};
  Table<wire::CafeAdventure> cafe_stories{files};
  Table<wire::EventAdventure> event_stories{files};

  Table<wire::BeginnerMission> beginner_missions{files};
  Table<wire::BeginnerMissionPage> beginner_pages{files};
  Table<wire::DailyMission> daily_missions{files};
  Table<wire::DailyMissionGroup> daily_groups{files};
  Table<wire::EventMission> event_missions{files};
  Table<wire::EventMissionGroup> event_mission_groups{files};
  Table<wire::MissionClearWay> mission_ways{files};
  Table<wire::FameMission> titles{files};
  Table<wire::FameMissionClearWay> title_ways{files};

  Table<wire::Event> events{files};
  Table<wire::EventPoint> event_points{files};
  Table<wire::EventPointBonus> event_point_bonuses{files};
  Table<wire::EventLoginBonus> event_login_bonuses{files};
  Table<wire::LoginBonus> login_bonuses{files};
  Table<wire::LoginBonusSheet> login_bonus_sheets{files};
  Table<wire::LoginBonusSheetDay> login_bonus_days{files};
  Table<wire::TutorialGachaLotteryResult> tutorial_prizes{files};

  Table<wire::NgWord> forbidden_words{files};
  Table<wire::Tip> tips{files};
  Table<wire::Help> help_pages{files};

  // What a new player starts with.
  Table<wire::CafeDefault> first_cafe{files};
  Table<wire::CafeFurnitureDefault> first_furniture{files};
  Table<wire::FoodDefault> first_foods{files};
  Table<wire::AvatarCostumeDefault> first_costumes{files};
  // A missing number becomes 0 here and counts as a mistake, so the constructor throws before
  // anyone can use that 0. Each call reads server/rules.csv from the start.
  int32_t start_gems = files.Number("start_gems");
  int32_t start_finish_cooking = files.Number("start_finish_cooking");
  int32_t start_friend_points = files.Number("start_friend_points");

  // Used only by the server.
  Table<wire::ScheduleRecent> schedules{files};
  // The second argument makes the table come from the subfolder, unlike `schedules` above.
  Table<wire::ScheduleRecentSetting> schedule_times{files, "server/"};
  Table<wire::HelpGroup> help_groups{files, "server/"};
  Table<wire::PagePicture> page_pictures{files, "server/"};
  Table<wire::Neighbour> neighbours{files, "server/"};
  Table<wire::NeighbourFurniture> neighbour_furniture{files, "server/"};
  // The rules give these times in whole seconds: 90 in the file becomes a minute and a half.
  base::Duration neighbour_first = base::Duration::WholeSeconds(files.Number("neighbour_first"));
  base::Duration neighbour_friend = base::Duration::WholeSeconds(files.Number("neighbour_friend"));
  base::Duration neighbour_stranger = base::Duration::WholeSeconds(files.Number("neighbour_stranger"));
  base::Duration neighbour_accepts = base::Duration::WholeSeconds(files.Number("neighbour_accepts"));
  base::Duration neighbour_brings = base::Duration::WholeSeconds(files.Number("neighbour_brings"));
  int32_t neighbour_steps = files.Number("neighbour_steps");
  base::Duration neighbour_asks = base::Duration::WholeSeconds(files.Number("neighbour_asks"));
  base::Duration touch_lock = base::Duration::WholeSeconds(files.Number("touch_lock"));
  int32_t touch_intimacy = files.Number("touch_intimacy");
  int32_t help_cooking = files.Number("help_cooking");
  int32_t help_friend_points = files.Number("help_friend_points");
  base::Duration takeout_pause = base::Duration::WholeSeconds(files.Number("takeout_pause"));
  int32_t takeout_dishes_min = files.Number("takeout_dishes_min");
  int32_t takeout_dishes_max = files.Number("takeout_dishes_max");
  int32_t takeout_bonus = files.Number("takeout_bonus");
  base::Duration guest_pause = base::Duration::WholeSeconds(files.Number("guest_pause"));
  base::Duration vip_first = base::Duration::WholeSeconds(files.Number("vip_first"));
  base::Duration vip_pause = base::Duration::WholeSeconds(files.Number("vip_pause"));
  // The rule counts days of 86'400 seconds: 30 becomes 2'592'000 seconds. The product is
  // calculated in 32 bits, which have room for 24'855 days.
  base::Duration present_time = base::Duration::WholeSeconds(86'400 * files.Number("present_days"));
  int32_t uptension_chance = files.Number("uptension_chance");
  int32_t gacha_double = files.Number("gacha_double");
  int32_t highest_score = files.Number("highest_score");
};

}  // namespace server
