#pragma once
// The screen of a story.

#include <map>
#include <string_view>

#include "game/story/adventure_answers.h"
#include "game/story/screen_effect.h"
#include "game/uikit/windows/window_panel.h"
#include "state/story/adventure_reader.h"

namespace game {

class AdventureBackground;
class AdventureCast;
class AdventureMessage;
class AdventureNamePlate;
class AdventureScreen;
class Curtain;

// Runs the commands of the script one after the other, and waits where the player must read, choose or watch.
class AdventureTeller : public WindowPanel {
 public:
  // Starts the story. `curtain` darkens the screen until the story opens it with an effect of its own; it is
  // null for the tutorial's scripts. `screen` and `reader` must outlive this object.
  void Init(AdventureScreen& screen, state::AdventureReader& reader, Ref<Curtain> curtain);
  // Blocks all touches, at the end of the story.
  void SetTouchBlock();
  // Whether it continues by itself after each message.
  bool IsAuto() const { return is_auto_; }

  // A tap anywhere shows the whole message, or continues.
  HANDLER(OnTap);
  HANDLER(OnAuto);
  // Hide everything but the picture, and show it again.
  HANDLER(OnHideFrame);
  HANDLER(OnShowFrame);
  HANDLER(OnSkip);
  HANDLER(OnLog);
  HANDLER(OnVoice);

  void OnAfterFrame(float delta) override;
  void OnDestroy() override;

 private:
  Routine Play();
  // The commands of a script; see adventure_commands.cpp.
  using Command = Routine (AdventureTeller::*)(const state::StoryCommand&);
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

  // Whether there is no motion that the player must wait for.
  bool IsAllowed() const { return !is_busy_ || selection_; }
  void SetAuto(bool on);
  void ShowFrame(bool on);

  FIELDS(Ref<AdventureBackground>, Background_);
  FIELDS(Ref<AdventureMessage>, Message_);
  FIELDS(Ref<AdventureCast>, Cast_);
  FIELDS(Ref<AdventureNamePlate>, NamePlate_);
  FIELDS(Ref<Object>, ButtonAutoOn_, ButtonAutoOff_);  // switches it on; switches it off
  FIELDS(Ref<Object>, ButtonVoicePlay_, ObjectSkipButton_, ObjectTouchBlock_, TouchPanel_, BackBlackBoard_);
  FIELDS(Ref<Object>, Frame_, Buttons_);  // everything over the picture; its buttons
  FIELDS(Ref<Panel>, SideBands_);

  Ref<AdventureScreen> screen_;
  state::AdventureReader* reader_ = nullptr;  // the screen's
  Ref<Curtain> curtain_;
  Ref<AdventureAnswers> selection_;
  Ref<ScreenEffect::ScreenEffectBase> effect_;
  bool is_reading_ = false;  // a message waits for the player
  bool is_busy_ = false;     // something moves, and taps don't count
  bool is_auto_ = false;
  bool is_frame_hidden_ = false;
  bool has_voice_next_ = false;  // the next message has one
  bool mirrors_next_ = false;    // the next character is mirrored
};

}  // namespace game
