#pragma once
// A story's screen.

#include <map>

#include "game/story/adventure_selection_controller.h"
#include "game/story/screen_effect.h"
#include "game/uikit/dialogs/ui_dialog_view_base.h"
#include "state/story/adventure_model.h"

namespace game {

class AdventureBackgroundController;
class AdventureButtons;
class AdventureCharacterManager;
class AdventureController;
class AdventureMessage;
class AdventureNameController;
class SceneFadeManager;

// Shows one command of the script after the other, and waits where the player has to read, choose or look.
class AdventureView : public UIDialogViewBase {
 public:
  static void Describe(Description& d);

  // Begins. `curtain` darkens the screen until the story opens it with an effect of its own; the tutorial's
  // scripts have none.
  void Init(AdventureController& controller, state::AdventureModel& model, Ref<SceneFadeManager> curtain);
  // The story is ending: nothing can be touched any more.
  void SetTouchBlock();
  bool IsModeAutoMessage() const { return is_auto_; }

  // A tap anywhere: the whole message at once, then the next one.
  void OnClickTouch();
  void OnClickPlayAuto();
  void OnClickPlayManual();
  void OnClickFrameHide();
  void OnClickFrameShow();
  void OnClickSkip();
  void OnClickLog();
  void OnClickVoice();

  void OnAfterFrame(float delta) override;
  void OnDestroy() override;

 private:
  enum class VoiceButton { Disable, IsWaitingAppear, Appearing };

  Routine Play();
  // What each command of a script does; adv_commands.cpp.
  using Command = Routine (AdventureView::*)(const state::StoryCommand&);
  static const std::map<std::string_view, Command>& Commands();
  Routine Mode(const state::StoryCommand& command);
  Routine BackgroundCreate(const state::StoryCommand& command);
  Routine BackgroundMove(const state::StoryCommand& command);
  Routine BackgroundDisable(const state::StoryCommand& command);
  Routine CharacterCreate(const state::StoryCommand& command);
  Routine CharacterFlip(const state::StoryCommand& command);
  Routine CharacterMove(const state::StoryCommand& command);
  Routine CharacterScale(const state::StoryCommand& command);
  Routine CharacterDelete(const state::StoryCommand& command);
  Routine CharacterForward(const state::StoryCommand& command);
  Routine Face(const state::StoryCommand& command);
  Routine NameWin(const state::StoryCommand& command);
  Routine MsWin(const state::StoryCommand& command);
  Routine Text(const state::StoryCommand& command);
  Routine Select(const state::StoryCommand& command);
  Routine Wipe(const state::StoryCommand& command);
  Routine Quake(const state::StoryCommand& command);
  Routine Pause(const state::StoryCommand& command);
  Routine Bgm(const state::StoryCommand& command);
  Routine BgmStop(const state::StoryCommand& command);
  Routine Voice(const state::StoryCommand& command);
  Routine Se(const state::StoryCommand& command);
  Routine Exit(const state::StoryCommand& command);
  // Costs a frame and does nothing.
  Routine Nothing(const state::StoryCommand& command);

  bool IsAllowed() const { return !is_busy_ || selection_; }
  void ToggleModeNoFrame(bool on);
  void SetVoiceButton(VoiceButton state);

  Ref<AdventureBackgroundController> BackgroundController_;
  Ref<AdventureMessage> MessageView_;
  Ref<AdventureCharacterManager> CharacterManager_;
  Ref<AdventureNameController> NameController_;
  Ref<AdventureButtons> AdventureButtons_;
  Ref<Object> ButtonVoicePlay_, ObjectSkipButton_, ObjectTouchBlock_, TouchPanel_, BackBlackBoard_;
  Ref<Panel> SideBands_;
  std::vector<Ref<Object>> HideTargets_, HideTargetsDescription_;

  Ref<AdventureController> controller_;
  state::AdventureModel* model_ = nullptr;  // the controller's
  Ref<SceneFadeManager> curtain_;
  Ref<AdventureSelectionController> selection_;
  Ref<ScreenEffect::ScreenEffectBase> effect_;
  VoiceButton voice_button_ = VoiceButton::Disable;
  bool is_reading_ = false;  // a message waits for the player
  bool is_busy_ = false;     // something moves, and taps don't count
  bool is_auto_ = false, is_no_frame_ = false, is_flip_ = false;
};

}  // namespace game
