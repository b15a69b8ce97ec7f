#include "game/story/adventure_log_controller.h"

#include <fmt/format.h>

#include "engine/object/description.h"
#include "game/sound/cue_sound_manager.h"

namespace game {

COMPONENT(AdventureLogViewElement)
COMPONENT(AdventureLogView)
COMPONENT(AdventureLogController)

void AdventureLogViewElement::Describe(Description& d) {
  d.Fields<&AdventureLogViewElement::ButtonVoice_, &AdventureLogViewElement::Label_>();
  d.Handlers<&AdventureLogViewElement::OnClickPlayVoice>();
}

void AdventureLogViewElement::Init(const state::AdventureLogElement& element) {
  element_ = element;
  Label_->SetText(fmt::format("{}\n「{}」", element.name, element.message));
  ButtonVoice_->SetActive(!element.voice_cue.empty());
}

void AdventureLogViewElement::OnClickPlayVoice() {
  CueSoundManager::Inst().PlayVoice(element_.voice_cue, element_.voice_file, true);
}

void AdventureLogView::Describe(Description& d) {
  UIDialogViewBase::Describe(d);
  d.Fields<&AdventureLogView::Grid_, &AdventureLogView::LayoutElement_>();
}

void AdventureLogView::Fill(const std::vector<state::AdventureLogElement>& log) {
  for (const state::AdventureLogElement& element : log) {
    InstantiateAs<AdventureLogViewElement>(LayoutElement_, &Grid_->object())->Init(element);
  }
  Grid_->Reposition();
}

void AdventureLogController::Describe(Description& d) {
  UIDialogBase::Describe(d);
  d.Handlers<&AdventureLogController::OnClickCloseButton>();
}

AdventureLogController& AdventureLogController::Create(const std::vector<state::AdventureLogElement>& log,
                                                       std::function<void()> did_end) {
  auto& window = *InstantiateAs<AdventureLogController>("story/AdventureLog");
  window.did_end_ = std::move(did_end);
  window.View_->Fill(log);
  window.Init();
  window.SetOverlay();
  return window;
}

void AdventureLogController::OnClickCloseButton() {
  Close(std::exchange(did_end_, nullptr));
}

}  // namespace game
