namespace Wendlow;

/// Opens offers from wherever the player comes upon them, and dresses their views.
public static class OfferExtensions
{
    /// Nothing happens for an offer without a screen.
    public static Task PushOffer(this FlowStack stack, FeatureContentTuple offer)
    {
        var screen = (offer.FeatureContent as IOfferFeatureContent)?.GetViewController();
        (screen as IDependentViewController<Economy, FeatureContentTuple>)?.Init(Wallet.Economy, offer);
        (screen as CityOfferViewController)?.Init(WendlowUserDataManager.GetCurrentCityConfig());
        return screen is IViewController plain ? stack.Push(plain) : Task.CompletedTask;
    }

    /// False unless it runs and is not sold out: then nothing opens.
    public static async Task<bool> PushOfferIfOnSale(this FlowStack stack, EventFeatureController? offers, OfferFeatureContent? offer)
    {
        if (offer is not { CanPurchase: true } || offers?.IsFeatureActive(offer.TypeName) != true)
            return false;
        await stack.PushOffer(offers.GetActiveFeature(offer.TypeName));
        return true;
    }

    /// From a banner to the popup that sells its product. The home screen opens it.
    public static void GoToOffer(this FlowStackHandle? screens, BaseShopItemView banner)
    {
        if (screens?.FlowStack is { } stack)
            stack.GoHome(new FlowPathStep(ActionNames.OpenOffer(banner.TypeName)));
        else
            Log.Warning("[BannerOfferItemView] Missing FlowStack when trying to open offer for "
                + $"{banner.GetItem()?.TypeName ?? "unknown item"} ({banner.Name})");
    }

    public static Picture? TeamAvatar() =>
        WendlowManager.TeamsManager is { InTeam: true, MyTeam: { } team } ? WendlowManager.GetTeamAvatarSprite(team.Avatar) : null;

    /// Calls both kinds of `Init` for a cell that stands in no list, which would do so.
    public static void Show(this BaseShopItemView cell, IEconomyItem product, Economy economy)
    {
        cell.Init(product);
        cell.Init(economy, economy.GetFactory(product.TypeName));
    }

    /// Counts down to the end of the period that runs. False for a feature that has no periods.
    public static bool CountDown(this TimerText timer, IFeature? feature)
    {
        if (feature is IPeriodConfig period)
            timer.Init(period.EndTime(OlvixApi.AssumedBackendTime));
        return feature is IPeriodConfig;
    }

    /// Rims the letters with the city's colour.
    public static void Dress(this BigHeaderText title, CityConfig city)
    {
        const int Darker = 51;
        static byte Shade(byte channel) => (byte)Math.Max(0, channel - Darker);
        var scheme = city.CityColorScheme;
        title.BackgroundInnerColor = scheme;
        title.BackgroundColor = new(Shade(scheme.Red), Shade(scheme.Green), Shade(scheme.Blue));
        title.UpdateElements();
    }

    public static void ShowDeal(this BigHeaderText title, CityConfig city)
    {
        title.Dress(city);
        title.SetText(Terms.Format("Deal/City", city.CityName));
    }

    /// Without a team the picture stays as it is.
    public static void ShowTeamAvatar(this Image image)
    {
        if (TeamAvatar() is not { } avatar)
            return;
        image.Picture = avatar;
        image.Active = true;
    }
}
