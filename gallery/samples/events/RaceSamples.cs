/*
 * Builds gallery scenes of the road and water races, the team chest and the team race. Race, Chest
 * and TeamRace each create a view, pass it through the shared Fill for timers, page, standings and
 * gifts, and then add what is particular to that event. The public methods pick a page and state,
 * or change the finished view further. Open loads the shop assets and the team badges and runs
 * before any view is created.
 */
using LiveOps;
using Tallymar;
using Wendlow;

namespace Gallery.Samples;

/// The two races of five, and the events that a team plays.
static class RaceSamples
{
    const int Goal = 25;

    static readonly string[] Names = ["Isabela", "Bjørn from the fjord", "<b>Elif</b>", "Grandpa Maximilian the Third of Luxembourg", "Świętosława", "Chidi"];
    /// <summary>
    /// Names is spread twice to make twelve players, so names occur in pairs.
    /// </summary>
    static readonly WendlowTeamData Team = new() { Name = "The <b>Wandering</b> Owls", Avatar = 3, Players = [.. Names, .. Names] };
    static readonly RemoteJsonItemBundle[] Gifts = [.. Enumerable.Repeat(new RemoteJsonItemBundle([new("Dice", 45)]), 4)];

    public static Node2D RoadInvitation() => Race(RaceLook.Road, EventPopupType.JoinPopup);

    public static Node2D RoadLanes() => Race(RaceLook.Road, EventPopupType.LeaderboardPopup);

    public static Node2D WaterInvitation() => Race(RaceLook.Water, EventPopupType.JoinPopup);

    public static Node2D WaterLost()
    {
        var view = Race(RaceLook.Water, EventPopupType.LeaderboardPopup);
        view.LossPlacementText.Active = true;
        view.LossPlacementText.Offset = new(0, 250);
        // The text is switched on and moved first, then laid out, so ReplaceRules works on a view
        // that already includes it.
        view.LayoutNow();
        view.ReplaceRules();
        return view;
    }

    public static Node2D RoadPodium()
    {
        var view = Race(RaceLook.Road, EventPopupType.LeaderboardPopup);
        view.PodiumPlacementParamsManager.SetParameter("param", Terms.Get("2_suffix"));
        view.PodiumPlacementText.Active = true;
        view.LayoutNow();
        view.ReplaceRules();
        // The offset is read from the view after the layout and ReplaceRules, and so comes last.
        view.TopBarRectTransform.Offset = view.BarOffset;
        return view;
    }

    public static Node2D ChestWithoutTeam() => Chest(EventPopupType.JoinPopup, TeamEventJoinPopupState.NoTeam);

    /// The invitation is lower than its rules.
    public static Node2D ChestRules()
    {
        var view = Chest(EventPopupType.JoinPopup, TeamEventJoinPopupState.JoinEvent);
        view.ShowInfo();
        return view;
    }

    public static Node2D ChestOfSmallTeam() => Chest(EventPopupType.JoinPopup, TeamEventJoinPopupState.RequirementNotMet);

    public static Node2D ChestFilling() => Chest(EventPopupType.LeaderboardPopup, TeamEventJoinPopupState.JoinEvent);

    public static Node2D ChestResult()
    {
        var assets = Open();
        var view = Fill(new TeamChestCollectView(assets.Chest.TeamChest.Tiers, assets.Items.RowVisuals), EventPopupType.LeaderboardPopup, Mates());
        // The 212 and the tiers are the same as in Chest, so the result continues the chest that
        // the filling scene shows.
        view.ShowResult(new(assets.Chest.TeamChest.Tiers, 212), [assets.Items.Dice.Create(50), assets.Items.Dice.Create(15)], Team);
        return view;
    }

    public static Node2D TeamsInvitation() => TeamRace(EventPopupType.JoinPopup, TopListType.Race);

    public static Node2D TeamsAhead() => TeamRace(EventPopupType.LeaderboardPopup, TopListType.Race);

    public static Node2D TeamsCrew() => TeamRace(EventPopupType.LeaderboardPopup, TopListType.MyCrew);

    public static Node2D TeamsRules()
    {
        var view = TeamRace(EventPopupType.LeaderboardPopup, TopListType.Race);
        view.ShowInfo();
        return view;
    }

    public static Node2D TeamsResult()
    {
        var assets = Open();
        var view = Fill(new TeamRaceCollectView(assets.Items.RowVisuals), EventPopupType.LeaderboardPopup, Teams());
        // 1234 is the score that Teams gives id "1", the one Fill marks as the own team: 2468 / 2.
        view.ShowResult([assets.Items.Dice.Create(80)], 1234, Team);
        return view;
    }

