namespace Tallymar;

/// Shows an item as it is now: icon, name and amount, as far as the view has room for them. Whoever makes one says what it consists of.
public class EconomyItemView : BaseEconomyItemView, IClickableItemView
{
    Action<IClickableItemView>? _onClickAction;

    public Image? IconImage { get; init; }
    public Label? AmountText { get; init; }
    public Label? TitleText { get; init; }

    public Button? Button
    {
        get;
        init
        {
            field = value;
            value?.Clicked += () => Guard.CallAll(_onClickAction, this);
        }
    }

    /// {0} is the number, {1} a plus sign when there is one.
    public string AmountFormat { get; set; } = "";
    public bool FormatIsTerm { get; init; }

    /// Off: plain digits, without groups.
    public bool UsePrettyNumbers { get; init; } = true;

    /// Whether amounts from the threshold on are shortened to "12.3K".
    public bool FormatThousands { get; init; }
    public int FormatThreshold { get; init; } = 10_000;

    public ItemVisualsHandle? VisualsHandle { get; init; }
    public BoolStateChanger? HasValueStateChanger { get; init; }
    public BoolStateChanger? ValuePositiveStateChanger { get; init; }
    public BoolStateChanger? OverOneStateChanger { get; init; }

    public virtual int Amount => Item?.Amount ?? 0;

    public IEconomyItem? Item { get; protected set; }

    protected IItemVisualConfig? VisualConfig => VisualsHandle?.GetVisualConfig(Item);

    string Format => FormatIsTerm ? Terms.Get(AmountFormat) : AmountFormat;

    public override IEconomyItem? GetItem() => Item;

    public override void Init(IEconomyItem item)
    {
        Item = item;
        if (IconImage != null)
        {
            IconImage.Picture = VisualConfig?.Icon;
            IconImage.Active = IconImage.Picture != null;
        }
        SetAmountText(Amount);
        SetAmount(Amount);
        SetTitleText(Amount);
    }

    public virtual void RegisterCallback(Action<IClickableItemView> action) => _onClickAction += action;

    public virtual void UnregisterCallback() => _onClickAction = null;

    public string AmountString(int amount) => UsePrettyNumbers ? amount.GetPrettyNumber(FormatThousands, FormatThreshold) : amount.ToString();

    protected virtual void SetAmountText(int amount)
    {
        if (AmountText == null)
            return;
        var hidden = VisualConfig is { MinVisibleAmount: not 0 and var least } && amount < least;
        AmountText.Text = hidden ? "" : Signed(Format, amount);
    }

    /// For what looks different with none, one or several. While a number counts, amounts between two whole ones come.
    protected virtual void SetAmount(float amount)
    {
        HasValueStateChanger?.SetState(amount >= 1);
        ValuePositiveStateChanger?.SetState(amount >= 0);
        OverOneStateChanger?.SetState(amount >= 2);
    }

    protected virtual void SetTitleText(int amount)
    {
        if (TitleText != null && VisualConfig is { } look)
            TitleText.Text = Terms.OrText(look.GetName(amount));
    }

    private protected string Signed(string format, int amount) => AmountFormats.Signed(format, amount, AmountString(amount));

    /// "2/3"; a format gets both numbers.
    private protected string OutOf(int amount, object? limit) => string.Format(Format == "" ? "{0}/{1}" : Format, amount, limit);
}
