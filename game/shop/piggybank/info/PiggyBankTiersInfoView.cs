namespace Wendlow;

/// The tiers down a bar: a marker for each, and its rewards to the right and the left in turn.
public sealed class PiggyBankTiersInfoView : DOTweenViewPopupAnimation
{
    /// From one marker to the next. A cell of rewards is higher, which is why they change sides.
    const float Step = 130;

    public PiggyBankTiersInfoView(ItemVisualsHandle visuals, int tiers)
    {
        const float Gap = 2 * Step - PiggyBankTierItemView.RewardsHeight;
        var left = new Column(Gap) { Anchor = Anchor.TopLeft, Width = 360, Offset = new(0, -Step) };
        var right = new Column(Gap) { Anchor = Anchor.TopRight, Width = 360 };
        TierItemViewPoolLeft = new(left, () => new(visuals, isMarker: false));
        TierItemViewPoolRight = new(right, () => new(visuals, isMarker: false));
        PiggyBankTierItemViews = [.. Enumerable.Range(0, tiers).Select(i => new PiggyBankTierItemView(visuals, isMarker: true)
        {
            Anchor = Anchor.Top,
            Pivot = new(0.5f),
            Offset = new(0, -PiggyBankTierItemView.RewardsHeight / 2 - i * Step),
        })];
        ProgressBar = new() { Anchor = Anchor.Center, Size = new((tiers - 1) * Step, 36), Angle = -90 };
        var road = new Node2D
        {
            // The stars of a pack hang out of its cell.
            Height = (tiers - 1) * Step + PiggyBankTierItemView.RewardsHeight + Gaps.M,
            Children = [ProgressBar, left, right, .. PiggyBankTierItemViews],
        };
        var words = new Label { Text = Terms.Get("PiggyBank/TiersInfo"), Style = Fonts.Body, Align = Align.Center, Wrap = true };
        Popup = new(Terms.Get("PiggyBank/Tiers")) { Children = [words, road, ContinueButton] };
        Popup.Ribbon.Tone = Hues.Event;
    }

    public ItemViewPool<PiggyBankTierItemView> TierItemViewPoolLeft { get; }
    public ItemViewPool<PiggyBankTierItemView> TierItemViewPoolRight { get; }
    public Button CloseButton => Popup.Close;
    public Button ContinueButton { get; } = new PushButton(Terms.Get("Continue"));
    public Bar ProgressBar { get; }
    public IReadOnlyList<PiggyBankTierItemView> PiggyBankTierItemViews { get; }

    public void SetUnlockedPiggyBankTierItemView(int index, bool unlocked) => PiggyBankTierItemViews[index].SetUnlocked(index + 1, unlocked);
}
