/*
 * Builds the join page and the page with the two lists, each list under a header that shrinks as
 * the list scrolls. JoinPopupStateSwitcher decides which of the team panel, the join button and
 * the invitation button is to be seen. FitWindow arranges both list pages for a narrow or a wide
 * window through Place, which needs the nodes that Fill has given to each scroller.
 */
namespace Wendlow;

/// The way into the team race, and who is ahead: among the teams, and in her own.
public sealed class TeamRaceEventView : TeamListsView
{
    const float ListsHeight = 1090, HeaderHeight = 230, ShrunkHeader = 150;
    const float WidthBeside = 660, HeightBeside = 450, Closer = 1.25f;

    readonly NoTeamPanel _noTeam = new();
    readonly Node2D _lists;

    readonly InfoPanel _infoPanel = new(
        (Icons.Knowledge, "TeamRace/HowToScore"),
        (Picture.Shipped("trophy"), "TeamRace/HowToWin"),
        (Icons.Gift, "TeamRace/HowToShine"));

    public TeamRaceEventView(ItemVisualsHandle rewardVisuals) : base(rewardVisuals)
    {
        JoinButton = new PushButton(Terms.Get("TeamRace/Join")) { Active = false };
        JoinTimerText = new();
        TimerText = new();
        // The flags follow the order of TeamEventJoinPopupState: NoTeam, RequirementNotMet,
        // JoinEvent, HasJoined. JoinEvent is the third, so it shows the join button alone, and
        // RequirementNotMet shows none of the three. A change to the enum's order must be made
        // here too.
        JoinPopupStateSwitcher = new(
            new SetEnabledStateSwitcher(_noTeam, true, false, false, false),
            new SetEnabledStateSwitcher(JoinButton, false, false, true, false),
            new SetEnabledStateSwitcher(HasJoinedEventButton, false, false, false, true));

        var crewHeader = new EventScenery(Hues.Board, groundHeight: 60) { Sky = Hues.Go.Pale(0.7f), Mask = true };
        crewHeader.Put("woman-biking-light", 0.13f, Gaps.XS, 140, mirrored: true);
        crewHeader.Put("man-biking-dark", 0.31f, Gaps.XS, 140, mirrored: true);
        crewHeader.Add(HasJoinedEventButton);
        TopListHeaderScroller = Fill(RacePage, new PelotonPicture(rider: 135), Standings);
        UserTeamHeaderScroller = Fill(CrewPage, crewHeader, Crew);
        _lists = new() { Children = [RacePage, CrewPage] };

        var invitation = new Label { Text = Terms.Get("TeamRace/Invitation"), Style = Fonts.Body, Align = Align.Center, Wrap = true };
        Popup = EventPopup(Terms.Get("TeamRace/Title"),
            joinPage: [new PelotonPicture(rider: 230) { Height = 420 }, Countdown(JoinTimerText), invitation, _noTeam, JoinButton],
            leaderboardPage: [Tabs, _lists, Countdown(TimerText)]);
        AddRules(_infoPanel);
    }

    public StateChanger<TeamEventJoinPopupState> JoinPopupStateSwitcher { get; }
    public Button CreateTeamButton => _noTeam.CreateButton;
    public Button JoinTeamButton => _noTeam.FindButton;

    /// Once she is in the race, she can call for more riders.
    public PushButton HasJoinedEventButton { get; } = new(Terms.Get("TeamEvents/Invite"), Hues.Info)
    {
        Anchor = Anchor.Right,
        Height = Sizes.SmallButton,
        Active = false,
    };

    public HeaderScroller TopListHeaderScroller { get; }
    public HeaderScroller UserTeamHeaderScroller { get; }

    public void ShowInfo() => _infoPanel.Show();

    public void HideInfo() => _infoPanel.Hide();

    public void SetTopTeamRewards(IReadOnlyList<RemoteJsonItemBundle?>? teamRewards) => Standings.SetRewards(teamRewards);

    protected override void FitWindow()
    {
        base.FitWindow();
        // A wide window needs no room for a header above the list, so the lists are lower by the
        // header's 230 and its gap.
        _lists.Height = ListsHeight - (Canvas.Wide ? HeaderHeight + Gaps.S : 0);
        // Both pages are placed, also the hidden one, so changing the tab needs no new layout.
        Place(TopListHeaderScroller);
        Place(UserTeamHeaderScroller);
        // There it lies above the riders, not beside them.
        HasJoinedEventButton.Offset = new(-Gaps.L, Canvas.Wide ? 80 : 0);
    }

    /// In a wide window the header stands beside its list.
    static void Place(HeaderScroller scroller)
    {
        // Reset comes before the new anchors and sizes, so that these have the last word.
        scroller.Reset();
        // Beside the list the header takes no height from it and need not shrink.
        scroller.Active = !Canvas.Wide;
        // A short list beside its header may grow, too.
        scroller.ScrollRect!.Enabled = true;
        var (header, list) = (scroller.RectToResize!, scroller.RectToAdjustTop!);
        header.Anchor = Canvas.Wide ? Anchor.Left : Anchor.FillTop;
        // Laid out at 528 by 360 and then scaled by 1.25, the header covers 660 by 450, and what
        // is drawn in it grows by a quarter.
        header.Size = Canvas.Wide ? new Vector2(WidthBeside, HeightBeside) / Closer : new(0, HeaderHeight);
        header.Scale = new(Canvas.Wide ? Closer : 1);
        // Scaling about the middle pushes the left edge out by (660 - 528) / 2 = 66, and this
        // offset brings it back to the page's edge.
        header.Offset = new(Canvas.Wide ? (WidthBeside - header.Width) / 2 : 0, 0);
        // The list makes way for the header on the left in a wide window and at the top in a
        // narrow one.
        list.Margins = Canvas.Wide ? new(WidthBeside + Gaps.M, 0, 0, 0) : new(0, HeaderHeight + Gaps.S, 0, 0);
    }

    /// <summary>
    /// Puts the header and the list on the page and ties them together. The list is both what is
    /// scrolled and what moves up as the header shrinks, down to 150.
    /// </summary>
    static HeaderScroller Fill(Node2D page, Node2D header, StandingsList list)
    {
        page.Add(header);
        page.Add(list);
        return page.Add(new HeaderScroller
        {
            ScrollRect = list,
            RectToResize = header,
            RectToAdjustTop = list,
            MinHeight = ShrunkHeader,
            KeepsRowsInSight = true,
        });
    }
}
