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
        BeginAtHome();
        OpenMenu();
        Player.Tap("Clock");
        Player.Tap("+1 week");
        Loop.StepUntil(() => OlvixApi.AssumedBackendTime > DateTime.UtcNow.AddDays(6));
        foreach (var tab in Scene.First<DevMenuWindow>()!.FindAll<DevMenuTabButton>(hidden: false).ToArray())
        {
            Scene.First<DevMenuView>()!.SetActiveTab(tab.GetItem());
            Player.Wait(0.3f);
        }
        Assert.NotEmpty(OlvixLogger.LogsCache);
        Assert.DoesNotContain(OlvixLogger.LogsCache, entry => System.Text.RegularExpressions.Regex.IsMatch(entry.ToString(), "[0-9a-fA-F]{24}"));

        Player.Strike(Key.Escape);
        Player.Wait(0.5f);
        Assert.False(Player.Sees("Leaving already?"));
        OpenMenu();
        Player.Tap("Screens");
        Player.Tap("Tutorial popup");
        Player.Tap("Got it");
        Player.WaitFor("Roll");
    }

    void OpenMenu()
    {
        Player.Wait(1);
        while (Scene.First<DevMenuWindow>()!.CurrentState != DevMenuWindow.State.FullMenu)
        {
            Player.Tap(Scene.First<DevMenuButton>()!);
            Player.Wait(0.5f);
        }
    }
}
