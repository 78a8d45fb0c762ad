namespace Wendlow;

/// The views that show items in the places of the game.
public static class ItemTemplates
{
    /// A balance over the screens.
    public static T Counter<T>(ItemVisualsHandle place, Picture icon) where T : RefreshingEconomyItemView, new()
    {
        var pill = new Pill(icon);
        return new T
        {
            VisualsHandle = place,
            AmountText = pill.Amount,
            FormatThousands = true,
            FormatThreshold = 100_000,
            AnimateUpdate = true,
            MoveTargetScript = pill.Icon.Add(new MoveTargetScript()),
            VisibleStateChanger = new(new SetScaleStateSwitcher(pill, Vector2.Zero, Vector2.One) { AnimationCurve = Ease.OutBack }),
            Children = [pill],
        };
    }

    /// What flies to the counter.
    public static FragmentCollectableEconomyItemView Flight(ItemVisualsHandle place) => FlightTemplates.Handful(place, "CashCollected");

    /// The same, but wrapped.
    public static FragmentGiftCollectEconomyItemView Gift(ItemVisualsHandle place) => FlightTemplates.Gift(place, "CashCollected");

    /// One cell among the rewards of something.
    public static EconomyItemQuantityView Reward(ItemVisualsHandle place)
    {
        var cell = new RewardCell();
        return new() { VisualsHandle = place, IconImage = cell.IconImage, AmountText = cell.AmountText, Children = [cell] };
    }

    /// The same within a line of text.
    public static EconomyItemQuantityView SmallReward(ItemVisualsHandle place)
    {
        var icon = new Image { Size = new(46), Solid = false };
        var amount = new Label { Style = Fonts.Small };
        return new()
        {
            VisualsHandle = place,
            IconImage = icon,
            AmountText = amount,
            AmountFormat = "{1}{0}",
            Children = [new Row(6) { Align = Align.Center, Children = [icon, amount] }]
        };
    }

    /// "50 cash", or "Card pack".
    public static string Title(this EconomyItemReward reward)
    {
        var name = Terms.OrText(reward.ItemConfig.ItemVisualConfigs[0].GetName(reward.Amount));
        return reward.Amount == 1 ? name : $"{reward.Amount.GetPrettyNumber()} {name.ToLower()}";
    }
}
