namespace Wendlow;

/// The button of an offer at the edge of the board, below those of the events.
public class OfferButtonItemView : HUDButton
{
    public OfferButtonItemView() : base(Icons.Gift, Hues.Paper) => Priority = -1;

    /// Follows the offer's count: what she has taken of it, or the steps that she has made.
    public RefreshingEconomyItemView? CurrencyItemView
    {
        get;
        init => field = value == null ? null : Button.Add(value);
    }

    public ItemVisualsHandle? OfferHudItemVisualHandle { get; init; }

    public override void Init(Economy economy)
    {
        base.Init(economy);
        var content = GetItem().FeatureContent;
        if (content is IItemFactory type)
            CurrencyItemView?.Init(economy, type);
        if (OfferHudItemVisualHandle is { } visuals && content is OfferFeatureContent offer && IconOf(offer, visuals) is { } icon)
            Button.Icon = icon;
        UpdateNotification();
    }

    /// Of all offers only a full piggy bank asks for attention.
    public override void UpdateNotification() { }

    protected virtual Picture? IconOf(OfferFeatureContent offer, ItemVisualsHandle visuals) => offer.GetItemVisualConfig(visuals.Name)?.Icon;
}
