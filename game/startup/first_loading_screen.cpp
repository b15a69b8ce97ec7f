// The loading screen of the first start, on which the café's characters introduce themselves.

#include <cstdint>
#include <string>
#include <vector>

#include "engine/draw/sprite.h"
#include "engine/object/description.h"
#include "engine/ui/layouts.h"
#include "engine/ui/touch_area.h"
#include "engine/ui/tween.h"
#include "game/sound/character_voices.h"
#include "game/startup/loading_screen.h"

namespace game {
namespace {

struct Timing {
  float seconds, delay = 0;
};

template <typename TweenOfValue, typename Value>
void Play(TweenOfValue& tween, Value from, Value to, Timing timing) {
  tween.SetFrom(from);
  tween.SetTo(to);
  tween.SetTime(timing.seconds);
  tween.SetDelay(timing.delay);
  tween.Play();
}

// The positions of the parts that belong to a character.
constexpr Vec2 kName{0, 390}, kCharacter{125, -650}, kSpeech{0, 0}, kProfile{0, -120};
constexpr Timing kQuick{0.3f};

}  // namespace

// Shows another character every ten seconds, or after a tap on an arrow.
class FirstLoadingScreen : public LoadingScreen {
 public:
  void Open(GameLogin* login) {
    Init(login);
    SetCharacter();
    turning_ = Start(ChangeByItself());
    Start([this]() -> Routine {
      co_await Seconds(0.5f);  // until the first character is visible
      TellAppeared();
    });
  }

  HANDLER(OnLeft) { Turn(-1); }
  HANDLER(OnRight) { Turn(1); }
  // Plays the character's voice.
  HANDLER(OnVoice) {
    CharacterVoices::PlayLoadingVoice(Characters_[static_cast<size_t>(character_index_)].Group_);
  }

 private:
  struct Character {
    static void Describe(Description& d) {
      d.Fields<&Character::Group_, &Character::Name_, &Character::Picture_, &Character::Words_,
               &Character::Detail_>();
    }
    uint64_t Group_ = 0;  // a Clerk, for the voice
    std::string Name_, Picture_, Words_, Detail_;
  };

  void SetCharacter();
  // Shows the character this many places further, and continues by itself from there.
  void Turn(int steps);
  Routine Change(int steps);
  Routine ChangeByItself();
  // Move all parts of the character off the screen, or onto it.
  void MoveOut();
  void MoveIn();
  void SetButtons(bool on) {
    for (const auto& arrow : ArrowColliders_) arrow->SetEnabled(on);
  }

  FIELDS(std::vector<Character>, Characters_);
  FIELDS(Ref<Label>, LabelName_, LabelProfile_);
  FIELDS(Ref<Sprite>, SpriteCharacter_, SpriteSpeech_);
  FIELDS(Ref<TweenPosition>, TweenPositionNameAnimation_, TweenPositionCharacterAnimation_,
         TweenPositionSpeechAnimation_, TweenPositionProfileAnimation_);
  FIELDS(Ref<TweenAlpha>, TweenAlphaSpeechAnimation_);
  FIELDS(std::vector<Ref<TweenAlpha>>, TweenAlphaAnimation_);
  FIELDS(std::vector<Ref<TouchArea>>, ArrowColliders_);

  int character_index_ = 0;  // the one on show
  RoutineHandle turning_;
};
COMPONENT(FirstLoadingScreen)

LoadingScreen& LoadingScreen::CreateFirst(GameLogin* login) {
  auto& screen = *InstantiateAs<FirstLoadingScreen>("startup/FirstLoadingScreen");
  screen.Open(login);
  return screen;
}

void FirstLoadingScreen::SetCharacter() {
  const Character& person = Characters_[static_cast<size_t>(character_index_)];
  LabelName_->SetText(person.Name_);
  LabelProfile_->SetText(person.Detail_);
  SpriteCharacter_->SetPicture(person.Picture_);
  SpriteSpeech_->SetPicture(person.Words_);
}

void FirstLoadingScreen::Turn(int steps) {
  turning_.Stop();
  turning_ = Start([this, steps]() -> Routine {
    co_await Change(steps);
    co_await ChangeByItself();
  });
}

Routine FirstLoadingScreen::ChangeByItself() {
  for (;;) {
    co_await Seconds(10);
    co_await Change(1);
  }
}

Routine FirstLoadingScreen::Change(int steps) {
  SetButtons(false);
  MoveOut();
  co_await Seconds(0.5f);
  const int count = static_cast<int>(Characters_.size());
  character_index_ = (character_index_ + steps + count) % count;
  SetCharacter();
  MoveIn();
  co_await Seconds(0.4f);
  SetButtons(true);
}

void FirstLoadingScreen::MoveOut() {
  for (const auto& fade : TweenAlphaAnimation_) Play(*fade, 1.f, 0.f, kQuick);
  Play(*TweenPositionNameAnimation_, kName, Vec2{0, 800}, kQuick);
  Play(*TweenPositionCharacterAnimation_, kCharacter, Vec2{-250, -650}, kQuick);
  Play(*TweenPositionSpeechAnimation_, kSpeech, Vec2{-300, 0}, {.seconds = 0.2f, .delay = 0.3f});
  const float seen = TweenAlphaSpeechAnimation_->object().alpha();  // 0 if the next character comes at once
  Play(*TweenAlphaSpeechAnimation_, seen, 0.f, {.seconds = 0.3f, .delay = 0.2f});
  Play(*TweenPositionProfileAnimation_, kProfile, Vec2{-150, -120}, kQuick);
}

void FirstLoadingScreen::MoveIn() {
  for (const auto& fade : TweenAlphaAnimation_) Play(*fade, 0.f, 1.f, kQuick);
  Play(*TweenPositionNameAnimation_, Vec2{0, 800}, kName, kQuick);
  Play(*TweenPositionCharacterAnimation_, Vec2{500, -650}, kCharacter, kQuick);
  Play(*TweenPositionSpeechAnimation_, Vec2{300, 0}, kSpeech, {.seconds = 0.2f, .delay = 0.7f});
  Play(*TweenAlphaSpeechAnimation_, 0.f, 1.f, {.seconds = 0.2f, .delay = 0.7f});
  Play(*TweenPositionProfileAnimation_, Vec2{150, -120}, kProfile, kQuick);
}

}  // namespace game
