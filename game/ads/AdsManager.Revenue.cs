/*
 * Reports each paid impression to several statistics services. The RevenuePaid events of rewarded
 * ads, interstitials and banners end in OnImpressionDataReady, which passes the same AdInfo to
 * each receiver in its own shape. RevenueType and PrecisionNumber translate the provider's words
 * where a receiver gets other ones.
 */
namespace Wendlow;

/// Tells all statistics what an advertisement has earned.
partial class AdsManager
{
    const string Currency = "USD";

    public static string GetRealtimeAdRevenueLogString(string adType, string country, string placement, string adNetwork, string precision, double revenue) =>
        Json.Write(new { adUnit = RevenueType(adType), country, placement, adNetwork, precision, revenue });

    /// <summary>
    /// Both spellings of the rewarded format become one name; an unknown format passes through
    /// unchanged.
    /// </summary>
    static string RevenueType(string adFormat) => adFormat switch
    {
        "REWARDED" or "REWARD" => "rewarded_video",
        "INTER" => "interstitial",
        "BANNER" => "banner",
        _ => adFormat,
    };

    /// <summary>
    /// The more exact the figure, the higher the number; an unknown word gives 0.
    /// </summary>
    static long PrecisionNumber(string precision) => precision switch
    {
        "exact" => 3,
        "publisher_defined" => 2,
        "estimated" => 1,
        _ => 0,
    };

    void OnImpressionDataReady(string adUnit, AdInfo? ad)
    {
        if (ad == null)
            return;
        OlvixSingular.LogAdRevenue(new(_sdk.PlatformName, Currency, ad.Revenue)
        {
            NetworkName = ad.NetworkName,
            Precision = ad.RevenuePrecision,
            AdType = ad.AdFormat,
            AdUnitName = ad.Placement,
        });
        // This receiver and the JSON below get the translated type, the others the provider's own
        // format name.
        KolvaneTrackingController.Instance?.LogAdRevenue(ad.Revenue, Currency, RevenueType(ad.AdFormat), ad.Placement);
        _kolvaneAnalytics.LogRealtimeAdRevenue(
            GetRealtimeAdRevenueLogString(ad.AdFormat, _sdk.CountryCode, ad.Placement, ad.NetworkName, ad.RevenuePrecision, ad.Revenue));
        FirebaseManager.LogEvent("ad_impression",
        [
            new EventParameter("ad_platform", _sdk.PlatformName),
            new("ad_source", ad.NetworkName),
            new("ad_unit_name", ad.AdUnitId),
            new("ad_format", ad.AdFormat),
            new("currency", Currency),
            new("value", ad.Revenue),
        ]);
        // The same revenue in millionths: 0.0125 is sent as 12500.
        FirebaseManager.LogEvent("paid_ad_impression",
        [
            new EventParameter("valuemicros", ad.Revenue * 1_000_000),
            new("currency", Currency),
            new("precision", PrecisionNumber(ad.RevenuePrecision)),
            new("adunitid", ad.AdUnitId),
            new("network", ad.NetworkName),
        ]);
    }
}
