using LiveOps;
using Wendlow;

namespace Tests.Teamwork;

/// For tests that play on the teams' page.
public abstract class TeamPage(Wendlow.Server.Others? others = null) : TwoGames(others)
{
    private protected static TeamChatView Chat => Scene.First<TeamChatView>()!;

    /// The lines of the chat, from the top.
    private protected static List<TeamChatMessage> Shown => [.. Chat.FindAll<ChatItemView>().Where(it => it.Alive).Select(it => it.GetItem()!)];

    private protected void OpenPage()
    {
        ClaimLevels();
        HomeScreen.Items.TeamsUnlock.AlwaysOwned = true;
        TapTab(3);
    }

    private protected void TapTab(int page)
    {
        Player.Tap(HomeScreen.GetView().TabBar.GetTabButton(page));
        Settle();
    }

    private protected void OpenChat()
    {
        OpenPage();
        Tap("Chat");
    }

    private protected void Tap(string text)
    {
        Player.Tap(text);
        Settle();
    }

    private protected void Say(string text)
    {
        Player.Tap(Chat.Input);
        Player.Type(text);
        Player.Strike(Key.Enter);
        Settle();
    }

    private protected void Settle()
    {
        for (var i = 0; i < 3; i++)
        {
            Player.Wait(0.2f);
            Loop.StepUntil(() => !Loop.WorksOutside);
        }
    }

    private protected void NextRefresh()
    {
        Player.Wait(HomeScreen.TeamChat.RefreshTime);
        Settle();
    }
}
