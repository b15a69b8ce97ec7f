#include "game/startup/title_controller.h"

#include <fmt/format.h>

#include "engine/object/description.h"
#include "engine/routine/called.h"
#include "game/assets/asset_bundle_manager.h"
#include "game/frame/app_manager.h"
#include "game/frame/ui_dialog_web_view.h"
#include "game/login_bonus/screens.h"
#include "game/startup/ui_first_loading_controller.h"
#include "game/startup/ui_large_loading_controller.h"
#include "game/startup/ui_main_transfer_controller.h"
#include "game/startup/ui_term_of_service_controller.h"
#include "game/uikit/dialogs/answers.h"
#include "state/cafe/cafe_define.h"
#include "state/common/debug_info.h"
#include "state/player/game_data_info.h"
#include "state/player/user_info.h"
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
  return GameDataInfo::Inst().tutorial->AreFirstStepsLeft();
}

// The people of the café pass the time of a long download; the others have read tips there before.
UILoadingController& CreateLoading(LoginManager* login, std::function<void()> did_init_end) {
  if (IsFirstTutorial() || !AssetBundleManager::Inst()->HasLocalVersionList()) {
    return UIFirstLoadingController::Create(login, std::move(did_init_end));
  }
  return UILargeLoadingController::Create(login, std::move(did_init_end));
}

}  // namespace

COMPONENT(TitleController)

void TitleController::Describe(Description& d) {
  d.Fields<&TitleController::View_>();
  d.Handlers<&TitleController::OnPanelTap, &TitleController::OnGameStart, &TitleController::OnCache,
             &TitleController::OnTransfer>();
}

void TitleController::Init(const SceneArguments& param) {
  const bool* starts_over = Argument<bool>(param, 0);
  if (starts_over && *starts_over) GameDataInfo::Inst().Reset();
}

void TitleController::OnStart() {
  login_ = object().Add<LoginManager>();
  Start(Open());
}

Routine TitleController::Open() {
  co_await View_->ShowOpening();
  CueSoundManager::Inst().Init();
  CueSoundManager::Inst().PlayBgmInAppTitle(true);
  TutorialManager::Util::SetButtonExEnable(true);
  co_await Login();
}

bool TitleController::TakeTap() {
  return std::exchange(enable_tap_, false);
}

// --- the account ---

Routine TitleController::Login() {
  const auto log_in = [this](auto end) {
    login_->StartLogin([end](const BRMResponse& reply) { end(ResponseCode{reply.ResultCode()}); });
  };
  is_logging_in_ = true;
  for (;;) {
    const auto code = co_await Called<ResponseCode>(log_in);
    if (code == ResponseCode::AccountUpdatedApp) {
      co_await UIDialogWebView::OpenOutside(WebUrlDefine::StoreUrl());
      co_await Seconds(2);
    } else if (code == ResponseCode::AccountLoginDeniedByMaintenance) {
      co_await Called(
          [](auto closed) { UIDialogWebView::OpenWebView(wire::RequestWebViewMaintenanceIndex{}, closed); });
    } else {
      break;
    }
  }
  const UserInfo& user = *GameDataInfo::Inst().user;
  View_->SetShowUserId(user.user_status.user_token);
  if (user.is_need_read_term_of_service) co_await Called(UITermOfServiceController::Open);
  const std::string& why = login_->WhyAnew();
  const bool transfers =
      !why.empty() &&
      co_await Answer(UIDialogYesNo::Open(
          why + "\nあたらしいお店を用意しました。\n\n引き継ぎコードで、前のお店を\n呼びもどしますか？",
          false));
  enable_tap_ = true;
  is_logging_in_ = false;
  const bool starts = std::exchange(wants_to_start_, false);
  if (transfers) {
    OnTransfer();
  } else if (starts) {
    OnGameStart();
  }
}

void TitleController::OnTransfer() {
  if (!TakeTap()) return;
  UIMainTransferController::Create(Guard(this, [this] { Start(Login()); }),
                                   Guard(this, [this] { enable_tap_ = true; }));
}

// --- into the game ---

void TitleController::OnPanelTap() {
  View_->IsOpen() ? OnGameStart() : View_->SkipNotice();
}

void TitleController::OnGameStart() {
  wants_to_start_ = is_logging_in_;
  if (TakeTap()) Start(EnterGame());
}

Routine TitleController::EnterGame() {
  const float size = co_await Called<float>([this](auto end) { login_->StartDownloadList(end); });
  if (size > 0) {
    const std::string question = fmt::format(
        "データのダウンロードを開始します。\nWi-Fiでのダウンロードを推奨いたします。\nダウンロードサイズ:約{:"
        ".2f}MB",
        size);
    if (!co_await Answer(UIDialogYesNo::Open(question, false))) {
      enable_tap_ = true;
      co_return;
    }
  }
  CharacterVoiceManager::PlayTitleCallVoiceFromFirstCharacterRandom();

  SceneFadeManager& curtain = View_->curtain();
  co_await Called([&](auto end) { curtain.FadeOut(CommonDefine::kSceneFadeTime, end); });
  Ref<UILoadingController> loading;
  co_await Called([&](auto end) { loading = CreateLoading(login_.get(), end); });
  curtain.FadeIn(0);

  using Bonuses = std::shared_ptr<wire::ResponseLoginBonusGetList>;
  const auto bonuses = co_await Called<Bonuses>([&](auto end) { loading->StartDownloadConnecting(end); });
  if (bonuses && Debug::Global::is_login_bonus_play) {
    game::Open(ShowLoginBonuses{bonuses});
    co_return;
  }
  if (!IsFirstTutorial()) TutorialManager::Util::SetButtonExEnable(false);
  SceneFadeManager::LoadScene(Scene::Cafe, SceneArguments{CafeDefine::CafeType::Home, true});
}

// --- starting over ---

void TitleController::OnCache() {
  if (TakeTap()) Start(ClearCache());
}

Routine TitleController::ClearCache() {
  constexpr std::string_view kQuestion =
      "読み込み済みのデータをクリアして\n再度読み込みます\n\n[FF0000]"
      "再読み込みには\n数分以上かかることがあります[-]";
  if (!co_await Answer(UIDialogYesNo::Open(kQuestion, false))) {
    enable_tap_ = true;
    co_return;
  }
  co_await Seconds(0.5f);
  AppManager::CacheClear();
  AppManager::Reboot();
}

}  // namespace game
