namespace Wendlow;

/// A themed popup with the name of her team in its title.
public sealed class TeamOfferShopView : SimpleThemedShopView
{
    public TeamOfferShopView(ItemVisualsHandle cells) : base(cells)
    {
        // A long name gets a line of its own, and smaller letters.
        TitleText.Grow = 1;
        TitleText.Wrap = true;
        TitleText.MaxLines = 2;
        TitleText.AutoSize = (28, 76);
    }

    public override void Init(IFeature? feature, OfferFeatureContent offerFeatureContent)
    {
        base.Init(feature, offerFeatureContent);
        Log.Info("TeamOfferShopView Init");
        var name = WendlowManager.TeamsManager.MyTeam?.Name ?? Terms.Get("Offer/YourTeam");
        TitleText.SetText(TitleText.Text.Replace("[TEAM_NAME]", Label.Escape(name)));
    }
}
