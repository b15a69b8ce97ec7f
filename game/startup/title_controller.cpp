// The title, where the game starts.

#include <fmt/format.h>

#include "engine/draw/label.h"
#include "engine/object/clock.h"
#include "engine/routine/called.h"
#include "engine/ui/touch_area.h"
#include "game/assets/asset_bundle_manager.h"
#include "game/cafe/screens.h"
#include "game/frame/app_manager.h"
#include "game/frame/ui_dialog_web_view.h"
#include "game/login_bonus/screens.h"
#include "game/sound/character_voice_manager.h"
#include "game/sound/cue_sound_manager.h"
#include "game/startup/login_manager.h"
#include "game/startup/screens.h"
#include "game/startup/ui_loading_controller.h"
#include "game/uikit/dialogs/answers.h"
#include "game/uikit/ui_side_band_controller.h"
#include "state/cafe/cafe_define.h"
#include "state/common/debug_info.h"
#include "state/player/game_data_info.h"
#include "state/player/player_profile.h"
#include "state/player/user_info.h"
#include "state/reply/server.h"
#include "state/reply/web_url_define.h"
#include "state/story/tutorial_info.h"
#include "state/story/tutorial_manager.h"
#include "wire/api/login_bonus.h"
#include "wire/api/pages.h"
#include "wire/result_codes.h"

namespace game {
namespace {

using wire::ResponseCodeDefine::ResponseCode;

bool IsFirstTutorial() {
  return state::GameDataInfo::Inst().tutorial->AreFirstStepsLeft();
}

// During a long download, the café's characters introduce themselves; otherwise there are tips to read.
UILoadingController& CreateLoading(LoginManager* login) {
  const bool is_long = IsFirstTutorial() || !AssetBundleManager::WasDownloaded(Extent::WholeGame);
  return is_long ? UILoadingController::CreateFirst(login) : UILoadingController::CreateLarge(login);
}

}  // namespace

// --- the screen ---

class TitleView : public Component {
 public:
  // Shows the notice and then the title, each fading in from black.
  Routine ShowOpening();
  // Ends the notice early.
  void SkipNotice() {
    notice_end_ = 0;
    fade_time_ = 0.2f;
  }
  bool IsOpen() const { return is_open_; }

  // The id by which friends find the player, and the game's version.
  void ShowPlayer(std::string_view token) {
    LabelId_->SetText(fmt::format("ID:{}", token));
    LabelId_->SetEnabled(true);
    LabelVersion_->SetText(fmt::format("Version {}", state::Server::kAppVersionName));
    LabelVersion_->SetEnabled(true);
  }
  SceneFadeManager& curtain() const { return *fade_manager_; }

 private:
  void EnableButtons(bool on) {
    for (const auto& button : Buttons_) button->SetEnabled(on);
  }

  FIELDS(Ref<Object>, LogoObject_, HeadsUpObject_, ObjectButtonGameStart_);
  FIELDS(Ref<TouchArea>, TapPanel_);
  FIELDS(std::vector<Ref<TouchArea>>, Buttons_);
  FIELDS(Ref<Label>, LabelVersion_, LabelId_);

  Ref<SceneFadeManager> fade_manager_;
  double notice_end_ = 0;
  float fade_time_ = 1;  // seconds
  bool is_open_ = false;
};
COMPONENT(TitleView)

Routine TitleView::ShowOpening() {
  constexpr double kNotice = 5;  // seconds
  fade_manager_ = SceneFadeManager::Create();
  fade_manager_->FadeOut(0);
  UISideBandController::Create();
  LabelVersion_->SetEnabled(false);
  LabelId_->SetEnabled(false);
  EnableButtons(false);
  LogoObject_->SetActive(false);
  HeadsUpObject_->SetActive(true);
  TapPanel_->SetEnabled(true);
  co_await fade_manager_->FadeIn(fade_time_);

  notice_end_ = TheClock().Time() + kNotice;
  co_await Until([this] { return TheClock().Time() > notice_end_; });
  co_await fade_manager_->FadeOut(fade_time_);
  TapPanel_->SetEnabled(false);
  HeadsUpObject_->SetActive(false);
  LogoObject_->SetActive(true);
  co_await Seconds(0.5f);

  co_await fade_manager_->FadeIn(fade_time_);
  TapPanel_->SetEnabled(true);
  EnableButtons(true);
  ObjectButtonGameStart_->SetActive(true);
  is_open_ = true;
}

// --- the scene ---

// Logs the player in, then waits for a tap, which downloads what has changed and opens the café.
class TitleController : public SceneFor<ShowTitle> {
 public:
  void Show(ShowTitle) override { state::GameDataInfo::Inst().Reset(); }
  void OnStart() override {
    login_ = object().Add<LoginManager>();
    Start(Open());
  }

