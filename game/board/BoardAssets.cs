namespace Wendlow;

partial class Assets
{
    public BoardAssets Board => field ??= new(_all, this);
}

/// Screens to which the tiles of the board lead.
public sealed class BoardAssets(Catalogue assets, Assets all)
{
    public ChanceCardViewController ChanceCard => assets.Get<ChanceCardViewController>(it =>
    {
        it.VisualsHandle = all.Items.HudVisuals;
        it.CashItemConfig = all.Items.Cash;
    });

    public SimpleSpinnerViewController Spinner => assets.Get<SimpleSpinnerViewController>();
}
