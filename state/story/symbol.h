#pragma once
// The words with which scripts say where and how.

#include <string_view>

namespace state::Symbol {

// Where a bubble points to and a name plate stands: the speaker's side, above the people or below them.
enum class Pos3 { Error = -1, Left, Right, Center, DownLeft, DownRight, DownCenter };
// Where people stand. CenterR and CenterL clear the stage first, and come in from the left and the right.
enum class PosCharacter { Error = -1, Left, Right, Center, CenterR, CenterL };
// The five bubbles: the player's own thoughts have one at the lower edge.
enum class MessageWindow { Hide = -1, Normal, HighTension, Mind, Think };
enum class Face { Error = -1, Normal, Happy, Angry, Sad, Bashful, Surprise };

// Capitals don't count.
Pos3 ReadPos3(std::string_view word);
PosCharacter ReadPosCharacter(std::string_view word);
// 普通 笑 困 哀 照 驚
Face ReadFace(std::string_view word);

}  // namespace state::Symbol
