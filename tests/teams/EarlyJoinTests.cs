using Wendlow;

namespace Tests.Teamwork;

/// Teams before their level.
public sealed class EarlyJoinTests : TeamPage
{
    [Fact]
    public void Who_has_no_teams_yet_joins_none_from_a_ranking()
    {
        var id = AdaFounds(open: true);
        Play("Ben");
        Assert.False(BoardController.Assets.Teams.TeamsTab.TeamsUnlocked);
        var popup = BoardController.Assets.Teams.TeamMembersPopup;
        popup.Init(Do(() => Teams.GetTeam(id)));
        FlowMain.Instance.FlowStackHandle.FlowStack!.Push(popup).Forget();
        Player.WaitFor("Foxes (1st)");
        Settle();
        Tap("Join");
        Assert.False(Teams.InTeam);
        Assert.Contains(Scene.All<Label>(), it => it is { Shown: true, Text: "Teams open at 220 points." });
    }
}
