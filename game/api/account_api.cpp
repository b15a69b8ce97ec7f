#include "game/api/account_api.h"

#include "game/net/analytics_controller.h"
#include "state/player/game_data_info.h"
#include "state/player/user_info.h"
#include "wire/api/account.h"
#include "wire/api/backup.h"
#include "wire/api/user.h"

namespace game {

api::Outcome AccountApi::Login(std::string account_token, uint64_t account_id,
                               NetManager::Callback callback) {
  const bool is_new = account_token.empty() && account_id == 0;
  return Transmit(
      wire::RequestAccountLogin{account_id, std::move(account_token)},
      [=](const BRMResponse& reply) {
        if (is_new) {
          AnalyticsController::SendNewPlayer();
          AnalyticsController::SendTrackEventLevel(1);
        }
        AnalyticsController::SendDailyUse();
        if (callback) callback(reply);
      },
      false);
}

api::Outcome UserPolicyApi::PolicyRead(Done did_end) {
  return Send<wire::ResponseUserPolicyRead>(wire::RequestUserPolicyRead{}, true, [=](const auto& reply) {
    if (!reply) return;
    UserInfo& user = *GameDataInfo::Inst().user;
    user.UpdateUserPolicy(user.term_of_service_version, reply->_user_policy_data.get());
    Tell(did_end);
  });
}

api::Outcome BackupApi::Get(std::function<void(const std::string&)> did_end) {
  return Send<wire::ResponseBackupGet>(wire::RequestBackupGet{}, false, [=](const auto& reply) {
    if (reply.code != 0) return;
    const auto code = reply ? reply->_user_backup_code : nullptr;
    Tell(did_end, code ? code->_code : std::string());
  });
}

api::Outcome BackupApi::Change(std::string password, DidTry did_end) {
  return Send<wire::ResponseBackupChange>(
      wire::RequestBackupChange{std::move(password)}, false, [=](const auto& reply) {
        const bool is_ok = reply && reply->_result;
        Tell(did_end, is_ok, is_ok ? "引継ぎ設定しました。" : "引継ぎ設定に失敗しました\n再度お試し下さい。");
      });
}

api::Outcome BackupApi::DoBackup(std::string code, std::string password, DidTry did_end) {
  return Send<wire::ResponseBackupDoBackup>(
      wire::RequestBackupDoBackup{std::move(code), std::move(password)}, false, [=](const auto& reply) {
        const bool is_ok = reply && reply->_result;
        Tell(did_end, is_ok, is_ok ? "引き継ぎが完了しました。" : "引継ぎに失敗しました\n再度お試し下さい。");
      });
}

}  // namespace game
