using Wendlow.Content;
using Wendlow.Server;

App.Id = "wendlow";
App.Name = "Wendlow";
App.LaunchAddress = args.FirstOrDefault(arg => arg.Contains("://"));
using var loop = new GameLoop();
Files.BelongTo("Wendlow");
using var claim = Files.Claim();
if (claim == null)
{
    Console.Error.WriteLine($"{App.Name} is open already.");
    return 1;
}
using var log = new LogFile();
OlvixLogger.KeepHistory();

// The files are read and the world comes up while the window opens.
var mistake = Task.Run(GameContent.FindFault);
using var world = new World(Path.Combine(Files.Data, "world"));
var developer = new DeveloperOptions(ShowMenu: args.Contains("--dev"), MoveClock: ahead => world.Clock.Offset = ahead);
var result = Window.Run(loop, async () =>
{
    if (await mistake == null)
        await FlowMain.Play(() => GameStart.Make(world.Connect, developer));
    else
        App.Quit();
});
if (mistake.Result == null)
    return result;
Console.Error.WriteLine(mistake.Result);
return 1;
