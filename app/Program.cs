using Wendlow.Content;
using Wendlow.Server;

if (GameContent.FindFault() is { } fault)
{
    Console.Error.WriteLine(fault);
    return 1;
}
App.Id = "wendlow";
App.Name = "Wendlow";
App.LaunchAddress = args.FirstOrDefault(arg => arg.Contains("://"));
using var loop = new GameLoop();
Files.BelongTo("Wendlow");
using var log = new LogFile();

// The world comes up while the window opens.
await using var world = new World(Path.Combine(Files.Data, "world"));
return Window.Run(loop, () => FlowMain.Play(() => GameStart.Make(world.Connect)));
