/*
 * Shows a story's log, with a voice button on the lines that have a voice. Create fills the view
 * with a row for each element before Init, and a row keeps its element so that a later click can
 * play it.
 */
#include "game/story/adv_log.h"

#include <fmt/format.h>

#include "engine/object/description.h"
#include "game/sound/cue_sound_manager.h"

namespace game {

COMPONENT(AdvLogViewElement)
COMPONENT(AdvLogView)
COMPONENT(AdvLogController)

void AdvLogViewElement::Describe(Description& d) {
  d.Fields<&AdvLogViewElement::ButtonVoice_, &AdvLogViewElement::Label_>();
  d.Handlers<&AdvLogViewElement::OnClickPlayVoice>();
}

void AdvLogViewElement::Init(const AdvLogElement& element) {
  element_ = element;
  Label_->SetText(fmt::format("{}\n「{}」", element.Name, element.Message));
  // A line without a voice cue shows no button, so OnClickPlayVoice doesn't check for one.
  ButtonVoice_->SetActive(!element.VoiceQue.empty());
}

void AdvLogViewElement::OnClickPlayVoice() {
  CueSoundManager::Instance().PlayVO(element_.VoiceQue, element_.VoiceFile, true);
}

void AdvLogView::Describe(Description& d) {
  UIDialogViewBase::Describe(d);
  d.Fields<&AdvLogView::Grid_, &AdvLogView::PrefElement_>();
}

void AdvLogView::Fill(const std::vector<AdvLogElement>& log) {
  for (const AdvLogElement& element : log) {
    InstantiateAs<AdvLogViewElement>(PrefElement_, &Grid_->object())->Init(element);
  }
  // Once, after the last row, so that the grid places them all together.
  Grid_->Reposition();
}

void AdvLogController::Describe(Description& d) {
  UIDialogBase::Describe(d);
  d.Handlers<&AdvLogController::OnClickCloseButton>();
}

AdvLogController& AdvLogController::Create(const std::vector<AdvLogElement>& log,
                                           std::function<void()> didEnd) {
  auto& window = *InstantiateAs<AdvLogController>("BRM/UI/Adventure/Log");
  window.didEnd_ = std::move(didEnd);
  window.View_->Fill(log);
  window.Init();
  window.SetOverlay();
  return window;
}

void AdvLogController::OnClickCloseButton() {
  // Hands didEnd_ over once; a second click passes an empty function, so the callback can't run
  // twice.
  Close(std::exchange(didEnd_, nullptr));
}

}  // namespace game
