/*
 * Lays out the bank's popup: a stage with the pile, rain, pig and timer, then the bar, the terms,
 * the die carousel and a row with the price. The constructor joins the parts that the properties
 * expose, and PiggyBankViewController moves, fills and enables them. The terms and the rain have
 * methods here, ShowTerms and Rain.
 */
namespace Wendlow;

/// The pig on its pile of coins, the bar, the lucky number and the price.
public sealed class PiggyBankView : DOTweenViewPopupAnimation
{
    /// <summary>
    /// Has no end of its own, so whoever plays it must stop it, as Rain does after a second.
    /// </summary>
    static readonly Burst Coins = new()
    {
        Pictures = [CoinPile.Coin],
        Lasts = float.PositiveInfinity,
        Life = (0.5f, 0.7f),
        Size = (44, 64),
        Speed = (100, 300),
        Direction = -90,
        Spread = 60,
        Gravity = 900,
    };

    readonly Label _terms = new() { Style = Fonts.Body.In(Hues.Quiet), Align = Align.Center, Wrap = true };

    public PiggyBankView(ItemVisualsHandle visuals)
    {
        PriceItemView = new(visuals, Sizes.Button) { Grow = 1 };
        var pig = new Image(PiggyBankAssets.Pig) { DieCut = true, Solid = false, Anchor = Anchor.Center, Size = new(280) };
        // The controller shows and hides the timer through TimerText.Parent, so whatever holds the
        // text goes with it.
        var time = new Chip(TimerText) { Tone = Hues.Night, Size = new(200, 56), Anchor = Anchor.TopRight, Offset = new(-Gaps.S, -Gaps.S) };
        var ground = new RoundedImage { Color = Hues.Event.Pale(0.7f) };
        InfoButton.Anchor = Anchor.TopLeft;
        InfoButton.Offset = new(Gaps.S, -Gaps.S);
        // The pile and the rain come before the pig in the list, so that the coins pass behind it.
        var stage = new RoundedImage { Height = 400, Children = [ground, PiggyBankContent, ParticleSystemRewardRain, pig, time, InfoButton] };
        Popup = new(Terms.Get("PiggyBank/Title"))
        {
            Children =
            [
                stage, ProgressBar, _terms, LuckyDiceSelectionCarousel.Between(PreviousLuckyNumberButton, NextLuckyNumberButton),
                new Row(Gaps.M) { Children = [TiersInfoButton, PriceItemView] },
            ],
        };
        ProgressBar.Add(ProgressBarAmountText);
        Popup.Ribbon.Tone = Hues.Event;
        Add(LoadingContent);
    }

    public PriceButtonItemView PriceItemView { get; }
    public Button PurchaseButton => PriceItemView.Button!;
    public Button PreviousLuckyNumberButton { get; } = new MarkButton(Mark.Back);
    public Button NextLuckyNumberButton { get; } = new MarkButton(Mark.On);
    public Button TiersInfoButton { get; } = new PushButton(Terms.Get("PiggyBank/Tiers"), Hues.Info) { Width = 340 };
    public Button InfoButton { get; } = new MarkButton(Mark.Help);
    public Button CloseButton => Popup.Close;
    /// <summary>
    /// Rows lie 45 apart, half a coin, so four fit into the depth of 180, with 14 coins each: 56
    /// images.
    /// </summary>
    public Node2D PiggyBankContent { get; } = new CoinPile(coinSize: 90, across: 13);
    public TimerText TimerText { get; } = new();
    public Bar ProgressBar { get; } = new() { Height = 56 };
    public Label ProgressBarAmountText { get; } = new() { Style = Fonts.Label.At(41).In(SKColors.White, Hues.Ink), Align = Align.Center };
    public Particles ParticleSystemRewardRain { get; } = new(Coins) { Anchor = Anchor.Top, Radius = 130 };
    public Node2D LoadingContent { get; } = new LoadingCover();
    public SKColor BarColor => Hues.Gold;
    public SKColor FilledBarColor => Hues.Go;
    public LuckyDiceSelectionCarousel LuckyDiceSelectionCarousel { get; } = new();

    public void ShowTerms(PiggyBankFeature feature) => _terms.Text = Terms.Format("PiggyBank/Terms", feature.PurchaseMinAmount);

    /// So many coins fall within a second.
    public void Rain(int coins)
    {
        // An empty bank gives a rate of 0. The shared Coins stay as they are, since `with` makes a
        // copy.
        ParticleSystemRewardRain.Look = Coins with { Rate = coins };
        ParticleSystemRewardRain.Play();
        Run(async token =>
        {
            await Game.Seconds(1, token, Clock.Real);
            ParticleSystemRewardRain.Stop();
        });
    }
}
