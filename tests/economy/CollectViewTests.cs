/*
 * Plays the views that show an item flying to its counter, and measures their time, their effects
 * and how long they stay alive. Play puts a view into the scene, gives it an amount of cash and
 * runs Collect on the game loop, returning the game time that passed. Move targets are found
 * through the shared visuals handle, which has a look for cash only. Two counting effects record
 * every arrival and the first one.
 */
using Tallymar;

namespace Tests.Economies;

/// The ways in which an item can be shown arriving.
public sealed class CollectViewTests : IDisposable
{
    readonly GameLoop _loop = new();
    readonly Player _player;
    readonly Purse _purse = new();
    readonly ItemVisualsHandle _place = new() { Name = "Collect" };
    readonly Counted _each = new();
    readonly Counted _first = new();

    public CollectViewTests()
    {
        _player = new(_loop);
        // Only cash gets a look, so dice can serve below as the type without one.
        _place.AddVisualConfig("Cash", new ItemVisualConfig { MoveTargetHandle = new() });
    }

    public void Dispose() => _loop.Dispose();

    /// <summary>
    /// Ten fragments are felt only twice, as two are, while clips are felt for each of ten. The
    /// plain flight needs 0.2 seconds beyond its duration of 1; gift and clips take another second.
    /// </summary>
    [Theory]
    [InlineData("fragments", 1, 1, 1.2)]
    [InlineData("fragments", 2, 2, 1.2)]
    [InlineData("fragments", -10, 2, 1.2)]
    [InlineData("all at once", 10, 1, 1)]
    [InlineData("gift", 10, 2, 2.2)]
    [InlineData("clips", 10, 10, 2.2)]
    // The first hop has only the effect of its own.
    [InlineData("hops", 30, 29, 1.7)]
    public void Each_kind_is_felt_as_often_and_takes_as_long_as_it_should(string kind, int amount, int felt, double seconds)
    {
        FragmentFlightView view = kind switch
        {
            "fragments" => new FragmentCollectableEconomyItemView { VisualsHandle = _place },
            "all at once" => new FragmentCollectableEconomyItemView { VisualsHandle = _place, CollectMaxOffset = 0 },
            "gift" => new FragmentGiftCollectEconomyItemView(new Node2D()) { VisualsHandle = _place },
            "clips" => new AnimationCollectableItemView { VisualsHandle = _place, FragmentClip = _ => new("Rest", 1) },
            _ => new FragmentTweenCollectEconomyItemView { VisualsHandle = _place },
        };
        view.FragmentReachEndEffect = _each;
        view.FirstFragmentReachEndEffect = _first;

        Assert.Equal(seconds, Play(view, amount), 0.06);
        // The number of fragments follows the size of the amount and not its sign, and the first
        // arrival is reported once for every kind.
        Assert.Equal((Math.Abs(amount), felt, 1), (view.Fragments.Items.Count, _each.Times, _first.Times));
        // Collect returns before the view is gone; it outlives the flight by at most 1.1 seconds.
        Assert.True(view.Alive);
        _player.Wait(1.1f);
        Assert.False(view.Alive);
    }

    [Fact]
    public void A_single_picture_arrives_at_the_place_of_its_item_and_swells_it()
    {
        var counter = Scene.Current.Add(new Node2D { Anchor = Anchor.Center, Offset = new(300, 700), Size = new(80) });
        // The script ties the counter to the handle in the look of cash. Through it the view finds
        // where to fly and the effect finds what to swell.
        counter.Add(new MoveTargetScript(_place.GetVisualConfig(_purse.Cash)!.MoveTargetHandle));
        var view = new CollectableEconomyItemView { VisualsHandle = _place };
        view.MoveTarget = new ItemMoveTarget(view, _place);
        view.ReachEndEffect = new PunchScaleItemEffect(view, _place, 1.4f);

        Play(view, 1);
        Assert.False(view.Alive);
        // The swelling begins at the arrival and is soon over, so the scale is read just after it,
        // near its peak of 1.4.
        _player.Wait(0.05f);
        Assert.InRange(counter.Scale.X, 1.2f, 1.41f);
        // 700 canvas units are 7 of the scene.
        Assert.Equal(7, view.MoveTarget.Position.Y, 0.01);
    }

    [Fact]
    public void Particles_go_in_their_own_time_however_long_their_caller_waits()
    {
        var view = new FragmentParticleEffectCollectableEconomyItemView(new Particles()) { FirstFragmentReachEndEffect = _first };
        // Collect takes the 3 seconds asked for, but the view is already gone when it returns,
        // unlike the fragment flights above.
        Assert.Equal(3, Play(view, 5, duration: 3), 0.06);
        Assert.Equal((1, false), (_first.Times, view.Alive));
    }

    [Fact]
    public void A_type_without_a_look_cannot_fly_unless_it_is_given_a_picture()
    {
        var view = new FragmentDetailedCollectableEconomyItemView { VisualsHandle = _place, AmountText = new() };
        // Init fails because the handle knows no look for dice; an icon set on the view itself
        // replaces it.
        Assert.Throws<InvalidOperationException>(() => view.Init(_purse.Dice.Create(1)));
        view.Icon = Icons.Gift;
        view.Init(_purse.Dice.Create(12_500));
        Assert.Equal("+12,500", view.AmountText.Text);
    }

    double Play(FlightView view, int amount, float duration = 1)
    {
        Scene.Current.Add(view).Init(_purse.Cash.Create(amount));
        // Game time, not real time, so a slow machine does not change the result.
        var start = Game.Time;
        _loop.Run(() => view.Collect(duration, default));
        return Game.Time - start;
    }

    sealed class Counted : ITriggerEffect
    {
        public int Times { get; private set; }

        public void Trigger() => Times++;
    }
}
