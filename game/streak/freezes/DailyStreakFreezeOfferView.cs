namespace Wendlow;

/// The place on the streak's screen where freezes are for sale.
public sealed class DailyStreakFreezeOfferView : View;
