namespace Tallymar;

/// One item of a reward or a cost. When it shows another amount of the same item, the number counts there.
public class EconomyItemQuantityView : EconomyItemView
{
    const float CountDuration = 0.3f, PopDuration = 0.15f;

    Tween? _counting;
    Tween? _popping;

    /// Gains in one colour, costs in the other.
    public SKColor? PositiveTextColor { get; init; }
    public SKColor? NegativeTextColor { get; init; }

    /// Shows an item from scratch.
    public override void Init(IEconomyItem item)
    {
        StopMoving();
        base.Init(item);
        Active = true;
        Scale = Vector2.One;
        LoadIcon(VisualConfig).Forget();
    }

    /// Shows a new amount of the item that stands here already.
    public void Refresh(IEconomyItem item)
    {
        var before = Amount;
        Init(item);
        if (before != item.Amount)
            _counting = this.CountTo(before, item.Amount, CountDuration, amount => SetAmountText((int)amount));
    }

    public Tween ShowItem()
    {
        StopMoving();
        Active = true;
        return _popping = this.ScaleTo(1, PopDuration, Ease.InOutSine);
    }

    public Tween HideItem()
    {
        StopMoving();
        return _popping = this.ScaleTo(0, PopDuration, Ease.InOutSine).Then(() => Active = false);
    }

    protected override void SetAmountText(int amount)
    {
        base.SetAmountText(amount);
        // Small rewards go without a number, costs never do.
        if (amount < 0)
            AmountText?.Text = FormatAmount(amount);
        if ((amount > 0 ? PositiveTextColor : NegativeTextColor) is { } color && AmountText != null)
            AmountText.Style = AmountText.Style with { Color = color };
    }

    async Task LoadIcon(IItemVisualConfig? look)
    {
        if (look == null || IconImage == null)
            return;
        await look.LoadIcon(default);
        // Meanwhile the row may show something else.
        if (VisualConfig == look)
        {
            IconImage.Picture = look.Icon;
            IconImage.Active = look.Icon != null;
        }
    }

    void StopMoving()
    {
        _counting?.Stop();
        _popping?.Stop();
    }
}
