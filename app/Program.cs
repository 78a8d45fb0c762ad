App.Id = "wendlow";
App.Name = "Wendlow";

using var loop = new GameLoop();
return Window.Run(loop, () => Task.CompletedTask);
