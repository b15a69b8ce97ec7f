#include "game/puzzle/dialog_highscore.h"

#include "base/text.h"
#include "engine/object/description.h"

namespace game {

void DialogHighscore::Describe(Description& d) {
  Question::Describe(d);
  d.Fields<&DialogHighscore::LblScore_>();
  d.Handlers<&DialogHighscore::OnClose>();
}
COMPONENT(DialogHighscore)

void DialogHighscore::Show(int64_t score) {
  LblScore_->SetText(base::WithCommas(score));
}

}  // namespace game
