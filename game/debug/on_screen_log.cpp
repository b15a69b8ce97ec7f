/*
 * Keeps the latest log lines and draws them in a label over the game. The listener passes each
 * record to Lines::Add, on whichever thread logs; OnFrame toggles the label and copies the text
 * into it. Both sides meet only in Lines, under its lock.
 */
#include "game/debug/on_screen_log.h"

#include <cstdio>
#include <deque>
#include <mutex>
#include <string>
#include <string_view>
#include <utility>

#include "engine/app/input.h"
#include "engine/draw/panel.h"

namespace game {

struct OnScreenLog::Lines {
  static constexpr size_t kMost = 40;
  std::mutex lock;
  std::deque<std::string> last;
  bool is_new = false;

  void Add(base::LogLevel level, std::string_view line) {
    // Indexed by the level, so LogLevel must count from 0 in this order.
    constexpr std::string_view kLevels[] = {"debug", "info", "warning", "error"};
    std::string text = fmt::format("{}: {}\n", kLevels[static_cast<int>(level)], line);
    std::fputs(text.c_str(), stderr);
    const std::lock_guard locked(lock);
    constexpr size_t kLongest = 300;  // the whole record is on the terminal
    // The text always ends in a newline, so the search succeeds. A long record keeps its first
    // line, however long that is.
    if (text.size() > kLongest) text = text.substr(0, text.find('\n') + 1);
    last.push_back(std::move(text));
    if (last.size() > kMost) last.pop_front();
    is_new = true;
  }
};

// The listener holds its own share of Lines rather than a pointer to the component. lines_ is
// declared before listener_, so it is set when the lambda copies it.
OnScreenLog::OnScreenLog()
    : lines_(std::make_shared<Lines>()),
      listener_([lines = lines_](base::LogLevel level, std::string_view line) { lines->Add(level, line); }) {}
OnScreenLog::~OnScreenLog() = default;

void OnScreenLog::OnFrame(float) {
  const bool turns = TheInput().IsPressed(Key::Tab);
  if (turns && label_) return label_->object().Destroy();
  if (turns) {
    Object& object = Object::Make("ScreenLog");
    object.KeepAcrossScenes();
    auto& panel = object.Add<Panel>();
    panel.SetLayer(Layer::TopLayer);
    panel.SetDepth(200);
    label_ = object.Add<Label>();
    label_->SetMarkup(false);
    label_->SetFont(15);
    label_->SetColour(Colour::FromRgba(0xFFE14AFF));
    label_->SetOutline(Colour::FromRgba(0x000000FF));
    label_->SetAlign(Label::Align::Left);
    label_->SetSize({620, 1080});
  }
  if (!label_) return;
  const std::lock_guard locked(lines_->lock);
  // A label just made needs the text even if nothing was logged since the last one.
  if (!turns && !lines_->is_new) return;
  lines_->is_new = false;
  label_->SetText(fmt::format("{}", fmt::join(lines_->last, "")));
}

}  // namespace game
