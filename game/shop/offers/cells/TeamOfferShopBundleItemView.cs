namespace Wendlow;

/// The cell of an offer for the team, with its badge.
public sealed class TeamOfferShopBundleItemView : ProductRow
{
    readonly Image _teamIconImage = new(Icons.Team) { DieCut = true, Solid = false, Free = true, Anchor = Anchor.TopLeft, Size = new(64) };

    public TeamOfferShopBundleItemView(EconomyAssets items) : base(items, onPaper: true) => Add(_teamIconImage);

    protected override void SetupItems()
    {
        base.SetupItems();
        _teamIconImage.ShowTeamAvatar();
    }
}
