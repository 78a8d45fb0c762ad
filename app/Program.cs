using Wendlow.Content;
using Wendlow.Server;

App.Id = "wendlow";
App.Name = "Wendlow";
App.Version = typeof(World).Assembly.GetName().Version!.ToString(3);
App.LaunchAddress = args.FirstOrDefault(arg => arg.Contains("://"));
using var loop = new GameLoop();
Files.BelongTo("Wendlow");
using var claim = Files.Claim();
using var log = new LogFile();
AppDomain.CurrentDomain.UnhandledException += (_, crash) =>
    Alert.Show($"{App.Name} has crashed. The log in {Files.Data} says more.", crash.ExceptionObject as Exception);
if (claim == null)
{
    Alert.Show($"{App.Name} is open already.");
    return 1;
}
OlvixLogger.KeepHistory();

// The files are read and the world comes up while the window opens.
var mistake = Task.Run(GameContent.FindFault);
using var world = new World(Path.Combine(Files.Data, "world"));
var developer = new DeveloperOptions(ShowMenu: args.Contains("--dev"), MoveClock: ahead => world.Clock.Offset = ahead);
var result = Window.Run(loop, async () =>
{
    world.WarmUp().Forget();
    if (await mistake == null)
        await FlowMain.Play(() => GameStart.Make(world.Connect, developer));
    else
        App.Quit();
}, icon: "game-die");
if (mistake.Result == null)
    return result;
Alert.Show(mistake.Result);
return 1;
