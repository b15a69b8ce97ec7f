#pragma once
// One line of news.

#include "engine/draw/label.h"
#include "engine/ui/tween.h"
#include "game/names.h"

namespace game {

// A text comes in from the right, rests, and goes on to the left; then the next.
class UITickerControl : public Component {
 public:
  static void Describe(Description& d);

  // `left_max_pos` is where the text rests, `y` its height; both in the label's own space.
  void Init(int depth, std::string_view message, int left_max_pos, int y);
  void OnTickerFinish();

  void OnStart() override;
  void OnFrame(float delta) override;

 private:
  enum class Mode { Waiting, Entering, Resting, Leaving };

  void BeginAgain();
  void NextText();

  Ref<Label> LabelTickMessage_;
  Ref<TweenPosition> TweenPosition_;
  float DTickerStartTimer_ = 1, DTickerScrollPoint_ = 1, DTickerScrollWait_ = 1;  // seconds
  bool IsModeSelfStart_ = false;
  std::vector<std::string> ModeSelfStartLabel_;
  Mode mode_ = Mode::Waiting;
  float left_ = 0;  // seconds until the mode ends
  int left_max_pos_ = 0;
  float width_ = 0;
  size_t index_ = 0;
};

// Texts that pass without a rest, one after the other.
class Ticker : public Component {
 public:
  static void Describe(Description& d);

  void OnStart() override;

 private:
  Routine MoveText();

  Ref<Label> Label_;
  std::vector<std::string> ListText_;
  Vec3 From_{360, 0, 0}, To_{-660, 0, 0};  // from where the label stands in the layout
  Vec3 home_;
  float Second_ = 10;  // of one pass
};

}  // namespace game
