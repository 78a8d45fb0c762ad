using LiveOps;
using Tallymar;
using Wendlow;

namespace Tests.Teamwork;

public sealed class TogetherTests : TwoGames
{
    [Fact]
    public void They_meet_in_a_team_talk_and_send_each_other_dice()
    {
        var id = AdaFounds(open: true);
        Do(() => Teams.SendMessage(id, new() { MessageType = TeamChatMessageType.Request }));

        Play("Ben");
        var heard = new List<bool>();
        Teams.OnTeamJoinedStatusChanged += heard.Add;
        Assert.Empty(Do(() => Teams.FindTeamsByName("Fox.s"))!);
        Assert.Equal(id, Do(() => Teams.FindTeamsByName("s (1"))!.Single().Id);
        Assert.True(Do(() => Teams.JoinTeam(id)));
        Assert.Equal([true], heard);
        var chat = Do(() => Teams.GetChat(0, 100))!;
        Assert.Equal(["Ben JoinedTeam", "Ada Request"], chat.Select(it => $"{it.Player!.Name} {it.TypeName}"));
        Assert.True(Do(() => Teams.IncChatMessageCollectable(chat[1].Id)) && Do(() => Teams.SendRequestedItem(chat[1].SenderId)));
        Assert.False(Do(() => Teams.IncChatMessageCollectable(chat[1].Id)));
        Assert.True(Do(Teams.SendPassReward));
        // Both calls send the first entry. With a stamp from the future the service would take it for two.
        Loop.Run(() => OlvixApi.GetBackendTime());
        Loop.Run(() => Task.WhenAll(
            WendlowManager.AddTeamLogEntry(TeamLogEntryData.LogEntryType.Joined),
            WendlowManager.AddTeamLogEntry(TeamLogEntryData.LogEntryType.Travelled, new CityPayload { CityName = "Rome" })));

        Play("Ada");
        Assert.Equal(["✈️ → Ben flew to Rome.", "🟢 Ben joined."], Teams.MyTeam!.TeamLogEntries.Select(it => it.GetMessage()).Order(StringComparer.Ordinal));
        var reward = Do(Teams.GetLastChatMessage)!.Id;
        Assert.NotEqual(Teams.LastSeenChatMessageId, reward);
        Assert.True(Do(Teams.SendPassReward));
        Assert.NotEqual(Teams.LastSeenChatMessageId, Do(Teams.GetLastChatMessage)!.Id);
        Assert.Equal((true, false), (Do(() => Teams.DecreaseChatMessageCollectable(reward)), Do(() => Teams.DecreaseChatMessageCollectable(reward))));
        var gift = Do(Teams.GetRequestedItems)!.Single();
        Assert.Equal(("Ben", true, false), (gift.Player!.Name, Do(() => Teams.RemoveRequestedItem(gift.Id!)), Do(() => Teams.RemoveRequestedItem(gift.Id!))));

        Assert.Equal((true, false), Do(Teams.LeaveTeam));
        Play("Ben");
        Assert.True(Teams.MyTeam!.IsLeader(OlvixApi.PlayerID));
        Assert.Equal((true, true), Do(Teams.LeaveTeam));
        Assert.Null(Do(() => Teams.GetTeam(id)));
    }

    [Fact]
    public void He_asks_is_let_in_and_learns_at_his_next_start_that_he_was_thrown_out()
    {
        var id = AdaFounds(open: false);
        Play("Ben");
        Assert.True(Do(() => Teams.RequestToJoinTeam(id)) && Do(() => Teams.CancelRequestToJoinTeam(id)) && Do(() => Teams.RequestToJoinTeam(id)));
        Assert.Equal((true, false), (Teams.PendingRequest, new InATeamCondition().Evaluate()));
        ClaimLevels();
        Wallet.Economy.AddItem("ThousandExperience".GetItemFactory()!.Create(1));

        Play("Ada");
        Assert.True(Do(() => Teams.RejectPlayerToTeam(PlayerIds["Ben"])));
        Play("Ben");
        Assert.True(Do(() => Teams.RequestToJoinTeam(id)));
        Play("Ada");
        Assert.True(Do(() => Teams.ApprovePlayerToTeam(PlayerIds["Ben"])));
        Play("Ben");
        Assert.Equal((true, 1000), (Teams.InTeam, Teams.MyTeam!.Score));

        Play("Ada");
        Assert.True(Do(() => Teams.KickPlayer(PlayerIds["Ben"])));
        Assert.Equal(
            ["Ben Kicked Ada", "Ben JoinRequestAccepted Ada", "Ben JoinRequestDeclined Ada"],
            Do(() => Teams.GetChat(0, 100))!.Select(it => $"{it.Player!.Name} {it.TypeName} {it.Message}"));
        Play("Ben");
        Player.WaitFor("The team has no seat for you. Others do!");
        AssertOutOf(id);
    }

    [Fact]
    public void Her_points_count_for_the_team_and_an_old_copy_undoes_nothing()
    {
        var id = AdaFounds(open: true);
        var old = Do(() => Teams.GetTeam(id))!;
        var renamed = Do(() => Teams.GetTeam(id))!;
        renamed.Name = "Wolves";
        Do(() => Teams.UpdateTeam(renamed));
        ClaimLevels();
        Wallet.Economy.AddItem("ThousandExperience".GetItemFactory()!.Create(1));
        Loop.StepUntil(() => !Loop.WorksOutside);
        old.Public = false;

        var team = Do(() => Teams.UpdateTeam(old))!;
        Assert.Equal(("Wolves", false, 1000, 1000), (team.Name, team.Public, team.Score, team.WeeklyScore));
        var ranking = Do(() => Teams.GetRankedTeams(regional: false, TopListPeriodType.Weekly, 0, 1000))!;
        Assert.Equal(ranking.Count(it => it.WeeklyScore > 1000), Do(() => WendlowManager.DataManager.GetTeamRank(regional: false, TopListPeriodType.Weekly)));
    }

    [Fact]
    public void A_refused_refresh_keeps_the_team_and_leaving_is_not_being_kicked()
    {
        var id = AdaFounds(open: true);
        var salts = OlvixApi.SigningSalts;
        OlvixApi.SigningSalts = ("wrong", "salts");
        Loop.Run(() => Teams.RefreshMyTeam());
        OlvixApi.SigningSalts = salts;
        Assert.True(Teams.InTeam);

        var leaving = Teams.LeaveTeam();
        while (!leaving.IsCompleted)
            Loop.Run(() => Teams.RefreshMyTeam());
        Assert.False(Teams.InTeam || WendlowUserDataManager.IsTeamOnCooldown(id));
    }
}
