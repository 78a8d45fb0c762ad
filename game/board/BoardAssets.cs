namespace Wendlow;

/// Screens to which the tiles of the board lead.
public sealed class BoardAssets(Catalogue assets, Assets all)
{
    public ChanceCardViewController ChanceCard => assets.Get<ChanceCardViewController>(it =>
        (it.VisualsHandle, it.CashItemConfig) = (all.Items.HudVisuals, all.Items.Cash));

    public SimpleSpinnerViewController Spinner => assets.Get<SimpleSpinnerViewController>();
}
