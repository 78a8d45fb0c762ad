namespace Tallymar;

/// The fragments scatter and then hop to their place all at once, in a time of their own: `targetDuration` plays no part.
public sealed class FragmentTweenCollectEconomyItemView : FragmentFlightView
{
    const float ShrinkDuration = 0.1f, RestAfterLanding = 1;

    public FragmentTweenCollectEconomyItemView()
    {
        MaximumFragments = 30;
        DestroyDelay = 1;
        AmountScaleDuration = 0.2f;
    }

    public bool ShowAmount { get; init; }
    public float AmountShowDuration { get; init; } = 0.2f;

    /// Whatever else moves on the view; each begins anew with the flight.
    public IReadOnlyList<Tween> TweenAnimations { get; init; } = [];

    public float SpreadDuration { get; init; } = 0.2f;

    /// Half the side of the square over which they scatter, in canvas units. The default is hardly seen.
    public float SpreadRadius { get; init; } = 5;

    public float JumpDuration { get; init; } = 0.5f;

    /// In units of the scene.
    public float JumpPower { get; init; } = 0.5f;

    public override void Init(IEconomyItem item)
    {
        base.Init(item);
        AmountText?.Active = ShowAmount;
        if (ShowAmount)
            WriteAmount(item);
    }

    public override async Task Collect(float targetDuration, CancellationToken token)
    {
        await this.Perform(Fly, token);
        Destroy(DestroyDelay);
    }

    async Task Fly(CancellationToken token)
    {
        StartEffect?.Trigger();
        foreach (var tween in TweenAnimations)
            tween.Restart();
        if (ShowAmount && AmountText != null)
            Flash(AmountText);
        LayoutNow();
        var hops = Fragments.Items.Select((fragment, i) => Hop(fragment, i == 0 ? FirstFragmentReachEndEffect : FragmentReachEndEffect)).ToArray();
        await Game.Until(() => !hops.Any(hop => hop.Running), token);
        await Game.Seconds(RestAfterLanding, token);
    }

    void Flash(Label amount)
    {
        amount.Scale = Vector2.Zero;
        new Timeline(amount)
            .Then(amount.ScaleTo(1, AmountScaleDuration, Ease.InOutBack))
            .Rest(AmountShowDuration)
            .Then(amount.ScaleTo(0, AmountScaleDuration, Ease.InOutSine));
    }

    Timeline Hop(Node2D fragment, ITriggerEffect? landing)
    {
        var spread = new Vector2(Game.Chance.Float(-SpreadRadius, SpreadRadius), Game.Chance.Float(-SpreadRadius, SpreadRadius));
        return new Timeline(fragment)
            .Then(fragment.OffsetTo(fragment.Offset + spread, SpreadDuration, Ease.InOutSine))
            .Then(fragment.JumpTo(MoveTarget.Position, JumpPower, 1, JumpDuration, Ease.InOutSine))
            .At(Math.Max(0, SpreadDuration + JumpDuration - ShrinkDuration), fragment.ScaleTo(0, ShrinkDuration, Ease.InOutSine))
            .Then(() => landing?.Trigger());
    }
}
