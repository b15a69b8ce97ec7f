/*
 * Reports tutorial progress to the server, and some of the steps to analytics as well.
 */
#include "game/api/tutorial_api.h"

#include <cstdint>

#include "game/net/analytics.h"
#include "wire/api/tutorial.h"

namespace game::TutorialApi {

Outcome GetList(Cup cup) {
  return Send(wire::RequestTutorialGetList{}, cup);
}

Outcome NextFirst() {
  const auto reply = co_await Ask<wire::ResponseTutorialNextFirst>(wire::RequestTutorialNextFirst{});
  // Without first tutorial data there is no step to report, so only the code decides the result.
  if (!reply || !reply->_user_first_tutorial_data) co_return reply.code == 0;
  // The reply names the next step, so the one just completed is one less: a next step of 5 reports
  // 4.
  Analytics::SendTrackEventTutorial(reply->_user_first_tutorial_data->_next_first_tutorial_step_type - 1);
  co_return true;
}

Outcome FirstGacha(wire::Id<wire::TutorialGacha> gacha) {
  return Send(wire::RequestTutorialFirstGacha{gacha});
}

Outcome NextAvatar(const AvatarApi::Worn& equipped) {
  return Send(wire::RequestTutorialNextAvatar{AvatarApi::ToJson(equipped)});
}

Outcome FirstFinished(Cup cup) {
  return Send(wire::RequestTutorialFirstFinished{}, cup);
}

Outcome Achieve(wire::AchievedTutorial type) {
  const bool is_ok = co_await Send(wire::RequestTutorialAchieve{static_cast<int32_t>(type)});
  // This event depends on the type alone and is sent even if the request failed.
  if (type == wire::AchievedTutorial::FoodAndPuzzle)
    Analytics::SendTrackEventTutorialOther(Analytics::TrackEvent::TutorialPuzzleClear);
  co_return is_ok;
}

}  // namespace game::TutorialApi
