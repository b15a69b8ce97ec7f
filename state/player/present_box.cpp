/*
 * Holds the waiting presents and puts the reason for each into words. Replies bring presents
 * through Replace and Add, and their senders separately through Update. For a title or detail,
 * TextsFor picks a row of texts by the present's type and by whether it has a sender, ParamsOf
 * collects the values, and Fill puts them in. The order of the values must therefore match the
 * numbers in the master data's texts. Nothing is cached, so a text reflects the senders and tables
 * at the time of the call.
 */
#include "state/player/present_box.h"

#include <fmt/format.h>

#include <algorithm>
#include <cstdint>
#include <type_traits>
#include <utility>

#include "base/text.h"
#include "state/missions/reward.h"
#include "state/tables/master_lookups.h"
#include "wire/structures/master_customers.h"
#include "wire/structures/master_events.h"
#include "wire/structures/master_furniture.h"
#include "wire/structures/master_missions.h"
#include "wire/structures/master_rewards.h"
#include "wire/structures/others.h"

namespace state {
namespace {

using master::NameOf;
using wire::PresentRewardable;

// The name of the row that another row refers to.
template <typename Target, typename Row>
std::string NameVia(std::type_identity_t<wire::Id<Row>> id, wire::Id<Target> Row::*target) {
  // Row is deduced from the member pointer alone: type_identity_t keeps `id` out of the deduction,
  // so a plain number can be passed. If there is no such row, the name is empty.
  const Row* row = master::Find<Row>(id);
  return row ? NameOf<Target>(row->*target) : std::string();
}

std::string StepName(int step) {
  // Looks the row up by its step number, not by its id.
  const auto* row = master::Find(&wire::Step::_step, step);
  return row ? row->_step_name : std::string();
}

// One type can have a text that names a sender and another that doesn't, so both conditions choose
// the row. Null if there is none; title and detail are then empty.
const wire::PresentRewardableReward* TextsFor(const wire::UserPresentbox& present) {
  return master::Find(&wire::PresentRewardableReward::_present_rewardable_type,
                      present._present_rewardable_type,
                      &wire::PresentRewardableReward::_present_rewardable_user_flag,
                      present._present_rewardable_user_id != 0);
}

std::string Fill(std::string text, const std::vector<std::string>& params) {
  for (size_t i = 0; i < params.size(); ++i) {
    // Placeholders count from 1, and the doubled braces print as single ones, so params[0]
    // replaces "{1}". With the values "A" and "5", "{1}: {2}" becomes "A: 5". A placeholder
    // without a value stays in the text.
    text = base::Replace(std::move(text), fmt::format("{{{}}}", i + 1), params[i]);
  }
  // Comes after the values, so that a "#n" inside one of them becomes a line break too.
  return base::Replace(std::move(text), "#n", "\n");
}

}  // namespace

void PresentBox::Delete(wire::Id<wire::UserPresentbox> present) {
  const auto found = std::ranges::find(presents_, present, &wire::UserPresentbox::_id);
  // The others keep their order, and an unknown id changes nothing. did_change doesn't fire here,
  // so the caller has to refresh what it shows.
  if (found != presents_.end()) presents_.erase(found);
}

std::string PresentBox::TitleOf(const wire::UserPresentbox& present) const {
  const auto* texts = TextsFor(present);
  return texts ? Fill(texts->_reward_title, ParamsOf(present)) : std::string();
}

std::string PresentBox::DetailOf(const wire::UserPresentbox& present) const {
  const auto* texts = TextsFor(present);
  return texts ? Fill(texts->_reward_detail, ParamsOf(present)) : std::string();
}

std::vector<std::string> PresentBox::ParamsOf(const wire::UserPresentbox& present) const {
  // What this id refers to depends on the type: mostly it is a row in the table for that type, and
  // each case below has to look in the right one.
  const uint64_t id = present._present_rewardable_id;
  const auto found = std::ranges::find_if(
      senders_, [&](const auto& player) { return player->_id == present._present_rewardable_user_id; });
  // A sender who isn't in the list gets an empty name, so the text can still be filled.
  const std::string sender = found == senders_.end() ? "" : (*found)->_user_name;
  // Friends who helped are named only if the text is about one of them.
  const auto with_helper = [&](std::string customer) -> std::vector<std::string> {
    // The same test as in TextsFor, so the values fit the chosen text: the customer is {1} without
    // a sender, but {2} with one.
    if (present._present_rewardable_user_id == 0) return {customer};
    return {sender, customer};
  };

  switch (PresentRewardable{present._present_rewardable_type}) {
    case PresentRewardable::LoginBonusSheetDays: {
      const auto* day = master::Find<wire::LoginBonusSheetDay>(id);
      // Two empty values rather than none, so that {1} and {2} disappear from the text instead of
      // being shown.
      if (!day) return {"", ""};
      return {NameVia<wire::LoginBonus>(day->_login_bonus_sheet_id, &wire::LoginBonusSheet::_login_bonus_id),
              fmt::to_string(day->_login_daily_count)};
    }
    case PresentRewardable::SpecialCustomers:
      return {NameOf<wire::SpecialCustomer>(id)};
    case PresentRewardable::SpecialCustomerSteps: {
      const auto* step = master::Find<wire::SpecialCustomerStep>(id);
      if (!step) return {"", ""};
      return {NameOf<wire::SpecialCustomer>(step->_special_customer_id), StepName(step->_step)};
    }
    case PresentRewardable::SpecialCustomerJoinHelps:
      return with_helper(
          NameVia<wire::SpecialCustomer>(id, &wire::SpecialCustomerJoinHelp::_special_customer_id));
    case PresentRewardable::SpecialCustomerMvpHelps:
      return {sender,
              NameVia<wire::SpecialCustomer>(id, &wire::SpecialCustomerMvpHelp::_special_customer_id)};
    case PresentRewardable::VipCustomers:
      return {NameOf<wire::VipCustomer>(id)};
    case PresentRewardable::VipCustomerSteps: {
      const auto* step = master::Find<wire::VipCustomerStep>(id);
      if (!step) return {"", ""};
      return {NameOf<wire::VipCustomer>(step->_vip_customer_id), StepName(step->_step)};
    }
    case PresentRewardable::VipCustomerJoinHelps:
      return with_helper(NameVia<wire::VipCustomer>(id, &wire::VipCustomerJoinHelp::_vip_customer_id));
    case PresentRewardable::VipCustomerMvpHelps:
      return {sender, NameVia<wire::VipCustomer>(id, &wire::VipCustomerMvpHelp::_vip_customer_id)};
    case PresentRewardable::EventPurchaseProducts:
      return {NameVia<wire::Event>(id, &wire::EventPurchaseProduct::_event_id)};
    case PresentRewardable::BeginnerMissionPages:
      // The id itself is the value here; no table is needed.
      return {fmt::to_string(id)};
    case PresentRewardable::BeginnerMissions:
      // Mission names can contain "#n". It is removed here, because Fill would otherwise break the
      // line in the middle of the name.
      return {base::Replace(NameVia<wire::MissionDetail>(id, &wire::BeginnerMission::_mission_detail_id),
                            "#n", "")};
    case PresentRewardable::DailyMissions:
      return {NameVia<wire::MissionDetail>(id, &wire::DailyMission::_mission_detail_id)};
    case PresentRewardable::EventMissionGroups:
      return {NameVia<wire::Event>(id, &wire::EventMissionGroup::_event_id)};
    case PresentRewardable::EventMissions:
      return {NameVia<wire::MissionDetail>(id, &wire::EventMission::_mission_detail_id)};
    case PresentRewardable::FameMissions:
      // This table's name is in another column, so the column is passed along.
      return {NameOf<wire::FameMission>(id, &wire::FameMission::_details)};
    case PresentRewardable::EventPointBonuses: {
      const auto* bonus = master::Find<wire::EventPointBonus>(id);
      if (!bonus) return {"", ""};
      return {NameOf<wire::Event>(bonus->_event_id), fmt::to_string(bonus->_point)};
    }
    case PresentRewardable::CampaignAnniversaries:
      return {NameOf<wire::CampaignAnniversary>(id, &wire::CampaignAnniversary::_title)};
    case PresentRewardable::FurnitureExchangeFurnitures:
      return {NameVia<wire::Furniture>(id, &wire::FurnitureExchangeFurniture::_furniture_id)};
    case PresentRewardable::FurnitureExchangeRarities: {
      const auto* row = master::Find<wire::FurnitureExchangeRarity>(id);
      return {row ? fmt::to_string(row->_rarity) : ""};
    }
    case PresentRewardable::ManagementPresent:
    case PresentRewardable::ManagementCompensate:
      // The server sends this text with the present itself.
      return {present._present_rewardable_text};
    case PresentRewardable::TooMany:
    case PresentRewardable::TooManyByGacha:
      // Names the item that the present contains; the id of the reason isn't used.
      return {GetItemName(Wealth{present._wealth_type}, present._wealth_id)};
    default:
      // A type without a case still shows its text if the master data has one, but with nothing
      // filled in.
      return {};
  }
}

// --- replies ---

void PresentBox::Replace(const wire::List<wire::UserPresentbox>& presents) {
  // Without a list, the box stays as it is and did_change doesn't fire.
  if (!presents) return;
  presents_.clear();
  // Add fires did_change once the box is filled again, so listeners don't see it cleared.
  Add(presents);
}

void PresentBox::Add(const wire::List<wire::UserPresentbox>& presents) {
  if (!presents) return;
  for (const auto& present : presents) {
    const auto known = std::ranges::find(presents_, present->_id, &wire::UserPresentbox::_id);
    // A known present is overwritten where it stands and a new one goes to the end: with 5 and 7
    // in the box, a reply with 7 and 9 leaves 5, 7, 9.
    known == presents_.end() ? presents_.push_back(*present) : void(*known = *present);
  }
  did_change();
}

void PresentBox::Update(const wire::List<wire::Other>& senders) {
  // Replaces the whole list, so senders missing from the new one lose their names in the texts.
  // did_change doesn't fire for this.
  if (senders) senders_ = senders.Elements();
}

}  // namespace state
