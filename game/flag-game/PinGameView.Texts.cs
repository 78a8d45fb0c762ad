/*
 * Runs the texts over the map: the countdown before play, the IQ and the streak with its flames.
 * WaitForCountdown starts CountdownRoutine and watches the cover's Touchable, which the routine
 * clears at "GO", so play begins while the routine is still fading out. The other texts are set
 * anew after each drop.
 */
namespace Wendlow;

/// The countdown, the IQ and the streak.
partial class PinGameView
{
    const float StreakSeconds = 0.3f;

    static readonly Curve StreakScaleFactor = new(new(0, 0.7f), new(1, 1.3f));
    static readonly SKColor[] StreakColors = [Hues.Gold, Hues.Play, Hues.Title];

    readonly Cover _countdownCG = new() { Alpha = 0, Active = false };
    readonly BigHeaderText _countdownText = new(size: 320) { Anchor = Anchor.Center, Autoplay = false };
    readonly Particles _flameParticles = new(new() { Rate = 30, Lasts = float.MaxValue, Life = (0.4f, 0.8f), Size = (14, 30), Speed = (80, 180), Spread = 50 })
    {
        Anchor = Anchor.Left,
        Offset = new(-40, -20),
        Radius = 16,
        Active = false,
    };

    /// Ends when she may begin, while "GO" can still be read.
    public Task WaitForCountdown()
    {
        Run(CountdownRoutine);
        return Game.Until(() => !_countdownCG.Touchable, Game.RunToken);
    }

    public async Task CountdownRoutine(CancellationToken token)
    {
        _countdownCG.Active = true;
        _countdownCG.Alpha = 1;
        _countdownCG.Touchable = true;
        Count("3", 1.15f);
        await Game.Seconds(1, token);
        new PlayAudioTriggerEffect(MusicSFX).Trigger();
        Count("2", 1.25f);
        await Game.Seconds(1, token);
        Count("1", 1.4f);
        await Game.Seconds(1, token);
        Count(Terms.Get("GO"), 1.5f);
        _countdownCG.Touchable = false;
        await Game.Seconds(0.25f, token);
        _countdownText.FadeTo(0, 0.5f);
        _countdownCG.FadeTo(0, 0.5f).Then(() => _countdownCG.Active = false);
    }

    /// <summary>
    /// Equal values are written at once, as at the start or when the IQ is held at a cap; a change
    /// such as 90 to 102 is counted through.
    /// </summary>
    public void SetIqText(int oldIq, int newIq)
    {
        IqText.Scale = Vector2.One;
        if (oldIq == newIq)
            IqText.Text = $"{newIq}";
        else
            IqText.AnimateTextNumberChange(oldIq, newIq);
    }

    public void SetStreakText(int streak, int maxStreak)
    {
        var ease = Ease.InOutBack with { Overshoot = 4 };
        StreakText.StopMoves();
        if (streak < 2)
        {
            StreakText.ScaleTo(0, StreakSeconds, ease).Then(HideStreak);
            return;
        }
        // A streak of 2 takes the first colour, 3 the second, and 4 or more the last.
        var color = StreakColors[Math.Min(streak - 2, StreakColors.Length - 1)];
        // The mask drops the alpha byte, leaving the six digits of red, green and blue.
        var text = $"<color=#{(uint)color & 0xFFFFFF:X6}>{Terms.Get("Streak")}</color> <size=90%>×{streak}</size>";
        // After HideStreak there would be nothing to see growing, so the text is set now.
        // Otherwise the old count stays until the scaling ends.
        if (StreakText.Text == "")
            StreakText.Markup = text;
        // The cast keeps the fraction: 2 of 5 gives 0.4, where whole numbers would give 0.
        StreakText.ScaleTo(StreakScaleFactor.At((float)streak / maxStreak), StreakSeconds, ease).Then(() =>
        {
            _flameParticles.Active = true;
            _flameParticles.Tint = color;
            _flameParticles.Play();
            StreakText.Markup = text;
        });
    }

    void HideStreak()
    {
        StreakText.Text = "";
        _flameParticles.Active = false;
    }

    void Count(string text, float scale)
    {
        _countdownText.StopMoves();
        _countdownText.SetText(text);
        // The countdown of an earlier round has faded this text to 0.
        _countdownText.Alpha = 1;
        _countdownText.Scale = new(scale);
        _countdownText.ScaleTo(0, 1, Ease.InBack);
    }
}
