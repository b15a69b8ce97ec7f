/*
 * Declares the calls that follow the player through the tutorials. The first tutorial is one
 * record, UserFirstTutorial, which comes back in each reply except ResponseTutorialAchieve, so the
 * latest one replaces the one held. The other tutorials are a list of achieved ones, which grows
 * by single records.
 */
#pragma once
// Tutorials.

#include <cstdint>
#include <memory>
#include <string>

#include "wire/record.h"
#include "wire/structures/user.h"
#include "wire/structures/user_avatar.h"
#include "wire/structures/user_progress.h"

namespace wire {

REQUEST(RequestTutorialGetList, 2201, "api/tutorial/get_list"){};
REPLY(ResponseTutorialGetList, 2201) {
  WIRE(std::shared_ptr<UserFirstTutorial>, user_first_tutorial_data);
  WIRE(List<UserAchievedTutorial>, user_achieved_tutorial_list);
};

REQUEST(RequestTutorialNextFirst, 2202, "api/tutorial/next_first"){};
REPLY(ResponseTutorialNextFirst, 2202) {
  WIRE(std::shared_ptr<UserFirstTutorial>, user_first_tutorial_data);
};

REQUEST(RequestTutorialFirstGacha, 2203, "api/tutorial/first_gacha") {
  WIRE(Id<struct TutorialGacha>, tutorial_gacha_id);
};
REPLY(ResponseTutorialFirstGacha, 2203) {
  WIRE(std::shared_ptr<UserFirstTutorial>, user_first_tutorial_data);
};

REQUEST(RequestTutorialFirstFinished, 2204, "api/tutorial/first_finished"){};
REPLY(ResponseTutorialFirstFinished, 2204) {
  WIRE(std::shared_ptr<User>, user_data);
  WIRE(std::shared_ptr<UserFirstTutorial>, user_first_tutorial_data);
};

REQUEST(RequestTutorialAchieve, 2205, "api/tutorial/achieve") {
  // Sent as a number, so a scoped enum value has to be cast to it first.
  WIRE(int32_t, achieved_tutorial_type);  // AchievedTutorial
};
REPLY(ResponseTutorialAchieve, 2205) {
  // Just the one record, not the whole list of ResponseTutorialGetList. Add it to the list held
  // instead of replacing that list.
  WIRE(std::shared_ptr<UserAchievedTutorial>, user_achieved_tutorial_data);
};

REQUEST(RequestTutorialNextAvatar, 2206, "api/tutorial/next_avatar") {
  // Structured data as text in a single field, because a form has no nested values.
  WIRE(std::string, user_avatar_costume_set_data);  // as in RequestAvatarSet
};
REPLY(ResponseTutorialNextAvatar, 2206) {
  WIRE(std::shared_ptr<UserFirstTutorial>, user_first_tutorial_data);
  WIRE(List<UserEquipAvatarCostume>, user_equip_avatar_costume_list);
  WIRE(List<UserAvatarCostume>, user_avatar_costume_list);
};

}  // namespace wire
