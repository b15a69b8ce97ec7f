#pragma once
// Master tables: texts, versions and forbidden words.

#include "wire/record.h"

namespace wire {

// One text of the game's dialogs.
TABLE(LocalizeDialogSystemMessage) {
  WIRE(uint64_t, id);
  WIRE(std::string, localize_key);  // the name by which a screen asks for the text
  WIRE(std::string, message);       // the text
};

// The text of one server result code.
TABLE(LocalizeDialogResponseMessage) {
  WIRE(uint64_t, id);
  WIRE(std::string, response_code_fullname);  // the name of a server result code
  WIRE(std::string, message);                 // the text shown for that result code
};

// The version of one asset category.
TABLE(AssetBundleVersion) {
  WIRE(uint64_t, id);
  WIRE(int32_t, asset_bundle_category_type);  // the asset category, SymbolDefine::AssetBundleCategory
  WIRE(std::string, asset_bundle_category_name);
  WIRE(uint64_t, version);  // the category's current version
};

// The version of one asset category while the first tutorial runs.
TABLE(AssetBundleTutorialVersion) {
  WIRE(int32_t, asset_bundle_category_type);  // the asset category, SymbolDefine::AssetBundleCategory
  WIRE(std::string, asset_bundle_category_name);
  WIRE(uint64_t, version);  // the category's version used while the first tutorial runs
};

// One word that player-typed names and texts may not contain.
TABLE(NgWord) {
  WIRE(uint64_t, id);
  WIRE(std::string, ng_word);  // a word that names and texts typed by the player must not contain
};

}  // namespace wire
