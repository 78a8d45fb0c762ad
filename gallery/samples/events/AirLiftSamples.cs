/*
 * Builds gallery scenes of the balloon flight, before, during and after it. Flight makes the event
 * popup for a page and an altitude, Result makes the collect popup, and both take their row
 * visuals from the assets that ShopSamples.Open returns. Both measure the altitude against Tiers,
 * so a flight and its landing at the same height agree.
 */
using Tallymar;
using Wendlow;

namespace Gallery.Samples;

/// The balloon flight at several heights.
static class AirLiftSamples
{
    /// <summary>
    /// Each read builds a new list, so views never share one. The scene altitudes are chosen around
    /// the last numbers: 12 is below 50, 245 lies between 200 and 300, and 12,345 is past 12,000.
    /// </summary>
    static List<StarDestinationRewardItem> Tiers =>
        [new("Dice", 5, 50), new("Cash", 2500, 120), new("Dice", 10, 200), new("Dice", 10, 300), new("Dice", 15, 420), new("LootCrate", 1, 12_000)];

    public static Node2D Invitation() => Flight(EventPopupType.JoinPopup, 0);

    public static Node2D OnTheGround() => Flight(EventPopupType.LeaderboardPopup, 0);

    public static Node2D HalfWay() => Flight(EventPopupType.LeaderboardPopup, 245);

    public static Node2D AtTheTop() => Flight(EventPopupType.LeaderboardPopup, 12_345);

    public static Node2D Landed() => Result(12_345);

    public static Node2D LandedEmpty() => Result(12);

    static AirLiftView Flight(EventPopupType page, int altitude)
    {
        var view = new AirLiftView(ShopSamples.Open().Items.RowVisuals);
        view.JoinTimerText!.Init(OlvixApi.AssumedBackendTime.AddHours(28));
        view.TimerText!.Init(OlvixApi.AssumedBackendTime.AddHours(28));
        view.SetPopupView(page, animated: false);
        // The second look finds the climb already seen.
        view.Init(Tiers, altitude);
        view.Init(Tiers, altitude);
        return view;
    }

    static AirLiftCollectView Result(int altitude)
    {
        var view = new AirLiftCollectView(ShopSamples.Open().Items.RowVisuals);
        view.SetPopupView(EventPopupType.LeaderboardPopup, animated: false);
        view.ShowResult(altitude, Tiers.ReachedBy(altitude).MergedByType());
        return view;
    }
}
