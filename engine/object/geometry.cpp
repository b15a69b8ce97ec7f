/*
 * Parses colours and converts between an object's own coordinates and the screen. Place builds the
 * matrix from position, angles and scale; FromScreen undoes its x and y part.
 */
#include "engine/object/geometry.h"

#include <charconv>
#include <numbers>
#include <system_error>

namespace engine {

std::optional<Colour> Colour::FromHex(std::string_view digits) {
  if (digits.size() != 6 && digits.size() != 8) return std::nullopt;
  const char* last = digits.data() + digits.size();
  uint32_t value = 0;
  const auto [end, error] = std::from_chars(digits.data(), last, value, 16);
  // Parsing stops at the first character that isn't a hex digit, so "12345G" is caught by the end
  // check.
  if (error != std::errc() || end != last) return std::nullopt;
  // Six digits get full alpha: D9622B becomes D9622BFF.
  return FromRgba(digits.size() == 8 ? value : value << 8 | 0xFF);
}

Matrix Matrix::Place(Vec3 position, Vec3 turn, Vec3 scale) {
  Matrix m;
  m.shift = position;
  // Without a turn the axes stay exact and no sines are needed.
  if (turn == Vec3{}) {
    m.right = {scale.x, 0, 0};
    m.up = {0, scale.y, 0};
    m.front = {0, 0, scale.z};
    return m;
  }
  constexpr float kRadians = std::numbers::pi_v<float> / 180;
  const float sx = std::sin(turn.x * kRadians), cx = std::cos(turn.x * kRadians);
  const float sy = std::sin(turn.y * kRadians), cy = std::cos(turn.y * kRadians);
  const float sz = std::sin(turn.z * kRadians), cz = std::cos(turn.z * kRadians);
  // Rotates around z first, then x, then y.
  m.right = Vec3{cy * cz + sy * sx * sz, cx * sz, -sy * cz + cy * sx * sz} * scale.x;
  m.up = Vec3{-cy * sz + sy * sx * cz, cx * cz, sy * sz + cy * sx * cz} * scale.y;
  m.front = Vec3{sy * cx, -sx, cy * cx} * scale.z;
  return m;
}

// Solves right * a + up * b = p - shift by Cramer's rule; `local` is left unchanged on failure.
bool Matrix::FromScreen(Vec2 p, Vec2& local) const {
  const float area = right.x * up.y - right.y * up.x;
  if (std::abs(area) < 1e-9f) return false;
  const Vec2 d = p - shift.xy();
  local = {(d.x * up.y - d.y * up.x) / area, (right.x * d.y - right.y * d.x) / area};
  return true;
}

}  // namespace engine
