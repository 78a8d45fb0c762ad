/*
 * Starts the game, either in a world of its own or, given a guest's file, in somebody else's. The
 * arguments are checked first, then the data folder is chosen and claimed, and only then do the
 * content check and the home world start in the background while the window opens. Bad arguments
 * end with 2, a second copy or faulty content with 1, and otherwise the window's own result is
 * returned.
 */
using System.Globalization;
using Wendlow.Content;
using Wendlow.Server;

// Finding out whether a window can open takes a while, so it runs in the background from the start.
var windowFault = Task.Run(Window.FindFault);
App.Id = "wendlow";
App.Name = "Wendlow";
App.Version = typeof(HomeWorld).Assembly.GetName().Version!.ToString(3);
if (Arguments.Read(args) is not { } asked)
{
    Alert.Show(Arguments.Usage);
    return 2;
}
var visited = asked.WorldFile == null ? null : GuestFile.Read(asked.WorldFile);
if (asked.WorldFile != null && visited == null)
{
    Alert.Show($"{asked.WorldFile} is missing, or it is not the file of a guest.");
    return 2;
}
App.LaunchAddress = asked.LaunchAddress;
using var loop = new GameLoop();
Files.BelongTo(visited == null ? "Wendlow" : GuestFile.FolderOf(visited));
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
var contentFault = Task.Run(GameContent.FindFault);
// Declared after the claim and the log, so it is disposed before them: the service stops while the
// folder is still claimed and its last messages can still be logged.
using var world = visited == null ? new HomeWorld(Path.Combine(Files.Data, "world")) : null;
Func<Task<Connection>> connect = world != null ? world.Connect : () => Task.FromResult(visited!);
var developer = new DeveloperOptions(ShowMenu: asked.Developer, MoveClock: world == null ? null : ahead => world.Clock.Offset = ahead);
var result = Window.Run(loop, async () =>
{
    world?.WarmUp().Forget();
    if (await contentFault == null)
    {
        Wendlow.Languages.Greet(GameContent.Shipped, CultureInfo.CurrentUICulture.TwoLetterISOLanguageName, asked.Language);
        await FlowMain.Play(() => GameStart.Make(connect, developer));
    }
    else
        App.Quit();
}, icon: "game-die", turnsWithScreen: true, fault: windowFault);
// Waits for the check if the window was closed before it had finished.
if (contentFault.Result == null)
    return result;
Alert.Show(contentFault.Result);
return 1;