  // A tap anywhere skips the notice, or starts the game.
  HANDLER(OnPanelTap) { View_->IsOpen() ? OnGameStart() : View_->SkipNotice(); }
  HANDLER(OnGameStart) {
    wants_to_start_ = is_logging_in_;
    if (TakeTap()) Start(EnterGame());
  }
  // Deletes everything that was downloaded.
  HANDLER(OnCache) {
    if (TakeTap()) Start(ClearCache());
  }
  // Takes over a café from another machine.
  HANDLER(OnTransfer) {
    if (TakeTap()) Start(Transfer());
  }

 private:
  Routine Open();
  Routine LogIn();
  // Shows messages before the game. True if the player wants to transfer a café from another machine.
  RoutineOf<bool> TellNews();
  Routine Transfer();
  Routine EnterGame();
  Routine ClearCache();

  // Only one action runs at a time. Returns true, and blocks others from now on, if none is running.
  bool TakeTap() { return std::exchange(enable_tap_, false); }

  FIELDS(Ref<TitleView>, View_);
  Ref<LoginManager> login_;
  bool enable_tap_ = false;
  bool is_logging_in_ = false, wants_to_start_ = false;  // a tap that comes too early counts later
};
COMPONENT(TitleController)

Routine TitleController::Open() {
  co_await View_->ShowOpening();
  CueSoundManager::Inst().Init();
  CueSoundManager::Inst().PlayBgmInAppTitle();
  state::TutorialManager::FreeButtons();
  co_await LogIn();
}

Routine TitleController::LogIn() {
  is_logging_in_ = true;
  for (;;) {
    const ResponseCode code = co_await login_->LogIn();
    if (code == ResponseCode::AccountUpdatedApp) {
      co_await UIDialogWebView::OpenOutside(state::WebUrlDefine::StoreUrl());
      co_await Seconds(2);
    } else if (code == ResponseCode::AccountLoginDeniedByMaintenance) {
      co_await UIDialogWebView::OpenWebView(wire::RequestWebViewMaintenanceIndex{});
    } else {
      break;
    }
  }
  const state::UserInfo& user = *state::GameDataInfo::Inst().user;
  View_->ShowPlayer(user.user_status.user_token);
  if (user.must_read_terms) co_await Closed(game::Open(ShowTermsOfService{}));
  const bool transfers = co_await TellNews();
  enable_tap_ = true;
  is_logging_in_ = false;
  const bool starts = std::exchange(wants_to_start_, false);
  if (transfers) {
    OnTransfer();
  } else if (starts) {
    OnGameStart();
  }
}

RoutineOf<bool> TitleController::TellNews() {
  if (!state::PlayerProfile::is_kept) {
    co_await Closed(
        UIDialogYes::Open(
            "設定ファイルに書きこめません。\nこのまま遊ぶと、次にひらいたとき、\nこのお店にもどれません。")
            .SetError());
  }
  if (login_->WhyAnew().empty()) co_return false;
  co_return co_await SaysYes(UIDialogYesNo::Open(
      login_->WhyAnew() +
      "\nあたらしいお店を用意しました。\n\n引き継ぎコードで、前のお店を\n呼びもどしますか？"));
}

Routine TitleController::Transfer() {
  if (co_await Ask(AskForTransfer{})) co_return co_await LogIn();
  enable_tap_ = true;
}

// --- into the game ---

Routine TitleController::EnterGame() {
  const float size = co_await login_->ListDownloads();
  if (size > 0) {
    const std::string question = fmt::format(
        "データのダウンロードを開始します。\nWi-Fiでのダウンロードを推奨いたします。\nダウンロードサイズ:約{:"
        ".2f}MB",
        size);
    if (!co_await SaysYes(UIDialogYesNo::Open(question))) {
      enable_tap_ = true;
      co_return;
    }
  }
  CharacterVoiceManager::PlayTitleCallVoiceFromFirstCharacterRandom();

  SceneFadeManager& curtain = View_->curtain();
  co_await curtain.FadeOut(state::CommonDefine::kSceneFadeTime);
  UILoadingController& loading = CreateLoading(login_.get());
  co_await loading.Appeared();
  curtain.FadeIn(0);

  const auto bonuses = co_await loading.LoadAll();
  if (bonuses && state::Debug::Global::is_login_bonus_play) {
    game::Open(ShowLoginBonuses{bonuses});
    co_return;
  }
  if (!IsFirstTutorial()) state::TutorialManager::HoldButtons();
  game::Open(ShowCafe{.has_news = true});
}

// --- starting over ---

Routine TitleController::ClearCache() {
  constexpr std::string_view kQuestion =
      "読み込み済みのデータをクリアして\n再度読み込みます\n\n[FF0000]"
      "再読み込みには\n数分以上かかることがあります[-]";
  if (!co_await SaysYes(UIDialogYesNo::Open(kQuestion))) {
    enable_tap_ = true;
    co_return;
  }
  co_await Seconds(0.5f);
  AppManager::CacheClear();
  AppManager::Reboot();
}

}  // namespace game
