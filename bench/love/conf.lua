function love.conf(t)
  t.window.width, t.window.height, t.window.vsync = 640, 1136, 0
  t.modules.audio, t.modules.sound, t.modules.physics, t.modules.joystick, t.modules.video = false, false, false, false, false
end
