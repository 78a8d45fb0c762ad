using Tallymar;
using Tests.Startup;
using Wendlow;

namespace Tests.FlagGame;

public sealed class PinGameTests : WholeGame
{
    PinGameView _view = null!;

    PinGameFlag Named => _view.Pool.GetItemViews().Single(flag => flag.Active && Terms.Get(flag.PinGameCountry.Code) == _view.CountryName.Text);

    // The IQ begins at 90 and never falls below 60. Right flags in a row bring 12, 15, 18, 21 and 24, and a wrong one costs 5.
    [Theory]
    [InlineData("+++++", 180)]
    [InlineData("++-+++", 157)]
    [InlineData("--------+++++", 150)]
    public void Five_flags_on_their_countries_pay_by_the_IQ(string drops, int iq)
    {
        BeginFlagGame();
        var cash = Owned("Cash");
        foreach (var drop in drops)
            Drop(Named, right: drop == '+');
        Player.WaitFor("Claim");
        Player.WaitFor($"{iq}");
        Player.Strike(Key.Escape);
        Player.WaitFor("Roll");
        Assert.Equal(cash + (int)MathF.Round(2.5f * iq * Wallet.Economy.GetProgressItemFactoryScale("Cash")), Owned("Cash"));
    }

    [Fact]
    public void A_flag_placed_out_of_turn_is_not_asked_for_again()
    {
        BeginFlagGame();
        var named = Named;
        Drop(_view.Pool.GetItemViews().Last(flag => flag.Active && flag != named), right: true);
        Assert.Same(named, Named);
    }

    [Fact]
    public void When_the_minute_is_over_the_flag_in_her_hand_goes_back_and_nothing_is_paid()
    {
        PlayUpright();
        BeginFlagGame();
        var cash = Owned("Cash");
        var flag = Named;
        var row = flag.Parent;
        Player.Press(flag.Box.Center);
        Player.MoveTo(Vector2.Zero);
        Player.Wait(3);
        Assert.Equal(Vector2.Zero, _view.MapControls.Offset);
        Player.MoveTo(new(-Canvas.Width / 2 + 20, 0));
        Player.Wait(57);
        Assert.True(_view.MapControls.Offset.X > 500);
        Player.WaitFor("Some flags are still looking for their home.");
        Assert.Same(row, flag.Parent);
        Player.Release();
        Player.Strike(Key.Escape);
        Player.WaitFor("Roll");
        Assert.Equal(cash, Owned("Cash"));
    }

    [Fact]
    public void Every_flag_settles_inside_its_own_country()
    {
        BeginFlagGame();
        Assert.All(_view.DropZonePool, zone => Assert.Same(zone, _view.ZoneAt(zone.Box.Center)));
    }

    [Fact]
    public void In_a_wide_window_the_flags_stand_beside_the_name_and_below_every_country()
    {
        Loop.Resize(new(1422, 800));
        BeginFlagGame();
        var flags = _view.Pool.GetItemViews().Where(flag => flag.Active).ToList();
        Assert.All(flags, flag => Assert.True(flag.Box.X > _view.CountryName.Box.Right));
        Assert.All(_view.DropZonePool, zone => Assert.True(zone.Box.Y > flags.Max(flag => flag.Box.Top)));
    }

    [Fact]
    public void A_map_that_was_dragged_aside_returns_when_the_window_shows_more_of_it()
    {
        PlayUpright();
        BeginFlagGame();
        Player.Drag(Vector2.Zero, new(Canvas.Width / 2, 0));
        Player.Drag(Vector2.Zero, new(Canvas.Width / 2, 0));
        var aside = _view.MapControls.Offset.X;
        Loop.Resize(new(1422, 800));
        Player.Wait(0.1f);
        Assert.InRange(_view.MapControls.Offset.X, 0, aside / 2);
    }

    [Fact]
    public void A_level_brings_a_game_which_waits_for_her_until_it_has_a_result()
    {
        // No offer opens over the start.
        SetRemote("PromptedOffersMinProgression", "100000");
        BeginAtHome();
        // The fifteenth level brings the game, at 1600 points. Those before it are claimed, and she gets 1000 points and twice 305.
        ((TieredCurrencyItemConfig)EconomyManager.Instance.ProgressionCurrencyConfig!).ClaimTier(13);
        Wallet.Economy.AddItem("ThousandExperience".GetEconomyItem(1));
        Learn(305);
        Player.Tap("Board");
        Player.WaitFor("Level 15!");
        Play();
        Assert.Equal((true, 0), (AudioManager.Instance.AudioIsPlaying(_view.MusicSFX), Mixer.Level(AudioConfigList.Music)));
        Drop(Named, right: true);

        SaveAndBegin();
        Player.WaitFor("Roll");
        Player.Wait(2);
        Assert.Null(Scene.First<HowToPlayView>(hidden: false));
        // This happens after each round.
        HomeScreen.TryOpenAvailableLoot(default).Forget();
        Play();
        // This click was meant for what stood there before.
        Player.Press(_view.CloseButton.Box.Center);
        Player.Release();
        Player.Wait(3);
        Assert.False(Player.Sees("Some flags are still looking for their home."));
        Player.Tap(_view.CloseButton);
        Player.WaitFor("Some flags are still looking for their home.");
        Player.Tap(Vector2.Zero);
        Player.WaitFor("Roll");
        Assert.Equal(0, Owned("PinGamePropagator"));
    }

    void BeginFlagGame()
    {
        BeginAtHome();
        WendlowManager.GiveEconomyRewardsSafely("PinGamePropagator".GetItemFactory()!.Create(1), "Test", Game.RunToken).Forget();
        Play();
    }

    void Play()
    {
        Loop.StepUntil(() => Scene.First<HowToPlayView>(hidden: false) is { Shown: true }, what: "the rules");
        Player.Wait(1);
        Player.Tap(Scene.First<HowToPlayView>()!.CloseButton);
        _view = Scene.First<PinGameView>()!;
        Player.Wait(4.5f);
    }

    void Drop(PinGameFlag flag, bool right)
    {
        var zone = _view.DropZonePool.First(it => (it.Country == flag.PinGameCountry) == right);
        _view.MapControls.Offset -= zone.Box.Center;
        Loop.Step();
        Player.Drag(flag.Box.Center, zone.Box.Center);
        Player.Wait(0.4f);
    }
}
