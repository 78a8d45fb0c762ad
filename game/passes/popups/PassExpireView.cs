/*
 * Announces the end of a season with an icon, a timer and the season's number. The constructor
 * lays out the fixed parts, and Init fills in the timer and number. PassExpireViewController ties
 * both buttons to the same step, which opens the running season or just closes.
 */
namespace Wendlow;

/// A season of a pass is over.
public sealed class PassExpireView : DOTweenViewPopupAnimation
{
    /// <summary>
    /// Init sets a moment by the device clock, so the timer is told not to measure by server time.
    /// </summary>
    readonly TimerText _timerText = new() { ServerTime = false };
    readonly Label _seasonEndedText = new() { Style = Fonts.Heading, Align = Align.Center };

    public PassExpireView(string title, Picture icon) => Popup = new(title, width: 920)
    {
        Children =
        [
            Centred(new Image(icon) { Size = new(260), DieCut = true }),
            Centred(new Chip(_timerText) { Tone = Hues.Night, Width = 220 }),
            _seasonEndedText,
            new Label { Text = Terms.Get("Passes/EndedHint"), Style = Fonts.Body.In(Hues.Quiet), Align = Align.Center, Wrap = true },
            Centred(OkButton),
        ],
    };

    public Button CloseButton => Popup.Close;
    public PushButton OkButton { get; } = new(Terms.Get("Passes/EndedButton")) { Width = Sizes.ButtonWidth };

    public void Init(int passId)
    {
        // A moment that has passed, so that the timer says that the time is over.
        _timerText.Init(DeviceClock.Local.AddDays(-1));
        _seasonEndedText.Text = Terms.Format("PassEnded", passId);
    }

    static Row Centred(Node2D node) => new() { Justify = Align.Center, Children = [node] };
}
