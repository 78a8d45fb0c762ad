namespace Wendlow;

/// The chance card that the player has drawn, before the dimmed board.
public sealed class ChanceCardView : AnimationView
{
    /// The middle of the card, on the canvas.
    public static readonly Vector2 CardPlace = new(0, 90);

    const float Fading = 0.2f;

    readonly Cover _cover = new();

    public ChanceCardView(ItemVisualsHandle visuals)
    {
        Card = new(visuals) { Anchor = Anchor.Center, Offset = CardPlace };
        Children = [_cover, Card, CashParticleSystem, ContinueButton];
        // The board's card comes first. Until it has turned the board can be seen, but not touched.
        ShowClip = new Clip("Wait", 0).Track(0, 0, Fade, 0, 0);
        HideClip = new Clip("Hide", Fading).Track(0, Fading, Fade, 1, 0);
    }

    public ChanceCardItemView Card { get; }
    public Particles CashParticleSystem { get; } = new(Bursts.Money) { Anchor = Anchor.Center, Offset = CardPlace };

    public PushButton ContinueButton { get; } = new(Terms.Get("Continue"))
    {
        Anchor = Anchor.Center,
        Offset = new(0, CardPlace.Y - ChanceCardItemView.CardSize.Y / 2 - 140),
        Width = Sizes.ButtonWidth,
    };

    public override Task Show(CancellationToken token)
    {
        ContinueButton.Active = false;
        return base.Show(token);
    }

    public void Reveal()
    {
        _ = new Tween(this, 0, 1, Fading, Fade);
        ContinueButton.Active = true;
        ContinueButton.Scale = new(0.5f);
        ContinueButton.ScaleTo(1, Fading, Ease.OutBack);
    }

    void Fade(float alpha) => _cover.Alpha = ContinueButton.Alpha = alpha;
}
