// The player's own profile.

#include <fmt/format.h>

#include <algorithm>
#include <array>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "base/text.h"
#include "engine/draw/label.h"
#include "engine/ui/slider.h"
#include "engine/ui/text_input.h"
#include "game/api/puzzle_api.h"
#include "game/api/user_api.h"
#include "game/avatar/screens.h"
#include "game/figures/placed_figure.h"
#include "game/menu/leaving.h"
#include "game/menu/screens.h"
#include "game/story/screens.h"
#include "game/uikit/windows/ok_window.h"
#include "state/player/avatar.h"
#include "state/player/player.h"
#include "state/player/string_checker.h"
#include "state/player/user.h"
#include "state/puzzle/puzzle_stages.h"

namespace game {

// Asks for the profile window. It is declared here and not in screens.h, which offers OpenProfile
// instead, so that the scores are loaded before the window opens.
struct ShowProfile {
  static constexpr WindowLayout kLayout{"menu/ProfileWindow"};
};

void OpenProfile() {
  // The lambda is a coroutine, called on the spot and not awaited. It must not capture anything:
  // the lambda object is gone at the end of this statement, while the coroutine may still be
  // waiting for the scores. If loading fails, no window opens.
  []() -> api::Outcome {
    const bool is_ok = co_await PuzzleApi::GetPuzzle(Cup::Shown);
    if (is_ok) Open(ShowProfile{});
    co_return is_ok;
  }();
}

// Shows the player's progress. The names of the player and of the café, and the greeting, can be edited; they
// are sent to the server when the player leaves the window.
class ProfileWindow : public WindowFor<ShowProfile> {
 public:
  void Show(ShowProfile) override;

  // The player has finished a text. If it isn't allowed, restores the last valid one.
  HANDLER(OnEntered, int which);
  // Only begins the leaving. The window itself goes at the end of SaveAndClose, once the texts
  // have been sent.
  void OnClose() override;
  // Opens the dressing room, and then this scene again.
  HANDLER(OnAvatar);
  HANDLER(OnStories) { Start(ReadStory()); }

 private:
  // One editable text with its own rule. While the window is open, saved keeps the text it was
  // opened with and now follows the last accepted input, so comparing the two tells whether there
  // is something to send.
  struct Entry {
    bool (*is_valid)(std::string_view);
    std::string saved, now;
    // For the server: empty if it hasn't changed.
    std::string Change() const { return now == saved ? "" : now; }
  };

  void ShowLevel();
  void ShowBestScore();
  Routine Save();
  Routine SaveAndClose();
  Routine ChangeClothes();
  Routine ReadStory();

