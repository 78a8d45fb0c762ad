namespace Olvix;

/// The great show over the screens: confetti from the corners, fireworks, bangs and a header. One stays in the scene for all who celebrate.
public sealed class CompletedExplosions : View
{
    /// Seconds from one burst to the next.
    const float Beat = 0.1f;

    readonly Particles _confettiTopLeft = Confetti(Anchor.TopLeft, -10);
    readonly Particles _confettiTopRight = Confetti(Anchor.TopRight, 190);
    readonly Particles _confettiBottomLeft = Confetti(Anchor.BottomLeft, 68);
    readonly Particles _confettiBottomRight = Confetti(Anchor.BottomRight, 112);
    readonly Particles _fireworkTop = new(Bursts.Firework) { Anchor = Anchor.At(0.32f, 0.76f) };
    readonly Particles _fireworkBottom = new(Bursts.Firework) { Anchor = Anchor.At(0.68f, 0.34f) };
    readonly Particles _moneyExplosion = new(Bursts.Money) { Anchor = Anchor.Center };
    readonly BigHeaderText _headerText = new() { Anchor = Anchor.At(0.5f, 0.76f), Width = 1000, Wrap = true, Active = false };
    readonly CompleteExplosionsAudio _audio = new();

    public CompletedExplosions()
    {
        Layer = Layers.Confetti;
        Touchable = false;
        Children =
        [
            _fireworkTop, _fireworkBottom, _confettiTopLeft, _confettiTopRight, _confettiBottomLeft, _confettiBottomRight, _moneyExplosion,
            _headerText, _audio,
        ];
    }

    /// Sets off the show of the scene after `delay` milliseconds, for views that do not wait for it.
    public static void Celebrate(bool withFanfare, int delay = 0) => Scene.First<CompletedExplosions>()?.PlayConfetti(withFanfare, delay).Forget();

    /// Takes a second after the delay, which is in milliseconds; the last pieces come down later.
    public async Task PlayConfetti(bool withFanfare, int delay = 0, bool withMoney = false)
    {
        await Game.Seconds(delay / 1000f);
        AudioRoutine(withFanfare).Forget();
        foreach (var burst in new[] { _confettiTopLeft, _confettiTopRight, _confettiBottomLeft, _confettiBottomRight, _fireworkTop })
        {
            burst.Play();
            await Game.Seconds(Beat);
        }
        if (withMoney)
            _moneyExplosion.Play();
        _fireworkBottom.Play();
        await Game.Seconds(5 * Beat);
    }

    public async Task AudioRoutine(bool withFanfare)
    {
        PlayBomb1();
        if (withFanfare)
        {
            await Game.Seconds(Beat);
            PlayBomb1TopLayer();
            PlayFanfare();
        }
        await Game.Seconds(4 * Beat);
        PlayBomb2();
        await Game.Seconds(Beat);
        PlayBomb2();
    }

    /// Takes a term or a finished text. The header stays until `HideText`.
    public void SetAndAnimateText(string term)
    {
        _headerText.StopMoves();
        _headerText.Scale = Vector2.One;
        _headerText.SetText(Terms.OrText(term));
        _headerText.Active = true;
        _headerText.Animate(0.6f);
    }

    public void HideText()
    {
        _headerText.StopMoves();
        _headerText.ScaleTo(0, 0.3f).Then(() => _headerText.Active = false);
    }

    public void PlayBomb1() => _audio.PlayBomb1();

    public void PlayBomb1TopLayer() => _audio.PlayBomb1TopLayer();

    public void PlayBomb2() => _audio.PlayBomb2();

    public void PlayFanfare() => _audio.PlayFanfare();

    /// Thrown from a corner into the picture. From below it has to fly further.
    static Particles Confetti(Anchor corner, float direction)
    {
        var look = Bursts.Confetti with { Count = 55, Direction = direction, Spread = 55, Speed = corner.Min.Y == 0 ? (1200, 3600) : (300, 1700) };
        return new(look) { Anchor = corner };
    }
}
