#pragma once
// Moving the account to another phone.

#include "wire/record.h"
#include "wire/structures/user.h"

namespace wire {

REQUEST(RequestBackupGet, 2101, "api/backup/get"){};
REPLY(ResponseBackupGet, 2101) {
  WIRE(std::shared_ptr<UserBackupCode>, user_backup_code);
};

REQUEST(RequestBackupChange, 2102, "api/backup/change") {
  WIRE(std::string, password);  // the transfer password the player typed
};
REPLY(ResponseBackupChange, 2102) {
  WIRE(bool, result);  // the server's success flag
};

REQUEST(RequestBackupDoBackup, 2103, "api/backup/do_backup") {
  WIRE(std::string, code);      // the transfer code the player typed
  WIRE(std::string, password);  // the transfer password the player typed
};
REPLY(ResponseBackupDoBackup, 2103) {
  WIRE(bool, result);  // the server's success flag
};

}  // namespace wire
