/*
 * Lays out prizes and chances as two grids in one place, each filled through its own pool. They
 * line up because both come from List and their rows share RowHeight, so both pools need the same
 * entries in the same order.
 */
namespace Wendlow;

/// The prizes of a wheel, and beside each its chance.
public sealed class OddsPopup : DOTweenViewPopupAnimation
{
    public const float RowHeight = 96;

    public OddsPopup(ItemVisualsHandle visuals)
    {
        // Two lists of the same shape, one over the other.
        var rewards = List();
        // Added after the rewards, so the chances are drawn over them.
        var odds = List();
        RewardsItemViewPool = new(rewards, () => Reward(visuals));
        OddsItemViewPool = new(odds, () => new());
        Popup = new(Terms.Get("Odds/Title")) { Broad = Sizes.BroadPopup, Children = [new Node2D { Children = [rewards, odds] }] };
    }

    public Button CloseButton => Popup.Close;
    public ItemViewPool<EconomyItemView> RewardsItemViewPool { get; }
    public ItemViewPool<OddsItemView> OddsItemViewPool { get; }

    static Grid List() => new() { Gap = new(Gaps.M, Gaps.XS), Least = 700 };

    static EconomyItemView Reward(ItemVisualsHandle visuals)
    {
        var icon = new Image { DieCut = true, Solid = false, Size = new(68) };
        var amount = new Label { Style = Fonts.Number };
        var name = new Label { Style = Fonts.Body, Grow = 1 };
        var row = new Row(Gaps.S) { Padding = new(Gaps.M, 0), Children = [icon, amount, name] };
        // The right margin leaves free the strip in which OddsItemView draws its percentage, plus
        // a small gap.
        var prize = new Node2D { Margins = new(0, 0, OddsItemView.Breadth + Gaps.XS, 0), Children = [new Hollow(), row] };
        return new() { VisualsHandle = visuals, IconImage = icon, AmountText = amount, TitleText = name, Height = RowHeight, Children = [prize] };
    }
}
