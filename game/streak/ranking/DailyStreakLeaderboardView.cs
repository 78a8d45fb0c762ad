namespace Wendlow;

/// Whose running daily streak is the longest.
public sealed class DailyStreakLeaderboardView : DOTweenViewPopupAnimation
{
    public DailyStreakLeaderboardView()
    {
        // Half a row at the lower edge says that there are more.
        const float Row = Sizes.Row + Gaps.XS;
        var list = new Pane(8.6f * Row, lowHeight: 6.6f * Row) { Children = [new Hollow { Anchor = Anchor.Fill }, PlayerScrollerViewPool] };
        Popup = new(Terms.Get("DailyStreak/Ranking")) { Broad = Sizes.BroadPopup, Children = [list] };
        Popup.Card.Add(InfoButton);
        InfoButton.Clicked += () => InfoButton.Explain(Terms.Get("DailyStreak/RankingHint"), rise: -Gaps.S);
    }

    public Button CloseButton => Popup.Close;
    public MarkButton InfoButton { get; } = new(Mark.Help) { Anchor = Anchor.TopLeft, Pivot = new(0.5f), Offset = new(28, -24) };
    public TrailmoorStreakScrollerViewPool PlayerScrollerViewPool { get; } = new() { Padding = Gaps.XS };

    /// Fills the list while the popup is still transparent.
    public Task Init()
    {
        Cover!.Alpha = 0;
        CanvasGroup!.Alpha = 0;
        return PlayerScrollerViewPool.Open(withOwnRow: false, Game.RunToken);
    }
}