    static Assets Open()
    {
        var assets = ShopSamples.Open();
        TeamBadges.Load();
        return assets;
    }

    static TrailmoorRaceView Race(RaceLook look, EventPopupType page)
    {
        var assets = Open();
        // The standings are empty on purpose: the lanes are filled one by one below, since they
        // also need a progress towards the goal.
        var view = Fill(new TrailmoorRaceView(look, assets.Races.RaceEventContent.Rewards, assets.Items.RowVisuals), page, []);
        view.TitleText.SetText(Terms.Get(view.LocalizedString));
        view.DescriptionParamsManager.SetParameter("param", $"{Goal}");
        // Index pairs each score with its lane, and lane 0 is the player. The scores cover the
        // edges of the goal of 25: reached in lane 1, one short in lane 2, and nothing at all in
        // lane 4.
        view.PlayerItemViewPool.SetForEach(new[] { 12, Goal, Goal - 1, 5, 0 }.Index(), (racer, item) =>
        {
            var row = (TrailmoorRacePlayerItemView)item;
            row.Init(Player(racer.Index, racer.Item), 0, racer.Index == 0);
            row.SetScoreProgress(racer.Item, Goal, animate: false);
        });
        // A lane puts its badge aside when it appears.
        var winner = (TrailmoorRacePlayerItemView)view.PlayerItemViewPool.GetItemViews()[1];
        // The tween serves as a short delay of 0.01 seconds. Set right away, the placement would
        // come before the lane appears and be put aside again. Lane 1 gets placement 0, the first,
        // because it alone has reached the goal.
        _ = new Tween(view, 0, 1, 0.01f, _ => winner.SetPlacement(0, animate: false).Forget());
        return view;
    }

    static TeamChestEventView Chest(EventPopupType page, TeamEventJoinPopupState state)
    {
        var assets = Open();
        var view = Fill(new TeamChestEventView(assets.Chest.TeamChest.Tiers, assets.Items.RowVisuals), page, Mates());
        view.JoinPopupStateSwitcher.SetState(state);
        view.ShowMembers(3, 5);
        // The 9 joined members match the nine players that Mates returns.
        view.ShowChest(new(assets.Chest.TeamChest.Tiers, 212), [assets.Items.Dice.Create(50)], Team, joined: 9);
        return view;
    }

    static TeamRaceEventView TeamRace(EventPopupType page, TopListType list)
    {
        var view = Fill(new TeamRaceEventView(Open().Items.RowVisuals), page, Teams());
        // The invitation needs a state in which the team can still join; on the standings page it
        // has joined already.
        view.JoinPopupStateSwitcher.SetState(page == EventPopupType.JoinPopup ? TeamEventJoinPopupState.JoinEvent : TeamEventJoinPopupState.HasJoined);
        view.Crew.Show(Mates(), "1");
        view.SetTopPlayerRewards(Gifts);
        // The list is chosen last, when both the standings and the crew have been filled, so
        // either one has its rows.
        view.ShowList(list);
        return view;
    }

    /// <summary>
    /// Returns the view in its own type, so callers can create and fill it in one expression. Views
    /// without a timer text are skipped by the null checks. Id "1" is the own row, the second of
    /// Mates or Teams; with empty standings nothing matches it.
    /// </summary>
    static T Fill<T>(T view, EventPopupType page, IReadOnlyList<GameEventPlayer> standings) where T : GameEventPopupBaseView
    {
        view.JoinTimerText?.Init(OlvixApi.AssumedBackendTime.AddHours(28));
        view.TimerText?.Init(OlvixApi.AssumedBackendTime.AddHours(28));
        view.SetPopupView(page, animated: false);
        view.Standings.Show(standings, "1");
        view.Standings.SetRewards(Gifts);
        return view;
    }

    /// <summary>
    /// Scores fall by whole division: 80, 40, 26, 20, down to 8 for the ninth, so the list is
    /// already ranked.
    /// </summary>
    internal static List<GameEventPlayer> Mates() => [.. Enumerable.Range(0, 9).Select(i => Player(i, 80 / (1 + i)))];

    static List<GameEventPlayer> Teams() =>
        [.. Enumerable.Range(0, 10).Select(i => new WendlowEventTeamUserData { PlayerId = $"{i}", Name = Names[i % 6], Avatar = i, Score = 2468 / (1 + i) })];

    /// <summary>
    /// The 6 is the length of Names and must follow it. The avatar index is not wrapped, so it
    /// grows with i; the callers here stay at 8 or below.
    /// </summary>
    static WendlowEventUserData Player(int i, int score) =>
        new() { PlayerId = $"{i}", Username = Names[i % 6], CountryCode = "NO", ProfileData = new() { ProfileAvatarIndex = i }, Score = score };
}
