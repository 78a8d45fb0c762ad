namespace Wendlow;

/// A themed popup with the name of her team in its title.
public sealed class TeamOfferShopView(ItemVisualsHandle cells) : SimpleThemedShopView(cells)
{
    public override void Init(IFeature? feature, OfferFeatureContent offerFeatureContent)
    {
        base.Init(feature, offerFeatureContent);
        Log.Info("TeamOfferShopView Init");
        var name = WendlowManager.TeamsManager.MyTeam?.Name ?? Terms.Get("Offer/YourTeam");
        TitleText.SetText(TitleText.Text.Replace("[TEAM_NAME]", Label.Escape(name)));
    }
}
