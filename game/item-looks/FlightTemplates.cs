namespace Wendlow;

/// How items come to the player and leave her. `sound` is what she hears when they land, `written` is for amounts that are no plain numbers.
public static class FlightTemplates
{
    const float Punch = 1.4f;

    static readonly Curve Flying = new(new(0, 0.3f, 0, 8), new(0.15f, 1.1f), new(0.3f, 1), new(1, 0.7f));

    /// The number stands long enough to be read, then makes room.
    static readonly Curve Saying = new(new(0, 0, 0, 8), new(0.15f, 1.15f), new(0.25f, 1), new(0.85f, 1), new(1, 0));

    /// A handful bursts out and flies to the counter, which swells and counts.
    public static FragmentDetailedCollectableEconomyItemView Handful(ItemVisualsHandle visuals, string sound, Func<int, string>? written = null)
    {
        var amount = AmountLabel();
        return Landing(visuals, sound, new FragmentDetailedCollectableEconomyItemView
        {
            VisualsHandle = visuals,
            MoveScaleCurve = Flying,
            AmountText = amount,
            AmountFormat = "{1}{0}",
            AmountMarkup = written,
            AmountScaleCurve = Saying,
            AmountScaleDuration = 1.1f,
            Children = [amount],
        });
    }

    /// A handful that comes wrapped as a gift.
    public static FragmentWdLoGiftCollectEconomyItemView Gift(ItemVisualsHandle visuals, string sound, Func<int, string>? written = null)
    {
        var gift = new Image(Icons.Gift) { DieCut = true, Solid = false, Anchor = Anchor.Center, Size = new(300) };
        return Landing(visuals, sound, new FragmentWdLoGiftCollectEconomyItemView(gift)
        {
            VisualsHandle = visuals,
            MoveScaleCurve = Flying,
            HideGiftDelay = 0,
            AmountText = AmountLabel(),
            AmountMarkup = written,
            AmountScaleCurve = Saying,
            AmountScaleDuration = 1.1f,
        });
    }

    /// What there is only one of flies as itself, such as a card.
    public static CollectableEconomyItemView Single(ItemVisualsHandle visuals, string sound)
    {
        var flight = new CollectableEconomyItemView { VisualsHandle = visuals };
        var coming = new Clip("Appear and shrink", 1)
            .Track(0, 0.3f, size => flight.IconImage.Scale = new(size), 0, 1.3f, Ease.OutBack)
            .Track(0.5f, 1, size => flight.IconImage.Scale = new(size), 1.3f, 0.5f, Ease.InQuad);
        flight.StartEffect = new AnimationTriggerEffect(flight, coming);
        flight.MoveTarget = new ItemMoveTarget(flight, visuals);
        flight.ReachEndEffect = new MultiTriggerEffect(new PunchScaleItemEffect(flight, visuals, Punch), new PlayAudioTriggerEffect(sound));
        return flight;
    }

    /// What is paid scatters, sinks and fades.
    public static FragmentSpendEconomyItemView Spending(ItemVisualsHandle visuals)
    {
        var spending = new FragmentSpendEconomyItemView { VisualsHandle = visuals, MaximumFragments = 6, SpreadDistance = 180 };
        spending.Fragments.FragmentSize = 96;
        var leaving = new Clip("Sink and fade", 0.9f)
            .Track(0, 0.9f, down => spending.Shift = new(0, -down), 0, 110, Ease.InSine)
            .Track(0.6f, 0.9f, alpha => spending.Alpha = alpha, 1, 0, Ease.InSine);
        spending.StartEffect = new MultiTriggerEffect(new AnimationTriggerEffect(spending, leaving), new PlayAudioTriggerEffect("Whoosh"));
        return spending;
    }

    static T Landing<T>(ItemVisualsHandle visuals, string sound, T flight) where T : FragmentFlightView
    {
        flight.MoveTarget = new ItemMoveTarget(flight, visuals);
        flight.FragmentReachEndEffect = new MultiTriggerEffect(
            new PunchScaleItemEffect(flight, visuals, Punch), new TriggerAnimateCurrencyItemEffect(flight, visuals));
        flight.FirstFragmentReachEndEffect = new PlayAudioTriggerEffect(sound);
        return flight;
    }

    static Label AmountLabel() => new() { Style = Fonts.Prize, Anchor = Anchor.Center, Offset = new(0, 100) };
}
