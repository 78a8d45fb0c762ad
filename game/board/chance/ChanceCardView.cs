namespace Wendlow;

/// The chance card that the player has drawn, before the dimmed board.
public sealed class ChanceCardView : AnimationView
{
    /// The middle of the card, on the canvas.
    public static readonly Vector2 CardPlace = new(0, 90);

    readonly Cover _cover = new();
    readonly Node2D _stage;
    readonly Particles _money = new(Bursts.Money) { Anchor = Anchor.Center, Offset = CardPlace };

    public ChanceCardView()
    {
        Children = [_cover, _stage = new Node2D { Children = [Card, _money, ContinueButton] }];
        // The board's card comes first.
        ShowClip = new Clip("Wait", 0).Track(0, 0, alpha => _cover.Alpha = _stage.Alpha = alpha, 0, 0);
        HideClip = new Clip("Hide", 0.2f).Track(0, 0.2f, alpha => _cover.Alpha = _stage.Alpha = alpha, 1, 0);
    }

    public ChanceCardItemView Card { get; } = new() { Anchor = Anchor.Center, Offset = CardPlace };

    public PushButton ContinueButton { get; } = new(Terms.Get("Continue"))
    {
        Anchor = Anchor.Center,
        Offset = new(0, CardPlace.Y - ChanceCardItemView.CardSize.Y / 2 - 140),
        Width = Sizes.ButtonWidth,
    };

    public void Init(string text, IEconomyItem reward, Picture? icon)
    {
        Card.Init(text, reward, icon);
        Card.Active = ContinueButton.Active = false;
    }

    /// Until then the board can be seen, but not touched.
    public async Task Reveal()
    {
        _ = new Tween(this, 0, 1, 0.2f, alpha => _cover.Alpha = _stage.Alpha = alpha);
        await Card.Appear();
        ContinueButton.Active = true;
        ContinueButton.Scale = new(0.5f);
        ContinueButton.ScaleTo(1, 0.2f, Ease.OutBack);
    }

    public void ThrowMoney() => _money.Play();
}
