namespace Tallymar;

/// Base of the views that show an item on its way to the player. Each is made for one arrival, and none changes a balance.
public abstract class FlightView : BaseEconomyItemView, ICollectableItemView
{
    protected static readonly Curve Constant = new(new CurveKey(0, 1));

    IEconomyItem? _item;

    /// Where its amount stands on the canvas, and until when.
    Rect _said;
    double _saidUntil;

    protected FlightView() => Anchor = Anchor.Center;

    public ItemVisualsHandle? VisualsHandle { get; init; }

    /// Effects and targets mostly ask the view for its item, so they can be set after it is made.
    public ITriggerEffect? StartEffect { get; set; }

    /// Where the view says how much it is; null for one that does not.
    public Label? AmountText { get; init; }

    /// {0} is the number, {1} a plus sign when there is one.
    public string AmountFormat { get; init; } = "+{0}";
    public bool UsePrettyNumbers { get; init; } = true;

    /// How an amount is written that is no plain number, with tags.
    public Func<int, string>? AmountMarkup { get; init; }

    public Curve AmountScaleCurve { get; init; } = Constant;
    public float AmountScaleDuration { get; init; } = 0.5f;

    protected IItemVisualConfig VisualConfig => VisualsHandle.Require(_item);

    public override IEconomyItem? GetItem() => _item;

    public override void Init(IEconomyItem item) => _item = item;

    protected override void FitWindow() => this.FitCounters();

    public abstract Task Collect(float targetDuration, CancellationToken token);

    public string AmountString(IEconomyItem item) => UsePrettyNumbers ? item.Amount.GetPrettyNumber() : item.Amount.ToString();

    protected void WriteAmount(IEconomyItem item)
    {
        if (AmountMarkup == null)
            AmountText?.Text = AmountFormats.Signed(AmountFormat, item.Amount, AmountString(item));
        else
            AmountText?.Markup = AmountMarkup(item.Amount);
    }

    /// Prizes that are won together say their amounts one above the other.
    protected void ScaleAmount()
    {
        if (AmountText is not { } text)
            return;
        LayoutNow();
        _said = text.Box;
        var others = Scene.All<FlightView>().Where(it => it != this && it._saidUntil > Game.Time).Select(it => it._said).OrderBy(it => it.Y);
        foreach (var other in others)
            if (other.Meets(_said))
                _said = _said with { Y = other.Top };
        _saidUntil = Game.Time + AmountScaleDuration;
        text.Shift = new(0, (_said.Y - text.Box.Y) / WorldScale.Y);
        text.ScaleAlong(AmountScaleCurve, AmountScaleDuration);
    }
}
