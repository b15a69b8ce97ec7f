-- The scene of `brammelden-bench scene` in LOVE: love bench/love N PICTURES FONT
local Mover = {}
Mover.__index = Mover

function Mover:update(dt)
  local partner = self.partner
  partner.vx = partner.vx + (self.x - partner.x) * 0.2 * dt
  partner.vy = partner.vy + (self.y - partner.y) * 0.2 * dt
  self.x, self.y = self.x + self.vx * dt, self.y + self.vy * dt
  if math.abs(self.x) > 320 and self.x * self.vx > 0 then self.vx = -self.vx end
  if math.abs(self.y) > 568 and self.y * self.vy > 0 then self.vy = -self.vy end
end

local movers, buttons, frames, start = {}, {}, 0, 0
local background, sprite, button, font

local function read(path)
  local file = assert(io.open(path, "rb"))
  local data = love.filesystem.newFileData(file:read("*a"), path)
  file:close()
  return data
end

function love.load(arg)
  local count, folder = tonumber(arg[1]), arg[2]
  background = love.graphics.newImage(read(folder .. "/background.png"))
  sprite = love.graphics.newImage(read(folder .. "/sprite.png"))
  button = love.graphics.newImage(read(folder .. "/button.png"))
  font = love.graphics.newFont(read(arg[3]), 28)
  love.graphics.setFont(font)
  for i = 0, count - 1 do
    local function share(step) return i * step % 1000 / 500 - 1 end
    movers[i + 1] = setmetatable({x = 320 * share(379), y = 568 * share(613), vx = 100 * share(211), vy = 100 * share(457)}, Mover)
  end
  for i = 0, count - 1 do movers[i + 1].partner = movers[(i * 7 + 1) % count + 1] end
  for i = 0, 19 do buttons[i + 1] = {x = i % 4 * 156 - 234, y = math.floor(i / 4) * 200 - 400, text = "はい"} end
end

function love.update(dt)
  for _, mover in ipairs(movers) do mover:update(dt) end
end

function love.draw()
  local g = love.graphics
  g.draw(background, 0, 0, 0, 640 / background:getWidth(), 1136 / background:getHeight())
  local width, height = 48 / sprite:getWidth(), 48 / sprite:getHeight()
  for _, mover in ipairs(movers) do g.draw(sprite, 296 + mover.x, 544 - mover.y, 0, width, height) end
  for _, b in ipairs(buttons) do
    g.draw(button, 250 + b.x, 528 - b.y, 0, 140 / button:getWidth(), 80 / button:getHeight())
    g.print(b.text, 292 + b.x, 554 - b.y)
  end
end

-- The usual loop of LOVE, with the two lines of the measurement after each picture.
function love.run()
  love.load(love.arg.parseGameArguments(arg))
  love.timer.step()
  return function()
    love.event.pump()
    for name in love.event.poll() do if name == "quit" then return 0 end end
    love.update(love.timer.step())
    love.graphics.origin()
    love.graphics.clear(love.graphics.getBackgroundColor())
    love.draw()
    love.graphics.present()
    frames = frames + 1
    if frames == 2 then
      print("first")
      io.stdout:flush()
      start = love.timer.getTime()
    elseif frames == 302 then
      print(string.format("frame_ms %.3f", (love.timer.getTime() - start) / 300 * 1000))
      return 0
    end
  end
end
