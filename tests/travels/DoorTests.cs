namespace Tests.Travels;

/// The short ways of the developer menu, also to screens that nothing opens in play.
public sealed class DoorTests : TravelGame
{
    [Fact]
    public void Every_door_of_the_developer_menu_leads_to_something_that_can_be_left()
    {
        // Doors that lay something on the board log an error with this word whenever they work.
        ExpectError("SpawnItemOnBoard");
        ChangeDocument(document => document.UseDevMode = true);
        BeginAtHome();
        ClaimLevels();
        foreach (var title in BoardController.Assets.All<DevDoor>().Select(door => door.Title).ToArray())
        {
            Open(title);
            Player.Wait(3);
            // At home the back key would ask whether she wants to leave.
            if (!MayRoll)
                Player.Strike(Key.Escape);
            Player.Wait(1);
            PlayUntil(() => MayRoll, limit: 60);
        }
    }

    void Open(string title)
    {
        var menu = Scene.First<DevMenuWindow>()!;
        while (menu.CurrentState != DevMenuWindow.State.FullMenu)
        {
            Player.Tap(Scene.First<DevMenuButton>()!);
            Player.Wait(0.5f);
        }
        Player.Tap("Screens");
        Player.Wait(0.5f);
        // The list is longer than the window, so its button is pressed unseen.
        menu.FindAll<Label>(hidden: false).First(it => it.Text == title).FindAbove<Button>()!.Press();
    }
}
