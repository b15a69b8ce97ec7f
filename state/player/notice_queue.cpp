/*
 * Holds the waiting texts in one queue, first in, first out. The same text can wait several times,
 * and dropping it removes each copy.
 */
#include "state/player/notice_queue.h"

#include <deque>
#include <utility>

namespace state {
namespace {

std::deque<std::string>& Queue() {
  static std::deque<std::string> queue;
  return queue;
}

}  // namespace

void AddNotice(std::string text) {
  Queue().push_back(std::move(text));
}

std::optional<std::string> TakeNotice() {
  if (Queue().empty()) return std::nullopt;
  std::string text = std::move(Queue().front());
  Queue().pop_front();
  return text;
}

void DropNotice(std::string_view text) {
  std::erase(Queue(), text);
}

void ForgetNotices() {
  Queue().clear();
}

}  // namespace state
