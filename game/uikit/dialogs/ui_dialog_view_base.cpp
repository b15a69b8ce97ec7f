#include "game/uikit/dialogs/ui_dialog_view_base.h"

#include <algorithm>

#include "engine/draw/sprite.h"
#include "engine/object/description.h"
#include "game/uikit/input_manager.h"
#include "game/uikit/motion.h"

namespace game {

void UIDialogViewBase::Describe(Description& d) {
  d.Fields<&UIDialogViewBase::PanelChildren_, &UIDialogViewBase::PanelTree_, &UIDialogViewBase::NoForeGround_,
           &UIDialogViewBase::ButtonList_>();
}
COMPONENT(UIDialogViewBase)

void UIDialogViewBase::OnLayout() {
  if (!NoForeGround_) PutOnForeGround(PanelChildren_);
  if (!NoForeGround_ && PanelMain()) panel_->SetLayer(Layer::ForeGround);
}

void UIDialogViewBase::OnEnable() {
  ++open_count_;
  did_open();
}

void UIDialogViewBase::OnDisable() {
  if (--open_count_ == 0) did_close_all();
}

Panel* UIDialogViewBase::PanelMain() {
  if (!panel_) panel_ = object().GetBelow<Panel>();
  return panel_.get();
}

// A page has no room for the overshoot.
bool UIDialogViewBase::FillsScreen() const {
  constexpr float kHigh = 700;
  return std::ranges::any_of(object().GetAllBelow<Sprite>(), [](const Sprite* sprite) {
    return sprite->name().ends_with("_frame") && sprite->size().y > kHigh;
  });
}

void UIDialogViewBase::PlayWindow(bool appear, std::function<void()> did_end) {
  constexpr float kSeconds = 0.2f;
  if (appear) object().SetScale({0.01f, 0.01f, 0.01f});
  animation_.Stop();
  const bool is_page = FillsScreen();
  const Ease come = is_page ? ease::QuadOut : ease::BackOut, go = is_page ? ease::QuadIn : ease::BackIn;
  animation_ = Start([this, appear, did_end, come, go]() -> Routine {
    co_await NextFrame();
    co_await Motion(kSeconds, appear ? ScaleTo(object(), {1, 1, 1}, come) : ScaleTo(object(), {}, go));
    if (did_end) did_end();
  });
  InputManager::Inst().WindowMoves();
}

void UIDialogViewBase::SetEnabled(bool on) {
  for (const Ref<Button>& button : ButtonList_) {
    if (button) button->SetEnabled(on);
  }
}

void UIDialogViewBase::ChangeButtonList(Object& root) {
  ButtonList_.clear();
  for (Button* button : root.GetAllBelow<Button>()) {
    if (!button->object().IsActive()) continue;
    button->SetDisabledColour({});
    ButtonList_.push_back(button);
  }
}

void UIDialogViewBase::ChangeButtonList(std::vector<Ref<Button>> buttons) {
  ButtonList_ = std::move(buttons);
}

void UIDialogViewBase::SetPanelChildren() {
  if (!PanelMain()) return;
  PanelChildren_.clear();
  for (Panel* panel : panel_->object().GetAllBelow<Panel>()) PanelChildren_.push_back(panel);
  if (!NoForeGround_) PutOnForeGround(PanelChildren_);
}

void UIDialogViewBase::PutOnForeGround(const std::vector<Ref<Panel>>& panels) {
  for (const Ref<Panel>& panel : panels) {
    if (panel) panel->SetLayer(Layer::ForeGround);
  }
}

bool UIDialogViewBase::GetPanelDepth(int& depth) {
  depth = PanelMain() ? panel_->depth() : 0;
  return panel_ != nullptr;
}

void UIDialogViewBase::SetHighPriority() {
  if (!PanelMain()) return;
  UIPanelExtension::SetHighPriority(*panel_);
  if (!PanelTree_.empty()) {
    UIPanelExtension::SetPriorityTree(PanelTree_, panel_->depth() + 1);
  } else {
    UIPanelExtension::SetPriorityChildren(PanelChildren_, panel_->depth() + 1);
  }
}

}  // namespace game
