/*
 * Plays the ways an item can be collected or spent, side by side in a grid under a row of
 * counters. Flights lists them as a name, a delay and a factory, and wraps each in a Stage. The
 * stage waits out its delay, plays once, then repeats at a fixed interval, making a new view every
 * time.
 */
using Tallymar;
using Wendlow;

namespace Gallery.Samples;

/// Every way in which an item can come or go.
static class FlightSamples
{
    /// <summary>
    /// Seconds between two plays of a stage. A flight still alive by then is destroyed, so a longer
    /// one would be cut off.
    /// </summary>
    const float Pause = 3;

    /// They play again and again, side by side. Most fly to the counter.
    public static Node2D Flights()
    {
        var (items, economy) = ItemSamples.Open();
        var place = items.CollectVisuals;
        var counters = new CurrencyHUDView(items.HudVisuals);
        counters.Init(economy.GetItems([items.Cash]), economy);
        counters.SetAllCurrenciesVisible();
        // Each sets out so late that the still picture catches it on its way.
        (string Name, float Delay, Func<Node2D> Make)[] kinds =
        [
            ("Handful", 1.2f, () => FlightTemplates.Handful(place, "CashCollected")),
            ("Gift", 0, () => FlightTemplates.Gift(place, "CashCollected")),
            ("Single", 1.2f, () => FlightTemplates.Single(place, "CashCollected")),
            ("Spending", 0.9f, () => FlightTemplates.Spending(place)),
            ("Hops", 1.2f, () => ToCounter(new FragmentTweenCollectEconomyItemView { VisualsHandle = place, SpreadRadius = 120, JumpPower = 2 })),
            ("Clips", 1, () => ToCounter(new AnimationCollectableItemView { VisualsHandle = place, AnimationTime = 1, FragmentClip = Rise })),
            ("Particles", 1.25f, () => new FragmentParticleEffectCollectableEconomyItemView(
                new(new() { Pictures = [Icons.Cash], Count = 14, Size = (60, 90) }))
            {
                VisualsHandle = place,
                ParticleAttractor = new() { Anchor = Anchor.Center },
            }),
            ("Laid out", 0.5f, () => new FragmentDOTweenCollectableEconomyItemView { VisualsHandle = place }),
        ];
        var stages = new Grid { Columns = 2, Cell = new(500, 380), Anchor = Anchor.Center };
        // Each stage keeps one item of 250 cash and uses it again for all its plays.
        foreach (var (name, delay, make) in kinds)
            stages.Add(new Stage(name, delay, make, items.Cash.Create(250)));
        return new Node2D { Children = [counters, stages] };

        // The target and the effect need the flight itself, so they can only be set once it
        // exists, not in its initialiser.
        FragmentFlightView ToCounter(FragmentFlightView flight)
        {
            flight.MoveTarget = new ItemMoveTarget(flight, place);
            flight.FirstFragmentReachEndEffect = new PunchScaleItemEffect(flight, place, 1.4f);
            return flight;
        }

        // In one second the fragment pops to full size by 0.3, moves from an offset of -260 to its
        // place over the whole time, and shrinks away from 0.9. The two scale tracks do not
        // overlap, so they never compete for Scale.
        static Clip Rise(Node2D fragment) => new Clip("Rise", 1)
            .Track(0, 0.3f, size => fragment.Scale = new(size), 0, 1, Ease.OutBack)
            .Track(0, 1, below => fragment.Shift = new(0, -below), 260, 0, Ease.InQuad)
            .Track(0.9f, 1, size => fragment.Scale = new(size), 1, 0);
    }

    sealed class Stage(string name, float delay, Func<Node2D> make, IEconomyItem item) : Node2D
    {
        /// <summary>
        /// The view of the latest play: null before the first, and possibly destroyed already.
        /// </summary>
        Node2D? _shown;

        protected override void Start()
        {
            Add(new Label { Text = name, Style = Fonts.Label.On(Hues.Info), Anchor = Anchor.Bottom });
            Run(async token =>
            {
                await Game.Seconds(delay, token);
                Play();
                // Play has just run once, so Spending, with its delay of 0.9, plays at about 0.9,
                // 3.9 and 6.9 seconds.
                Every(Pause, Play);
            });
        }

        void Play()
        {
            // Not all of them go by themselves.
            if (_shown.IsAlive())
                _shown.Destroy();
            // Whatever a factory returns must implement ICollectableItemView, or this cast throws.
            var view = (ICollectableItemView)(_shown = Add(make()));
            view.Init(item);
            view.Collect(1, default).Forget();
        }
    }
}
