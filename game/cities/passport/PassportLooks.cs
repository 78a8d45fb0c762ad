namespace Wendlow;

/// Where the passport finds its pictures: of the stamps, of what lies behind them, and of its reward.
public sealed record PassportLooks(ItemVisualsHandle Icons, ItemVisualsHandle Backgrounds, ItemVisualsHandle Rewards);
