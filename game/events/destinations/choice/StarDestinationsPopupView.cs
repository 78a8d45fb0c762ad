/*
 * Builds the popup that lists the far places and fills it. Init sorts the records, gives each a
 * row from the pool and lets the rows load on their own, while a loading sign covers the list for
 * a fixed time. The controller takes the rows from the pool to wait for their buttons, and calls
 * SetLoading before the popup appears.
 */
namespace Wendlow;

/// All far places, the open ones first.
public sealed class StarDestinationsPopupView : DOTweenViewPopupAnimation
{
    /// Seconds in which the rows fetch what they show. The list does not wait for the slowest.
    const float FillingTime = 1;
    const int RecentlyEnded = 2;

    readonly Label _noPlaces = new()
    {
        Text = Terms.Get("StarDestinations/NotOpen"),
        Style = Fonts.Body.In(Hues.Quiet),
        Align = Align.Center,
        Wrap = true,
        Active = false,
    };

    public StarDestinationsPopupView()
    {
        var rows = new Grid { Gap = new(Gaps.S), Padding = Gaps.S, Least = 760, Stretches = true };
        ContentCG = new() { Anchor = Anchor.Fill, Content = rows };
        DestinationsItemViewPool = new(rows, () => new());
        var window = new Pane(1180, lowHeight: 860) { Children = [new Hollow { Anchor = Anchor.Fill }, ContentCG, _noPlaces, LoadingContent] };
        var hint = new Label { Text = Terms.Get("StarDestinations/Hint"), Style = Fonts.Body.In(Hues.Quiet), Align = Align.Center, Wrap = true };
        Popup = new(Terms.Get("StarDestinations/Title")) { Broad = Sizes.BroadPopup, Ribbon = { Tone = Hues.Event }, Children = [hint, window] };
    }

    public ItemViewPool<StarDestinationListItemView> DestinationsItemViewPool { get; }
    public Button CloseButton => Popup.Close;
    public LoadingIcon LoadingContent { get; } = new();
    public ScrollView ContentCG { get; }

    /// The open ones, then the two that ended last, then all others.
    public static List<SpecialDestinationBackendData> SortDestinations(IReadOnlyList<SpecialDestinationBackendData> destinations)
    {
        // With the time at 100, take A open, B, C and D ended at 50, 80 and 95, and E starting at
        // 120. The first part is A, C, D: the two latest ends are picked in falling order, then
        // turned round. B and E follow by their start.
        var now = OlvixApi.AssumedBackendTime.ToUnixTimestamp();
        List<SpecialDestinationBackendData> first =
        [
            .. destinations.Where(it => it.StartTime <= now && now <= it.EndTime).OrderBy(it => it.StartTime),
            .. destinations.Where(it => it.EndTime < now).OrderByDescending(it => it.EndTime).Take(RecentlyEnded).OrderBy(it => it.EndTime),
        ];
        return [.. first, .. destinations.Except(first).OrderBy(it => it.StartTime)];
    }

    public async Task Init(IReadOnlyList<SpecialDestinationBackendData> destinations, BackgroundImageCache backgroundImageCache)
    {
        SetLoading(true);
        // The rows' tasks are not awaited, so one slow row cannot hold back the list; it fills in
        // later.
        DestinationsItemViewPool.SetForEach(SortDestinations(destinations), (place, row) => row.Init(place, backgroundImageCache).Forget());
        ContentCG.Position = Vector2.One;
        await Game.Seconds(FillingTime, Game.RunToken);
        SetLoading(false);
        // Must come after SetLoading, which hides this label whichever way it is called.
        _noPlaces.Active = destinations.Count == 0;
    }

    public void SetLoading(bool isLoading)
    {
        LoadingContent.SetLoading(isLoading);
        // The list is only made invisible, so touches have to be switched off as well.
        ContentCG.Alpha = isLoading ? 0 : 1;
        ContentCG.Touchable = !isLoading;
        _noPlaces.Active = false;
    }
}
