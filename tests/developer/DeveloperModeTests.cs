/*
 * Plays the whole game with and without the developer mode of the player's document, and checks
 * who gets the menu and the extra log lines. The mode is set by ChangeDocument before BeginAtHome,
 * so the game starts with it. Secrets reads the keys that the game uses, and OpenMenu brings the
 * menu to its full size.
 */
using Tests.Startup;
using Wendlow;

namespace Tests.Developer;

public sealed class DeveloperModeTests : WholeGame
{
    [Fact]
    public void A_player_has_no_developer_menu()
    {
        BeginAtHome();
        Assert.Null(Scene.First<DevMenuWindow>());
    }

    [Fact]
    public void A_developer_moves_the_clock_opens_every_tab_and_finds_no_key_in_the_console()
    {
        ChangeDocument(document => document.UseDevMode = true);
        var console = "";
        // The console forgets its oldest lines, so it is read as it grows.
        Loop.Logged += _ => console += OlvixLogger.LogsCache.LastOrDefault();
        BeginAtHome();
        OpenMenu();
        Player.Tap("Clock");
        var now = OlvixApi.AssumedBackendTime;
        Player.Tap("+1 week");
        Loop.StepUntil(() => OlvixApi.AssumedBackendTime > now.AddDays(6));
        // The list is copied first, because switching tabs changes the scene that is being
        // searched.
        foreach (var tab in Scene.First<DevMenuWindow>()!.FindAll<DevMenuTabButton>(hidden: false).ToArray())
        {
            Scene.First<DevMenuView>()!.SetActiveTab(tab.GetItem());
            Player.Wait(0.3f);
        }
        // Lines gathered before may appear twice, which does not matter to the searches below.
        console += string.Join("\n", OlvixLogger.LogsCache);
        // Shows that the console was really captured; an empty text would pass the checks for
        // secrets as well.
        Assert.Contains("Player ID", console);
        Assert.All(Secrets(), secret => Assert.DoesNotContain(secret, console));
        // Signatures of requests are this long; the ids of players, which everybody may see, are shorter.
        Assert.DoesNotMatch("[0-9a-fA-F]{40}", console);

        // Escape must close the menu only, and not reach the game behind it, which would ask
        // whether the player wants to leave.
        Player.Strike(Key.Escape);
        Player.Wait(0.5f);
        Assert.False(Player.Sees("Leaving already?"));
        OpenMenu();
        Player.Tap("Screens");
        // The list of screens is longer than the window, so its button is pressed unseen.
        Player.WaitFor("Backpack");
        Loop.Nodes.Roots.SelectMany(root => root.FindAll<Label>(hidden: false)).First(it => it.Text == "Tutorial popup").FindAbove<Button>()!.Press();
        Player.Tap("Got it");
        Player.WaitFor("Roll");
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Only_a_developer_reads_of_every_advertisement(bool isDeveloper)
    {
        ChangeDocument(document => document.UseDevMode = isDeveloper);
        var isLogged = false;
        // Listens before the game begins and keeps the result once it is true, whatever is logged
        // later.
        Loop.Logged += line => isLogged |= line.ToString().Contains("An advertisement is asked for");
        BeginAtHome();
        // The call is not awaited and the loop is not stepped afterwards, so the line has to be
        // logged before ViewAd first waits.
        AdsManager.ViewAd("DiceAd", Game.RunToken).Forget();
        Assert.Equal(isDeveloper, isLogged);
    }

    /// <summary>
    /// Fetched from the game's own settings when asked, so the test holds no key itself. A new
    /// secret has to be added to this list to be looked for.
    /// </summary>
    string[] Secrets()
    {
        string[] secrets = [];
        Loop.Run(async () =>
        {
            var it = await Game.Outside(Connect());
            secrets = [it.ApplicationKey, it.ApiSecret, it.FirstSalt, it.SecondSalt, it.ContentKey,
                it.AnalyticsToken, it.AnalyticsSecret, it.PushToken, it.PushSecret];
        });
        return secrets;
    }

    void OpenMenu()
    {
        Player.Wait(1);
        // The state is checked after each tap, since one tap need not lead to the full menu. The
        // pause lets the window change before the next look.
        while (Scene.First<DevMenuWindow>()!.CurrentState != DevMenuWindow.State.FullMenu)
        {
            Player.Tap(Scene.First<DevMenuButton>()!);
            Player.Wait(0.5f);
        }
    }
}
