namespace Wendlow;

partial class Assets
{
    public DestinationAssets Destinations => field ??= new(_all, this);
}

/// What a trip to a far place needs besides its board.
public sealed class DestinationAssets(Catalogue assets, Assets all)
{
    public LocalCurrencyItemConfig StarDestinationScore => all.Items.Item<LocalCurrencyItemConfig>();

    /// Says why she cannot go.
    public ConfirmViewController StarDestinationNotice => assets.Get<ConfirmViewController>();
}
