#pragma once
// C++20 coroutines, resumed by the frame loop, for sequences that take several frames.
//
//   Routine Shop::Open() {
//     co_await Seconds(0.2f);
//     co_await Until([this] { return ready_; });
//     co_await FadeIn();             // another routine, to its end
//   }
//   Start(Open());
//
// Parameters are copied into the routine, so pass values, not references. `this` is safe in a routine that
// the component itself started, since the routine ends with the component.

#include <coroutine>
#include <cstdint>
#include <exception>
#include <functional>
#include <memory>
#include <optional>
#include <utility>
#include <vector>

namespace engine {

// A routine that hasn't started yet, or that another routine awaits.
class [[nodiscard]] Routine {
 public:
  struct promise_type;
  using Frame = std::coroutine_handle<promise_type>;

  Routine(Routine&& other) noexcept : frame_(std::exchange(other.frame_, {})) {}
  Routine& operator=(Routine&& other) noexcept {
    std::swap(frame_, other.frame_);
    return *this;
  }
  ~Routine() {
    if (frame_) frame_.destroy();
  }

  // Awaiting a routine runs it to its end inside the awaiting one.
  auto operator co_await() && noexcept;

 private:
  friend struct RunningRoutine;
  explicit Routine(Frame frame) : frame_(frame) {}
  Frame frame_;
};

struct RunningRoutine;

// What a routine waits for. At least one frame passes between two steps.
struct Wait {
  enum class Kind { Frame, Seconds, EndOfFrame, Until } kind = Kind::Frame;
  double until = 0;                 // Seconds: the clock's Time() at which it continues
  std::function<bool()> predicate;  // Until
  std::weak_ptr<void> source;       // the sender of the awaited call; once it is gone, the routine ends
  bool has_source = false;
  int64_t frame = 0;  // in which the wait began
};

struct WaitFor {
  Wait wait;
  bool ready = false;
  bool await_ready() const noexcept { return ready; }
  template <typename Promise>
  void await_suspend(std::coroutine_handle<Promise> frame) {
    Suspend(*frame.promise().running, frame);
  }
  void Suspend(RunningRoutine& running, std::coroutine_handle<> frame);
  void await_resume() const noexcept {}
};

// Until the next frame.
inline WaitFor NextFrame() {
  return {};
}
// Waits for so many seconds of scaled time, at least until the next frame.
WaitFor Seconds(float seconds);
// Until this frame has been drawn.
inline WaitFor EndOfFrame() {
  return {{Wait::Kind::EndOfFrame}};
}
// Tests the predicate immediately, then once a frame, and continues when it is true.
WaitFor Until(std::function<bool()> predicate);

// A started routine: a stack of frames that await each other, of which the innermost is waiting.
struct RunningRoutine {
  explicit RunningRoutine(Routine routine) : outermost(std::move(routine)) {}
  bool IsDone() const { return !outermost.frame_ || outermost.frame_.done(); }
  void Resume();

  Routine outermost;
  std::coroutine_handle<> innermost;
  Wait wait;
  bool resuming = false;
  bool stopped = false;
};

// State in the frame of every routine.
struct RoutineState {
  RunningRoutine* running = nullptr;
  std::coroutine_handle<> awaiting;
  std::exception_ptr error;

  std::suspend_always initial_suspend() noexcept { return {}; }
  struct Return {
    bool await_ready() noexcept { return false; }
    template <typename Promise>
    std::coroutine_handle<> await_suspend(std::coroutine_handle<Promise> frame) noexcept {
      return frame.promise().awaiting ? frame.promise().awaiting : std::noop_coroutine();
    }
    void await_resume() noexcept {}
  };
  Return final_suspend() noexcept { return {}; }
  void unhandled_exception() { error = std::current_exception(); }
};

struct Routine::promise_type : RoutineState {
  Routine get_return_object() { return Routine(Frame::from_promise(*this)); }
  void return_void() {}
};

struct AwaitRoutine {
  Routine routine;
  Routine::Frame frame;
  bool await_ready() const noexcept { return !frame || frame.done(); }
  template <typename Promise>
  std::coroutine_handle<> await_suspend(std::coroutine_handle<Promise> awaiting) noexcept {
    frame.promise().running = awaiting.promise().running;
    frame.promise().awaiting = awaiting;
    return frame;
  }
  void await_resume() const {
    if (frame && frame.promise().error) std::rethrow_exception(frame.promise().error);
  }
};

inline auto Routine::operator co_await() && noexcept {
  const Frame frame = frame_;
  return AwaitRoutine{std::move(*this), frame};
}

// A routine that returns a value: const int count = co_await AskHowMany(dish);
template <typename Result>
class [[nodiscard]] RoutineOf {
 public:
  struct promise_type : RoutineState {
    std::optional<Result> result;
    RoutineOf get_return_object() { return RoutineOf(Frame::from_promise(*this)); }
    void return_value(Result value) { result = std::move(value); }
  };
  using Frame = std::coroutine_handle<promise_type>;

  RoutineOf(RoutineOf&& other) noexcept : frame_(std::exchange(other.frame_, {})) {}
  ~RoutineOf() {
    if (frame_) frame_.destroy();
  }

  bool await_ready() const noexcept { return false; }
  template <typename Promise>
  std::coroutine_handle<> await_suspend(std::coroutine_handle<Promise> awaiting) noexcept {
    frame_.promise().running = awaiting.promise().running;
    frame_.promise().awaiting = awaiting;
    return frame_;
  }
  Result await_resume() {
    if (frame_.promise().error) std::rethrow_exception(frame_.promise().error);
    return std::move(*frame_.promise().result);
  }

 private:
  explicit RoutineOf(Frame frame) : frame_(frame) {}
  Frame frame_;
};

// Identifies a started routine; safe to use after its end.
class RoutineHandle {
 public:
  RoutineHandle() = default;
  bool IsRunning() const;
  // Ends it. If called from the routine itself, it continues to its next wait.
  void Stop();

 private:
  friend class RoutineSet;
  explicit RoutineHandle(std::weak_ptr<RunningRoutine> running) : running_(std::move(running)) {}
  std::weak_ptr<RunningRoutine> running_;
};

// The routines of one component. World steps them once a frame.
class RoutineSet {
 public:
  RoutineHandle Start(Routine routine);
  // Ends the running routines. One that is on the call stack continues to its next wait.
  void StopAll();
  bool IsEmpty() const { return running_.empty(); }
  // Resumes routines whose wait is over: with `end_of_frame` only those that wait for the end of the frame,
  // otherwise all others.
  void Step(bool end_of_frame);

 private:
  void Sweep();

  std::vector<std::shared_ptr<RunningRoutine>> running_;
  int stepping_ = 0;
};

}  // namespace engine