  FIELDS(Ref<Object>, AvatarPoint_);
  FIELDS(Ref<Label>, LabelId_, LabelPuzzleScore_, LabelPuzzleStage_, LabelLevel_, LabelExp_);
  FIELDS(Ref<Progress>, ProgressExp_);
  FIELDS(std::vector<Ref<TextInput>>, Inputs_);
  std::array<Entry, 3> entries_;  // by Inputs_
  // Holds the result of Hear for as long as the window exists, because the bound ShowLevel uses
  // this window.
  std::shared_ptr<void> hears_;
};
COMPONENT(ProfileWindow)

void ProfileWindow::Show(ShowProfile) {
  auto& status = state::ThePlayer().user->status;
  // Name, café, greeting: OnEntered finds an entry by this position, and Save unpacks them in the
  // same order.
  entries_ = {Entry{state::StringChecker::IsValidName, status.user_name, status.user_name},
              Entry{state::StringChecker::IsValidNameCafe, status.cafe_name, status.cafe_name},
              Entry{state::StringChecker::IsValidGreeting, status.greeting, status.greeting}};
  // The loop counts entries_, not Inputs_, so the layout must supply at least three inputs.
  for (size_t i = 0; i < entries_.size(); ++i) Inputs_[i]->SetValue(entries_[i].now);
  LabelId_->SetText(status.user_token);
  const auto parts = state::ThePlayer().avatar->GetParts();
  PlacedFigure::Create(*AvatarPoint_, CharacterLook::Avatar(parts)).StopBlinking();
  hears_ = status.did_exp_update.Hear(Bind(this, &ProfileWindow::ShowLevel));
  // The event above reports later changes only to its listener, so the first state is drawn by
  // hand.
  ShowLevel();
  ShowBestScore();
}

void ProfileWindow::ShowLevel() {
  const auto& status = state::ThePlayer().user->status;
  // From the highest level on there is no next amount, and the label stays empty. Below it, 40 of
  // 100 reads "40/100".
  const bool is_highest = status.shown_cafe_level >= status.highest_cafe_level;
  LabelLevel_->SetText(std::to_string(status.shown_cafe_level));
  LabelExp_->SetText(is_highest ? "" : fmt::format("{}/{}", status.cafe_exp, status.cafe_exp_next));
  ProgressExp_->SetValue(status.CafeExpShare());
}

void ProfileWindow::ShowBestScore() {
  const state::PuzzleStages& stages = *state::ThePlayer().stages;
  const auto& scores = stages.HighScore();
  // An empty list yields end(), which must not be dereferenced; both uses below test for it and
  // fall back to "0" and no stage name. If two stages share the top score, the one that comes
  // first in the list is named.
  const auto best = std::ranges::max_element(scores, {}, [](const auto& score) { return score.second; });
  const state::PuzzleStage* stage = best == scores.end() ? nullptr : stages.Find(best->first);
  LabelPuzzleScore_->SetText(best == scores.end() ? "0" : base::WithCommas(best->second));
  LabelPuzzleStage_->SetText(stage ? stage->stage_name : "");
}

Routine ProfileWindow::ReadStory() {
  const auto adventure = co_await Ask(ChooseAdventure{});
  // Nothing was chosen, so the profile stays open with its edits.
  if (!adventure) co_return;
  // OnClose can't be awaited: it starts the saving and returns, and the adventure is begun without
  // waiting for the server.
  OnClose();
  PlayAdventure(*adventure);
}

void ProfileWindow::OnEntered(int which) {
  // The number indexes both lists unchecked, so it must be 0 for the name, 1 for the café or 2 for
  // the greeting.
  Entry& entry = entries_[static_cast<size_t>(which)];
  TextInput& input = *Inputs_[static_cast<size_t>(which)];
  const std::string typed = input.value();
  if (entry.is_valid(typed)) {
    entry.now = typed;
  } else if (state::StringChecker::ContainsNgWord(typed)) {
    OkWindow::Open("使用できない単語が含まれています。\n他の名前を入力してください");
  }
  // Also reached after a refusal, with or without a message, and then puts the last accepted text
  // back into the input. Nothing is sent yet.
  input.SetValue(entry.now);
}

void ProfileWindow::OnClose() {
  // The back key ends the text input first. A tap on the cross has done so already.
  if (TextInput* writing = TextInput::Selected()) return writing->Deselect();
  StartAlone(SaveAndClose());
}

void ProfileWindow::OnAvatar() {
  StartAlone(ChangeClothes());
}

Routine ProfileWindow::Save() {
  const auto& [name, cafe, greeting] = entries_;
  // Without a difference there is no request. Otherwise one request carries all three, with an
  // empty string for each text that is unchanged: a new greeting alone goes out as "", "" and the
  // greeting.
  if (std::ranges::any_of(entries_, [](const Entry& entry) { return entry.now != entry.saved; })) {
    co_await UserApi::ProfileUpdate(name.Change(), cafe.Change(), greeting.Change());
  }
}

Routine ProfileWindow::SaveAndClose() {
  co_await Save();
  Close();
}

Routine ProfileWindow::ChangeClothes() {
  // The texts have to be sent before the scene is left, since they exist only in this window until
  // then.
  co_await Save();
  LeaveFor(ShowDressingRoom{});
}

}  // namespace game
