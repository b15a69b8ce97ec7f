/*
 * Turns the small actions of a tutorial into coroutines that a step awaits one after another.
 * Tasks run through TapUntil, which looks for the target again in each frame, points at it while
 * it exists, and ends on a click or on a given condition. Touch filters, the back key's action and
 * the pointer are locals of the coroutines, so their effect ends with the routine. TapUntil frees
 * the shared buttons at its start and holds them again at its end.
 */
#include "game/tutorial/commands.h"

#include <functional>
#include <memory>
#include <utility>

#include "game/frame/back_key.h"
#include "game/story/adventure_screen.h"
#include "game/tutorial/tutorial_touch_filter.h"
#include "game/uikit/windows/answers.h"
#include "game/uikit/windows/touch_blocker.h"
#include "state/common/debug.h"
#include "state/story/tutorials.h"

namespace game::Tutorial {
namespace {

constexpr float kMargin = 20;  // between the target and the edge of its hole

// A box of 100 by 50 at (0, 0) becomes one of 140 by 90 at (-20, -20).
Rect Around(const Rect& box) {
  return {box.x - kMargin, box.y - kMargin, box.width + 2 * kMargin, box.height + 2 * kMargin};
}

// The height for a text that should be at `y`: above or below the hole if it would cover that.
float Beside(const Rect& hole, float y, bool is_above = true) {
  // A hole at y = 0 with height 90 gives 175 and -85. A wished y of 100 lies between them and
  // moves to one of the two; 200 stays.
  constexpr float kHalfText = 85;
  const float above = hole.y + hole.height + kHalfText, below = hole.y - kHalfText;
  return y >= above || y <= below ? y : is_above ? above : below;
}

// Points at a target and tells what to do with it, while it exists.
class Pointer {
 public:
  explicit Pointer(const Task& task) {
    const Rect box = task.target.Box(), hole = Around(box);
    shade_ = Spotlight::Create(hole);
    arrow_ = TargetMark::CreateArrow(box, task.arrow);
    constexpr float kBelow = 95;
    if (!task.text.empty()) {
      const bool is_above = task.arrow == TargetMark::Direction::Up;  // not over the arrow
      words_ = TutorialMessage::Create(task.y ? Beside(hole, *task.y, is_above) : hole.y - kBelow, task.text);
    }
    box_ = box;
  }
  ~Pointer() {
    for (const Ref<TutorialPiece>& piece : {Ref<TutorialPiece>(shade_), Ref<TutorialPiece>(arrow_), words_}) {
      if (piece) piece->FadeClose();
    }
  }
  Pointer(const Pointer&) = delete;
  Pointer& operator=(const Pointer&) = delete;

  void Follow(const Rect& box) {
    // exchange stores the new box and returns the old one, so a target at rest costs no update.
    if (box == std::exchange(box_, box) || !shade_ || !arrow_) return;
    shade_->SetHole(Around(box));
    arrow_->SetRect(box);
  }

 private:
  Ref<Spotlight> shade_;
  Ref<TargetMark> arrow_;
  Ref<TutorialPiece> words_;
  Rect box_;
};

Routine TapUntil(Task task, std::function<bool()> is_done) {
  const BackKeyAction none([] {});
  const TutorialTouchFilter only([&task](Vec2 pixel) { return task.target.IsUnder(pixel); });
  state::Tutorials::FreeButtons();
  std::optional<Pointer> pointer;
  std::shared_ptr<void> hears_click;
  Ref<Button> button;
  bool is_clicked = false;
  // The condition is checked before anything is shown. If is_done is given, a click is noted but
  // doesn't end the loop.
  while (!(is_done ? is_done() : is_clicked)) {
    if (!task.target.Find()) {
      pointer.reset();
    } else if (pointer) {
      pointer->Follow(task.target.Box());
    } else {
      pointer.emplace(task);
    }
    // The target can come back as another object, so the click is listened for on the button it
    // has now.
    if (task.target.button() != button.get()) {
      button = task.target.button();
      if (button) hears_click = button->click.Hear([&] { is_clicked = true; });
    }
    co_await NextFrame();
  }
  state::Tutorials::HoldButtons();
}

}  // namespace

Routine Script(std::string name) {
  if (state::Debug::is_skip_script) co_return;
  co_await AdventureScreen::PlayTutorial(name);
}

RoutineOf<bool> WantsExplanation(std::string question) {
  YesNoWindow& window = YesNoWindow::Open(question + "\n\n※説明は後でヘルプから確認することが\n　できます。");
  window.RemoveAndroidBackKeyLink();
  co_return co_await SaysYes(window);
}

Routine LockFor(float seconds) {
  const TutorialTouchFilter nothing;
  co_await Seconds(seconds);
}

// --- explaining ---

Routine Explain(std::string text, float y, std::optional<Target> about) {
  const BackKeyAction none([] {});
  std::optional<Rect> hole;
  if (about && about->Find()) hole = Around(about->Box());
  Spotlight& shade = Spotlight::Create(hole);
  TutorialMessage& words = TutorialMessage::Create(hole ? Beside(*hole, y) : y, text);
  co_await TappedAnywhere();
  shade.FadeClose();
  words.FadeClose();
}

Routine Blink(Target target) {
  constexpr float kSeconds = 0.8f;
  // Finds and measures the target anew each time, so the frame follows it; if it is gone, the
  // blinking ends early. Three rounds take 2.4 seconds.
  for (int i = 0; i < 3 && target.Find(); ++i) {
    TargetMark& frame = TargetMark::CreateFrame(Around(target.Box()));
    co_await LockFor(kSeconds);
    frame.FadeClose();
  }
}

// --- tasks ---

Routine Tap(Task task) {
  co_await TapUntil(std::move(task), {});
}

Routine TapUntilWaitEnds(Task task) {
  // Must come before TapUntil, whose first check would otherwise find no wait and end at once.
  state::Tutorials::BeginWait();
  co_await TapUntil(std::move(task), [] { return !state::Tutorials::IsWaiting(); });
}

}  // namespace game::Tutorial
