namespace Wendlow;

/// The prizes of a wheel, and beside each its chance.
public sealed class OddsPopup : DOTweenViewPopupAnimation
{
    public const float RowHeight = 96;

    public OddsPopup(ItemVisualsHandle place)
    {
        var rewards = new Column(Gaps.XS) { Grow = 1 };
        var odds = new Column(Gaps.XS) { Width = 160 };
        RewardsItemViewPool = new(rewards, () => Reward(place));
        OddsItemViewPool = new(odds, () => new());
        Popup = new(Terms.Get("Odds/Title")) { Children = [new Row(Gaps.XS) { Children = [rewards, odds] }] };
    }

    public Button CloseButton => Popup.Close;
    public ItemViewPool<EconomyItemView> RewardsItemViewPool { get; }
    public ItemViewPool<OddsItemView> OddsItemViewPool { get; }

    static EconomyItemView Reward(ItemVisualsHandle place)
    {
        var icon = new Image { DieCut = true, Solid = false, Size = new(68) };
        var amount = new Label { Style = Fonts.Number };
        var name = new Label { Style = Fonts.Body, Grow = 1 };
        var row = new Row(Gaps.S) { Padding = new(Gaps.M, 0), Children = [icon, amount, name] };
        return new() { VisualsHandle = place, IconImage = icon, AmountText = amount, TitleText = name, Height = RowHeight, Children = [new Hollow(), row] };
    }
}
