// The first steps, and the small tutorials after them.

#include "wire/api/tutorial.h"

#include <cstdint>

#include "server/answers/requests.h"
#include "server/rules/wardrobe.h"
#include "server/rules/wealth.h"

namespace server {
namespace {

using wire::FirstTutorialStep;
using wire::Rewardable;
using wire::Wealth;

wire::ResponseTutorialGetList GetList(Player& player, const wire::RequestTutorialGetList&) {
  return {player.first_tutorial.Share(), player.tutorials.All()};
}

// Stores the step after the one done, which relies on the steps being numbered without gaps. The
// caller passes the step, so it has to check first that the player is really there.
void Advance(Player& player, FirstTutorialStep done) {
  player.first_tutorial.Change()._next_first_tutorial_step_type = static_cast<int32_t>(done) + 1;
}

FirstTutorialStep NextStep(Player& player) {
  return FirstTutorialStep{player.first_tutorial->_next_first_tutorial_step_type};
}

wire::ResponseTutorialNextFirst NextFirst(Player& player, const wire::RequestTutorialNextFirst&) {
  // The step comes from the player's record. The request has no say in it, so the game can't skip
  // ahead.
  const FirstTutorialStep step = NextStep(player);
  // The avatar and the first clerk have their own requests.
  RefuseIf(step == FirstTutorialStep::CreateUserAvatar || step == FirstTutorialStep::Gacha ||
               step >= FirstTutorialStep::Finished,
           ResponseCode::BaseInvalidRequestParam);
  // The name is set by a profile update, which has to come before this request.
  RefuseIf(step == FirstTutorialStep::PlayerName && player.user->_user_name.empty(),
           ResponseCode::BaseInvalidRequestParam);
  if (step == FirstTutorialStep::CreateDish) {
    // Uses up one of each item that shortens cooking, as far as the player has it. Someone without
    // such an item still moves on, since PayItem is called only if the count is above zero.
    for (const auto& item : player.tables.cafe_items) {
      const bool finishes = item->_cafe_effectable_type == wire::CafeEffectable::CookingShortTime;
      if (finishes && CountOf(player, Wealth::ItemCafes, item->_id) > 0)
        PayItem(player, Wealth::ItemCafes, item->_id, 1);
    }
  }
  Advance(player, step);
  // Finished at this step, even if the player leaves before the game has shown the end.
  if (step == FirstTutorialStep::EndingScenario) player.user.Change()._first_tutorial_finished_flag = true;
  return {player.first_tutorial.Share()};
}

// The costume is put on at any time, but the tutorial advances only from the avatar step. A
// repeated request therefore can't set a later step back.
wire::ResponseTutorialNextAvatar NextAvatar(Player& player, const wire::RequestTutorialNextAvatar& request) {
  Wear(player, request._user_avatar_costume_set_data);
  if (NextStep(player) == FirstTutorialStep::CreateUserAvatar)
    Advance(player, FirstTutorialStep::CreateUserAvatar);
  return {player.first_tutorial.Share(), Worn(player), player.costumes.All()};
}

// The first clerk starts working immediately.
void Employ(Player& player, const wire::UserCard& card) {
  const auto deck = player.user->_main_user_cafe_deck_id;
  // Puts the card into the player's main deck. Only the ids are filled in here.
  player.deck_members.Add({._user_cafe_deck_id = deck, ._user_card_id = card._id, ._card_id = card._card_id});
  player.user.Change()._puzzle_user_card_id = card._id;
}

// Gives every prize listed for the chosen gacha; nothing is drawn by chance. The step check lets
// this happen once, because Advance then moves the player past the step.
wire::ResponseTutorialFirstGacha FirstGacha(Player& player, const wire::RequestTutorialFirstGacha& request) {
  const Tables& tables = player.tables;
  const auto prizes = tables.tutorial_prizes.Where(&wire::TutorialGachaLotteryResult::_tutorial_gacha_id,
                                                   request._tutorial_gacha_id);
  RefuseIf(prizes.empty() || NextStep(player) != FirstTutorialStep::Gacha,
           ResponseCode::BaseInvalidRequestParam);
  for (const auto* prize : prizes) {
    for (const wire::Reward* reward :
         tables.rewards.Where(&wire::Reward::_rewardable_id, uint64_t{prize->_id})) {
      // Rewards are found by number alone, and other kinds of rewardable things may have the same
      // number. Without this test, prize 3 would also bring the rewards of anything else numbered
      // 3.
      if (reward->_rewardable_type != Rewardable::TutorialGachaLotteryResults) continue;
      Give(player, Wealth{reward->_wealth_type}, reward->_wealth_id, reward->_wealth_count);
    }
  }
  // Takes the first of all the player's cards, not necessarily one given above. Without a card
  // nobody is employed, but the step is still completed.
  if (const auto cards = player.cards.Everything(); !cards.empty()) Employ(player, *cards.front());
  Advance(player, FirstTutorialStep::Gacha);
  return {player.first_tutorial.Share()};
}

wire::ResponseTutorialFirstFinished FirstFinished(Player& player, const wire::RequestTutorialFirstFinished&) {
  // The step stays at Finished, so the request can be repeated with the same result. The flag may
  // already be set, since NextFirst sets it at the ending scenario.
  RefuseIf(NextStep(player) != FirstTutorialStep::Finished, ResponseCode::BaseInvalidRequestParam);
  player.user.Change()._first_tutorial_finished_flag = true;
  return {player.user.Share(), player.first_tutorial.Share()};
}

wire::ResponseTutorialAchieve Achieve(Player& player, const wire::RequestTutorialAchieve& request) {
  using wire::AchievedTutorial;
  const AchievedTutorial type{request._achieved_tutorial_type};
  // The number comes straight from the request. The check relies on these two being the first and
  // last of the known tutorials.
  RefuseIf(type < AchievedTutorial::UpgradeCafeArea || type > AchievedTutorial::SnsShare,
           ResponseCode::BaseInvalidRequestParam);
  const auto* done = player.tutorials.Find(&wire::UserAchievedTutorial::_achieved_tutorial_type,
                                           request._achieved_tutorial_type);
  // Added only if missing, so that reporting a tutorial again gives back the same record instead
  // of a second one.
  if (!done) done = &player.tutorials.Add({._achieved_tutorial_type = request._achieved_tutorial_type});
  return {player.tutorials.Share(*done)};
}

}  // namespace

void AddTutorial(Requests& requests) {
  requests.Add(GetList);
  requests.Add(NextFirst);
  requests.Add(NextAvatar);
  requests.Add(FirstGacha);
  requests.Add(FirstFinished);
  requests.Add(Achieve);
}

}  // namespace server
