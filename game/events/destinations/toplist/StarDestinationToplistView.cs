/*
 * Shows a banner with name and countdown of the place, and next to it the list of teams. Init asks
 * the service first and then fills banner, list and timer, so until the answer nothing in the view
 * changes. ShowTeams sorts the teams itself and accepts them in any order.
 */
namespace Wendlow;

/// The teams at a far place, the best first. The player's own stays in sight.
public sealed class StarDestinationToplistView : DOTweenViewPopupAnimation
{
    readonly DestinationBanner _banner = new();
    readonly BigHeaderText _bigHeaderText = new(size: 56);
    readonly TimerText _timerText = new();
    readonly Label _noAnswer = new()
    {
        Text = Terms.Get("Events/NoStandings"),
        Style = Fonts.Body.In(Hues.Quiet),
        Align = Align.Center,
        Margins = new(Gaps.L, 0),
        Wrap = true,
        Active = false,
    };

    public StarDestinationToplistView()
    {
        _banner.Add(_bigHeaderText);
        _banner.Add(new Chip(_timerText) { Tone = Hues.Night, Width = 200, Anchor = Anchor.Bottom, Offset = new(-DestinationBanner.PictureRoom / 2, Gaps.M) });
        // Half a row at the lower edge says that there are more.
        var list = new Node2D { Height = 7.6f * (Sizes.Row + Gaps.XS), Children = [new Hollow { Anchor = Anchor.Fill }, TeamScrollerViewPool, _noAnswer] };
        var page = new Sides(Gaps.M) { Justify = Align.Center, Right = [list], Children = [_banner, list] };
        Popup = new(Terms.Get("Toplist")) { Broad = Sizes.BroadPopup, Ribbon = { Tone = Hues.Event }, Children = [page] };
        Add(ContextMenu);
    }

    public StarDestinationToplistScrollerViewPool TeamScrollerViewPool { get; } = new() { Anchor = Anchor.Fill, Gap = Gaps.XS, Padding = Gaps.XS };
    public Button CloseButton => Popup.Close;
    public ContextMenu ContextMenu { get; } = new();

    /// `teamData` plays no part: her own team comes from the service with the others.
    public async Task Init(SpecialDestinationConfig currentStarDestinationConfig, WendlowTeamData teamData, GameEvent sDEvent,
        BackgroundImageCache cityImageCache)
    {
        var place = currentStarDestinationConfig.Data;
        // Null here stands for a service that gave no answer. The rest is still filled in, and
        // ShowTeams puts a message in place of the rows.
        var teams = await ServiceCalls.Ask(() => EventsManager.GetEventPlayers<WendlowEventTeamUserData>(sDEvent));
        _banner.LoadImage(place.ListImageUrl, cityImageCache);
        ShowTeams(teams, WendlowManager.TeamsManager.TeamId);
        // The name goes into text with tags, so it has to be escaped, or a bracket in it could be
        // read as a tag.
        _bigHeaderText.SetText($"<size=140%>{Label.Escape(currentStarDestinationConfig.CityName)}</size>");
        _banner.SetColor(place.CityColor);
        _timerText.Init(place.EndTime.ToUtcDateTime());
    }

    /// Beside the teams the name stands over the picture.
    protected override void FitWindow()
    {
        // Height, picture size and margins belong together: in a wide window the 320 kept free by
        // the title has to hold the picture of 300. Whoever changes one has to check the others.
        _banner.Height = Canvas.Wide ? 500 : 220;
        _banner.PictureSize = Canvas.Wide ? 300 : 176;
        _bigHeaderText.Margins = Canvas.Wide ? new(Gaps.M, 0, Gaps.M, 320) : new(Gaps.M, 0, DestinationBanner.PictureRoom, 64);
    }

    /// None when the service has not answered.
    public void ShowTeams(IEnumerable<WendlowEventTeamUserData>? teams, string? ownId)
    {
        // Teams with equal scores are ordered by id, so that they don't change places between two
        // calls. Scores of 50 for "b", 80 for "c" and 50 for "a" give c, a, b.
        var ranked = (teams ?? []).OrderByDescending(team => team.Score).ThenBy(team => team.PlayerId, StringComparer.Ordinal).ToList();
        // An empty list is an answer too: it leaves the list blank without the message.
        _noAnswer.Active = teams == null;
        TeamScrollerViewPool.Clear();
        TeamScrollerViewPool.SetData(ranked);
        // FindIndex gives -1 when her team is not among them, and then no row is pinned. Index 0
        // counts, so a leading team is pinned as well.
        if (ranked.FindIndex(team => team.PlayerId == ownId) is >= 0 and var own)
            TeamScrollerViewPool.SetStickyCell(own, ranked[own]);
    }
}
