namespace Wendlow;

/// The views that show items in the places of the game.
public static class ItemTemplates
{
    public static readonly Vector2 ChoiceSize = new(260, 290);

    /// A balance over the screens.
    public static T Counter<T>(ItemVisualsHandle visuals, Picture icon, bool plus = false) where T : RefreshingEconomyItemView, new()
    {
        var pill = new Pill(icon, plus) { Width = plus ? 254 : 156 };
        var tap = plus ? pill.Add(ScaleOnInput.ButtonFor(pill)) : null;
        // The whole counter is the button, and the plus only its sign.
        tap?.MoveToIndex(0);
        pill.More.Touchable = false;
        return new T
        {
            VisualsHandle = visuals,
            AmountText = pill.Amount,
            Button = tap,
            FormatThousands = true,
            FormatThreshold = 100_000,
            AnimateUpdate = true,
            MoveTargetScript = pill.Icon.Add(new MoveTargetScript()),
            VisibleStateChanger = new(new SetScaleStateSwitcher(pill, Vector2.Zero, Vector2.One)
            {
                // A counter that shrinks must not swing past nothing, or a speck of it would be seen.
                Durations = [0.2f, 0.3f],
                AnimationCurves = [Ease.InBack, Ease.OutBack],
            }),
            Children = [pill],
        };
    }

    /// One cell among the rewards of something.
    public static EconomyItemQuantityView Reward(ItemVisualsHandle visuals, Vector2? size = null)
    {
        var cell = new RewardCell();
        cell.Size = size ?? cell.Size;
        return new WdloEconomyItemQuantityView
        {
            VisualsHandle = visuals,
            IconImage = cell.IconImage,
            AmountText = cell.AmountText,
            RarityImages = [new(cell, () => cell.Rarity ?? Hues.Sand, tone => cell.Rarity = tone)],
            IsExclusive = new(new SetRewardCellRarity(cell, null, Hues.Gold) { Duration = 0 }),
            Cell = cell,
            Children = [cell],
        };
    }

    /// A reward within a line of text.
    public static EconomyItemQuantityView SmallReward(ItemVisualsHandle visuals) => SmallReward<EconomyItemQuantityView>(visuals);

    public static T SmallReward<T>(ItemVisualsHandle visuals) where T : EconomyItemView, new()
    {
        var icon = new Image { Size = new(Sizes.InlineIcon), Solid = false };
        var amount = new Label { Style = Fonts.Small };
        return new()
        {
            VisualsHandle = visuals,
            IconImage = icon,
            AmountText = amount,
            AmountFormat = "{1}{0}",
            Children = [new Row(Gaps.XS) { Align = Align.Center, Children = [icon, amount] }]
        };
    }

    /// One of several rewards to choose from. The chosen one has a golden frame.
    public static EconomyItemViewClickable Choice(ItemVisualsHandle visuals) => Choice<EconomyItemViewClickable>(visuals);

    public static T Choice<T>(ItemVisualsHandle visuals) where T : EconomyItemViewClickable, new()
    {
        var cell = new RewardCell { Size = ChoiceSize };
        var button = new VistrelButtonSelectable
        {
            OnClickTriggerEffect = new MultiTriggerEffect(new PlayAudioTriggerEffect("Click"), new PunchScaleEffect(cell, 1.06f)),
            SelectedStateChanger = new(new SetRewardCellRarity(cell, null, Hues.Gold) { Duration = 0 }),
        };
        return new() { VisualsHandle = visuals, IconImage = cell.IconImage, AmountText = cell.AmountText, Button = button, Children = [cell, button] };
    }

    /// The cell of an offer that is left to the player's choice. Its look for `visuals` names the screen on which she chooses.
    public static DynamicEconomyItemView Chosen(ItemVisualsHandle visuals)
    {
        var ground = new RewardCell { Rarity = Hues.Gold, Icon = Icons.Gift, Amount = Terms.Get("Choice/Choose") };
        var chosen = new MultiTypeItemViewPool<EconomyItemView, IEconomyItem>(ground.Add(new Node2D()));
        var button = ScaleOnInput.ButtonFor(ground);
        chosen.SetPrefabProvider(_ => () => Reward(visuals));
        return new()
        {
            VisualsHandle = visuals,
            ItemPool = chosen,
            Button = button,
            ChosenItemState = new(
                new SetEnabledStateSwitcher(ground.IconImage, true, false) { Duration = 0 },
                new SetEnabledStateSwitcher(ground.AmountText, true, false) { Duration = 0 }),
            Children = [ground, button],
        };
    }

    sealed class SetRewardCellRarity(RewardCell cell, params IReadOnlyList<SKColor?> values) : StateSwitcherFeatureT<SKColor?>(values)
    {
        protected override void SetState(SKColor? fromValue, SKColor? value) => cell.Rarity = value;
    }
}
