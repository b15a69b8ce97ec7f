/*
 * Connects a waiting routine to its caller: the routine is kept in the caller's callback, and so
 * shares its fate.
 */
#include "engine/routine/called.h"

#include <exception>

#include "base/log.h"

namespace engine::details {
namespace {

// A waiting routine: either resumed or destroyed with this.
class Waiting {
 public:
  explicit Waiting(std::coroutine_handle<> routine) : routine_(routine) {}
  Waiting(const Waiting&) = delete;
  ~Waiting() {
    if (routine_) routine_.destroy();
  }
  // Clears the handle before resuming, so that the destructor doesn't destroy a routine that went
  // on.
  void GoOn() { std::exchange(routine_, {}).resume(); }

 private:
  std::coroutine_handle<> routine_;
};

}  // namespace

void GoOnWith(const std::weak_ptr<void>& caller, std::coroutine_handle<> routine) {
  // If the caller is already gone, this is the last owner and destroys the routine on return.
  const auto waiting = std::make_shared<Waiting>(routine);
  if (const auto found = std::static_pointer_cast<Caller>(caller.lock())) {
    found->then = [waiting] { waiting->GoOn(); };
  }
}

void LogFault() {
  try {
    throw;
  } catch (const std::exception& error) {
    base::LogError("a routine ended with an error: {}", error.what());
  }
}

}  // namespace engine::details
