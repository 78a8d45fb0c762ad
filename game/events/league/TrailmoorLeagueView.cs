/*
 * Lays out the popup of a running season: a page that invites her and a page with the standings,
 * both with her rank on a ladder. It holds three ladders, which the controller fills together, and
 * a LeagueTable that sets the gifts and zone lines in the standings.
 */
namespace Wendlow;

/// Invites to the season with her rank on show, and is its table afterwards.
public sealed class TrailmoorLeagueView : GameEventPopupBaseView, IExplainedEventView
{
    public TrailmoorLeagueView(ItemVisualsHandle rewardVisuals) : base(() => new GameEventPlayerItemView(rewardVisuals))
    {
        JoinButton = new PushButton(Terms.Get("League/Join"));
        JoinTimerText = new();
        TimerText = new();
        PromotionMarkerTemplate = ZoneMarker.Promotion;
        RelegationMarkerTemplate = ZoneMarker.Relegation;
        Table = new(this);
        var invitation = new Label { Text = Terms.Get("League/Invitation"), Style = Fonts.Body, Align = Align.Center, Wrap = true };
        var hint = new Label { Text = Terms.Get("League/Hint"), Style = Fonts.Small, Align = Align.Center, Wrap = true };
        // The order counts: in a wide window the first node of the join page stays at the left and
        // the rest move to the right. The banner shows the small ladder in a narrow window and the
        // large one in a wide window.
        Popup = EventPopup(Terms.Get("TrailmoorLeague/Division"),
            joinPage: [new LadderStage(JoinRankLayout), Countdown(JoinTimerText), invitation, JoinButton],
            leaderboardPage: [new Banner(RankLayout, new LadderStage(LargeRankLayout)), Countdown(TimerText), Standings, hint]);
        // The button is added to the popup's card, so Popup must be set first.
        InfoButton = AddInfoButton();
    }

    public VistrelButton InfoButton { get; }
    public TrailmoorLeagueRankLayout RankLayout { get; } = Ladders.Overview();
    public TrailmoorLeagueRankLayout LargeRankLayout { get; } = Ladders.CloseUp();
    public TrailmoorLeagueRankLayout JoinRankLayout { get; } = Ladders.CloseUp();
    public LeagueTable Table { get; }

    public void ShowRankInTitle(TrailmoorLeagueRankDefinition? rank) =>
        Popup.Title = rank?.Name is { } name ? Terms.Format("League/Title", Terms.Get(name)) : Terms.Get("TrailmoorLeague/Division");
}
