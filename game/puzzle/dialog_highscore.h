#pragma once
// A new best score.

#include "game/sharing/sns_controller.h"
#include "game/uikit/dialogs/ui_dialog.h"

namespace game {

struct Seen {};

// Offers to share it, with a picture of the screen that it is about to cover. Goes once that is done.
class DialogHighscore : public Question<Seen> {
 public:
  static constexpr std::string_view kLayout = "Prefabs/Puzzle/DialogPuzzleShare";
  static void Describe(Description& d);
  void Show(int64_t score, std::string shareText);

  void OnTwitter() { Start(Share(SNSType::Twitter)); }
  void OnFaceBook() { Start(Share(SNSType::FaceBook)); }
  void OnClose() { Answer({}); }

 private:
  Routine Share(SNSType type);

  Ref<Label> LblScore_;
  Ref<Object> SharePosRU_, SharePosLD_;
  std::string text_;
};

}  // namespace game
