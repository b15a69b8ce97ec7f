#pragma once
// Master tables: texts, versions and forbidden words.

#include <cstdint>
#include <string>

#include "wire/record.h"

namespace wire {

// One text of the game's dialogs.
TABLE(LocalizeDialogSystemMessage) {
  WIRE(Id<struct LocalizeDialogSystemMessage>, id);
  WIRE(std::string, localize_key);  // the key by which screens look it up
  WIRE(std::string, message);
};

// The text of one server result code.
TABLE(LocalizeDialogResponseMessage) {
  WIRE(Id<struct LocalizeDialogResponseMessage>, id);
  WIRE(std::string, response_code_fullname);  // see wire/result_codes.h
  WIRE(std::string, message);
};

// The version of one asset category.
TABLE(AssetBundleVersion) {
  WIRE(Id<struct AssetBundleVersion>, id);
  WIRE(int32_t, asset_bundle_category_type);  // AssetBundleCategory
  WIRE(std::string, asset_bundle_category_name);
  WIRE(uint64_t, version);
};

// The version of one asset category while the first tutorial runs.
TABLE(AssetBundleTutorialVersion) {
  WIRE(int32_t, asset_bundle_category_type);  // AssetBundleCategory
  WIRE(std::string, asset_bundle_category_name);
  WIRE(uint64_t, version);
};

// One word that player-typed names and texts may not contain.
TABLE(NgWord) {
  WIRE(Id<struct NgWord>, id);
  WIRE(std::string, ng_word);
};

}  // namespace wire
