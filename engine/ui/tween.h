#pragma once
// Animates a value between two others.

#include <optional>

#include "engine/object/event.h"

namespace engine {

// Animates a value of its object along a curve: <tween>. In a layout it restarts whenever its object is
// shown, unless it has run="no"; others wait for Play. Pauses while disabled.
class Tween : public Component {
 public:
  enum class Loop { No, Yes, Pingpong };

  static void Describe(Description& d);

  // Sent at the end; never for loops.
  Event<> end;

  void SetTime(float seconds) { time_ = seconds; }
  void SetDelay(float seconds) { delay_ = seconds; }
  void SetEase(Ease ease) { ease_ = ease; }
  void SetLoop(Loop loop) { loop_ = loop; }

  // Plays it forwards or backwards.
  void Play() { Start(false); }
  void PlayBack() { Start(true); }
  // Stops at the current value, without `end`.
  void Stop() { is_playing_ = false; }
  bool IsPlaying() const { return is_playing_; }

  void OnEnable() override;
  void OnLayout() override;
  void OnFrame(float delta) override;

 protected:
  // Uses the object's current values for those that weren't set.
  virtual void Begin() = 0;
  virtual void Show(float share) = 0;

 private:
  void Start(bool backwards);
  void ShowAt(float share) { Show(ease_(is_backwards_ ? 1 - share : share)); }

  float time_ = 1, delay_ = 0;
  Ease ease_ = ease::Linear;
  Loop loop_ = Loop::No;
  bool runs_by_itself_ = true, is_of_layout_ = false;
  bool is_playing_ = false, is_backwards_ = false, has_begun_ = false;
  float passed_ = 0;
};

template <typename Value>
class TweenOf : public Tween {
 public:
  // Null means the object's value when the tween begins.
  void SetFrom(std::optional<Value> from) { from_ = from; }
  void SetTo(std::optional<Value> to) { to_ = to; }

 protected:
  virtual Value Now() const = 0;
  virtual void Set(Value value) = 0;

  void Begin() override {
    begin_ = from_ ? *from_ : Now();
    end_ = to_ ? *to_ : Now();
  }
  void Show(float share) override { Set(Mix(begin_, end_, share)); }

  std::optional<Value> from_, to_;

 private:
  Value begin_{}, end_{};
};

class TweenPosition final : public TweenOf<Vec2> {
 public:
  static void Describe(Description& d);

 private:
  Vec2 Now() const override { return object().position().xy(); }
  void Set(Vec2 value) override { object().SetPosition({value, object().position().z}); }
};

class TweenScale final : public TweenOf<Vec3> {
 public:
  static void Describe(Description& d);

 private:
  Vec3 Now() const override { return object().scale(); }
  void Set(Vec3 value) override { object().SetScale(value); }
};

class TweenTurn final : public TweenOf<Vec3> {
 public:
  static void Describe(Description& d);

 private:
  Vec3 Now() const override { return object().turn(); }
  void Set(Vec3 value) override { object().SetTurn(value); }
};

class TweenAlpha final : public TweenOf<float> {
 public:
  static void Describe(Description& d);

 private:
  float Now() const override { return object().alpha(); }
  void Set(float value) override { object().SetAlpha(value); }
};

// Colour and size are those of the object's widget.
class TweenColour final : public TweenOf<Colour> {
 public:
  static void Describe(Description& d);

 private:
  Colour Now() const override;
  void Set(Colour value) override;
};

class TweenSize final : public TweenOf<Vec2> {
 public:
  static void Describe(Description& d);

 private:
  Vec2 Now() const override;
  void Set(Vec2 value) override;
};

}  // namespace engine
