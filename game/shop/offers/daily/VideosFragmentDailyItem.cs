namespace Wendlow;

/// One of the day's gifts among the shop's films. It has the states and the link of those in the popup.
public sealed class VideosFragmentDailyItem(EconomyAssets items) : DailyShortRewardItem(items);
