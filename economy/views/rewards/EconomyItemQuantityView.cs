namespace Tallymar;

/// One item of a reward or a cost. When it shows another amount of the same item, the number counts there.
public class EconomyItemQuantityView : EconomyItemView
{
    const float CountDuration = 0.3f, PopDuration = 0.15f;

    Tween? _counting;
    Tween? _popping;
    int _amount;

    /// Gains in one colour, costs and nothing in the other.
    public bool UseColors { get; init; }
    public SKColor PositiveTextColor { get; init; } = SKColors.White;
    public SKColor NegativeTextColor { get; init; } = SKColors.White;

    /// The item that is called so, in the plural, gets another picture in this row.
    public string OverrideSpriteTypeName { get; init; } = "";
    public Picture? OverrideSprite { get; init; }

    /// Small rewards go without a number, costs never do. `GetFormattedAmount` may take it back when it has a word to show instead.
    protected bool HiddenAmount { get; set; }

    public override void Init(IEconomyItem item)
    {
        Take(item);
        base.Init(item);
        _amount = item.Amount;
        LoadIcon(VisualConfig).Forget();
    }

    /// Shows a new amount of the item that stands here already.
    public virtual void Refresh(IEconomyItem item)
    {
        Take(item);
        if (VisualConfig is { Icon: not null } look)
            ShowIcon(look);
        else
            LoadIcon(VisualConfig).Forget();
        UpdateAmountText(item.Amount);
        _amount = item.Amount;
    }

    public virtual string GetFormattedAmount(int amount) => Signed(AmountFormat, amount);

    /// Lets the number count from the amount before to this one.
    public void UpdateAmountText(int amount)
    {
        if (AmountText == null)
            return;
        AmountText.Markup = GetFormattedAmount(_amount);
        ShowAmountText(amount);
        _counting?.Stop();
        _counting = this.CountTo(_amount, amount, CountDuration, now => AmountText.Markup = GetFormattedAmount((int)now));
    }

    public async Task LoadIcon(IItemVisualConfig? visuals)
    {
        if (visuals == null || IconImage == null)
            return;
        var shown = TypeName;
        await visuals.GetIconAsync(default);
        // Meanwhile the row may show something else.
        if (IconImage.Alive && TypeName == shown)
            ShowIcon(visuals);
    }

    public virtual Tween ShowItem()
    {
        _popping?.Stop();
        Active = true;
        return _popping = this.ScaleTo(1, PopDuration, Ease.InOutSine);
    }

    public virtual Tween HideItem()
    {
        _popping?.Stop();
        return _popping = this.ScaleTo(0, PopDuration, Ease.InOutSine).Then(() => Active = false);
    }

    protected override void SetAmountText(int amount)
    {
        if (AmountText == null)
            return;
        AmountText.Markup = GetFormattedAmount(amount);
        ShowAmountText(amount);
    }

    void Take(IEconomyItem item)
    {
        _counting?.Stop();
        _popping?.Stop();
        Item = item;
        HiddenAmount = item.Amount >= 0 && item.Amount < VisualConfig?.MinVisibleAmount;
        Active = true;
        Scale = Vector2.One;
    }

    void ShowAmountText(int amount)
    {
        AmountText!.Active = !HiddenAmount;
        if (UseColors)
            AmountText.Style = AmountText.Style with { Color = amount > 0 ? PositiveTextColor : NegativeTextColor };
    }

    void ShowIcon(IItemVisualConfig look)
    {
        var overridden = OverrideSpriteTypeName != "" && OverrideSpriteTypeName == look.GetName(0);
        IconImage?.Picture = (overridden ? OverrideSprite : null) ?? look.Icon;
        IconImage?.Active = IconImage.Picture != null;
    }
}
