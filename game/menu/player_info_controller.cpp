/*
 * Shows the player's profile and keeps edits of its three texts in the window until the player
 * leaves. Create asks for the puzzle data, then Show copies the texts into entries_, and OnEntered
 * changes nothing but these copies. Closing and going to the dressing room both run Save first,
 * and they share leaving_, so that neither starts while the other is running. The level is drawn
 * once by Show and again when the experience event fires.
 */
#include "game/menu/player_info_controller.h"

#include <fmt/format.h>

#include "base/text.h"
#include "game/api/puzzle_api.h"
#include "game/api/user_api.h"
#include "game/avatar/screens.h"
#include "game/figures/ui_avatar.h"
#include "game/menu/leaving.h"
#include "game/story/adventure_list_controller.h"
#include "game/uikit/dialogs/ui_dialog_yes.h"
#include "state/player/avatar_info.h"
#include "state/player/game_data_info.h"
#include "state/player/string_checker.h"
#include "state/player/user_info.h"
#include "state/puzzle/puzzle_stage_info.h"

namespace game {
namespace {

state::UserInfo::Status& Status() {
  return state::GameDataInfo::Inst().user->user_status;
}

}  // namespace

void PlayerInfoController::Describe(Description& d) {
  using Window = PlayerInfoController;
  UIDialogBase::Describe(d);
  d.Fields<&Window::AvatarPoint_, &Window::LabelId_, &Window::LabelPuzzleScore_, &Window::LabelPuzzleStage_,
           &Window::LabelLevel_, &Window::LabelExp_, &Window::ProgressExp_, &Window::Inputs_>();
  d.Handlers<&Window::OnEntered, &Window::OnClickClose, &Window::OnClickAvatar,
             &Window::OnClickOpenScenarioMain>();
}
COMPONENT(PlayerInfoController)

api::Outcome PlayerInfoController::Create() {
  // If the request fails, no window is created and the caller gets false.
  if (!co_await PuzzleApi::GetPuzzle(true)) co_return false;
  auto& window = *InstantiateAs<PlayerInfoController>("menu/PlayerInfo");
  window.Show();
  window.Init();
  window.SetOverlay();
  co_return true;
}

void PlayerInfoController::Show() {
  const state::UserInfo::Status& status = Status();
  // Both copies of a text start out equal, so a window that is left untouched sends nothing. The
  // order has to match Inputs_ and the name, café and greeting that Save takes apart by position.
  entries_ = {Entry{state::StringChecker::IsValidName, status.user_name, status.user_name},
              Entry{state::StringChecker::IsValidNameCafe, status.cafe_name, status.cafe_name},
              Entry{state::StringChecker::IsValidGreeting, status.greeting, status.greeting}};
  for (size_t i = 0; i < entries_.size(); ++i) Inputs_[i]->SetValue(entries_[i].now);
  LabelId_->SetText(status.user_token);
  UIAvatar::Create(*AvatarPoint_, CharacterLook::Avatar(state::GameDataInfo::Inst().avatar->GetParts()));
  // The result is kept in a member, so it is released together with the window whose method is
  // bound here.
  hears_ = Status().event_update_exp.Hear(Bind(this, &PlayerInfoController::ShowLevel));
  ShowLevel();
  ShowBestScore();
}

void PlayerInfoController::ShowLevel() {
  const state::UserInfo::Status& status = Status();
  // At the highest level there is no next amount to reach, so the label stays empty. Below it, 120
  // of 300 reads "120/300".
  const bool is_highest = status.reviews_level_prev >= status.reviews_level_max;
  LabelLevel_->SetText(std::to_string(status.reviews_level_prev));
  LabelExp_->SetText(is_highest ? "" : fmt::format("{}/{}", status.reviews_exp, status.reviews_exp_next));
  ProgressExp_->SetValue(status.ReviewsExpProgress());
}

void PlayerInfoController::ShowBestScore() {
  const state::PuzzleStageInfo& stages = *state::GameDataInfo::Inst().stage_info;
  const auto& scores = stages.HighScore();
  // Without scores this is end(), which must be ruled out before best is read; the window then
  // shows "0" and no stage. Of several equal scores the first one is taken. A null stage empties
  // only the name, and the score is still shown.
  const auto best = std::ranges::max_element(scores, {}, [](const auto& score) { return score.second; });
  const state::PuzzleStageMasterData* stage =
      best == scores.end() ? nullptr : stages.GetStageData(best->first);
  LabelPuzzleScore_->SetText(best == scores.end() ? "0" : base::WithCommas(best->second));
  LabelPuzzleStage_->SetText(stage ? stage->stage_name : "");
}

void PlayerInfoController::OnClickOpenScenarioMain() {
  // The close handler goes along as the callback, so this way out saves the texts just as the
  // cross does.
  AdventureListController::Create({}, Bind(this, &PlayerInfoController::OnClickClose));
}

void PlayerInfoController::OnEntered(int which) {
  Entry& entry = entries_[static_cast<size_t>(which)];
  TextInput& input = *Inputs_[static_cast<size_t>(which)];
  const std::string typed = input.value();
  if (entry.is_valid(typed)) {
    entry.now = typed;
  } else if (state::StringChecker::ContainsNgWord(typed)) {
    UIDialogYes::Open("使用できない単語が含まれています。\n他の名前を入力してください");
  }
  // Runs in every case: an accepted text is written back as it is, a refused one gives way to the
  // last good one. Only a forbidden word brings up a message; other invalid texts are replaced
  // without one.
  input.SetValue(entry.now);
}

void PlayerInfoController::OnClickClose() {
  // The back key ends the writing first, as a tap on the cross has done already.
  if (TextInput* writing = TextInput::Selected()) return writing->Deselect();
  // A second tap while the texts are being sent does nothing, so they aren't sent twice.
  if (!leaving_.IsRunning()) leaving_ = Start(SaveAndClose());
}

void PlayerInfoController::OnClickAvatar() {
  if (!leaving_.IsRunning()) leaving_ = Start(ChangeClothes());
}

Routine PlayerInfoController::Save() {
  const auto& [name, cafe, greeting] = entries_;
  // One changed text is enough for a request, and the unchanged ones go along as empty strings. If
  // only the café was renamed, the server gets "", the new café name and "".
  if (std::ranges::any_of(entries_, [](const Entry& entry) { return entry.now != entry.saved; })) {
    co_await UserApi::ProfileUpdate(name.Change(), cafe.Change(), greeting.Change());
  }
}

Routine PlayerInfoController::SaveAndClose() {
  // Save reads entries_, which belongs to this window, so closing has to wait for it.
  co_await Save();
  Close({});
}

Routine PlayerInfoController::ChangeClothes() {
  co_await Save();
  LeaveFor(ShowDressingRoom{});
}

}  // namespace game
