using Tallymar;
using Wendlow;

namespace Tests.Teamwork;

/// A team's seats, what its members may do to each other, and its popup.
public sealed class TeamMembersTests : TeamPage
{
    static TeamMembersView Members => Scene.First<TeamMembersView>(hidden: false)!;

    [Fact]
    public void An_admin_may_remove_only_plain_members_and_the_leader_may_demote_him()
    {
        var id = AdaFounds(open: true);
        foreach (var name in new[] { "Ben", "Cleo" })
        {
            Play(name);
            Do(() => Teams.JoinTeam(id));
        }
        Play("Ada");
        Do(() => Teams.PromotePlayer(PlayerIds["Ben"]));

        Play("Ben");
        OpenMembers();
        Assert.Equal([3, 6, 21], new[] { Members.CockpitItemViewPool, Members.BusinessClassItemViewPool, Members.EconomyClassItemViewPool }
            .Select(cabin => cabin.GetItemViews().Count));
        TapSeat("Ada");
        Assert.False(Offers("Remove from team") || Offers("Remove as admin"));
        Tap("Profile");
        Player.Tap(Scene.First<ProfilePopupView>()!.CloseButton);
        Settle();
        TapSeat("Cleo");
        Assert.Equal((true, false), (Offers("Remove from team"), Offers("Make admin")));

        Play("Ada");
        OpenMembers();
        TapSeat("Ben");
        Tap("Remove as admin");
        Assert.Equal([PlayerIds["Ada"]], Do(() => Teams.GetTeam(id))!.Admins);
    }

    [Fact]
    public void In_a_wide_window_the_teams_card_stays_beside_its_members_while_they_scroll()
    {
        AdaFounds(open: true);
        OpenMembers();
        Loop.Resize(new(1600, 900));
        Player.Wait(1);
        var place = Members.TeamBadge.Box.Center;
        var seat = Members.EconomyClassItemViewPool.GetItemViews()[0].Box.Center;
        Player.Drag(seat, seat + new Vector2(0, 300));
        Player.Wait(1);
        Assert.True(Members.EconomyClassItemViewPool.GetItemViews()[0].Box.Center.Y > seat.Y + 100);
        Assert.Equal(place.Y, Members.TeamBadge.Box.Center.Y, tolerance: 1f);
    }

    [Fact]
    public void The_last_member_leaves_in_the_popup_loses_her_points_and_reads_that_the_team_is_gone()
    {
        AdaFounds(open: true);
        var place = Do(() => WendlowManager.DataManager.GetSpecialDestinations())![0];
        var points = new StarDestinationItemConfig(Wallet.Economy, place.Name, null);
        Wallet.Economy.AddItem(points.Create(40));
        ((TieredCurrencyItem)Wallet.Economy.GetItem(points)!).SetTierClaimed(0, Wallet.Economy, points);
        WendlowUserDataManager.SetJoinedStarDestinationEvent(new() { EventID = place.Id });
        var popup = BoardController.Assets.Teams.TeamMembersPopup;
        popup.Init(Teams.MyTeam);
        var open = FlowMain.Instance.FlowStackHandle.FlowStack!.Push(popup);
        Player.WaitFor("Foxes (1st)");
        Settle();
        Tap("Leave");
        Player.Tap(Scene.First<ConfirmView>()!.AcceptButton);
        Settle();
        Player.WaitFor("This team cannot be found");
        var left = (TieredCurrencyItem)Wallet.Economy.GetItem(points)!;
        Assert.Equal((0, false), (left.Amount, left.IsTierClaimed(0)));

        Player.Tap(Scene.First<TeamMembersPopupView>()!.CloseButton);
        Loop.StepUntil(() => open.IsCompleted);
    }

    [Fact]
    public void The_popup_of_a_team_is_not_empty_while_it_goes()
    {
        AdaFounds(open: true);
        var popup = BoardController.Assets.Teams.TeamMembersPopup;
        popup.Init(Teams.MyTeam);
        FlowMain.Instance.FlowStackHandle.FlowStack!.Push(popup).Forget();
        Player.WaitFor("Foxes (1st)");
        Settle();
        Player.Strike(Key.Escape);
        Player.Wait(0.1f);
        Assert.True(Scene.First<TeamMembersPopupView>()!.Find<TeamMembersView>()!.Shown);
    }

    [Fact]
    public void A_late_answer_does_not_bring_back_the_page_that_she_left()
    {
        AdaFounds(open: true);
        OpenMembers();
        var page = Members;
        var screen = BoardController.Assets.Teams.TeamMembersScreen;
        Loop.Run(() => Task.WhenAll(screen.Activate(default), screen.Deactivate(default)));
        Assert.False(page.Active);
    }

    [Fact]
    public void A_seat_shows_how_long_its_member_was_away_and_keeps_no_gold_of_the_last_one()
    {
        Play("Ada");
        var seat = new TeamMemberItemView();
        foreach (var (days, color) in new[] { (6, Hues.Go), (8, Hues.Gold), (30, Hues.Alert) })
        {
            Sit(days, passEnds: 0);
            Assert.Contains(seat.FindAll<RoundedImage>(), dot => dot.Color == color);
        }
        var name = seat.FindAll<Label>().Single(label => label.Text == "Ada");
        var plain = name.Color;
        Sit(0, passEnds: long.MaxValue);
        Assert.NotEqual(plain, name.Color);
        Sit(0, passEnds: 0);
        Assert.Equal(plain, name.Color);

        Sit(daysAway: 100, passEnds: 0, OlvixApi.PlayerID);
        Assert.Contains(seat.FindAll<RoundedImage>(), dot => dot.Color == Hues.Go);
        Sit(daysAway: 100, passEnds: 0, scored: OlvixApi.AssumedBackendTime.ToUnixTimestamp());
        Assert.Contains(seat.FindAll<RoundedImage>(), dot => dot.Color == Hues.Go);

        void Sit(int daysAway, long passEnds, string player = "somebody else", long scored = 0) => seat.Init(new()
        {
            PlayerId = player,
            Username = "Ada",
            LastSessionEnded = OlvixApi.AssumedBackendTime.AddDays(-daysAway).ToUnixTimestamp(),
            PlayerScoreTimestamp = scored,
            PurchasedPassExpiresAt = passEnds,
        }, rank: 1, admin: false, crew: false);
    }

    static bool Offers(string entry) => Members.ContextMenu.FindAll<Label>().Any(label => label.Shown && label.Text == entry);

    void OpenMembers()
    {
        OpenPage();
        Tap("Members");
    }

    void TapSeat(string name)
    {
        Player.Tap(Members.Seats.Single(seat => seat.GetItem()?.Username == name).InteractionButton);
        Settle();
    }
}
