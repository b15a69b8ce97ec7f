#pragma once
// A new best score.

#include "game/sharing/sns_controller.h"
#include "game/uikit/dialogs/ui_dialog.h"

namespace game {

struct Seen {};

// Offers to share it, with a picture of the screen that it is about to cover. Goes once that is done.
class UIDialogHighScore : public Question<Seen> {
 public:
  static constexpr std::string_view kLayout = "puzzle/DialogHighScore";
  static void Describe(Description& d);
  void Show(int64_t score, std::string share_text);

  void OnTwitter() { Start(Share(SnsType::Twitter)); }
  void OnFaceBook() { Start(Share(SnsType::FaceBook)); }
  void OnClose() { Answer({}); }

 private:
  Routine Share(SnsType type);

  Ref<Label> LabelScore_;
  Ref<Object> SharePosRu_, SharePosLd_;
  std::string text_;
};

}  // namespace game
