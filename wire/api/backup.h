/*
 * Describes three exchanges: fetching the account's backup code, changing the password, and
 * submitting code and password together. A request and its reply carry the same number.
 */
#pragma once
// Transfer of an account to another phone.

#include <memory>
#include <string>

#include "wire/record.h"
#include "wire/structures/user.h"

namespace wire {

REQUEST(RequestBackupGet, 2101, "api/backup/get"){};
REPLY(ResponseBackupGet, 2101) {
  // A shared_ptr can be null, so test it before reading the code.
  WIRE(std::shared_ptr<UserBackupCode>, user_backup_code);
};

REQUEST(RequestBackupChange, 2102, "api/backup/change") {
  WIRE(std::string, password);
};
REPLY(ResponseBackupChange, 2102) {
  WIRE(bool, result);
};

REQUEST(RequestBackupDoBackup, 2103, "api/backup/do_backup") {
  WIRE(std::string, code);
  WIRE(std::string, password);
};
REPLY(ResponseBackupDoBackup, 2103) {
  WIRE(bool, result);
};

}  // namespace wire
