#pragma once
// Points, boxes, colours and transformations. x right, y up, in design units; angles in degrees,
// anticlockwise.

#include <cmath>
#include <cstdint>
#include <optional>
#include <string_view>

namespace engine {

struct Vec2 {
  float x = 0, y = 0;
  constexpr Vec2 operator+(Vec2 o) const { return {x + o.x, y + o.y}; }
  constexpr Vec2 operator-(Vec2 o) const { return {x - o.x, y - o.y}; }
  constexpr Vec2 operator*(float f) const { return {x * f, y * f}; }
  constexpr Vec2 operator*(Vec2 o) const { return {x * o.x, y * o.y}; }
  constexpr Vec2& operator+=(Vec2 o) { return *this = *this + o; }
  constexpr Vec2& operator-=(Vec2 o) { return *this = *this - o; }
  constexpr bool operator==(const Vec2&) const = default;
  float Length() const { return std::hypot(x, y); }
};

// Positions in a box, used for pivots: x from left (-1) to right (1), y from bottom (-1) to top (1).
namespace place {
inline constexpr Vec2 center{0, 0}, left{-1, 0}, right{1, 0}, top{0, 1}, bottom{0, -1}, top_left{-1, 1},
    top_right{1, 1}, bottom_left{-1, -1}, bottom_right{1, -1};
}

struct Vec3 {
  float x = 0, y = 0, z = 0;
  constexpr Vec3() = default;
  constexpr Vec3(float x, float y, float z = 0) : x(x), y(y), z(z) {}
  constexpr Vec3(Vec2 v, float z = 0) : x(v.x), y(v.y), z(z) {}
  constexpr Vec2 xy() const { return {x, y}; }
  constexpr Vec3 operator+(Vec3 o) const { return {x + o.x, y + o.y, z + o.z}; }
  constexpr Vec3 operator-(Vec3 o) const { return {x - o.x, y - o.y, z - o.z}; }
  constexpr Vec3 operator*(float f) const { return {x * f, y * f, z * f}; }
  constexpr bool operator==(const Vec3&) const = default;
};

struct Rect {
  float x = 0, y = 0, width = 0, height = 0;  // (x, y) is the corner with the smallest values
  constexpr bool Contains(Vec2 p) const {
    return p.x >= x && p.x < x + width && p.y >= y && p.y < y + height;
  }
  constexpr Vec2 Center() const { return {x + width / 2, y + height / 2}; }
  constexpr bool operator==(const Rect&) const = default;
};

// The edges of a picture that aren't stretched, in design units.
struct Margins {
  float left = 0, top = 0, right = 0, bottom = 0;
  constexpr bool operator==(const Margins&) const = default;
};

// Red, green, blue, alpha from 0 to 1; not premultiplied.
struct Colour {
  float r = 1, g = 1, b = 1, a = 1;
  static constexpr Colour FromRgba(uint32_t rrggbbaa) {
    return {float(rrggbbaa >> 24) / 255, float(rrggbbaa >> 16 & 255) / 255, float(rrggbbaa >> 8 & 255) / 255,
            float(rrggbbaa & 255) / 255};
  }
  // From "D9622B" or "D9622BFF".
  static std::optional<Colour> FromHex(std::string_view digits);
  constexpr Colour operator*(Colour o) const { return {r * o.r, g * o.g, b * o.b, a * o.a}; }
  constexpr bool operator==(const Colour&) const = default;
};
// The dark brown of the game's texts; "cocoa" in layouts.
inline constexpr Colour kCocoa = Colour::FromRgba(0x5A3428FF);

// Interpolates between two values: 0 gives the first, 1 the second.
template <typename Value>
  requires requires(Value v) { v + (v - v) * 1.f; }
constexpr Value Mix(Value from, Value to, float share) {
  return from + (to - from) * share;
}
constexpr Colour Mix(Colour from, Colour to, float share) {
  return {Mix(from.r, to.r, share), Mix(from.g, to.g, share), Mix(from.b, to.b, share),
          Mix(from.a, to.a, share)};
}

// An affine transformation: three columns and a translation. The screen shows its x and y.
struct Matrix {
  Vec3 right{1, 0, 0}, up{0, 1, 0}, front{0, 0, 1}, shift;

  static Matrix Place(Vec3 position, Vec3 turn, Vec3 scale);
  constexpr Vec3 Direction(Vec3 v) const { return right * v.x + up * v.y + front * v.z; }
  constexpr Vec3 operator*(Vec3 point) const { return Direction(point) + shift; }
  constexpr Matrix operator*(const Matrix& o) const {
    return {Direction(o.right), Direction(o.up), Direction(o.front), *this * o.shift};
  }
  // Finds the point of this transformation's plane that appears on the screen at `p`. Returns false if the
  // plane is seen edge-on or scaled to nothing.
  bool FromScreen(Vec2 p, Vec2& local) const;
  constexpr bool operator==(const Matrix&) const = default;
};

}  // namespace engine
