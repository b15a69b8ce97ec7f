/*
 * Drives coroutines from the frame loop. Starting a routine runs it to its first wait; each
 * co_await on a wait leaves that wait and the suspended frame in the shared RunningRoutine. Step
 * reads them later and resumes the innermost frame once the wait is over. Stopping only sets a
 * flag, and Sweep drops the entry when no step is in progress.
 */
#include "engine/routine/routine.h"

#include "engine/object/clock.h"
#include "engine/routine/called.h"

namespace engine {

void WaitFor::Suspend(RunningRoutine& running, std::coroutine_handle<> frame) {
  running.innermost = frame;
  running.wait = std::move(wait);
  running.wait.frame = TheClock().Frame();
}

WaitFor Seconds(float seconds) {
  return {{Wait::Kind::Seconds, TheClock().Time() + seconds}};
}

WaitFor Until(std::function<bool()> predicate) {
  // If this is already true, the co_await doesn't suspend and no frame passes.
  const bool ready = predicate();
  return {{Wait::Kind::Until, 0, std::move(predicate)}, ready};
}

void RunningRoutine::Resume() {
  if (!innermost) {
    // Must precede the first resume, because waits and nested routines take this pointer from the
    // promise.
    outermost.frame_.promise().running = this;
    innermost = outermost.frame_;
  }
  resuming = true;
  innermost.resume();
  resuming = false;
  // Errors of nested routines arrive here only if no awaiting routine caught them.
  if (!outermost.frame_.done() || !outermost.frame_.promise().error) return;
  try {
    std::rethrow_exception(outermost.frame_.promise().error);
  } catch (...) {
    details::LogFault();
  }
}

bool RoutineHandle::IsRunning() const {
  const auto running = running_.lock();
  return running && !running->stopped && !running->IsDone();
}

void RoutineHandle::Stop() {
  if (const auto running = running_.lock()) running->stopped = true;
}

RoutineHandle RoutineSet::Start(Routine routine) {
  auto running = std::make_shared<RunningRoutine>(std::move(routine));
  running_.push_back(running);
  running->Resume();
  return RoutineHandle(running);
}

void RoutineSet::StopAll() {
  for (const auto& running : running_) running->stopped = true;
  Sweep();
}

void RoutineSet::Sweep() {
  if (stepping_ > 0) return;
  // A resuming routine is on the call stack, so its frame must not be destroyed yet.
  std::erase_if(running_, [](const auto& r) { return !r->resuming && (r->stopped || r->IsDone()); });
}

void RoutineSet::Step(bool end_of_frame) {
  const double now = TheClock().Time();
  ++stepping_;
  const size_t count = running_.size();  // routines started meanwhile have already had their first step
  for (size_t i = 0; i < count; ++i) {
    // A copy, since a routine started during Resume can reallocate the vector.
    const std::shared_ptr<RunningRoutine> running = running_[i];
    if (running->stopped || running->IsDone() || running->resuming) continue;
    const Wait& wait = running->wait;
    if ((wait.kind == Wait::Kind::EndOfFrame) != end_of_frame) continue;
    if (!end_of_frame && wait.frame == TheClock().Frame()) continue;
    if (wait.kind == Wait::Kind::Seconds && now < wait.until) continue;
    if (wait.kind == Wait::Kind::Until && !wait.predicate()) {
      running->stopped = wait.has_source && wait.source.expired();
      continue;
    }
    running->Resume();
  }
  --stepping_;
  Sweep();
}

}  // namespace engine
